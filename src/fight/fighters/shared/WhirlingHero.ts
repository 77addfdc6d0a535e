import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { Hero } from './Hero'
import { sweep } from './shots'
import type { Slash } from './slash'
import { strike } from './strike'

type Swing = [height: number, roll: number, direction: 1 | -1, hits: number, lasts: number]

const SHORT = 1 / 6 // s
const whirl: Swing[] = [
  [0.648, -7.837, -1, 0.08, SHORT],
  [0.648, 7.837, 1, 0.1333, 0.2666],
  [0.715, 41.262, -1, 0.14975, 0.2995],
  [0.648, 0, 1, 0.08, SHORT],
]

/** A hero whose ultimate is four strokes all around him; the last one flies on up the lane. */
export abstract class WhirlingHero extends Hero {
  protected abstract readonly path: string // how the paths of his effects begin

  protected override ultimateTimes(): [number[], number] {
    return [[632, 723, 833, 966, 1199, 1348, 1933, 2000], 2700]
  }
  /** Even steps show a stroke, odd steps strike with it. */
  override doSkillAttack2(index: number): void {
    const isLast = index >= 6
    if (index % 2 === 0) {
      this.slash(this.stroke(whirl[index / 2]!))
      this.audioByKey(isLast ? 'ult1' : 'ult')
      return
    }
    const [radius, multiple, wide, far, speed, last] = this.skillAttr(1) as [0, 0, number, number, number, number]
    strike(this, AttackType.Skill2, { radius: hGridToMeter(radius), param: { multiple } })
    if (!isLast) return
    sweep(this, 'yanLiangSlash', this.reach(wide), [far, speed], {
      prefab: `${this.path}BigSlash`,
      y: this.y + this.height / 2,
      multiple: last,
      attackTypes: this.skillLayers(1),
      bulletAttackType: AttackType.Skill2,
    })
  }
  private stroke([height, roll, direction, hits, lasts]: Swing): Slash {
    const at = { x: 0, y: height, z: 0 }
    return { prefab: `${this.path}CircleSlash`, at, rot: { x: 0, y: 0, z: roll }, direction, angle: 90, hits, lasts }
  }
}
