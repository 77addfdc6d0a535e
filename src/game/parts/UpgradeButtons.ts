import { Component, Label, type Node, register } from '#engine'
import { gb } from '#game/gb'
import type { LevelCurve } from '#game/tables/LevelCurve'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { Price } from './Price'

const WORTH_IT = 2 // levels from which one tap for all of them is offered

/**
 * For heroes and pets: to rise by one level, or as far as the player can pay. `UpgradeButtons` of the kit lays it out.
 *
 *   buttons.bind(isMax => this.upgrade(isMax), () => this.hide(false))
 *   buttons.show(gb.Database.hero_level, hero.level, hero.cnt)
 */
export class UpgradeButtons extends Component {
  /** Runs the upgrade that was tapped. */
  readonly busy = new Busy()

  private part(name: string): Node {
    return this.node.find(name)!
  }

  /** `onShop` runs when gold is short and the player goes to get some. */
  bind(upgrade: (isMax: boolean) => unknown, onShop: () => unknown): void {
    const { busy } = this
    const price = this.part('Upgrade/Cost').get(Price)!
    onTap(this.part('Upgrade'), () => price.canPay(onShop) && upgrade(false), { busy })
    onTap(this.part('Lacking'), () => upgrade(false), { busy }) // the service says what is missing
    onTap(this.part('UpgradeMax'), () => upgrade(true), { busy })
  }

  /** `held` is what a level takes beside gold. Nothing shows for level 0 and at the top. */
  show(curve: LevelCurve<any>, level: number, held: number): void {
    const canRise = level > 0 && level < curve.getMaxLevel()
    const { gold, lacksOther, reach, reachGold } = curve.getOffer(Math.max(1, level), held, gb.memory.gold)
    this.part('Upgrade').active = canRise && !lacksOther
    this.part('Lacking').active = canRise && lacksOther
    this.part('UpgradeMax').active = canRise && reach - level >= WORTH_IT
    this.part('Upgrade/Cost').get(Price)!.show('gold', gold)
    this.part('Lacking/Cost/Label').get(Label)!.text = gb.MiscHelper.formatNumberSize(gold)
    this.part('UpgradeMax/Cost').get(Price)!.show('gold', reachGold)
  }
}
register({ UpgradeButtons })
