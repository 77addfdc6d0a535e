import { expect, test } from 'vitest'
import { KvAudioSource } from '#framework/audio/KvAudioSource'
import { kv } from '#framework/kv'
import { offer, playFramework } from '../../../../tests/whole/framework'
import { LoopingSound } from './LoopingSound'

offer({}, ['Audio/beam'])

test('a sound that is loaded during a pause waits for its end', async () => {
  const game = await playFramework()
  game.late('Audio/beam', 1)
  const playing = () => kv.main.node.all(KvAudioSource).filter(source => source.playing && source.loop).length
  const sound = new LoopingSound()
  void sound.play({ audioPath: () => 'Audio/beam' }, 'ult')
  await game.run(0.5)
  sound.pause()
  await game.run(1)
  expect(playing()).toBe(0)
  sound.resume()
  expect(playing()).toBe(1)
  sound.end()
  expect(playing()).toBe(0)
})
