// What takes several tables at once.
import { kv } from '#framework/kv'
import { ItemType, RewardType, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from '#shared/reward'
import * as Database from './Database'
import { needed } from './defineTable'
import { alike } from './lookups'

/**
 * The destructuring runs while this module loads, so Database has to be fully evaluated by then
 * and must not import this module back.
 */
const { common, hero, hero_level, item, payments, pet, pet_grade_ratio, pet_level, rune, soul } = Database

/**
 * Gives the column's name, not an amount: currency 0 reads `price_rmb`, whatever else reads
 * `price_dollar`.
 */
export const getPriceKey = () => (gb.ConfigHelper.getCurrency() === 0 ? 'price_rmb' : 'price_dollar')
export const getPriceStr = (payId: string) => payments.need(payId)[getPriceKey()]

/**
 * The type is compared first, so ids of other kinds of reward never reach the item table.
 */
export const isRewardBox = (reward: RewardEntry) =>
  reward.type === RewardType.Item && alike(item.getType(reward.id), ItemType.BOX)

/**
 * Each entry pairs a text with the key in `common` that holds what is filled into it. A tab
 * without an entry counts as never locked.
 */
const locks: Partial<Record<TabIndex, [text: string, from: 'unlock_activity' | 'unlock_shop' | 'unlock_pet']>> = {
  [TabIndex.ACTIVITY]: ['common_unlock_tips', 'unlock_activity'],
  [TabIndex.SHOP]: ['jsts_shop', 'unlock_shop'],
  [TabIndex.PET]: ['jsts_pet', 'unlock_pet'],
}
/** What a locked home tab says; '' for one that is never locked. */
export function getTabUnlockMsg(tab: TabIndex): string {
  const lock = locks[tab]
  // The value from `common` is spread, so it has to be a list: each element becomes one argument
  // of the text.
  return lock ? kv.localization.getText(lock[0], null, ...common.getValue(lock[1])) : ''
}

/** A hero's values at a level. The attack interval never changes. */
export function getHeroAttrs(heroId: string, level: number) {
  const row = hero.need(heroId)
  // A level without a row throws here, before NaN could spread into the attributes.
  const grow = needed(hero_level.getRow(level), 'hero_level', level).acc_grow
  // The attack interval is added after the growth, so no factor touches it.
  return { ...grown(row, grow), attack_speed: row.attack_speed }
}

/** What a pet gives. */
export function getPetAttrs(petId: string, level: number, grade: number, subGrade: number) {
  const grow = needed(pet_level.getRow(level), 'pet_level', level).acc_grow
  // Both factors are multiplied first: growth 2 and ratio 1.5 triple each base value.
  return grown(pet.need(petId), grow * pet_grade_ratio.getRatio(grade, subGrade))
}

interface Base {
  base_life: number
  base_attack: number
  base_defense: number
  base_crit: number
}
/**
 * Nothing is rounded, so callers get fractions: 15 by 1.5 gives 22.5.
 */
const grown = (row: Base, by: number) => ({
  life: row.base_life * by,
  attack: row.base_attack * by,
  defense: row.base_defense * by,
  crit: row.base_crit * by,
})

/**
 * The list is indexed by grade, so it needs an entry for each grade in use, counted from 0.
 */
export const getRuneMaxLevel = (runeId: string) => common.getRuneMaxLevels()[rune.getGrade(runeId)]!

/** Shares that a soul's level adds; all souls give the same. */
export function getSoulAttrs(_soulId: string, level: number) {
  // The four are picked by name so that the row's other columns stay out of the result.
  const { life, attack, defense, crit } = needed(soul.getRow(level), 'soul_level', level)
  return { life, attack, defense, crit }
}
