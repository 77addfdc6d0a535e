import { type Node, type Tween, tween, type Vec3 } from '#engine'
import { LoopingSound } from '#fight/fighters/shared/LoopingSound'
import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { type AttackType, DamageType, type TargetType } from '#fight/runtime/enums'
import { _Projectile } from '../bullets/_Projectile'

interface Blow {
  place?: Vec3 // its own without
  radius: number // m
  multiple: number | undefined
  force: number // away from itself
  layers?: TargetType[] // those of the skill without
}

/**
 * The heavy part of a hero's skill, which goes on without him: it waits, strikes and ends by a clock of its own. The
 * rules may hold everybody, but not this clock.
 */
export abstract class _SkillObject extends _Projectile {
  protected readonly sound = new LoopingSound()
  private fall: { node: Node; to: Partial<Vec3>; until: number; landed: () => void } | null = null
  private falling: Tween | null = null

  protected get skill(): number[] {
    return this.arguments.skill!
  }
  override interpretArgs(): void {
    super.interpretArgs()
    this.speed = 0
  }
  /** Unlike a shot it begins with the next turn. */
  override onPostEntityCreate(): void {}

  /** Its picture is drawn for the player's eyes, whichever way it goes. */
  override alignPosition(): void {
    this.visual?.setPos(this.x, this.y, this.z)
  }

  override onLateTurnFrame(): void {
    if (!this.isAlive()) return
    super.onLateTurnFrame()
    this.elapse += turnMs()
    this.act()
  }
  /** A turn has passed. */
  protected abstract act(): void

  /** Hurts all in a circle. */
  protected strike(kind: AttackType, { place = this, radius, multiple, force, layers }: Blow): void {
    const { owner, releaserAttribute } = this
    const circle = { x: place.x, y: 0, z: place.z, radius }
    fight.presentation.showSphere(circle, radius, 1)
    owner?.sphereDetectTargets(circle, layers ?? this.arguments.attackTypes)
    owner?.doRangeAttack(releaserAttribute, kind, DamageType.Ranged, this, force, { multiple })
  }

  // ── it comes down from the sky ──

  /** Lets a part of it fall, so that it lands when its clock says so. */
  protected drop(node: Node, to: Partial<Vec3>, until: number, landed: () => void): void {
    this.fall = { node, to, until, landed }
    this.goOnFalling()
  }
  private goOnFalling(): void {
    this.stopFalling()
    if (!this.fall) return
    const { node, to, until } = this.fall
    const seconds = (until - this.elapse) / 1000 / fight.speed
    this.falling = tween(node)
      .to(seconds, to, 'quadIn')
      .call(() => this.land())
      .start()
  }
  /** Now, if it has not yet: the clock may be faster than the picture. */
  protected land(): void {
    const { fall } = this
    this.stopFalling()
    if (!fall) return
    this.fall = null
    Object.assign(fall.node, fall.to)
    fall.landed()
  }
  private stopFalling(): void {
    this.falling?.stop()
    this.falling = null
  }

  override onPause(): void {
    this.sound.pause()
    this.stopFalling()
  }
  override onResume(): void {
    this.sound.resume()
    this.goOnFalling()
  }
  override kill(): Promise<void> {
    this.sound.end()
    this.stopFalling()
    this.fall = null
    return super.kill()
  }
}
