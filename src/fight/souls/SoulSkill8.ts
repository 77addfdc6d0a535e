import { fight } from '#fight/runtime/current'
import { PosType, SearchEntityType, SearchTargetType } from '#fight/runtime/enums'
import { SoulRule } from './SoulRule'

/** His first ultimate fills the energy of the other heroes. */
export default class SoulSkill8 extends SoulRule {
  onUltimate(): void {
    this.once(() => {
      const { fighter } = this
      const friends = fight.getAllTargets(fighter.type, SearchEntityType.Entity, SearchTargetType.Ally)
      for (const friend of friends)
        if (friend !== fighter && friend.posType !== PosType.Lord) friend.healEnergy(this.attr[0]!, true, true)
    })
  }
}
