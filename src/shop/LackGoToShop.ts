import { register } from '#engine'
import { kv } from '#framework/kv'
import { EventId, LackType } from '#game/constants'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    LackGoToShop: [type: LackType]
  }
}

const words: Partial<Record<LackType, string>> = { [LackType.Gold]: 'gold', [LackType.Diamond]: 'diamond' }

/** Gold or diamonds are short; the shop has some. Who asked hears by an event whether the player goes there. */
export class LackGoToShop extends PopupBase<LackType> {
  private isGoTo = false

  protected override draw(): void {
    const what = words[this.args]
    if (what) {
      this.write('Content/Title/Label', kv.localization.getText(`lack_popup_title_lack_${what}`))
      this.write('Content/Go/Label', kv.localization.getText(`lack_popup_buy_${what}`))
    }
    onTap(this.part('Content/Go'), () => this.go())
  }

  override async hide(): Promise<void> {
    if (!this.dying) kv.event.emit(EventId.LACK_GOTO_SHOP, { isGoTo: this.isGoTo })
    await super.hide()
  }

  private async go(): Promise<void> {
    this.isGoTo = true
    void this.hide()
    const home = kv.custom.home!
    await (this.args === LackType.Gold ? home.onClickGold() : home.onClickDiamond())
  }
}
register({ LackGoToShop })
