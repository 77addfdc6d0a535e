// Every table and its columns. The key comes first: a row whose first cell is empty would end its table.

import * as activities from './activities'
import * as advisor from './advisor'
import * as arena from './arena'
import * as bounty from './bounty'
import * as chapters from './chapters'
import * as demonKing from './demonKing'
import * as fighters from './fighters'
import * as items from './items'
import { any, type Kind, type Kinds, type RowOf, text } from './kinds'
import * as maze from './maze'
import * as pass_ from './pass'
import * as pets from './pets'
import * as profile from './profile'
import type * as settings from './settings'
import * as shop from './shop'
import * as texts from './texts'
import * as vip from './vip'
import * as warpath from './warpath'

const value = any as Kind<any>

/** Tables by name. */
export const columns = {
  common: { key: text, value },
  fight_config: { id: text, json: value },
  maze_config: { key: text, value },
  chapters: chapters.chapters,
  ...texts,
  ...fighters,
  ...advisor,
  ...pets,
  ...activities,
  ...arena,
  ...bounty,
  ...demonKing,
  ...items,
  ...maze,
  ...pass_,
  ...profile,
  ...shop,
  ...vip,
  ...warpath,
}

/** Tables that are many: what stands before the number, and their columns. */
const numbered = {
  chapter: chapters.level, // chapter_7: the levels of chapter 7
  c: chapters.wave, // c7_3: the waves of its level 3
  wd: chapters.wave, // wd_3: those of level 3 in every chapter from 21 on
  shangjin: chapters.bountyWave, // shangjin_1
}

export function columnsOf(table: string): Kinds {
  const [, many] = table.match(/^([a-z]+?)_?\d[\d_]*$/) ?? []
  const known: Kinds | undefined = columns[table as keyof typeof columns] ?? numbered[many as keyof typeof numbered]
  if (!known) throw new Error(`data/columns/ has no columns for the table "${table}"`)
  return known
}

/** How many columns make up the key, where it is not one. */
const keys: Partial<Record<TableName, number>> = {
  props: 2,
  chapters: 2,
  junshi_skill: 2,
  talent: 2,
  rune: 2,
  soul_skill: 2,
  pet_evo_rule: 3,
  pet_grade_ratio: 2,
  pet_egg_rate: 2,
  mowang_reward: 2,
}
export const keyOf = (table: string): string[] => Object.keys(columnsOf(table)).slice(0, keys[table as TableName] ?? 1)

export const tableNames = Object.keys(columns) as TableName[]

type Named = typeof columns
export type TableName = keyof Named
export type Row<T extends TableName> = RowOf<Named[T]>
export type Level = RowOf<typeof chapters.level>
export type Wave = RowOf<typeof chapters.wave>
export type BountyWave = RowOf<typeof chapters.bountyWave>

export type Common = RowOf<typeof settings.common>
export type FightConfig = RowOf<typeof settings.fight_config>
export type MazeConfig = RowOf<typeof settings.maze_config>

/** What a file of rows/ adds, to as many tables as it likes. Settings are records by key. */
export type Source = { [T in Exclude<TableName, 'common' | 'fight_config' | 'maze_config'>]?: Row<T>[] } & {
  common?: Common
  fight_config?: FightConfig
  maze_config?: MazeConfig
  [levels: `chapter_${number}`]: Level[]
  [waves: `c${number}_${number}`]: Wave[]
  [waves: `wd_${number}`]: Wave[]
  [waves: `shangjin_${number}`]: BountyWave[]
}
