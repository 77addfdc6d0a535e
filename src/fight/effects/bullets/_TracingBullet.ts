/*
 * Homes in on one fighter. In a turn's movement it first aims anew at his middle, then flies the
 * straight bullet's step, then notes where he is, so that there is a place left to steer for once
 * he is dead. live() replaces the straight bullet's checks: while he lives he alone can be struck,
 * and afterwards the search for whoever is in the way takes over, if the bullet may fly on.
 */
import type { Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { kv } from '#framework/kv'
import { _StraightBullet, AHEAD } from './_StraightBullet'
import { meets } from './firstHit'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    tracingTarget?: NetSyncEntity | null
    continueMoving?: boolean
    targetPosType?: number
  }
}

/**
 * Follows somebody and strikes nobody else. When he is gone it is gone, too, or flies on to where he was last: then it
 * strikes whom it meets.
 */
export class _TracingBullet extends _StraightBullet {
  tracingTarget: _FighterBase | null = null
  continueMoving = false
  lastTargetPos: Vec3 = { x: 0, y: 0, z: 0 }
  targetPosType = 0 // keeps in mind where his middle was, or 1: where he stood

  /**
   * His place has to be noted before the aim is taken. The aim then replaces the dir that the
   * arguments gave.
   */
  override interpretArgs(): void {
    super.interpretArgs()
    const args = this.arguments
    this.tracingTarget = (args.tracingTarget as _FighterBase | undefined) ?? null
    this.continueMoving = !!args.continueMoving
    this.targetPosType = args.targetPosType ? 1 : 0
    this.recordLastTargetPos()
    this.calculateDir()
  }

  private isTracing(): boolean {
    return !!this.tracingTarget?.isAlive()
  }
  recordLastTargetPos(): void {
    if (!this.isTracing()) return
    this.lastTargetPos = this.targetPosType ? this.tracingTarget!.getFoot() : this.tracingTarget!.getCenter()
  }
  calculateDir(): void {
    const aim = this.isTracing() ? this.tracingTarget!.getCenter() : this.lastTargetPos
    // At no distance there is no direction to take, so the old one stays.
    if (!kv.util.distance3D(this, aim)) return
    this.dir = kv.util.lookAtPos(this, aim)
    this.moveDir = kv.util.localToWorld(AHEAD, this.dir)
    if (this.visual) this.visual.rot = this.dir
  }
  override movement(): void {
    this.calculateDir()
    super.movement()
    this.recordLastTargetPos()
  }

  /**
   * One outcome a turn, in this order. The ground counts once he is gone; as long as he lives, a
   * low flight does not end it.
   */
  protected override live(): void {
    if (!this.isTracing() && !this.continueMoving) void this.kill()
    else if (!this.isTracing() && this.isAtGround()) this.hitGround()
    else if (this.ages()) void this.kill()
    else if (this.isTracing()) this.checkTargets()
    else this.checkTargetsWithoutTracing()
  }
  /**
   * Needs a tracingTarget: live() calls it just while he is alive.
   */
  override checkTargets(): void {
    const target = this.tracingTarget!
    if (!this.owner) kv.error('Bullet should has an owner')
    else if (target.collider && meets(this, this.collider!, target.collider, this.ignoreY)) this.collided(target)
  }
  checkTargetsWithoutTracing(): void {
    super.checkTargets()
  }
  override damage(_target: _FighterBase): void {}
}
