// Where a fighter's strength comes from, besides the table. Each source fills its own layer. What the advisor and the
// pets give stays the same for a whole fight; stars, relics, buffs and a pet's own bonus change at any time.
import { RuneAttr } from '#game/constants'
import { gb } from '#game/gb'
import { fight } from '../current'
import type { NetSyncEntity } from '../entity/NetSyncEntity'
import { BuffType, EntityType, FightType, PosType } from '../enums'
import type { PetInFight } from '../types'
import type { Attribute } from './Attribute'
import { BuffHelper } from './BuffHelper'
import { Attr, type FightAttr } from './FightAttr'

export type Four = Record<'life' | 'attack' | 'defense' | 'crit', number>

/**
 * Adds to what the layer already holds, so a layer that is filled again and again has to be reset
 * by the caller first.
 */
function addFour({ values }: FightAttr, { life, attack, defense, crit }: Four, by = 1): void {
  values[Attr.maxHp]! += life * by
  values[Attr.atk]! += attack * by
  values[Attr.def]! += defense * by
  values[Attr.critical]! += crit * by
}

const isPlayer = ({ type }: NetSyncEntity) => type === EntityType.Player || type === EntityType.PlayerClone
const isPet = ({ type }: NetSyncEntity) => type === EntityType.PlayerPet || type === EntityType.EnemyPet

const NO_PETS: readonly PetInFight[] = []

/**
 * Pets get nothing from pets, and in an unaided mode nobody does. The empty list lets callers loop
 * without a check.
 */
const petsOf = (owner: NetSyncEntity): readonly PetInFight[] =>
  isPet(owner) || fight.mode.unaided ? NO_PETS : fight.logic.getPets(owner.type)

// ── once in a fight ──

export function fillLasting(owner: NetSyncEntity, attribute: Attribute): void {
  // Souls and runes are added without a reset, so a second run on the same attribute would count
  // them twice.
  addSoul(owner, attribute.soul)
  addRunes(owner, attribute.rune)
  const pets = petsOf(owner)
  if (!pets.length) return
  // Passives have a layer of their own because `fillChanging` starts from a copy of it each time.
  for (const pet of pets) addPassives(pet, attribute.petSkills)
  addPets(pets, attribute.pet)
}

function addSoul(owner: NetSyncEntity, layer: FightAttr): void {
  if (!owner.soul || fight.mode.unaided) return
  const souls = owner.type === EntityType.Enemy ? fight.config.opponent?.souls : gb.memory.getJunshiSouls()
  // An owner whose soul is not in the list gets nothing, and neither does one without a list.
  for (const { id, level } of souls ?? []) if (id === owner.soul) addFour(layer, gb.DBHelper.getSoulAttrs(id, level))
}

/**
 * The sign is −1 where less is better: attack speed is the time between two attacks, so a rune
 * value of 50 takes 50 ms off.
 */
type RuneEffect = [rune: RuneAttr, attr: Attr, sign?: -1]
const ofRow: Partial<Record<PosType, RuneEffect[]>> = {
  [PosType.Lord]: [
    [RuneAttr.JunshiAttack, Attr.atk],
    [RuneAttr.JunshiDefense, Attr.def],
    [RuneAttr.JunshiLife, Attr.maxHp],
    [RuneAttr.JunshiCrit, Attr.critical],
  ],
  [PosType.Front]: [
    [RuneAttr.FrontHeroAttack, Attr.atk],
    [RuneAttr.FrontHeroDefense, Attr.def],
    [RuneAttr.FrontHeroLife, Attr.maxHp],
    [RuneAttr.FrontHeroCrit, Attr.critical],
  ],
  [PosType.Back]: [
    [RuneAttr.BackHeroAttack, Attr.atk],
    [RuneAttr.BackHeroDefense, Attr.def],
    [RuneAttr.BackHeroLife, Attr.maxHp],
    [RuneAttr.BackHeroCrit, Attr.critical],
  ],
}
/**
 * These count in every row, also for a `posType` that has no entry in `ofRow`.
 */
const ofAll: RuneEffect[] = [
  [RuneAttr.AttackSpeed, Attr.attackSpeed, -1],
  [RuneAttr.CritDamage, Attr.criticalDmg],
  [RuneAttr.HeroSkillEffect, Attr.skill2Multiple],
  [RuneAttr.MustKillEnergyReduce, Attr.maxEnergy, -1],
  [RuneAttr.BossDamage, Attr.bossDamageExtra],
  [RuneAttr.AirDamage, Attr.airDamageExtra],
  [RuneAttr.CritRate, Attr.criticalRateExtra],
]

function addRunes(owner: NetSyncEntity, { values }: FightAttr): void {
  const runes = runesOf(owner)
  if (!runes) return
  for (const effects of [ofRow[owner.posType] ?? [], ofAll])
    for (const [rune, attr, sign = 1] of effects) values[attr]! += sign * (runes[rune] ?? 0)
}

/**
 * With 'own' each side brings the runes of its config. In the other modes that allow runes only
 * the player's side has them, taken from memory.
 */
