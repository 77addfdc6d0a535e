/*
 * Builds the heroes of a side as records ready to spawn, with lists of the models and sounds they
 * need. `planSide` does it in two steps: `interpreHeroSimple` sorts ids into rows, then
 * `interpretHeroDetail` fills those same records in place from the tables. Strength comes from
 * `baseStats`, which looks in the `known` heroes passed in, or in memory for the lord.
 */
import type { EntityArgs, PreloadEntry, SetupHero, SetupSide, StartAttribute } from '#fight/runtime/types'
import { gb } from '#game/gb'
import type { FightHero } from '#game/state/Memory'
import { joinAudios, joinModels } from './preloads'

export const LORD = '01'

/** What every fighter takes of its model. */
export function modelArgs(modelId: string) {
  const row = gb.Database.model.need(modelId)
  return {
    radius: row.radius,
    scale: row.scale,
    colliders: row.colliders,
    detectRange: row.detect_range,
    attackRange: row.attack_range,
    prefab: row.prefab,
    normalExecTime: row.attack_exec_time,
    normalDoneTime: row.attack_total_time,
    attackType: row.attack_type,
    targetType: row.target_type,
    attackAoe: row.attack_aoe,
    bulletSpeed: row.bullet_speed,
    skills: row.skills,
  } satisfies EntityArgs
}

export type Rows = Pick<SetupSide, 'front' | 'back' | 'lord'>
/**
 * The index is what `getPos` returns: 0 is front, 1 back, 2 lord. A hero with any other value is
 * left out of the side.
 */
const rows = ['front', 'back', 'lord'] as const // by the hero's place

/** Each hero in his row, as he begins. */
export function interpreHeroSimple(ids: readonly string[], skinOf: (id: string) => number = getHeroSkin): Rows {
  const side: Rows = { front: [], back: [], lord: [] }
  for (const id of ids) {
    const row = rows[gb.Database.hero.getPos(id)]
    if (!row) continue
    // `baseStats` later sets `maxHp` but no `hp`, so the -1 is still there when planning is done.
    const hero: SetupHero = { id, alive: true, attribute: { hp: -1, energy: 0, level: 0 } }
    // The lord gets no skin, so his model is looked up by id alone.
    if (row !== 'lord') hero.skin = skinOf(id)
    side[row].push(hero)
  }
  return side
}

export const getHeroSkin = (id: string): number => gb.memory.getFightHeroes().find(hero => hero.id === id)?.skin ?? 0

type Known = Pick<FightHero, 'id' | 'attrs'>

interface Manner {
  standing?: boolean // does not walk
  angle?: number // where he looks; the player's side looks up the field
  preload?: 'preload' | 'preload_home' | 'preload_shangjin' | 'preload_warpath'
  multiplier?: number
  later?: readonly string[] // whose models and sounds come during the fight
}

/**
 * Completes the records, so that they can be spawned, and adds what they need to the side's lists. `known` have their
 * strength; strangers get a little.
 */
export function interpretHeroDetail(
  heroes: SetupHero[],
  known: readonly Known[],
  needs: { models: PreloadEntry[]; audios: string[] },
  { standing = false, angle = 180, preload = 'preload', multiplier = 1, later = [] }: Manner = {},
): void {
  const { hero: table, model } = gb.Database
  for (const hero of heroes) {
    const { id, skin } = hero
    const row = table.need(id)
    const modelId = table.getModel(id, skin)
    const body = modelArgs(modelId)
    // The literal comes after `body`, so its `scale` replaces the model's: a model of 1.2 and a
    // hero of 0.5 give 0.6.
    Object.assign(hero, body, {
      grade: table.getGradeName(id),
      cost: row.cost,
      entity: row.entity,
      soul: row.soul,
      speed: standing ? 0 : row.speed,
      angle,
      scale: body.scale * row.scale,
      preload: model.need(modelId)[preload] ?? [],
    } satisfies Partial<SetupHero>)
    // Merged into the existing attributes, so that `hp`, `energy` and `level` survive.
    Object.assign(hero.attribute, baseStats(id, known))
    // Stands after the record is complete: such a hero can still be spawned, but his models and
    // sounds are missing from the side's lists.
    if (later.includes(id)) continue
    // Counts add up across heroes. If two of them list the same prefab with a count of 3 and the
    // multiplier is 2, the side needs 12, unless the entry is `nonExpand`.
    joinModels(needs.models, hero.preload, multiplier)
    joinAudios(needs.audios, model.getAudio(modelId))
  }
}

/** A whole side, and what it needs. */
export function planSide(
  ids: readonly string[],
  known: readonly Known[],
  manner: Manner = {},
  skinOf?: (id: string) => number,
): SetupSide {
  // An undefined `skinOf` falls back to the default `getHeroSkin`, the skins in the player's
  // memory. Pass one for a side that isn't the player's.
  const rows = interpreHeroSimple(ids, skinOf)
  const needs = { models: [] as PreloadEntry[], audios: [] as string[] }
  // The new array holds the same hero objects as the rows, so completing them here completes
  // `rows` too.
  interpretHeroDetail([...rows.front, ...rows.back, ...rows.lord], known, needs, manner)
  return { ...rows, ...needs }
}

const strange = { life: 1, attack: 10, defense: 10, crit: 10, attack_speed: 1500 }

function baseStats(id: string, known: readonly Known[]): StartAttribute {
  // The lord's values come from memory even if `known` has an entry for him. For others a missing
  // entry, or one without `attrs`, leads to `strange`.
  const attrs = id === LORD ? gb.memory.getJunshiAttrs() : (known.find(hero => hero.id === id)?.attrs ?? strange)
  return {
    maxHp: attrs.life,
    atk: attrs.attack,
    def: attrs.defense,
    critical: attrs.crit,
    criticalDmg: 0,
    attackSpeed: attrs.attack_speed,
  }
}

export const getBaseAttackSpeed = (id: string): number => baseStats(id, gb.memory.getFightHeroes()).attackSpeed!
