/*
 * Answers questions about levels, skills, talents, runes and souls, from single cells up to summed
 * attributes and finished descriptions. Most of these tables need two keys, an id with a level or
 * star, so their classes look rows up with `find` where `defineTable` takes one key. Private
 * helpers such as `first` and `need` throw for a missing row; methods that use the plain lookup
 * give null, undefined or 0 instead. Several results rely on rows standing in ascending order. The
 * only state kept openly is the rune class's map of worked-out formulas.
 */
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Row } from '../../../data/columns'
import { cell, defineTable, needed } from './defineTable'
import { alike, find, remembered, rowsOf, topLevel } from './lookups'

type Language = string | null
/**
 * Without a language the choice is left to `chooseCell`.
 */
const localized = (row: object, field: string, language?: Language) => kv.localization.chooseCell(row, field, language)

export class tb_junshi_level extends defineTable('junshi_level', 'level', { getLevelExp: cell('acc_exp') }) {
  readonly TABLE_NAME = 'junshi_level'

  getMaxLevel() {
    // Takes the last row as the top, so the rows have to ascend by level.
    return this.getTable().at(-1)!.level
  }
  getLevelRewards() {
    return this.getTable().filter(row => row.level_reward)
  }
  calcLevel(exp: number) {
    // `acc_exp` is the total at which a level begins, and the last row reached wins. With totals
    // 0, 100 and 250, 120 experience gives level 2. Below the first total it is level 1.
    return this.getTable().findLast(row => exp >= row.acc_exp)?.level ?? 1
  }
  /** Experience to the next level, −1 at the top. */
  getUpgradeExp(level: number) {
    // The price stands in the row of the present level; the next row is only asked whether it
    // exists. When it does, the present level must have a row too, or `need` throws.
    return this.getRow(level + 1) ? this.need(level).exp : -1
  }
  getAttributes(level: number) {
    const { life, attack, defense, crit, attack_speed } = this.need(level)
    return { life, attack, defense, crit, attack_speed }
  }
}

/** Lord skills. What does not grow stands in the row of level 1. */
export class tb_junshi_skill {
  readonly name = 'junshi_skill'
  /**
   * Level 1 is fixed here, so this row serves for the unchanging columns only; values that grow
   * come from `getLevel`.
   */
  getRow = remembered((id: string) => find('junshi_skill', { id, level: 1 }))
  private getLevel = remembered((id: string, level: number) => find('junshi_skill', { id, level }))

  /**
   * This getter and those below go through `first`, so an unknown id throws.
   */
  getPrefab = (id: string) => this.first(id).prefab!
  getEntity = (id: string) => this.first(id).entity!
  getIcon = (id: string) => this.first(id).icon!
  getTargetType = (id: string) => this.first(id).target_type!
  getUnlockChapter = (id: string) => this.first(id).unlock_chapter!
  getCost = (id: string) => this.first(id).cost!
  getAttrTypes = (id: string) => this.first(id).attr_types!
  getName = (id: string, language?: Language): string => localized(this.first(id), 'name', language)
  getDesc = (id: string, language?: Language): string => localized(this.first(id), 'desc', language)
  getAttrNames = (id: string, language?: Language): string[] => localized(this.first(id), 'attr_names', language)

  getMaxLevel(id: string) {
    return topLevel('junshi_skill', id)
  }
  /** The row with the price of the next level, null at the top. */
  getUpgradeNeed(id: string, level: number) {
    // The next row only proves that there is a next level; the present one is returned. With 10
    // levels, level 9 gives row 9 and level 10 gives null.
    return this.getLevel(id, level + 1) && this.getLevel(id, level)
  }
  getAttrs(id: string, level: number) {
    // A missing level gives null here, while `getInterval` throws for it.
    return this.getLevel(id, level)?.attrs ?? null
  }
  getInterval(id: string, level: number) {
    return needed(this.getLevel(id, level), 'junshi_skill', id, level).interval
  }
  /** Spelt so everywhere. */
  getRaidus(id: string, level: number) {
    // Types and values run in parallel, so the place of type 2 is the place of its value: types
    // [0, 2] with values [1.5, 300] give 300. Without a type 2 the result is undefined. If the row
    // is missing, the chain ends before the types are asked for, so nothing throws.
    return this.getAttrs(id, level)?.[this.getAttrTypes(id).indexOf(2)]
  }

