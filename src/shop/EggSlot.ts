import { type Node, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { EGG_GOODS } from '#game/constants'
import { gb } from '#game/gb'
import { formatCountDown, formatHMS } from '#game/helpers/TimeHelper'
import { RedPoint } from '#game/parts/RedPoint'
import { Countdown } from '#game/ui/Countdown'
import type { ShopState } from '#shared/player'
import { UNITS } from './units'

/** How an egg is paid. */
export enum EggBuyType {
  Hammer = 1,
  Ad = 2,
  DiamondOne = 3,
  DiamondTen = 4,
  Free = 5,
}

/** Buttons of the shop's eggs. */
export const eggButtons = {
  Free: EggBuyType.Free,
  Hammer: EggBuyType.Hammer,
  AdOne: EggBuyType.Ad,
  One: EggBuyType.DiamondOne,
  Ten: EggBuyType.DiamondTen,
} as const

/** The next single egg of the first slot is had in the first of these ways that the player has left, else for diamonds. */
const ways = [
  ['Free', 'free_egg'],
  ['Hammer', 'hammer'],
  ['AdOne', 'ad_egg'],
] as const

/** Pet eggs on sale: the usual ones in the first slot, in the second a kind that changes every few days. */
export class EggSlot extends UIBase {
  slot: 0 | 1 = 0

  get goods() {
    return EGG_GOODS[this.slot]
  }
  get category(): number {
    return this.slot && gb.memory.shopData!.egg_category
  }
  /** The service has another kind by now, and would sell that. */
  get isOver(): boolean {
    return this.slot === 1 && kv.main.getServerTimeS() >= gb.memory.shopData!.egg_time_1
  }
  /** How the next single egg is had without diamonds. */
  get way() {
    return this.slot ? undefined : ways.find(([, left]) => gb.memory.shopData![left] > 0)
  }
  button(name: keyof typeof eggButtons): Node {
    return this.part(name)
  }

  draw(): void {
    const { slot, category, goods } = this
    const shop = gb.memory.shopData!
    for (const look of this.node.all(MultiStateNode)) look.setState(category)
    void gb.UIHelper.setSpriteFrame(this.getChildComponent('Icon', Sprite), `Textures/Home/Shop/Egg/${category}`)
    this.write('Must/Label', shop[`egg_rare_${slot}`])
    const { diamond_1, diamond_10 } = gb.Database.shop.need(goods)
    this.write('One/Cost/Label', diamond_1)
    this.write('Ten/Cost/Label', diamond_10)
    this.drawWay(shop)
    this.part('RemainTime').active = slot === 1
    if (slot) this.countdown('RemainTime').begin(shop.egg_time_1, { format: left => formatCountDown(left, UNITS) })
  }

  private drawWay(shop: ShopState): void {
    const { way } = this
    for (const [name] of ways) this.part(name).active = name === way?.[0]
    this.part('One').active = !way
    this.part('FreeTime').active = !way && !this.slot
    if (this.slot) return
    this.write('Hammer/Label', shop.hammer, 1)
    this.getChildComponent('Hammer/RedPoint', RedPoint).setNumber(shop.hammer)
    this.getChildComponent('AdOne/RedPoint', RedPoint).setNumber(shop.ad_egg)
    this.countdown('FreeTime').begin(shop.egg_time_0, { format: left => formatHMS(left) })
  }

  private countdown(part: string): Countdown {
    return this.getChildComponent(`${part}/Label`, Countdown)
  }
}
register({ EggSlot })
