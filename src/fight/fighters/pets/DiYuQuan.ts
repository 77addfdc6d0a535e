/*
 * Acts through three hooks of the fight: a friend's normal attack may cause bleeding, a change in
 * bleeding resets the side's attack bonus, and a bleeding foe's death sends a healing spirit to
 * its killer. Each hook needs its own skill and does nothing without it.
 */
import { layers } from '#fight/effects/bullets/afflictions'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType } from '#fight/runtime/enums'
import { chance } from '#fight/runtime/random'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { launch } from '../shared/shots'
import type { Blow } from './_PetBase'
import { InspiringPet } from './kinds'
import { setAttr } from './status'

const SPIRIT = 0.4 // m

/** Bites whom its friends strike. The more foes bleed the harder its side strikes, and their last breath heals. */
class DiYuQuan extends InspiringPet {
  override onEntityUnderNormalAttack({ attacker, target }: Blow): void {
    if (!this.skill1Attr || !this.isSameSide(attacker) || !target.isAlive()) return
    // Only the first number is the luck; the rest goes on unchanged as the numbers of the
    // bleeding.
    const [luck, ...bite] = this.skill1Attr as [number, ...number[]]
    if (!chance(luck)) return
    this.calculateAttr()
    target.bleed(layers(this, BuffType.Bleed, bite, AttackType.Pet))
  }

  override onBleedBuffChanged(fighter: _FighterBase): void {
    if (!this.skill3Attr || this.isSameSide(fighter)) return
    const [each, most] = this.skill3Attr as [number, number]
    const bleeding = this.foes().filter(foe => foe.hasBuffType(BuffType.Bleed)).length
    // With 0.05 for each and at most 0.2, three bleeding foes give 0.15 and six give 0.2.
    const atk = Math.min(each * bleeding, most)
    // Sets the bonus only when it changes, so a fifth foe beyond the cap costs nothing. With none
    // bleeding, the empty object takes the bonus away.
    if (atk !== (this.petStatus.attr?.atk ?? 0)) setAttr(this, this.friends(), atk > 0 ? { atk } : {})
  }

  override onEntityDieWithBleed({ attacker, target }: Blow): void {
    if (!this.skill5Attr || !this.isSameSide(attacker) || fight.logic.isLogicPause(true, this)) return
    // Starts at the dead foe and follows the attacker. The foe's attributes are captured now, as
    // the spirit arrives later.
    launch(this, 'diYuQuanBullet', SPIRIT, {
      prefab: 'Fight/Effects/Pet/DiYuQuan/DiYuQuanBullet',
      ...target.getCenter(),
      speed: this.skill5Attr[1],
      duration: gb.Database.fight_config.getBulletFlyTimeLimit(),
      tracingTarget: attacker,
      targetAttr: target.attribute.snapshot(),
      skill: this.skill5Attr,
    })
    this.audioByKey('atk')
  }
}
entities({ diYuQuan: DiYuQuan })
