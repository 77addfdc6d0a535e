/*
 * A caster with a plain shot and an ultimate in three steps: a summoning effect, a charging
 * effect, then a boulder. The boulder's place is looked for only at the last step, so it depends
 * on where foes stand then, not when the ultimate began.
 */
import { entities } from '#fight/runtime/Entity'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { showAround } from '../base/around'
import { Hero } from '../shared/Hero'
import { cast, crowdedPlace, shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/XuShu/XuShu'

/** His ink burns whom it hits. His boulder falls where most of them stand, and rolls on. */
export class XuShu extends Hero {
  override doNormalAttack(): void {
    shoot(this, 'xuShuBullet', `${EFFECTS}Bullet`, { skill: this.skillAttr(0) })
  }

  protected override ultimateTimes(): [number[], number] {
    return [[0, 700, 800], 1833]
  }
  override doSkillAttack2(index: number): void {
    if (index === 0) {
      showAround(this, `${EFFECTS}Summon`, { size: this.radius })
      this.audioUltimate()
    } else if (index === 1) showAround(this, `${EFFECTS}Charge`)
    else this.dropBoulder()
  }

  private dropBoulder(): void {
    const [range, size, , speed, distance] = this.skillAttr(1) as [number, number, number, number, number]
    const radius = hGridToMeter(size)
    // Distance over speed is in seconds, the shot wants milliseconds: a distance of 10 at speed 5
    // gives 2000.
    const duration = (distance / speed) * 1000
    const place = crowdedPlace(this, range, radius)
    cast(this, 'xuShuStone', 1, radius, { prefab: `${EFFECTS}Stone`, ...place, speed, duration })
  }
}
entities({ xuShu: XuShu })
