/*
 * Checks which sounds are heard when loads finish late, switches are turned, the browser still
 * waits for a touch or the channels run out. Each test starts a new game, asks `kv.audio` for
 * music or effects and runs frames so that loads and playback go on. The results are read from the
 * audio sources below the main node.
 */
import { beforeEach, expect, test } from 'vitest'
import { audio } from '#engine'
import { kv } from '#framework/kv'
import { offer, playFramework } from '../../../tests/whole/framework'
import { Platform } from '../config/Types'
import { KvAudioSource } from './KvAudioSource'

offer({}, ['Audio/a', 'Audio/b', 'Audio/c'])

let game: Awaited<ReturnType<typeof playFramework>>
beforeEach(async () => {
  game = await playFramework()
})
/**
 * Music is included: its source lies below the main node too.
 */
const playing = () => kv.main.node.all(KvAudioSource).filter(source => source.playing)
const music = () => (kv.audio.getMusicSource().playing ? kv.audio.getMusicSource().clip : '')

/**
 * One frame is enough for a sound that isn't delayed to load and start. The result is null when
 * the effect was refused.
 */
async function effect(...args: Parameters<typeof kv.audio.playEffect>) {
  const source = kv.audio.playEffect(...args)
  await game.run(1 / 60)
  return source
}

test('the newest music plays, whichever is loaded first', async () => {
  // `Audio/a` is asked for first but arrives after `Audio/b`; it must not take over then.
  game.late('Audio/a', 1)
  void kv.audio.playMusic('Audio/a')
  void kv.audio.playMusic('Audio/b', true, 0.3)
  await game.run(2)
  expect([music(), kv.audio.getCurMusicPath(), playing().length]).toEqual(['Audio/b', 'Audio/b', 1])
  kv.audio.getMusicSource().stop()
  expect(music()).toBe('Audio/b') // only its owner stops it
  kv.audio.resumeMusic()
  await game.run(1 / 60)
  // Resumed music has full volume, though it was asked for at 0.3.
  expect(kv.audio.getMusicSource().volume).toBe(1)
  kv.audio.clearMusic()
  expect([music(), kv.audio.getCurMusicPath()]).toEqual(['', ''])
})

test.each([
  ['switched off', () => kv.audio.setMusicOn(false)],
  ['stopped', () => kv.audio.stopMusic()],
])('music that is %s while it loads never starts', async (_, end) => {
  game.late('Audio/a', 1)
  void kv.audio.playMusic('Audio/a')
  await game.run(0.5)
  end()
  // Music is on again before the load ends, half a second later, so the silence can't come from
  // the switch.
  kv.audio.setMusicOn(true)
  await game.run(1)
  expect([music(), kv.audio.getCurMusicPath()]).toEqual(['', ''])
})

test('each switch is kept by itself', async () => {
  kv.audio.setEffectOn(false)
  // Storage holds the mute, the opposite of what the methods ask: off is kept as 1, and the
  // untouched music switch has no value.
  expect([kv.storage.get('__kvEffectMute'), kv.storage.get('__kvMusicMute')]).toEqual([1, undefined])
  expect([kv.audio.isEffectOn(), kv.audio.isMusicOn()]).toEqual([false, true])
  expect(await effect('Audio/a')).toBeNull()
})

test('a browser stays silent until the first touch, and plays then what was asked for last', async () => {
  kv.config.platform = Platform.Web
  expect([await kv.audio.playMusic('Audio/a'), await effect('Audio/a')]).toEqual([null, null])
  expect(kv.audio.getCurMusicPath()).toBe('')
  // Asked for after `Audio/a`, so it alone is held back, together with its volume.
  void kv.audio.playMusic('Audio/b', true, 0.3)
  kv.main._touched = true
  kv.audio.playHeldBack()
  expect(await effect('Audio/a')).not.toBeNull()
  expect([music(), kv.audio.getMusicSource().volume]).toEqual(['Audio/b', 0.3])
  kv.audio.stopMusic()
  kv.audio.playHeldBack() // each further touch
  await game.run(1 / 60)
  expect(music()).toBe('')
})

test('music that is stopped before the first touch does not begin with it', async () => {
  kv.config.platform = Platform.Web
  void kv.audio.playMusic('Audio/a')
  kv.audio.stopMusic()
  kv.main._touched = true
  kv.audio.playHeldBack()
  await game.run(1 / 60)
  expect(music()).toBe('')
})

test('a sound ends by itself, a loop when it is stopped', async () => {
  const loop = await effect('Audio/a', true)
  await effect('Audio/a')
  expect(kv.audio.countEffect('Audio/a')).toBe(2)
  await game.run(1.1)
  expect(playing()).toEqual([loop])
  kv.audio.stopEffect('', loop)
  // Stopping a source a second time must do no harm, nor bring the count below zero.
  kv.audio.stopEffect('', loop)
  expect([playing().length, kv.audio.countEffect('Audio/a')]).toEqual([0, 0])
})

test('only so many of the same at a time, also while they load', async () => {
  // All seven are asked for before a frame runs, so the limit of five must count sounds that are
  // still loading.
  const sources = Array.from({ length: 7 }, () => kv.audio.playEffect('Audio/a'))
  await game.run(1 / 60)
  expect((await Promise.all(sources)).filter(Boolean)).toHaveLength(5)
  expect(await effect('Audio/a')).toBeNull()
  // A limit of 0 means no limit.
  expect(await effect('Audio/a', false, 0)).not.toBeNull()
})

test('when the channels are full, the oldest sound that does not loop gives way', async () => {
  const room = audio.channels - 2
  const loop = await effect('Audio/a', true)
  const oldest = await effect('Audio/b')
  // Loops, so that `oldest` stays the only one that can give way; with it and `loop` they make
  // exactly `room` sounds.
  for (let i = 2; i < room; i++) await effect('Audio/c', true, 0)
  const last = await effect('Audio/b')
  expect([loop!.isValid, oldest!.isValid, last!.isValid]).toEqual([true, false, true])
  kv.audio.stopEffect('', last)
  await effect('Audio/c', true, 0)
  // Only loops are left and none gives way: the new sound still starts, one above `room`.
  await effect('Audio/c', true, 0)
  expect(playing()).toHaveLength(room + 1)
})

// The promise gives null and doesn't reject, so callers need no catch for a missing file.
test('a missing sound is no sound', async () => {
  kv.error = () => {}
  expect(await effect('Audio/none')).toBeNull()
})
