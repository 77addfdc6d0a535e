import { SoulRule } from './SoulRule'

/** Badly hurt for the first time, he gains energy. */
export default class SoulSkill9 extends SoulRule {
  onDamage(): void {
    const [share, energy] = this.attr as [number, number]
    this.once(() => this.isBelow(share) && this.fighter.healEnergy(energy, true, true))
  }
}
