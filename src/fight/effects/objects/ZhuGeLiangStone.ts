/*
 * Shows a fall and deals one blow when it ends. onVisualCreated puts the picture high up and to
 * one side, marks the ground and starts the tween. act waits on the object's own clock, lands the
 * picture if the tween is late, strikes and ends the object. The moment of harm therefore hangs on
 * the clock and not on the picture.
 */
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { kv } from '#framework/kv'
import { EffectSimulationType } from '#game/constants/effects'
import { burst } from '../play'
import { _SkillObject } from './_SkillObject'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    centerRadius?: number // grid units
  }
}

const EFFECTS = 'Fight/Effects/Hero/ZhuGeLiang/'
const FALLS = 1000 // ms
const FROM = { y: 50, z: 17.5 } // m from where it lands

/** A stone from beyond the sky. A mark on the ground tells where it will land. */
class ZhuGeLiangStone extends _SkillObject {
  override look = { place: [], body: ['ParticleGlow'], quick: ['Trail-High'], late: true }

  protected override showing() {
    return { ...super.showing(), size: this.core() }
  }
  /** How wide it glows. */
  private core(): number {
    return 2 * hGridToMeter(this.arguments.centerRadius!)
  }

  override onVisualCreated(): void {
    super.onVisualCreated()
    const to = { x: this.x, y: this.y, z: this.z }
    // The side depends on the heading: cast at z -5 with angle 180, it starts at z 12.5 and 50 m
    // up.
    const side = this.angle === 180 ? 1 : -1
    const from = { x: to.x, y: to.y + FROM.y, z: to.z + FROM.z * side }
    this.visual!.pos = from
    this.visual!.rot = kv.util.lookAtPos(to, from)
    burst(`${EFFECTS}ZhuGeliangStoneMarker`, { ...to, y: 0 }, 2 * this.radius, {
      secondSize: this.core(),
      secondSizeNodes: ['Impact', 'ImpactBlack'],
      simulation: EffectSimulationType.ByFightSpeed,
    })
    this.drop(this.visual!, to, FALLS, () => {
      burst(`${EFFECTS}ZhuGeLiangStoneExp`, { ...to, y: 0 }, 2 * this.radius)
      fight.presentation.shakeCamera()
    })
  }
  /**
   * Left empty so that the inherited work of each frame is skipped while the tween moves the
   * picture.
   */
  override onRenderFrame(): void {}

  protected act(): void {
    if (this.elapse < FALLS) return
    // Does nothing if the tween has landed it already, so burst and camera shake come once.
    this.land()
    this.strike(AttackType.Skill1, { radius: this.radius, multiple: this.skill[3], force: HitParam.highForce })
    this.owner?.audioByKey('atk2')
    void this.kill()
  }
}
entities({ zhuGeLiangStone: ZhuGeLiangStone })
