/*
 * An archer whose normal attack sends one arrow and whose ultimate sends fans of them in volleys.
 * Both get prefab, skill numbers and relic id from one private method, so holding the relic
 * changes both alike. A volley helper turns the ultimate's numbers into attack steps, and at each
 * step it decides whether a fan flies.
 */
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { girth, shootFan, Volleys } from '../shared/archery'
import { Hero } from '../shared/Hero'
import { shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/XiahouYuan/XiahouYuan'

/** His arrows break armour, and poison with his relic. Then whole fans of them pierce the crowd. */
export class XiahouYuan extends Hero {
  private readonly volleys = new Volleys(this, { first: 666, draws: 166, rests: 233 })

  override doNormalAttack(): void {
    // shoot takes the prefab as an argument of its own, so it is split off here; shootFan takes
    // the record whole.
    const { prefab, ...more } = this.arrow()
    shoot(this, 'xiahouYuanBullet', prefab, more, girth(this) / 1.5)
  }
  private arrow() {
    const relic = fight.logic.getRelicByHero(this.arguments.id ?? '', this)?.id ?? null
    return { prefab: `${EFFECTS}${relic ? 'Poison' : ''}Bullet`, skill: this.skillAttr(0), relic }
  }

  protected override ultimateTimes(): [number[], number] {
    const [volleys, gap] = this.skillAttr(1) as [number, number]
    return this.volleys.times(volleys, gap)
  }
  override skill2(ratio: number): void {
    this.switchAnim('Skill02Start', ratio)
  }
  override doSkillAttack2(index: number): void {
    if (this.volleys.step(index)) shootFan(this, 'xiahouYuanBullet', 1, girth(this) / 1.5, this.arrow())
  }
}
entities({ xiahouYuan: XiahouYuan })
