import { entities } from '#fight/runtime/Entity'
import { Melee } from './melee'
import { bear, giveWay } from './offspring'

/** Whoever kills it is left with its egg. */
export class DanMo extends Melee {
  override onDead(): void {
    if (!this.isAlive()) return
    this.destroyed = true
    this.spawnEgg()
    giveWay(this, false)
  }
  spawnEgg(): void {
    const life = this.attribute.maxHp * this.skillAttr(0)[1]!
    const more = { isSummoned: true, shareEntity: this.entityId }
    bear(this, 'dan', ['monster_07_1', 'Fight/Entity/Dan'], life, more)
  }
  /** The egg is its death. */
  override async visualCleanup(): Promise<void> {}
}
entities({ danMo: DanMo })
