import { entities } from '#fight/runtime/Entity'
import { SearchType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { showAround } from '../base/around'
import { Hero } from '../shared/Hero'
import { headingToFoes, launch, shoot } from '../shared/shots'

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
    const skill = this.skillAttr(1)
    const [range, size, , speed, distance] = skill as [number, number, number, number, number]
    const radius = hGridToMeter(size)
    const { Center, Bottom } = SearchType
    const [x, z] = this.getXZCoorWhichIncludeMostTarget(hGridToMeter(range), radius, Center, Bottom)
    launch(this, 'xuShuStone', radius, {
      prefab: `${EFFECTS}Stone`,
      x,
      y: 0,
      z,
      speed,
      angle: headingToFoes(this),
      duration: (distance / speed) * 1000,
      skill,
      attackTypes: this.skillLayers(1),
    })
  }
}
entities({ xuShu: XuShu })
