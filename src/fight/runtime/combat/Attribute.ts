import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { kv } from '#framework/kv'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import { fight } from '../current'
import type { NetSyncEntity } from '../entity/NetSyncEntity'
import { EntityType, FightEvents } from '../enums'
import type { StartAttribute } from '../types'
import { Attr, FightAttr, GROWING, NOTHING, nothing } from './FightAttr'
import { fillChanging, fillLasting } from './layers'
import { Strength } from './Strength'

const MAX_LEVEL = 5
const sources = ['rune', 'soul', 'petSkills', 'petPassive', 'pet', 'star', 'relic', 'buff'] as const

/** A fighter's strength in layers, its hit points, energy and stars. */
export class Attribute extends Strength {
  // fractions, unless said otherwise
  basic = new FightAttr() // flat, from the table
  rune = NOTHING
  soul = NOTHING
  petPassive = NOTHING
  pet = NOTHING // flat
  star = NOTHING
  relic = NOTHING
  buff = NOTHING
  petSkills = NOTHING // the part of `petPassive` that stays

  owner: NetSyncEntity | null = null
  level = 0
  maxLevelHistory = 0
  hp = -1 // −1: not set yet, comes as full
  energy = 0

  private lastingKnown = false
  private shot: { values: Attribute | null } = { values: null }

  constructor(start?: StartAttribute) {
    super()
    this.reset(start)
  }

  reset(start: StartAttribute = {}): void {
    this.basic = new FightAttr({ ...start, maxEnergy: 100 })
    this.level = this.maxLevelHistory = start.level ?? 0
    this.hp = start.hp || -1
    this.energy = start.energy ?? 0
    this.lastingKnown = false
  }
  setOwner(owner: NetSyncEntity): void {
    this.owner = owner
    this.lastingKnown = false
  }

  /** Follows all later changes of strength; hit points, energy and stars are those of now. */
  clone(): Attribute {
    return Object.assign(Object.create(Attribute.prototype), this)
  }
  /**
   * The strength of now, for all that hits later: shots, areas, skills, buffs. It never changes, and is the same one
   * until the next calculation; whoever needs hit points or energy asks the fighter.
   */
  snapshot(): Attribute {
    this.shot.values ??= this.freeze()
    return this.shot.values
  }
  private freeze(): Attribute {
    const values = this.clone()
    values.final = this.final.copy()
    values.starOnly = this.starOnly.copy()
    values.shot = { values }
    Object.freeze(values)
    return values
  }

  /** After each change of stars, relics, buffs or pets. */
  calculate(): void {
    const { owner } = this
    if (!owner?.isEntity()) return
    if (!this.lastingKnown) this.begin(owner)
    fillChanging(owner, this)
    this.addUp()
    this.shot.values = null
    this.updateEnergy(0, true)
    if (this.hp < 0) this.hp = this.maxHp * (fight.mode.walked ? (owner.arguments.info?.['hpp'] ?? 1) : 1)
    if (fight.mode.walked && owner.type === EntityType.Player)
      fight.logic.setMaxEnergy(owner.arguments.uid ?? '', this.maxEnergy)
    this.hp = Math.min(this.hp, this.maxHp)
  }

  private begin(owner: NetSyncEntity): void {
    this.lastingKnown = true
    for (const layer of [...sources, 'starOnly', 'final'] as const) this[layer] = nothing()
    fillLasting(owner, this)
  }

  private addUp(): void {
    const basic = this.basic.values
    const rune = this.rune.values
    const soul = this.soul.values
    const passive = this.petPassive.values
    const pet = this.pet.values
    const star = this.star.values
    const relic = this.relic.values
    const buff = this.buff.values
    for (let i = 0; i < basic.length; i++) {
      const grows = i < GROWING
      const shares = rune[i]! + soul[i]! + passive[i]!
      const own = grows
        ? (basic[i]! * (1 + shares) + pet[i]!) * (1 + star[i]!)
        : basic[i]! + shares + relic[i]! + buff[i]!
      this.starOnly.values[i] = own
      this.final.values[i] = grows ? own * (1 + relic[i]!) * (1 + buff[i]!) : own
    }
  }

