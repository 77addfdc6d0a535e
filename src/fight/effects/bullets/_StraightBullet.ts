import type { Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { turnMs } from '#fight/runtime/clocks'
import type { FightCalcParam } from '#fight/runtime/combat/hits'
import { AttackType, DamageType, TargetType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { _Projectile } from './_Projectile'
import { firstHit } from './firstHit'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    penetrate?: boolean
  }
}

export const AHEAD: Vec3 = { x: 0, y: 0, z: -1 }

/** Flies one way at one speed until it strikes somebody, or its time is up. A penetrating one strikes each once. */
export class _StraightBullet extends _Projectile {
  dir: Vec3 = { x: 0, y: 0, z: 0 } // an aim: its −z leads there
  moveDir: Vec3 = { x: 0, y: 0, z: 0 }
  targets: _FighterBase[] = [] // that it has passed through
  penetrate = false
  ignoreY = true
  bulletAttackType = AttackType.Normal
  fightCalcParam: FightCalcParam | undefined
  targetTypes: TargetType[] = [TargetType.Ground, TargetType.Air]

  override interpretArgs(): void {
    super.interpretArgs()
    const args = this.arguments
    this.dir = args.dir ?? this.dir // who follows somebody finds its own way
    this.moveDir = kv.util.localToWorld(AHEAD, this.dir)
    this.penetrate = !!args.penetrate
    this.ignoreY = args.ignoreY ?? true
    this.bulletAttackType = args.bulletAttackType ?? AttackType.Normal
    this.fightCalcParam = args.fightCalcParam as FightCalcParam | undefined
    if (this.owner) this.targetTypes = args.targetTypes ?? this.owner.attackType
  }
  override onVisualCreated(): void {
    this.visual!.rot = this.dir
    super.onVisualCreated()
  }

  /** Nothing holds or pushes it. */
  override movement(): void {
    if (!this.speed) return
    const way = this.speed * turnMs()
    const { delta, moveDir } = this
    this.x += delta.x = moveDir.x * way
    this.y += delta.y = moveDir.y * way
    this.z += delta.z = moveDir.z * way
    this.updateCollider()
  }
  override alignPosition(): void {
    this.visual?.setPos(this.x, this.y, this.z)
  }

  /** Goes on while the rules hold everybody: it hangs in the air, but it ages and can be run into. */
  override onLateTurnFrame(): void {
    if (!this.isAlive()) return
    super.onLateTurnFrame()
    this.live()
    this.showZone()
    this.updateLastFramePos()
  }
  protected live(): void {
    this.checkTargets()
    if (this.ages()) void this.kill()
    if (this.isAtGround()) this.hitGround()
  }
  protected isAtGround(): boolean {
    return this.y - this.radius + this.delta.y / 2 < 0
  }

  checkTargets(): void {
    const target = firstHit(this, this.targetTypes, this.ignoreY)
    if (target) this.collided(target)
  }
  collided(target: _FighterBase): void {
    if (!this.penetrate) {
      this.damage(target)
      void this.kill()
    } else if (!this.targets.includes(target)) {
      this.targets.push(target)
      this.damage(target)
    }
  }
  damage(target: _FighterBase): void {
    const { owner, releaserAttribute, bulletAttackType, fightCalcParam } = this
    owner?.doAttackByTarget(releaserAttribute, target, DamageType.Ranged, bulletAttackType, fightCalcParam)
  }
  hitGround(): void {}
}
