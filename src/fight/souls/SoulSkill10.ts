import { fight } from '#fight/runtime/current'
import { SoulRule } from './SoulRule'

/** His first ultimate shields the weakest of his side. */
export default class SoulSkill10 extends SoulRule {
  onUltimate(): void {
    const { fighter } = this
    const [seconds, multiple] = this.attr as [number, number]
    this.once(() => {
      const [weakest] = fight.getWeakestTarget(fighter.type)
      if (!weakest) return false
      this.shield(weakest, fighter.attribute.atk * multiple, seconds)
    })
  }
}