  private first(id: string) {
    return needed(this.getRow(id), 'junshi_skill', id)
  }
}

export class tb_talent {
  readonly name = 'talent'
  getRow = remembered((id: string, level: number) => find('talent', { id, level }))

  getName(id: string, language?: Language): string {
    // The name, like the unlocking chapter, is read from level 1; the description comes from the
    // level asked for.
    return localized(this.need(id, 1), 'name', language)
  }
  getDesc(id: string, level: number, language?: Language): string {
    return localized(this.need(id, level), 'desc', language)
  }
  getMaxLevel(id: string) {
    // The talent's last row counts as its top, so its rows must ascend by level. An unknown id
    // gives 0.
    return rowsOf('talent').findLast(row => alike(row.id, id))?.level ?? 0
  }
  getUnlockChapter(id: string) {
    return this.need(id, 1).unlock_chapter!
  }
  getAttr(id: string, level: number) {
    return this.getRow(id, level)?.args ?? null
  }

  private need(id: string, level: number) {
    return needed(this.getRow(id, level), 'talent', id, level)
  }
}

/**
 * Global, because a formula may name the level more than once.
 */
const levelWord = /等级/g

/** Runes. Star 0 holds what does not change with the stars. */
export class tb_rune {
  readonly name = 'rune'
  /**
   * The key holds the formula and not the rune, so runes with the same text share a result.
   */
  private results = new Map<string, number>() // formulas are text: each is worked out once for a level

  getRow = remembered((id: string, star: number) => find('rune', { id, star }))

  getTable() {
    return rowsOf('rune')
  }
  getConfigRow(id: string) {
    return this.getRow(id, 0)
  }
  getGrade(id: string) {
    return needed(this.getConfigRow(id), 'rune', id).grade!
  }
  getLevelAttrs(id: string) {
    return needed(this.getConfigRow(id), 'rune', id).level_attrs!
  }
  getStarAttrs(id: string, star: number) {
    // Reads the row of this star alone and adds up no lower stars, so each row has to hold the
    // full amount.
    return needed(this.getRow(id, star), 'rune', id, star).star_attrs
  }
  calcLevelAttr(formula: string, level: number): number {
    const key = `${formula} ${level}`
    let result = this.results.get(key)
    // Compared with undefined, so that a result of 0 counts as known too.
    if (result === undefined) {
      const parser = new kv.MathPaser()
      // The level is registered as a function, hence the call put into the text: `等级*2` becomes
      // `level()*2`, which is 10 at level 5.
      parser.add('level', () => level)
      result = parser.parse(formula.replace(levelWord, 'level()')) ?? 0
      this.results.set(key, result)
    }
    return result
  }
  /** All that the rune gives, by attribute. */
  getAttrs(id: string, star: number, level: number): Record<string, number> {
    const given: Record<string, number> = {}
    // Adds up instead of overwriting, since an attribute may come from both lists: 30 by level and
    // 5 by star make 35.
    const add = (attribute: string, value: number) => (given[attribute] = (given[attribute] ?? 0) + value)
    for (const [attribute, formula] of this.getLevelAttrs(id)) add(attribute, this.calcLevelAttr(formula, level))
    for (const [attribute, value] of this.getStarAttrs(id, star)) add(attribute, value)
    return given
  }
  /** What they give together; level 0 is not owned. */
  sumAttrs(runes: readonly { id: string; star: number; level: number }[]): Record<string, number> {
    const sum: Record<string, number> = {}
    for (const { id, star, level } of runes) {
      // Skipped before the lookup, so runes not owned need no row and no formula is worked out for
      // them.
      if (level <= 0) continue
      for (const [attribute, value] of Object.entries(this.getAttrs(id, star, level)))
        sum[attribute] = (sum[attribute] ?? 0) + value
    }
    return sum
  }
}
export class tb_rune_attr extends defineTable('rune_attr', 'id', {}) {}

