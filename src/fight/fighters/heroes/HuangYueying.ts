/*
 * Turns the relic into a choice between two bolts for the normal attack, and the ultimate into two
 * steps that share one lookup of allies. The first step sends a light to each friend found, the
 * second gives the shields. Friends are looked up anew at either step, so somebody who joins in
 * between can get a shield without having had a light.
 */
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { SearchEntityType, SearchTargetType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'
import { Hero } from '../shared/Hero'
import { shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/HuangYueYing/HuangYueying'
const SHIELD = 'HuangYueyingShield'
const WIDER = 1.5 // are the shots of her relic

/** Her wits fill her energy faster. She sends a shield to everybody; with her relic her bolts pierce whole rows. */
export class HuangYueying extends Hero {
  override interpretArgs(): void {
    super.interpretArgs()
    // The bonus must be in before calculate() works the attributes out again. A missing value
    // counts as 0.
    this.attribute.addEnergyBonus(this.skillAttr(0)[0] ?? 0)
    this.attribute.calculate()
  }

  override doNormalAttack(): void {
    if (!this.relicAttr()) {
      shoot(this, 'huangYueyingBullet', `${EFFECTS}Bullet`)
      return
    }
    // With an origin radius of 0.4 this gives 1.5 * 0.4 / 2 = 0.3.
    const radius = (WIDER * this.getOriginRadius()) / 2
    shoot(this, 'huangYueyingWindBullet', `${EFFECTS}WindBullet`, { penetrate: true }, radius)
  }
  override audioAttack(): void {
    if (this.relicAttr()) this.audioRelic()
    else super.audioAttack()
  }

  protected override ultimateTimes(): [number[], number] {
    // The steps lie 300 ms apart, which is the 0.3 s that a light flies at speed 1, so the shields
    // come as the lights arrive.
    return [[626, 926], 2000]
  }
  override doSkillAttack2(index: number): void {
    const friends = fight.getAllTargets(this.type, SearchEntityType.All, SearchTargetType.Ally, true, this)
    if (index === 0) {
      showAround(this, `${EFFECTS}Summon`, { size: this.radius })
      for (const friend of friends) this.sendLight(friend)
      this.audioUltimate()
      return
    }
    const { atk, skill2Multiple } = this.attribute
    // The shield depends on the giver's attack, not the friend's: atk 100, a skill value of 2 and
    // skill2Multiple 0.5 give 100 * 2 * 1.5 = 300 for each friend.
    const worth = atk * this.skillAttr(1)[0]! * (1 + skill2Multiple)
    for (const friend of friends) friend.addShield(this.entityId, worth, -1, `${EFFECTS}Shield`, SHIELD)
  }
  private sendLight(friend: _FighterBase): void {
    fight.presentation.showCommonEffect('Fight/Effects/Common/CommonPath', 'CommonPath', {
      pos: this.firePoint[0]?.worldPos ?? this.getCenter(),
      to: friend.getCenter(),
      duration: 0.3 / fight.speed,
      color: '#AEDEFF',
    })
  }
}
entities({ huangYueying: HuangYueying })
