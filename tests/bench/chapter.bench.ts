import { test } from 'vitest'
import { kv } from '#framework/kv'
import { playChapters } from '../whole/chapter'

declare module 'vitest' {
  interface TaskMeta {
    chapter?: { minutes: number; seconds: number }
  }
}

test('a chapter without a screen', async ({ task }) => {
  const game = await playChapters()
  await game.begin()
  const [from, begun] = [kv.main.getClientTime(), performance.now()]
  await game.fight()
  task.meta.chapter = {
    minutes: (kv.main.getClientTime() - from) / 60_000,
    seconds: (performance.now() - begun) / 1000,
  }
}, 600_000)
