import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { Label, register } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import { currentPanel } from './currentPanel'
import { MazeLogic } from './MazeLogic'
import { MazePurchase } from './MazePurchase'

declare module '#game/ui/openPopup' {
  interface Popups {
    MazeRevive: []
  }
}

const NONE_LEFT = '#FFB0A0'

/** All fallen heroes stand up again, those included who were replaced. */
export class MazeRevive extends MazePurchase {
  protected override readonly terms = {
    reason: AdReason.MAZE_REVIVE,
    ad: Behavior.MAZE_REVIVE_AD,
    diamond: Behavior.MAZE_REVIVE_DIAMOND,
    quit: Behavior.MAZE_REVIVE_QUIT,
  }
  protected override get takesDiamonds(): boolean {
    return gb.memory.canMazeReviveDiamond()
  }
  protected override get price(): number {
    return gb.Database.maze_config.getReviveDiamond()
  }
  protected override get left(): number {
    return MazeLogic.instance.getLeftReviveCnt()
  }
  /** Only the next maze brings new ones, not the next day. And nobody is revived as long as all are well. */
  protected override get obstacle(): string {
    if (this.left <= 0) return 'mg_revive_none'
    const areWell = MazeLogic.instance.detailData?.hero_states.every(({ hpp }) => hpp >= 1)
    return areWell ? 'mg_revive_needless' : ''
  }

  protected override draw(): void {
    const { left } = this
    this.write('Content/Buttons/Ad/Left/Label', left, gb.Database.common.getMazeReviveCnt())
    this.getChildComponent('Content/Buttons/Ad/Left/Label', Label).color = left > 0 ? '#ffffff' : NONE_LEFT
    this.drawButtons()
  }

  /** After a video the popup goes at once. No fight may begin until the answer is there: the fallen would miss it. */
  protected override async claim(isAd: boolean) {
    const release = currentPanel()?.blockTouch()
    if (isAd) void this.hide()
    const answer = await gb.Protocol.mazeDoRevive(isAd)
    if (answer) await this.standUp(answer)
    else currentPanel()?.checkLine()
    release?.()
    return answer
  }
  private async standUp({ mgtx, info }: Answer<'maze_do_revive'>): Promise<void> {
    gb.memory.refresh(info)
    MazeLogic.instance.setDetailData(mgtx)
    if (!currentPanel()) return // the maze was left
    gb.mazeApi.onRevive()
    void gb.UIHelper.showToast(kv.localization.getText('mg_revive_success'))
    if (this.isValid) await this.hide()
    else kv.event.emit(EventId.CLOSE_MAZE_REVIVE) // it closed before the number of revives changed
  }
  protected override closed(): void {
    super.closed()
    kv.event.emit(EventId.CLOSE_MAZE_REVIVE)
  }
}
register({ MazeRevive })
