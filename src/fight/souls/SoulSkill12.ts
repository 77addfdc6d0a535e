import { RestingRule } from './SoulRule'

/** An ultimate of the other side finds him behind a shield. */
export default class SoulSkill12 extends RestingRule {
  protected rest = () => this.attr[2]!

  onEnemyUltimate(): void {
    if (!this.isReady) return
    const [seconds, share] = this.attr as [number, number]
    this.shield(this.fighter, this.fighter.attribute.maxHp * share, seconds)
    this.restart()
  }
}
