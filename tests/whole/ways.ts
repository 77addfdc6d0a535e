// From home into the other kinds of fights, by touches.
import { scene } from '#engine'
import { BountyGrid, CardState } from '#fight/modes/bounty/BountyGrid'
import { openPopup } from '#game/ui/openPopup'
import type {} from '#modes/arena/ArenaMain'
import type {} from '#modes/demonKing/MowangPrepare'
import type { playHome } from './home'

type Game = Awaited<ReturnType<typeof playHome>>

export async function enterBounty(game: Game): Promise<void> {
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
export async function meetKing(game: Game): Promise<void> {
  void openPopup('MowangPrepare')
  await game.run(1)
  game.tap('Canvas/Popup/MowangPrepare/Low/Buttons/Challenge')
}
export async function meetRival(game: Game): Promise<void> {
  void openPopup('ArenaMain')
  const buttons = ['ArenaMain/Bottom/Challenge', 'ArenaOpponents/Content/List/view/content/Item/Challenge']
  for (const button of [...buttons, 'ArenaFightForm/Foot/Challenge']) {
    await game.run(1)
    game.tap(`Canvas/Popup/${button}`)
  }
}
