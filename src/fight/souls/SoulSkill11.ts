import { turnMs } from '#fight/runtime/clocks'
import { SoulRule } from './SoulRule'

/** Some seconds into the fight he gains energy. */
export default class SoulSkill11 extends SoulRule {
  onTurnFrame(): void {
    const { status } = this
    if (status.triggered) return
    const [seconds, energy] = this.attr as [number, number]
    status.maxTime ??= seconds * 1000
    status.remain = (status.remain ?? status.maxTime) - turnMs()
    if (status.remain <= 0) this.once(() => this.fighter.healEnergy(energy, true, true))
  }
}