  /** At least these: maximum of hit points, attack, defence, critical rating and critical harm. */
  setDynamicAttrs(least: readonly number[]): void {
    const { values } = this.basic
    for (const [i, attr] of [Attr.maxHp, Attr.atk, Attr.def, Attr.critical, Attr.criticalDmg].entries())
      values[attr] = Math.max(values[attr]!, least[i]!)
    this.calculate()
  }
  // these count from the next calculation on
  addDamageReduction(value: number): void {
    this.basic.values[Attr.damageReduction]! += value
  }
  addEnergyBonus(value: number): void {
    this.basic.values[Attr.energyBonus]! += value
  }
  addNormalSuck(value: number): void {
    this.basic.values[Attr.normalSuck]! += value
  }

  // ── hit points ──

  updateHp(amount: number, add = true): void {
    this.hp = kv.util.clampNumber(add ? this.hp + amount : amount, 0, this.maxHp)
  }
  /** Up to that share of the maximum. */
  relicHealRatio(ratio: number): void {
    this.owner!.heal(this.maxHp * ratio - this.hp, false)
  }
  relicHeal(relicId: string): void {
    if (this.hp > 0) this.owner!.heal(this.maxHp * gb.Database.relic.getAttr(relicId))
  }

  // ── energy ──

  updateEnergy(amount: number, add = false): void {
    this.energy = kv.util.clampNumber(add ? this.energy + amount : amount, 0, this.maxEnergy)
    kv.event.emit(FightEvents.ON_ENERGY_CHANGED, this.owner!)
    if (this.fullEnergy()) this.onEnergyFull()
  }
  fullEnergy(): boolean {
    return this.energy >= this.maxEnergy
  }
  onEnergyFull(): void {
    const { owner } = this
    if (owner && fight.mode.firesByItself?.(owner)) owner.autoUltimate()
  }
  healEnergy(amount: number): void {
    if (amount) this.updateEnergy(amount * (1 + this.energyBonus), true)
  }
  /** For an attack. In the tutorial there is none until the lord has come. */
  actEnergy(amount: number): void {
    if (!gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.MEET_LORD)) this.healEnergy(amount)
  }
  /** For an enemy that fell. */
  killEnergy(amount: number): void {
    this.actEnergy(amount)
  }

  // ── stars ──

  levelUp(_flag: boolean, levels: number): void {
    const gained = Math.min(levels, MAX_LEVEL - this.level) // two ways up may meet at the top
    if (gained <= 0) return
    this.rise(this.level + gained)
    const owner = this.owner as _FighterBase
    owner.heal(this.maxHp * gb.Database.fight_config.getHpRecoverStarBonus())
    owner.showLevelUpStar(gained)
    fight.logic.onHeroLevelUp(owner.arguments.id ?? '', this.level)
    kv.event.emit(FightEvents.ON_LEVEL_UP, { owner, level: gained })
  }
  /** A star for a life. False: there was none left. */
  levelDown(): boolean {
    const owner = this.owner as _FighterBase
    const alive = this.level > 0
    if (alive) {
      this.level--
      this.calculate()
      this.hp = this.maxHp
      owner.updateHp()
      owner.doLevelDown()
    }
    kv.event.emit(FightEvents.ON_LEVEL_DOWN, owner)
    return alive
  }
  revive(level: number): void {
    this.rise(Math.min(level, MAX_LEVEL))
    this.hp = this.maxHp
    this.updateEnergy(this.energy)
    const owner = this.owner as _FighterBase
    owner.updateHp()
    kv.event.emit(FightEvents.ON_LEVEL_UP, { owner, level: this.level })
  }
  private rise(level: number): void {
    this.level = level
    this.maxLevelHistory = Math.max(this.maxLevelHistory, level)
    this.calculate()
  }

  getReadyForWarpath(): void {
    this.updateEnergy(0)
    this.hp = this.maxHp
    this.owner!.updateHp(false)
  }
}
