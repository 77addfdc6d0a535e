import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { RestingRule } from './SoulRule'

/** Healed by a friend, he adds a little himself. */
export default class SoulSkill3 extends RestingRule {
  protected rest = () => this.attr[1]!

  onHeal(healer: NetSyncEntity | null): void {
    if (!healer || healer === this.fighter || !this.isReady) return
    this.healShare(this.attr[0]!, 0.3)
    this.restart()
  }
}
