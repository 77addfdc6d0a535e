/*
 * Plays the attacks of a boss with two skills, each cut into moments. The skill times name the
 * moments, and the matching doSkillAttack method gets the index of the one that has come. The
 * first skill throws a ring of balls; the second hangs a wheel over a point, bursts it and then
 * strikes the crowd below. The trail opened at a skill's first moment is closed at its last.
 */
import type { Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { EffectSimulationType } from '#game/constants/effects'
import { gb } from '#game/gb'
import { showAround } from '../base/around'
import { launch } from '../shared/shots'
import { strike } from '../shared/strike'
import { GreatBoss, type SkillTimes } from './GreatBoss'

const EFFECTS = 'Fight/Effects/Monster/ChaLi/ChaLi'
const HIGH = 5 // m: there the wheel hangs
const WIDE = 1.5 // of the wheel, in radii of its blow
const FAR = 40 // grid units ahead at which his balls would touch the ground

/** He changes his masks: one whirl sends balls to all sides, and his wheel falls on the crowd. */
export class ChaLi extends GreatBoss {
  protected skillTimes(slot: 0 | 1): SkillTimes {
    // The positions in each list are the indexes that doSkillAttack1 and doSkillAttack2 branch on,
    // so a moment added or removed here shifts their steps.
    return slot ? [[0, 1866, 2000, 2500], 2667] : [[0, 1133, 1800], 1900]
  }
  protected override prepare(slot: 0 | 1): void {
    // Only the wheel needs a direction; the ring goes to all sides.
    if (slot) this.lookAtPos(this.aim())
  }

  override doNormalAttack(): void {
    this.throwOne('chaLiBullet', `${EFFECTS}Bullet`)
  }
  private showTrail(): void {
    this.trail.trail(`${EFFECTS}WeaponPath`, this.radius, 'WeaponAnchor', 'Trail')
    this.audioByKey('atk1')
  }

  override doSkillAttack1(index: number): void {
    if (index === 0) this.showTrail()
    else if (index === 1) this.throwRing()
    else this.trail.end()
  }
  private throwRing(): void {
    // The burst below is shown at fire point 1, so a model with fewer than two throws nothing.
    if (this.firePoint.length < 2) return
    const [balls, speed, multiple] = this.skillAttr(0) as [number, number, number]
    const centre = { ...this.below(1), y: 1 }
    // The slope is worked out once, straight ahead; each ball keeps it and only gets its own turn
    // around the upright axis.
    const down = fight.presentation.getBulletDir(0, hGridToMeter(FAR), centre)
    // The balls share the full circle: 8 of them leave at 0, 45, 90 and so on up to 315 degrees.
    for (let i = 0; i < balls; i++) this.spawnBullet(centre, { ...down, y: (360 / balls) * i }, speed, multiple)
    const look = { size: 1.5 * this.radius, follow: false }
    showAround(this, `${EFFECTS}WeaponExp`, { ...look, pos: this.getWorldFirePoint(1) })
    showAround(this, `${EFFECTS}Ground`, { ...look, pos: this.below(1), size: this.radius })
    this.audioByKey('ult')
  }
  /** It passes through all, and hurts each once. */
  spawnBullet(from: Vec3, dir: Vec3, speed: number, multiple: number): void {
    launch(this, 'chaLiBallSmall', this.getOriginRadius() / 1.5, {
      prefab: `${EFFECTS}BallSmall`,
      ...from,
      dir,
      speed,
      duration: 3 * gb.Database.fight_config.getBulletFlyTimeLimit(),
      bulletAttackType: AttackType.Skill1,
      fightCalcParam: { multiple },
      penetrate: true,
    })
  }

  override doSkillAttack2(index: number): void {
    const [, grids, , multiple] = this.skillAttr(1)
    const centre = this.ultimateShootPoint
    const radius = hGridToMeter(grids!)
    const above = { pos: { ...centre, y: HIGH }, size: WIDE * radius, follow: false }
    if (index === 0) {
      // Taken as the wheel appears and used by the blow at index 2, so what changes his attributes
      // in between doesn't change the damage.
      this.cachedAttribute = this.attribute.snapshot()
      this.showTrail()
      this.channel.glow(`${EFFECTS}BallBig`, { ...above, simulation: EffectSimulationType.ByFightSpeed }, 'Ball')
    } else if (index === 1) {
      this.channel.end()
      showAround(this, `${EFFECTS}BallExp`, above)
      // Twice the radius is the full width of the blow, so the mark on the ground shows its true
      // reach; the wheel above is narrower. With a radius of 4 they measure 8 and 6.
      showAround(this, `${EFFECTS}BallGroundExp`, { pos: centre, size: 2 * radius, follow: false, ...rings })
    } else if (index === 2) {
      fight.presentation.shakeCamera()
      // The blow lands around the point, not on a chosen target: it counts who stands there at
      // this moment.
      const blow = { centre, radius, layers: this.skillLayers(1), type: DamageType.Ranged }
      strike(this, AttackType.Skill1, { ...blow, strength: this.cachedAttribute, param: { multiple } })
      this.audioByKey('atk2')
    } else this.trail.end()
  }
}
entities({ chaLi: ChaLi })

/**
 * Declared below the class, which works because its methods read them only when a skill runs,
 * after the module has loaded.
 */
const nodes = ['YuanHuan04', 'YuanHuan05']
const rings = { scaleNodes: nodes, objectNodes: nodes }
