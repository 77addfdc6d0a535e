import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register, stopTweens, tween } from '#engine'
import { kv } from '#framework/kv'
import { FlyCoinType } from '#game/constants'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import { currentPanel } from './currentPanel'
import { MazeLogic } from './MazeLogic'
import { MazePurchase } from './MazePurchase'

declare module '#game/ui/openPopup' {
  interface Popups {
    MazeAddJingli: []
  }
}

/** Energy for the way through the maze. The player may take several helpings. */
export class MazeAddJingli extends MazePurchase {
  protected override readonly terms = {
    reason: AdReason.MAZE_JINGLI,
    ad: Behavior.MAZE_JINGLI_AD,
    diamond: Behavior.MAZE_JINGLI_DIAMOND,
    quit: Behavior.MAZE_JINGLI_QUIT,
  }
  protected override get takesDiamonds(): boolean {
    return gb.memory.canMazeJingliDiamond()
  }
  protected override get price(): number {
    return gb.Database.maze_config.getBuyJingliDiamond()
  }
  private get allowed(): number {
    return gb.Database.vip.getMazeBuyJingliCnt(gb.memory.vipLevel)
  }
  protected override get left(): number {
    return Math.max(0, this.allowed - MazeLogic.instance.getBuyJingliCnt())
  }

  protected override draw(): void {
    this.drawAll()
    if (!this.left) void this.lookAgain()
  }
  /** A new day may have begun since the player came into the maze. */
  private async lookAgain(): Promise<void> {
    await MazeLogic.instance.fetchEnergy()
    if (this.left && this.isValid && !this.dying) this.drawAll()
  }
  private drawAll(): void {
    const { left, allowed } = this
    const { vipLevel } = gb.memory
    this.write('Content/Scene/Count', `+${gb.Database.maze_config.getBuyJingAddCnt()}`)
    const next = gb.Database.vip.getNextMazeBuyJingliCnt(vipLevel)
    const text = next
      ? kv.localization.getText('mg_add_jingli_left', null, left, ...next)
      : kv.localization.getText('mg_add_jingli_full', null, left, vipLevel, allowed)
    this.write('Content/Buttons/Ad/Left/Label', text)
    this.drawButtons()
  }

  protected override async claim(isAd: boolean) {
    const answer = await gb.Protocol.mazeBuyJingli(isAd)
    if (answer) this.take(answer)
    else currentPanel()?.checkLine()
    return answer
  }
  private take({ mgtx, info, add_cnt }: Answer<'maze_buy_jingli'>): void {
    MazeLogic.instance.setDetailData(mgtx)
    gb.memory.refresh(info)
    if (!this.isValid || this.dying) return
    this.draw()
    void this.fly(add_cnt)
  }
  /** The counter changes when the icons have arrived. */
  private async fly(amount: number): Promise<void> {
    const status = currentPanel()?.status
    if (!status) return
    const icon = this.part('Content/Scene/Icon')
    const fromWorldPos = icon.worldPos
    stopTweens(icon)
    tween(icon).to(0.15, { scale: 1.15 }).to(0.2, { scale: 1 }).start()
    const toWorldPos = status.getJingliFlyToTarget().worldPos
    await gb.UIHelper.flyCoins({ type: FlyCoinType.Jingli, fromWorldPos, toWorldPos })
    await currentPanel()?.status.animIncJingli(amount, 0)
  }
}
register({ MazeAddJingli })
