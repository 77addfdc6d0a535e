import { Component, Label, register } from '#engine'
import { kv } from '#framework/kv'
import { EventId, LackType } from '#game/constants'
import { gb } from '#game/gb'

const purses = {
  gold: [() => gb.memory.gold, LackType.Gold],
  diamond: [() => gb.memory.diamond, LackType.Diamond],
  tili: [() => gb.memory.tili, LackType.TiliLack],
  medal: [() => gb.memory.tzMedal, LackType.Medal],
  jingshi: [() => gb.memory.jingshi, LackType.Jingshi],
  xinghun: [() => gb.memory.xinghun, LackType.Xinghun],
} as const satisfies Record<string, readonly [() => number, LackType]>
export type Currency = keyof typeof purses

export const hasEnough = (currency: Currency, cost: number): boolean => purses[currency][0]() >= cost

/**
 * Whether the player can pay. If not, the popup for that shortage opens; `onShop` runs when he follows it to the shop.
 *
 *   if (!canPay('diamond', price, () => this.hide())) return
 */
export function canPay(currency: Currency, cost: number, onShop?: () => unknown): boolean {
  if (hasEnough(currency, cost)) return true
  if (onShop)
    kv.event.excludeOnce(EventId.LACK_GOTO_SHOP, (answer: { isGoTo: boolean }) => void (answer.isGoTo && onShop()))
  gb.UIHelper.popupLack(purses[currency][1])
  return false
}

const LACKING = { color: '#e92541', outline: 4, outlineColor: '#fff6e0', shadowY: 0 }
const own = new WeakMap<Label, typeof LACKING>() // letters as the layout has them

/** Turns a price red while the player can't pay it, or gives it back the colours of its layout. */
export function showLacking(label: Label, isLacking: boolean): void {
  const { color, outline, outlineColor, shadowY } = label
  if (!own.has(label)) own.set(label, { color, outline, outlineColor, shadowY })
  Object.assign(label, isLacking ? LACKING : own.get(label))
}

/**
 * A short number in "Label", red while the player has less. `CostButton` of the kit carries it on "Cost".
 *
 *   const price = this.getChildComponent('Buy/Cost', Price)
 *   price.show('diamond', 30)
 *   onTap(this.part('Buy'), () => price.canPay() && this.buy())
 */
export class Price extends Component {
  private currency: Currency | null = null
  private cost = 0
  private format = (cost: number) => gb.MiscHelper.formatNumberSize(cost)

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.draw, this)
    this.draw()
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  show(currency: Currency, cost: number, format = this.format): void {
    this.currency = currency
    this.cost = cost
    this.format = format
    this.draw()
  }
  canPay(onShop?: () => unknown): boolean {
    return !!this.currency && canPay(this.currency, this.cost, onShop)
  }

  private draw(): void {
    if (!this.currency) return
    const label = this.node.find('Label')!.get(Label)!
    label.text = this.format(this.cost)
    showLacking(label, !hasEnough(this.currency, this.cost))
  }
}
register({ Price })
