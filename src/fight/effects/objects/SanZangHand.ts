import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { _SkillObject } from './_SkillObject'

const FALLS = 1000 // ms

/** The blow of the golden hand. Whoever cast it shows the hand itself. */
class SanZangHand extends _SkillObject {
  protected act(): void {
    if (this.elapse < FALLS) return
    const { radius, owner, skill } = this
    const blow = { radius, multiple: skill[2], force: HitParam.highForce, layers: owner?.attackType }
    this.strike(AttackType.Skill2, blow)
    owner?.audioByKey('ult1')
    void this.kill()
  }
}
entities({ sanZangHand: SanZangHand })
