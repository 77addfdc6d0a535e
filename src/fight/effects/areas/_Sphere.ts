import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { hittable } from '#fight/fighters/shared/hittable'
import { turnMs } from '#fight/runtime/clocks'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { EntityType } from '#fight/runtime/enums'
import { _Projectile } from '../bullets/_Projectile'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    interval?: number // ms between ticks
    affectOnce?: boolean
    affectAlly?: boolean
    shareEntity?: string // of whom it has taken over from: it counts as that one
  }
}

/**
 * A piece of ground, or a wave that runs over it: again and again it works on all who stand in it, until its time is up.
 * The rules may hold everybody, but not this clock.
 */
export class _Sphere extends _Projectile {
  damageElapse = 0 // ms, clock of the ticks
  executeTimes = 0
  nextDamageTime = 0
  interval = 0 // ms between ticks; without one it works every turn
  targets: string[] = [] // ids of all whom it has met
  affectOnce = false
  affectAlly = false

  override interpretArgs(): void {
    super.interpretArgs()
    const { interval, affectOnce, affectAlly } = this.arguments
    this.interval = interval ?? 0
    this.affectOnce = !!affectOnce
    this.affectAlly = !!affectAlly
    this.damageElapse = this.nextDamageTime = this.interval // the first tick comes at once
  }

  override onLateTurnFrame(): void {
    if (!this.isAlive()) return
    super.onLateTurnFrame()
    this.work()
    if (this.ages()) void this.kill()
    this.showZone()
  }
  /** A turn has passed. */
  protected work(): void {
    if (this.interval > 0) {
      this.damageElapse += turnMs()
      if (this.damageElapse < this.nextDamageTime) return
      this.executeTimes++
      this.nextDamageTime = (this.executeTimes + 1) * this.interval
    }
    this.checkTargets()
  }

  checkTargets(): void {
    const met = this.within().filter(fighter => !this.affectOnce || !this.knows(fighter))
    for (const { entityId } of met) this.targets.push(entityId)
    this.damage(this.owner, met)
  }
  /** Some take over from another, and count as that one. */
  private knows({ entityId, arguments: { shareEntity } }: _FighterBase): boolean {
    return this.targets.includes(entityId) || this.targets.includes(shareEntity ?? '')
  }
  protected get side(): EntityType.Enemy | EntityType.Player {
    return this.type === EntityType.EnemyBullet ? EntityType.Enemy : EntityType.Player
  }
  /** Whom it touches and may work on. */
  protected within(): _FighterBase[] {
    const opposed = this.side === EntityType.Enemy ? EntityType.Player : EntityType.Enemy
    return hittable(this.affectAlly ? opposed : this.side, this.arguments.attackTypes ?? [], body => this.touches(body))
  }
  protected touches(body: NonNullable<_FighterBase['collider']>): boolean {
    return CollisionHelper.isColliderCollider(this.collider!, body)
  }

  /** What a tick does; it may have met nobody. */
  damage(_owner: _FighterBase | null, _met: _FighterBase[]): void {}
}
