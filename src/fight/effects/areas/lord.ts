/*
 * Turns a list of numbers into a round area that heals, freezes, burns or strikes by lightning at
 * its ticks. interpretArgs() first derives radius, collider and duration from the list; the
 * damage() of the kind then receives the fighters met and passes them to hurt() or heal().
 * Strength is worked out anew at a tick, so a change of runes counts while the area lies.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { isCrowded, releaser } from '#fight/fighters/base/ranged'
import { Buff } from '#fight/runtime/combat/Buff'
import { Collider } from '#fight/runtime/combat/collision'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { BuffType, CompareType, DamageType, EntityType, PosType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { below, random } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { RuneAttr } from '#game/constants'
import { gb } from '#game/gb'
import { burst } from '../play'
import { _Sphere } from './_Sphere'

/** A skill that the player drops onto the field. Its numbers begin with its strength and end with radius and duration. */
abstract class LordArea extends _Sphere {
  protected abstract sound: string
  protected readonly haste: number = 1 // with which it vanishes

  protected get numbers(): number[] {
    return this.arguments.attr!
  }
  override interpretArgs(): void {
    // Counted from the end, because kinds may put numbers of their own in between: both [100, 6,
    // 1000] and [100, 2000, 6, 1000] give reach 6 and 1000 ms.
    const [reach, duration] = this.numbers.slice(-2) as [number, number]
    const radius = hGridToMeter(reach)
    // Must come before super.interpretArgs(), which copies the duration out of the arguments.
    Object.assign(this.arguments, { radius, duration, colliders: Collider.getBulletColliderConfig(radius) })
    super.interpretArgs()
  }
  protected override showing() {
    return { ...super.showing(), speedUpToStop: this.haste }
  }

  /** Runes strengthen it; the bounty knows none. */
  protected strength(): number {
    const runes = fight.mode.runes === 'none' ? {} : gb.memory.getAllRuneAttrs()
    // A missing rune counts as 0 and leaves the strength as it is; a share of 0.5 turns 100 into
    // 150.
    return this.numbers[0]! * (1 + (runes[RuneAttr.JunshiSkillEffect] ?? 0))
  }
  /** The lord gets the credit, if he lives. */
  protected hurt(met: readonly _FighterBase[]): void {
    const delay = isCrowded({ type: this.side }, met) ? 0.3 : 0
    const strength = this.strength()
    for (const fighter of met) {
      // Looked up at the blow, not at the drop. Without a lord the damage is still worked out,
      // with null for his attributes.
      const lord = fight.getHeroByPosType(EntityType.Player, PosType.Lord, CompareType.Cloest)
      const damage = FightCalc.attackByValue(strength, fighter.attribute, lord?.attribute ?? null)
      const push = HitParam.getParamByPos(fighter, this, HitParam.lowForce)
      // In a crowd the hits are spread at random over 0.3 s. Otherwise delay is 0 and no random
      // number is drawn.
      fighter.hit(damage, DamageType.Ranged, lord, push, delay && delay * random())
    }
  }
  protected play(): void {
    void kv.audio.playEffect(`Audio/Fight/${this.sound}`)
  }
}

class LordHealArea extends LordArea {
  override look = { place: [] }
  protected override sound = 'heal_loop_01'

  override interpretArgs(): void {
    super.interpretArgs()
    this.affectAlly = true
  }
  override damage(_owner: _FighterBase | null, met: _FighterBase[]): void {
    const strength = this.strength()
    for (const friend of met) friend.heal(FightCalc.healByValue(strength, friend))
    // Silent when nobody was there to heal.
    if (met.length) this.play()
  }
}

const ground = { body: ['Ground'], place: [] }

class LordIceArea extends LordArea {
  override look = ground
  protected override sound = 'ice_mage_impact_02'

  override damage(_owner: _FighterBase | null, met: _FighterBase[]): void {
    // The second number is how long the victims stay frozen, apart from the life of the area,
    // which is the last one.
    const [, duration] = this.numbers
    this.hurt(met)
    for (const fighter of met) fighter.freeze(new Buff({ type: BuffType.Freeze, duration, ...releaser(this) }))
    this.play()
  }
}

class LordLavaArea extends LordArea {
  override look = ground
  protected override sound = 'barkeep_throw_ulti_01'
  protected override haste = 2

  override damage(_owner: _FighterBase | null, met: _FighterBase[]): void {
    this.hurt(met)
    this.play()
  }
}

/** Strikes one at a time. */
class LordLightingArea extends LordArea {
  override look = ground
  protected override sound = 'lightning_02'
  protected override haste = 3

  override damage(_owner: _FighterBase | null, met: _FighterBase[]): void {
    // When nobody was met, no index finds a fighter, so there is neither flash nor sound.
    const struck = met[below(met.length)]
    if (!struck) return
    const { x, z } = struck
    // Passed as a list of one, so the crowd test in hurt() sees the single victim and not
    // everybody in the area.
    this.hurt([struck])
    burst('Fight/Effects/Area/LordLighting', { x, y: 0, z }, 2 * this.radius, { component: 'XuShuStoneExp' })
    this.play()
  }
}

entities({ lordHeal: LordHealArea, lordIce: LordIceArea, lordLava: LordLavaArea, lordLighting: LordLightingArea })
