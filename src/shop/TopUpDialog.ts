import { type Node, tween } from '#engine'
import type { FlyCoinType } from '#game/constants'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import type { InfoChange } from '#shared/player'

/** Tops something up, for diamonds or a video, as often as the player likes; its icons fly to their counter. */
export abstract class TopUpDialog extends PopupBase<boolean> {
  protected abstract readonly coin: FlyCoinType

  protected abstract buy(): unknown
  protected abstract watch(): unknown
  /** Where the icons arrive. */
  protected abstract counter(): Node | undefined

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Content/Diamond'), () => this.buy(), { busy })
    onTap(this.part('Content/Ad'), () => this.watch(), { busy })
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
