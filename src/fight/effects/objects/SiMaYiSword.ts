/*
 * A sword that falls from above and strikes a single fighter where it lands. The picture and the
 * blow run apart: the visual is dropped once, at its creation, and bursts on arrival, while the
 * turn's step waits for the same length of time and then deals the damage. Both read that time
 * from the arguments.
 */
import { hittable } from '#fight/fighters/shared/hittable'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { between } from '#fight/runtime/random'
import { burst } from '../play'
import { _SkillObject } from './_SkillObject'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    damageDuration?: number // ms
  }
}

const EFFECTS = 'Fight/Effects/Hero/SiMaYi/SiMaYiRelic'
const FROM = 20 // m

/** A sword out of the sky. It is for one alone. */
class SiMaYiSword extends _SkillObject {
  private get falls(): number {
    return this.arguments.damageDuration!
  }
  protected override showing() {
    return { ...super.showing(), positionNodes: [], scaleNodes: ['Container'], stopAnimation: 'simayi_sword_out' }
  }
  override onVisualCreated(): void {
    super.onVisualCreated()
    const { x, y, z } = this
    // Only the visual starts up there; the object itself is at the landing point from the
    // beginning.
    this.visual!.pos = { x, y: y + FROM, z }
    this.visual!.rot = { x: 0, y: between(-45, 45), z: 0 }
    this.drop(this.visual!, { x, y, z }, this.falls, () => {
      burst(`${EFFECTS}Exp`, { x, y: 0, z }, 3 * this.radius, { rot: { x: 0, y: between(0, 360), z: 0 } })
    })
  }
  /**
   * Left empty, so the drop alone moves the visual.
   */
  override onRenderFrame(): void {}
  // a pause doesn't hold it in the air
  override onPause(): void {}
  override onResume(): void {}

  protected act(): void {
    // Counts the object's own elapsed time and doesn't wait for the visual's callback.
    if (this.elapse < this.falls) return
    this.land()
    this.doExplode()
    void this.kill()
  }
  doExplode(): void {
    const { owner, x, y, z, radius, releaserAttribute, arguments: args } = this
    if (!owner) return
    const circle = { x, y: 0, z, radius }
    // Several may stand in the circle, but only the first of the list is taken.
    const [target] = hittable(owner.type, args.attackTypes!, body => CollisionHelper.isSphereCollider(circle, body))
    const { Ranged } = DamageType
    const param = { multiple: args.multiple }
    // With nobody in reach the attack still runs, with an empty list of targets.
    const struck = target ? [target] : []
    owner.doRangeAttack(
      releaserAttribute,
      AttackType.Relic,
      Ranged,
      { x, y, z },
      HitParam.lowForce,
      param,
      true,
      struck,
    )
  }
}
entities({ siMaYiSword: SiMaYiSword })
