/*
 * Heals a friend with a petal instead of harming a foe. The friend is chosen when the attack
 * begins and kept in a field until the step that sends the petal, so both methods must agree on
 * it. The end of a level clears it.
 */
import type { Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { AttackTimeline } from '#fight/runtime/types'
import { gb } from '#game/gb'
import { _FighterBase, type AttackKind } from '../_FighterBase'
import { launch } from '../shared/shots'

/** Sends a petal to whichever friend needs it most, itself included. */
export class HuaJingLing extends _FighterBase {
  healTarget: NetSyncEntity | null = null
  healTargetPos: Vec3 = { x: 0, y: 0, z: 0 }

  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    // In the idle fight nobody is healed; it merely shortens its range and begins no attack.
    if (fight.mode.idle) {
      this.shortenAttackRange()
      return
    }
    const [friend] = fight.getWeakestTarget(this.type, 1)
    if (!friend) return
    // Stored before the attack begins, because the later step reads it from here. The place is the
    // one where the friend was at that moment.
    this.healTarget = friend
    this.healTargetPos = friend.getCenter()
    this.lookAtPos(this.healTargetPos)
    super.makeAttack(timeline, kind)
  }

  override doNormalAttack(): void {
    // The friend may have died since the attack began; then neither petal nor sound comes.
    if (!this.firePoint.length || !this.healTarget?.isAlive()) return
    launch(this, 'huaJingLingBullet', this.getOriginRadius() / 2, {
      ...this.getWorldFirePoint(0),
      prefab: 'Fight/Effects/Monster/HuaJingLing/HuaJingLingBullet',
      target: this.healTarget,
      targetPos: this.healTargetPos,
      speed: this.bulletSpeed,
      duration: gb.Database.fight_config.getBulletFlyTimeLimit(),
    })
    this.audioByKey('atk', 2)
  }

  override onLevelFinished(): void {
    super.onLevelFinished()
    // Otherwise a fighter of the last level would be held into the next.
    this.healTarget = null
    this.healTargetPos = { x: 0, y: 0, z: 0 }
  }
}
entities({ huaJingLing: HuaJingLing })
