/*
 * An archer with a burning normal shot and an ultimate of several fans, both followed by a flash
 * at the muzzle. The skill's volley numbers go to a helper that makes the attack steps, and the
 * same helper decides at each step whether to shoot. The fans use a simpler arrow but the same
 * first skill's numbers.
 */
import { entities } from '#fight/runtime/Entity'
import { showAround } from '../base/around'
import { girth, shootFan, Volleys } from '../shared/archery'
import { Hero } from '../shared/Hero'
import { shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/ZhuQue/ZhuQue'

/** Her shots set on fire whom they hit; with her relic they burst. Then she spreads fans of burning feathers. */
export class ZhuQue extends Hero {
  private readonly volleys = new Volleys(this, { first: 1033, draws: 333, rests: 433 })

  override doNormalAttack(): void {
    // Without a fire point neither the shot nor its flash appears.
    if (!this.firePoint.length) return
    shoot(this, 'zhuQueBullet', `${EFFECTS}Bullet`, { skill: this.skillAttr(0) }, girth(this) / 2)
    this.showMuzzle()
  }
  private showMuzzle(): void {
    const rot = { x: 0, y: this.angle, z: 0 }
    showAround(this, `${EFFECTS}Muzzle`, { rot, size: 1.5 * this.radius, target: this.firePoint[0] ?? null })
  }

  protected override ultimateTimes(): [number[], number] {
    const [volleys, gap] = this.skillAttr(1) as [number, number]
    return this.volleys.times(volleys, gap)
  }
  override skill2(ratio: number): void {
    this.switchAnim('Skill02Start', ratio)
  }
  override doSkillAttack2(index: number): void {
    // Not each step of the ultimate looses a fan; where the helper says no, the flash is left out
    // too.
    if (!this.volleys.step(index)) return
    const look = { prefab: `${EFFECTS}BulletSimple`, skill: this.skillAttr(0) }
    shootFan(this, 'zhuQueBulletSimple', 0, girth(this) / 2, look)
    this.showMuzzle()
  }
}
entities({ zhuQue: ZhuQue })
