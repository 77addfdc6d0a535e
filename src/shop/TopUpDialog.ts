import { type Node, tween } from '#engine'
import { kv } from '#framework/kv'
import type { FlyCoinType } from '#game/constants'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import type { InfoChange } from '#shared/player'

/** Tops something up, for diamonds or a video, as often as the player likes; its icons fly to their counter. */
export abstract class TopUpDialog extends PopupBase<boolean> {
  protected abstract readonly coin: FlyCoinType
  private readonly busy = new Busy()

  /** Videos that still count today. */
  protected abstract readonly left: number
  protected abstract buy(): unknown
  protected abstract watch(): unknown
  /** Where the icons arrive. */
  protected abstract counter(): Node | undefined

  override async init(): Promise<void> {
    const { busy } = this
    onTap(this.part('Content/Diamond'), () => this.buy(), { busy })
    onTap(this.part('Content/Ad'), () => this.tryVideo(), { busy })
  }

  private async tryVideo(): Promise<void> {
    if (this.left <= 0) await this.draw() // a new day may have begun
    if (this.left > 0) await this.watch()
    else void gb.UIHelper.showToast(kv.localization.getText('lack_remain_cnt'))
  }

  /** The counters change when the icons have arrived. */
  protected async receive(info: InfoChange | undefined, drawAgain: () => void): Promise<void> {
    const counter = this.counter()
    if (!this.isValid || this.dying || !counter) {
      gb.memory.refresh(info)
      return
    }
    gb.memory.refresh(info, true)
    drawAgain()
    const icon = this.part('Content/Stage/Icon')
    tween(icon).to(0.15, { scale: 1.15 }).to(0.2, { scale: 1 }).start()
    await gb.UIHelper.flyCoins({ type: this.coin, fromWorldPos: icon.worldPos, toWorldPos: counter.worldPos })
    gb.memory.refresh({}) // taken over already: by now there may be newer records
  }
}
