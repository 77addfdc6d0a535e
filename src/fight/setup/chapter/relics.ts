/*
 * Draws the relics to offer, records those the player takes in `fight.config.relics`, and applies
 * and shows what they do at that moment. `selectRelics` is the centre: it finds an owner where one
 * is needed, records and shows each relic, then has the attributes calculated anew, and last runs
 * the effects that work at once. It answers the new god, whom the caller hands to `showBecomeGod`
 * before the fight goes on. Calls go through `rules` where its methods wrap these functions, and
 * `rules.showingRelicEffectId` is the state shared while one batch is taken.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { showAround } from '#fight/fighters/base/around'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, FightEvents, PosType, RelicPropertyType } from '#fight/runtime/enums'
import type { RelicEntry } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { FightLogic } from '../FightLogic'

// Bonuses that last for one fight. What they do all the time, attributes and fighters ask for; here is what happens when
// one is taken.

enum RelicType {
  Hero = '1',
  Attribute = '2',
  Heal = '3',
  Effect = '4',
}
const HIGHEST = 5 // stars

// ── which are offered ──

/** How many of a pool are offered; three, unless it stands here. */
const offered: Record<number, number> = { 2: 1, 3: 1, 4: 1 }
const BONUS = 3

export function selectRelicsByType(rules: FightLogic, pool: number): string[] {
  const { relic } = gb.Database
  // In a newbie fight the list is empty, which shuts out every relic bound to a hero.
  const heroes = gb.NewbieHelper.newbieFight() ? [] : fight.players.map(({ arguments: { id } }) => id)
  const open = relic.getAll().filter(({ id, type, hero_id, pool: pools, max }) => {
    if (!pools.includes(pool as 1) || rules.countCurrentRelic(id) >= max) return false
    return type !== RelicType.Hero || heroes.includes(hero_id)
  })
  // Shuffling and then cutting gives no id twice among those drawn. Fewer come back when the pool
  // has run low, and none when nothing in it is open.
  const ids = open.map(({ id }) => id)
  kv.util.arrayShuffle(ids)
  const some = ids.slice(0, offered[pool] ?? 3)
  return pool === BONUS ? [relic.healPackage, ...some] : some
}

// ── which are held ──

export function getRelicCount(id: string): number {
  // Counts entries, as the same relic can be held several times, up to its `max`.
  let count = 0
  for (const entry of fight.config.relics) if (entry.id === id) count++
  return count
}

/** Only the player's own heroes have any. */
export function getRelicByHero(heroId: string, { type }: NetSyncEntity): RelicEntry | null {
  if (type !== EntityType.Player) return null
  const { relic } = gb.Database
  const isOwn = ({ id }: RelicEntry) => relic.getType(id) === RelicType.Hero && relic.getHeroId(id) === heroId
  return fight.config.relics.find(isOwn) ?? null
}

/**
 * A god is known by the relic's `owner`, while a hero's own relic is known by the hero id in the
 * table. The type check keeps out an enemy that bears a hero's id.
 */
export function getGodRelicByHero(heroId: string, { type }: NetSyncEntity): boolean {
  const { god } = gb.Database.relic
  return type === EntityType.Player && fight.config.relics.some(({ id, owner }) => id === god && owner === heroId)
}

// ── taking some ──

/** Answers who became a god by it. */
export function selectRelics(rules: FightLogic, ids: readonly string[]): _FighterBase | null {
  const { relic } = gb.Database
  // Emptied for each batch, so that a fighter lit by an earlier one can light up again.
  rules.showingRelicEffectId = []
  let god: _FighterBase | null = null
  const taken: RelicEntry[] = []
  for (const [i, id] of ids.entries()) {
    // Three outcomes: an id for the god relic, no owner for other relics, and null when no hero is
    // left to become one. Only null skips the relic.
    const owner = id === relic.god ? rules.selectGodOwner() : ''
    if (owner === null) continue // everybody is one already
    if (owner) god = fight.getPlayerByID(owner)
    taken.push({ id, owner })
    // Recorded inside the loop, so that a second god relic in the same batch finds this owner
    // taken.
    fight.config.relics.push({ id, owner })
    // The texts follow each other: the third relic waits 0.4.
    rules.showGetRelicEffect(id, 0.2 * i)
  }
  for (const player of fight.players) {
    // The share has to be read before `calculate` changes the maximum. With 500 of 1000 it is 0.5,
    // and a maximum of 1200 then gives 600.
    const share = rules.isRelicAddMaxHp(taken, player)
    player.attribute.calculate()
    if (share > 0) player.attribute.relicHealRatio(share)
  }
  // Comes after the attributes are calculated, so that heals and level-ups start from the new
  // values.
  for (const { id } of taken) atOnce(rules, id)
  return god
}

/**
 * Effects that happen once, on taking. Heals pass over the fallen, and the level-up does nothing
 * when no hero qualifies.
 */
function atOnce(rules: FightLogic, id: string): void {
  const { relic } = gb.Database
  if (relic.isHealType(id)) {
    for (const player of fight.players) if (player.isAlive()) player.attribute.relicHeal(id)
    void kv.audio.playEffect('Audio/Fight/heal_loop_01')
  }
  if (id === relic.addWater) {
    rules.addWater(relic.getAttr(id))
    fight.view?.updateWaterInstantly()
  }
  if (id === relic.levelUp) {
    const hero = rules.selectHeroToLevelUp()
    hero?.doLevelUp({ x: hero.x, y: hero.y, z: hero.z }, 1, true)
  }
  if (id === relic.reduceWaterForLordSkill) kv.event.emit(FightEvents.ON_JUNSHISKILL_RELIC)
}

