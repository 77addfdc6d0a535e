/*
 * Drives a healer whose ultimate is a row of timed pulses. ultimateTimes turns the skill's numbers
 * into moments, and doSkillAttack2 is then called with the index of each: the first opens the
 * glowing zone, the later ones heal all allies, the last also closes the zone.
 */
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, SearchEntityType, SearchTargetType } from '#fight/runtime/enums'
import { Healer } from '../shared/Healer'
import { shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/DaQiao/'
const FIRST = 388 // ms

/** Her hearts fly to whoever is hurt most. Then spring breathes on everybody, again and again. */
export class Daqiao extends Healer {
  override doNormalAttack(): void {
    shoot(this, 'daqiaoBullet', `${EFFECTS}DaQiaoBullet`)
  }
  override doSkillAttack1(): void {
    this.throwHearts('daqiaoHeart', `${EFFECTS}DaqiaoHeart`, this.skillAttr(0)[2]!)
    this.audioAttack()
  }

  protected override ultimateTimes(): [number[], number] {
    const [pulses, gap] = this.skillAttr(1) as [number, number]
    // One moment more than there are pulses, since index 0 only opens the zone. With 3 pulses and
    // a gap of 500 the moments are 388, 888, 1388 and 1888, and the whole ends at 2211.
    const moments = Array.from({ length: pulses + 1 }, (_, i) => FIRST + i * gap)
    return [moments, moments.at(-1)! + 323]
  }
  override skill2(ratio: number): void {
    this.switchAnim('Skill02Start', ratio)
  }
  override doSkillAttack2(index: number): void {
    const [pulses, , multiple] = this.skillAttr(1)
    if (index === 0) {
      this.switchAnim('Skill02Loop', 0.5)
      this.channel.glow(`${EFFECTS}DaQiaoHealZone`, { size: 1.2 * this.height })
      return
    }
    // No return here: the last pulse puts the zone out and still heals.
    if (index === pulses) {
      this.switchAnim('Skill02End')
      this.channel.end()
    }
    const friends = fight.getAllTargets(this.type, SearchEntityType.All, SearchTargetType.Ally, true, this)
    for (const friend of friends) friend.heal(FightCalc.heal(this, friend, AttackType.Skill2, { multiple }), true, this)
    this.audioUltimate()
  }
}
entities({ daQiao: Daqiao })
