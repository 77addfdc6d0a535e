/*
 * One link of a chain of lightning, drawn between two points. It strikes its target as soon as its
 * arguments are read, waits for its duration, then spawns the next link and dies. Links share no
 * object: each hands its arguments on, with a new target, a new starting point and a count one
 * higher. The ids of those already struck travel along in the same way.
 */
import { Animation, type Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { stunWithLuck } from '#fight/fighters/pets/stunWithLuck'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { _SkillObject } from './_SkillObject'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    toTarget?: _FighterBase
    targets?: string[] // ids of all whom it has struck
    fromPos?: Vec3
    currentTime?: number // leaps, with this one
    maxTime?: number
    hitPrefab?: string
    attr2?: number[] | null // `attr` is of the pet's first skill, these are of the others
    attr3?: number[]
  }
}

const FADES = 0.5 // s

/**
 * These arguments are optional for entities in general, but a link can't work without them. Only
 * attr2 may still be null.
 */
type Leap = Required<
  Pick<
    EntityArgs,
    'toTarget' | 'targets' | 'fromPos' | 'currentTime' | 'maxTime' | 'hitPrefab' | 'attr' | 'attr2' | 'attr3'
  >
>

/** Lightning on its way from one to the next. It strikes at once, each time weaker, and leaps on a moment later. */
class ShanDianMaoChain extends _SkillObject {
  private toPos: Vec3 = { x: 0, y: 0, z: 0 }
  private get leap(): Leap {
    return this.arguments as Leap
  }

  override interpretArgs(): void {
    super.interpretArgs()
    const { toTarget, targets } = this.leap
    // A new list, so the one in the previous link's arguments stays unchanged. The present target
    // is added before chain looks for the next.
    this.arguments.targets = [...targets, toTarget.entityId]
    this.toPos = toTarget.getCenter()
    this.damage(toTarget)
  }
  private damage(target: _FighterBase): void {
    const { owner, releaserAttribute, arguments: args } = this
    const { attr, attr2, attr3, currentTime, hitPrefab } = this.leap
    if (!owner) return
    // Falls in a straight line with the count: with 0.2 in attr3, the link with count 2 does 0.6
    // of the damage, and count 5 brings it to 0.
    const left = 1 - attr3[1]! * currentTime
    const kind = args.bulletAttackType ?? AttackType.Normal
    const damage = FightCalc.attackByAttr(releaserAttribute!, target.attribute, kind, {
      multiple: attr[2],
      postMultiple: left,
    })
    if (left <= 0) damage.dmg = 0 // a factor of 0 would count as 1
    // Reached with zero damage too, so even a spent link shows its hit and may stun.
    target.hit(damage, DamageType.Ranged, owner, HitParam.getParam(target, owner, HitParam.lowForce))
    target.showOtherHit(hitPrefab)
    stunWithLuck(owner, target, attr2)
    owner.audioByKey('ult1')
  }

  protected act(): void {
    if (this.elapse < this.duration!) return
    this.chain()
    void this.kill()
  }
  private chain(): void {
    const { toTarget, targets, currentTime, maxTime, attr3 } = this.leap
    // The last link still strikes. With maxTime 3, the one with count 3 does its damage but spawns
    // nothing.
    if (currentTime >= maxTime) return
    // The search starts from where the target was when struck, even if it has moved on or died
    // since.
    const { x, z } = this.toPos
    const near = hGridToMeter(attr3[2]!)
    const next = fight.getClosestTarget({ x, y: 0, z }, near, targets, fight.getAllTargets(this.owner!.type))
    if (!next) return
    const on = { toTarget: next, fromPos: toTarget.getCenter(), currentTime: currentTime + 1 }
    // The spread carries the longer list of ids along; what is in `on` has to come after it to
    // replace the old values.
    fight.spawnEntity('shanDianMaoChain', { ...this.arguments, ...on })
  }

  // ── as drawn it is a metre long, towards +z ──

  override alignPosition(): void {
    const { visual, toPos } = this
    if (!visual) return
    const { fromPos } = this.leap
    visual.pos = fromPos
    // Being a metre long, the drawing needs the distance itself as its scale: 3 m gives 3. At
    // distance 0 there is no direction to turn to, so the rotation is left alone.
    visual.scaleZ = kv.util.distance3D(fromPos, toPos)
    if (visual.scaleZ) visual.rot = kv.util.lookAtPos(toPos, fromPos)
  }
  override onVisualCreated(): void {
    this.visual!.get(Animation)?.play('chainIn')
  }
  override onRenderFrame(): void {}
  override async visualCleanup(): Promise<void> {
    this.visual?.get(Animation)?.play('chainOut')
    // Holds the cleanup back while the closing animation plays.
    await kv.util.delay(FADES)
  }
}
entities({ shanDianMaoChain: ShanDianMaoChain })