/** Souls by their ids; their levels are the same for all. */
export class tb_soul {
  readonly name = 'soul'
  /**
   * The name of the table with the levels, not a number.
   */
  readonly level = 'soul_level'
  private levels = remembered((level: number) => find('soul_level', { level }))

  /** The row of a level, not of a soul. */
  getRow(level: number) {
    // A level below 0 reads the row of level 0.
    return this.levels(Math.max(level, 0))
  }
  getIcon(id: string): string {
    return kv.table.getCell('soul', 'id', id, 'icon')
  }
  getSkills(id: string): string[] {
    return kv.table.getCell('soul', 'id', id, 'skills')
  }
  /**
   * The id is not read; it may be passed as for other tables whose top differs by id.
   */
  getMaxLevel(_id?: string) {
    return rowsOf('soul_level').at(-1)!.level
  }
}
export class tb_soul_level extends defineTable('soul_level', 'level', { getRequirement: cell('exp') }) {}

type SoulSkill = Row<'soul_skill'>

export class tb_soul_skill {
  readonly name = 'soul_skill'
  getCachedRow = remembered((id: string, level: number) => find('soul_skill', { id, level }))
  /**
   * An id without rows gives null, which `getLevel` takes for an empty list and so for level 0.
   */
  private getLevels = remembered((id: string) => {
    const rows = kv.table.getRows<SoulSkill>('soul_skill', 'id', id)
    return rows.length ? rows : null
  })

  getTable() {
    return rowsOf('soul_skill')
  }
  getRow(id: string, soulLevel: number) {
    // Looks for a row with this very soul level, so one between two steps finds nothing;
    // `getLevel` handles those.
    return find('soul_skill', { id, soul_level: soulLevel })
  }
  /** What the soul's level gives of this skill; 0: nothing yet. */
  getLevel(id: string, soulLevel: number): number {
    let level = 0
    for (const row of this.getLevels(id) ?? []) {
      // Needs rows ascending by soul level. If skill levels 1, 2 and 3 begin at soul levels 1, 10
      // and 20, soul level 15 stops at the third row and gives 3 − 1 = 2. Stopping at the first
      // row gives 0, and beyond the last row its level stays.
      if (row.soul_level > soulLevel) return row.level - 1
      level = row.level
      if (row.soul_level === soulLevel) return level
    }
    return level
  }
  getNextLevelRequirement(id: string, level: number) {
    // Gives the soul level at which `level` itself begins, so a caller passes the level it is
    // heading for.
    return this.getCachedRow(id, level)?.soul_level ?? null
  }
  getIcon(id: string) {
    return this.need(id, 1).icon!
  }
  getAttrType(id: string) {
    return this.need(id, 1).attr_type!
  }
  getPreload(id: string) {
    return this.need(id, 1).preload!
  }
  getAttrs(id: string, level: number) {
    return this.need(id, level).attr
  }
  getDesc(id: string, level: number): string {
    const kinds = this.getAttrType(id)
    // Kinds and values share their places. Kind 0 is a share and shown in percent, 0.15 as 15%;
    // other kinds are shown as they are.
    const values = this.getAttrs(id, level).map((value, i) =>
      kinds[i] === 0 ? `${gb.MiscHelper.formatFloat(100 * value)}%` : `${value}`,
    )
    // The text is taken from level 1 and only the numbers from the level asked for.
    return kv.util.format(localized(this.need(id, 1), 'desc'), ...values)
  }
  getMaxLevel(id: string) {
    return topLevel('soul_skill', id)
  }

  private need(id: string, level: number) {
    return needed(this.getCachedRow(id, level), 'soul_skill', id, level)
  }
}
