// Another device takes the account over while a fight of a challenge mode loads.
import { afterEach, expect, test, vi } from 'vitest'
import { scene } from '#engine'
import { BountyGrid, CardState } from '#fight/modes/bounty/BountyGrid'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type {} from '#modes/demonKing/MowangPrepare'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

type Game = Awaited<ReturnType<typeof playHome>>

async function enterBounty(game: Game): Promise<void> {
  const offered = () =>
    scene
      .find('Canvas/View')!
      .all(BountyGrid)
      .find(({ node, type }) => node.activeInTree && type === CardState.Offered)
  void game.home.sjslBegin()
  await game.until(offered, 5)
  await game.run(0.5)
  while (offered()) await game.touch(offered()!.node, 0.5)
  game.tap('Canvas/View/BountyCardSelectView/Enter')
}
async function meetKing(game: Game): Promise<void> {
  void openPopup('MowangPrepare')
  await game.run(1)
  game.tap('Canvas/Popup/MowangPrepare/Low/Buttons/Challenge')
}

test.each<[string, (game: Game) => Promise<void>]>([
  ['a bounty trial', enterBounty],
  ['the demon king', meetKing],
  ['the warpath', async game => void game.home.enterWarpath()],
  ['the maze', async game => void game.home.enterMaze()],
])('on the way to %s: who comes back finds just his home', async (_, enter) => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => void (info.checkin.pop = false))
  await enter(game)
  await game.until(() => kv.custom.showingLoading, 5)
  gb.Push.dispatch('dinghao', {})
  await game.until(() => game.seen().includes('开始守关'), 5)
  await game.run(1)
  game.tap(kv.custom.loadingPanel.node.find('FloatMiddle/Start')!)
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
  await game.run(2)
  expect([game.popups(), Fight.inst.type, Fight.inst.fighting]).toEqual([[], FightType.home, true])
})
