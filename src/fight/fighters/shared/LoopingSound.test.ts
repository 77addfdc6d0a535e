/*
 * Checks that a looping sound stays silent during a pause, whether `pause` comes while it loads or
 * the fight was already pausing at `play`, then sounds after `resume` and stops with `end`.
 */
import { expect, test } from 'vitest'
import { setFight } from '#fight/runtime/current'
import type { Fight } from '#fight/runtime/Fight'
import { KvAudioSource } from '#framework/audio/KvAudioSource'
import { kv } from '#framework/kv'
import { offer, playFramework } from '../../../../tests/whole/framework'
import { LoopingSound } from './LoopingSound'

offer({}, ['Audio/beam'])

test.each([
  ['is loaded during a pause', false],
  ['begins in the turn that has stopped the fight', true],
])('a sound that %s waits for the end of the pause', async (_, pausing) => {
  const game = await playFramework()
  setFight({ pausing } as Fight)
  game.late('Audio/beam', 1)
  const playing = () => kv.main.node.all(KvAudioSource).filter(source => source.playing && source.loop).length
  const sound = new LoopingSound()
  void sound.play({ audioPath: () => 'Audio/beam' }, 'ult')
  await game.run(0.5)
  // In the other case `play` has already read `fight.pausing`, so no call of `pause` is needed.
  if (!pausing) sound.pause()
  await game.run(1)
  expect(playing()).toBe(0)
  sound.resume()
  expect(playing()).toBe(1)
  sound.end()
  expect(playing()).toBe(0)
})