function runesOf(owner: NetSyncEntity): Record<string, number> | undefined {
  if (isPet(owner) || fight.mode.runes === 'none') return undefined
  if (fight.mode.runes === 'own') return (isPlayer(owner) ? fight.config.player : fight.config.opponent)?.rune
  return isPlayer(owner) ? gb.memory.getAllRuneAttrs() : undefined
}

/** Skills open one after another; the first that is still closed ends the list. */
function addPassives(pet: PetInFight, layer: FightAttr): void {
  const skills = gb.Database.pet.getSkills(pet.id)
  // The condition is asked again for each slot, so an open skill behind a closed one is not
  // reached.
  for (let slot = 0; slot < skills.length && gb.petLogic.isSkillEnable(pet, slot); slot++) {
    const values = gb.Database.pet_skill.getAttrs(skills[slot]!)
    for (const [name, place] of Object.entries(gb.Database.pet_skill.getPassiveAttrs(skills[slot]!) ?? {})) {
      // Places count from 1: place 1 reads `values[0]`. A zero or missing value ends this skill's
      // list, and the loop goes on with the next slot.
      const value = values[place - 1]
      if (!value) break
      layer.addValueByKey(name, value)
    }
  }
}

function addPets(pets: readonly PetInFight[], layer: FightAttr): void {
  // One ratio from all pets together raises each of them: with 0.1, a pet's 200 life counts as
  // about 220.
  const by = 1 + gb.petLogic.getPetExtraAttrRatio(pets)
  for (const { id, level, grade, subGrade } of pets)
    addFour(layer, gb.DBHelper.getPetAttrs(id, level, grade, subGrade), by)
  const shares = fight.mode.petShares?.()
  if (!shares) return
  // The shares scale the finished sum, so they have to come after the loop. A mode without
  // `petShares` keeps the full sum.
  layer.values[Attr.maxHp]! *= shares.life
  layer.values[Attr.atk]! *= shares.attack
  layer.values[Attr.def]! *= shares.defense
  layer.values[Attr.critical]! *= shares.crit
}

// ── with every change ──

export function fillChanging(owner: NetSyncEntity, attribute: Attribute): void {
  const { petPassive, petSkills, star, relic, buff } = attribute
  // Overwrites the whole layer, which also drops the pets' bonus of the last run. The loop below
  // has to follow, or its additions would be lost.
  petPassive.values.set(petSkills.values)
  for (const pet of petsOf(owner)) addRecord(petPassive, pet.petStatus?.['attr'])
  if (isPlayer(owner)) {
    // All four values get the same amount: a star bonus of 5 at level 3 gives 15 each. Star and
    // relic layers of others are not touched here.
    const bonus = gb.Database.fight_config.getStarBonus() * attribute.level
    star.reset()
    addFour(star, { life: bonus, attack: bonus, defense: bonus, crit: bonus })
    relic.reset()
    // Must follow the reset, as must the life that a barrier fight takes off the same layer for
    // each decision.
    addRelics(owner, relic)
    if (fight.type === FightType.barrier)
      relic.values[Attr.maxHp]! -= fight.config.decision * gb.Database.fight_config.getDecisionHpReduce()
  }
  if (!isPet(owner)) fillBuffs(owner, buff)
}

/**
 * Takes anything: no record or an array adds nothing, and entries that are not numbers, such as
 * the `pos` of a relic, are passed over.
 */
function addRecord(layer: FightAttr, record: unknown): void {
  if (record && typeof record === 'object' && !Array.isArray(record))
    for (const [name, value] of Object.entries(record)) if (typeof value === 'number') layer.addValueByKey(name, value)
}

function addRelics({ posType, arguments: { id: heroId } }: NetSyncEntity, layer: FightAttr): void {
  const { relic } = gb.Database
  for (const { id, owner } of fight.config.relics) {
    // A relic with an owner serves that hero alone, one without serves all. Healing relics give no
    // attributes here.
    if ((owner && owner !== heroId) || relic.isHealType(id)) continue
    const given = relic.getAttr(id)
    // No `pos` means every row. A relic without attributes also gets this far, and `addRecord`
    // ignores it.
    if (!given?.pos || given.pos.includes(posType)) addRecord(layer, given)
  }
}

/**
 * Assigns instead of adding, so it needs no reset: a buff that has ended drops out at the next
 * run. `buffs` must hold a list for each type that is read here.
 */
function fillBuffs({ buffs }: NetSyncEntity, { values }: FightAttr): void {
  const first = (type: BuffType) => BuffHelper.getBuffValue(buffs.get(type)!)
  const second = (type: BuffType) => BuffHelper.getBuffValue(buffs.get(type)!, true)
  values[Attr.def] = -first(BuffType.ShieldBreak)
  values[Attr.atk] = first(BuffType.AttackUp) + first(BuffType.AttackAndSpeedUp) + first(BuffType.AttackAndCriticalUp)
  // Milliseconds between attacks: slowing adds, speeding up subtracts. `AttackAndSpeedUp` carries
  // attack as its first value and speed as its second.
  values[Attr.attackSpeed] =
    first(BuffType.AttackSpeedDown) - first(BuffType.AttackSpeedUp) - second(BuffType.AttackAndSpeedUp)
  values[Attr.critical] = second(BuffType.AttackAndCriticalUp)
  values[Attr.damageExtra] = first(BuffType.Lightning) + first(BuffType.Curse)
}
