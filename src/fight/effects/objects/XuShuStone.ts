import { turnMs } from '#fight/runtime/clocks'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { EffectSimulationType } from '#game/constants/effects'
import { burst } from '../play'
import { _SkillObject } from './_SkillObject'

const FALLS = 350 // ms
const FROM = { y: 35, z: 17.5 } // m from where it lands
const COOLS = 400 // ms before its end, when it leaves no more fire behind

/** A burning boulder: it falls on the crowd and rolls on over whoever stands behind. */
class XuShuStone extends _SkillObject {
  private rolled = 0 // ms
  private burns = 0 // times that it has hurt while rolling

  protected override showing() {
    return {
      ...super.showing(),
      positionNodes: [],
      scaleNodes: ['Sphere', 'Shadow'],
      simulation: EffectSimulationType.ByFightSpeed,
      stopAnimation: 'xushu_stone_fade',
    }
  }
  override onVisualCreated(): void {
    super.onVisualCreated()
    const boulder = this.visual!.find('Fall')
    if (!boulder || this.hasLanded()) return
    boulder.rotY = this.angle
    boulder.setPos(0, FROM.y, this.angle === 180 ? -FROM.z : FROM.z)
    this.drop(boulder, { x: 0, y: this.radius, z: 0 }, FALLS, () => {
      burst('Fight/Effects/Hero/XuShu/XuShuStoneExp', { x: this.x, y: 0, z: this.z }, 2 * this.radius, {
        component: 'XuShuStoneExp',
      })
      fight.presentation.shakeCamera()
    })
  }
  private hasLanded(): boolean {
    return this.speed > 0
  }

  protected act(): void {
    const left = FALLS + this.duration! - this.elapse
    if (this.elapse < FALLS) return
    if (!this.hasLanded()) this.hitGround()
    this.roll()
    if (left <= COOLS) for (const particle of this.effect?.particles ?? []) particle.loop = false
    if (left <= 0) void this.kill()
  }
  hitGround(): void {
    this.land()
    this.speed = this.originSpeed
    this.owner?.audioByKey('utl1')
    if (this.owner) void this.sound.play(this.owner, 'utl2')
    // last: it may end the level, and the sound with it
    this.strike(AttackType.Skill2, { radius: this.radius, multiple: this.skill[2], force: HitParam.highForce })
  }
  private roll(): void {
    const [, , , , , interval, multiple] = this.skill
    this.rolled += turnMs()
    if (this.rolled < (this.burns + 1) * interval!) return
    this.burns++
    this.strike(AttackType.Skill2, { radius: this.radius, multiple, force: 0 })
  }
}
entities({ xuShuStone: XuShuStone })
