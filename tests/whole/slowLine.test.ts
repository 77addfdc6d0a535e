// What a player meets whose line stands still or breaks in the middle of a fight.
import { afterEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

test('a pause whose file never comes says so, and the fight goes on', async () => {
  const game = await playHome()
  kv.res.release('Fight/UI/Views/PauseView', 'prefab')
  game.late('Fight/UI/Views/PauseView', 1000)
  await game.touch(game.CHALLENGE, 3)
  const isWaiting = () => kv.ui.getShowingByAny().includes('PauseView')
  await game.play(isWaiting, { givesUp: true })
  await game.run(2)
  expect(game.seen()).toContain('网络有点慢，正在加载……')
  await game.run(10)
  expect([gb.Fight.inst.fighting, gb.Fight.inst.pausing]).toEqual([true, false])
  expect(game.seen()).toContain('没能加载好，请看看网络，再点一次')
})
