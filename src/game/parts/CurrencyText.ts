import { Component, register, Sprite } from '#engine'
import { gb } from '#game/gb'

export enum Style {
  O2S2 = 1,
}
const DRAWN_AT = 32 // units

/** The sign of the money that purchases are paid in. */
export class CurrencyText extends Component {
  size = DRAWN_AT
  style = Style.O2S2
  o2s2Frames: string[] = [] // by currency

  override onEnable(): void {
    if (this.style !== Style.O2S2) return
    this.node.get(Sprite)!.frame = this.o2s2Frames[gb.ConfigHelper.getCurrency()] ?? ''
    this.node.scale = this.size / DRAWN_AT
  }
}
register({ CurrencyText })