/** The share of hit points that the fighter has to keep, 0 when its maximum stays the same. */
export function isRelicAddMaxHp(
  taken: readonly RelicEntry[],
  { arguments: args, posType, attribute }: NetSyncEntity,
): number {
  const { relic } = gb.Database
  const grows = taken.some(({ id, owner }) => {
    const given = relic.getAttr(id)
    // A relic with an owner counts for him alone, one without for everybody; `pos`, where given,
    // narrows it to certain places.
    return (!owner || owner === args.id) && !!given?.maxHp && (!given.pos || given.pos.includes(posType))
  })
  return grows ? attribute.hp / attribute.maxHp : 0
}

/**
 * The lord can neither become a god nor be picked for a level-up.
 */
const heroes = () => fight.players.filter(({ posType }) => posType !== PosType.Lord)

/** The living come first. */
export function selectGodOwner(rules: FightLogic): string | null {
  const open = heroes().filter(hero => !rules.getGodRelicByHero(hero.arguments.id!, hero))
  kv.util.arrayShuffle(open)
  // The list is shuffled already, so the first living hero is a random one; a fallen hero is taken
  // only if no living one is open.
  const owner = open.find(hero => hero.isAlive()) ?? open[0]
  return owner?.arguments.id ?? null
}

export function selectHeroToLevelUp(): _FighterBase | null {
  const open = heroes().filter(hero => hero.isAlive() && hero.attribute.level < HIGHEST)
  return kv.util.arrayChoice(open) ?? null
}

// ── how it shows ──

export function showBecomeGod(fighter: _FighterBase | null, done: () => void): void {
  // Runs `done` at once, so callers can pass on whatever `selectRelics` answered.
  if (!fighter) {
    done()
    return
  }
  void gb.AudioHelper.playEffect('fight_tsxf')
  showAround(fighter, 'Fight/Effects/Common/BecomeGod', {
    size: 5 * fighter.radius,
    playOnEnd: true,
    fixedSpeedNodes: ['Ground01'],
    fixPositionNodes: ['Ground01'],
  })
  fight.scope.after(0.5, () => fighter.becomeGod())
  // Both delays start now: the fight goes on 0.35 after the change.
  fight.scope.after(0.85, done)
}

type Lit = (fighter: _FighterBase) => boolean
/**
 * Keyed by the relic's effect; a relic whose effect has no entry here lights up nobody.
 */
const lit: Record<string, Lit> = {
  1: ({ posType }) => posType === PosType.Lord,
  2: ({ posType }) => posType !== PosType.Lord,
  3: () => true,
}

/**
 * Relics of the type `Heal` show nothing here; their sound and healing come from `atOnce`.
 */
export function showGetRelicEffect(rules: FightLogic, id: string, delay: number): void {
  const { relic } = gb.Database
  const type = relic.getType(id)
  if (type === RelicType.Hero) {
    const hero = fight.getPlayerByID(relic.getHeroId(id) ?? '')
    hero?.updateRelicEffect()
    if (hero) rules.showGetRelicLightEffect(hero)
  }
  if (type === RelicType.Attribute) {
    const given = relic.getAttr(id)
    for (const player of fight.players) {
      if (!given || (given.pos && !given.pos.includes(player.posType))) continue
      rules.showGetRelicLightEffect(player)
      rules.showGetRelicTextEffect(player, given, delay)
    }
  }
  const isLit = type === RelicType.Effect && lit[relic.getEffect(id) ?? '']
  if (isLit) for (const player of fight.players) if (isLit(player)) rules.showGetRelicLightEffect(player)
}

/** Once for all that are taken together. */
export function showGetRelicLightEffect(rules: FightLogic, fighter: _FighterBase): void {
  // The light is shared by the whole batch, but the texts are not: each attribute relic still
  // shows its own.
  if (!fighter.isAlive() || rules.showingRelicEffectId.includes(fighter.entityId)) return
  rules.showingRelicEffectId.push(fighter.entityId)
  showAround(fighter, 'Fight/Effects/Common/LevelUp', { playOnEnd: true })
  void gb.AudioHelper.playEffect('fight_hero_up', false, 1)
}

const words = [
  ['atk', RelicPropertyType.Attack],
  ['maxHp', RelicPropertyType.Life],
  ['critical', RelicPropertyType.Critical],
  ['attackSpeed', RelicPropertyType.AttackSpeed],
  ['def', RelicPropertyType.Defend],
] as const

export function showGetRelicTextEffect(fighter: _FighterBase, attr: Record<string, number>, delay: number): void {
  if (!fighter.isAlive()) return
  for (const [name, icon] of words) {
    const value = attr[name]
    if (value === undefined) continue
    // Attack speed may stand in the table as a negative number, yet it is shown as a gain: -0.1
    // becomes +10%.
    const percent = 100 * (name === 'attackSpeed' ? Math.abs(value) : value)
    fighter.showRelic(`+${gb.MiscHelper.formatFloat(percent)}%`, delay, icon)
  }
}
