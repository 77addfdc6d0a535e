/*
 * Restores part of the missing life of the weakest friend, and separately rewards friends who are
 * healed beyond their full life.
 */
import { lasting } from '#fight/effects/bullets/afflictions'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { BuffType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import type { _FighterBase } from '../_FighterBase'
import { RestingPet } from './kinds'

/** Heals the weakest from afar. Whoever gets more life than he needs grows stronger. */
class SenJingLing extends RestingPet {
  protected override appear(): boolean {
    const [weakest] = fight.getWeakestTarget(this.type)
    // If even the weakest is at full life there is nobody to heal, and the pet does not appear.
    this.target = weakest && weakest.attribute.hp < weakest.attribute.maxHp ? weakest : null
    return !!this.target
  }
  protected override doSkill(): void {
    const friend = this.target!
    const { hp, maxHp } = friend.attribute
    // Counts from the life that is missing: at 400 of 1000 a share of 0.5 makes 300.
    friend.heal(FightCalc.healByValue((maxHp - hp) * this.skill1Attr![1]!, friend))
    this.showOn(friend, 'SenJingLing/SenJingLingEffect', 2.5)
    void kv.audio.playEffect('Audio/Fight/heal_loop_01')
  }
  override onEntityOverHeal(fighter: _FighterBase): void {
    // Answers to any overheal of a friend, not just one by this pet.
    if (this.skill5Attr && this.isSameSide(fighter)) fighter.attackUp(lasting(this, BuffType.AttackUp, this.skill5Attr))
  }
}
entities({ senJingLing: SenJingLing })
