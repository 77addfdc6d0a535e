import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import files from 'virtual:files'
import { expect, test } from 'vitest'
import { boxHeroes, passHeroes } from '../service/config'
import { ItemID } from '../src/game/constants/rewards'
import { Lz4 } from '../src/shared/codec/Lz4'
import { columnsOf, keyOf, type TableName } from './columns'
import { common, fight_config, maze_config } from './columns/settings'
import { prefabs } from './prefabs'
import { file, hash, rows, tables } from './tables'

const ids = new Map(Object.entries(rows).map(([name, list]) => [name, new Set(list.map(row => row[keyOf(name)[0]!]))]))
const known = {
  row: (table: string, id: string) => ids.get(table)!.has(id),
  asset: (kind: string, path: string) => (kind === 'prefab' ? prefabs.includes(path) : path in files),
}

test('every cell is of its kind, and what it names is there', () => {
  const wrong = Object.entries(rows).flatMap(([name, list]) => {
    const columns = columnsOf(name)
    return list.flatMap(row => [
      ...Object.keys(row).filter(column => !columns[column]),
      ...Object.entries(columns)
        .filter(([column, kind]) => !kind.fits(row[column], known))
        .map(([column]) => `${name} ${row[keyOf(name)[0]!]} ${column}: ${JSON.stringify(row[column])}`),
    ])
  })
  expect(wrong).toEqual([])
})

test('every setting is there, with its kind of value', () => {
  const wrong = Object.entries({ common, fight_config, maze_config }).flatMap(([name, kinds]) => {
    const values = new Map(rows[name]!.map(row => Object.values(row) as [string, unknown]))
    return [
      ...[...values.keys()].filter(key => !(key in kinds)),
      ...Object.entries(kinds)
        .filter(([key, kind]) => !kind.fits(values.get(key), known))
        .map(([key]) => `${name} ${key}: ${JSON.stringify(values.get(key))}`),
    ]
  })
  expect(wrong).toEqual([])
})

test('keys are unique, and levels rise without gaps', () => {
  for (const [name, list] of Object.entries(rows)) {
    if (/^(c\d|wd_|shangjin_)/.test(name)) continue // monsters may come at the same time
    const keys = list.map(row => keyOf(name).map(column => row[column]))
    const twice = keys.map(String).filter((key, i, all) => all.indexOf(key) < i)
    expect(twice, `keys that the table "${name}" has twice`).toEqual([])
    keys.forEach((key, i) => {
      const before = keys[i - 1]
      const level = keyOf(name).findIndex(column => column === 'level' || column === 'star')
      if (level < 0 || !before || (level && before[0] !== key[0])) return
      expect(key[level], `${name} ${key}`).toBe((before[level] as number) + 1)
    })
  }
})

const rewardTables: Partial<Record<string, string>> = {
  hero: 'hero',
  hero_card: 'hero',
  item: 'item',
  skill: 'junshi_skill',
  rune: 'rune',
  frame: 'head_frame',
  pet: 'pet',
}
const currencies: Record<string, string> = {
  gold: 'gold_0',
  diamond: 'gem_0',
  xinghun: 'xinghun_0',
  warpath_coin: 'score',
}

test('every reward is something, and has an icon in its lists', () => {
  const seen: any[] = []
  JSON.stringify(rows, (_, value) => {
    if (value?.type && 'cnt' in value) seen.push(value)
    return value
  })
  const drops = Object.values(rows).flatMap(list => list.flatMap(row => (row['barrier_item'] as string[][]) ?? []))
  seen.push(...drops.map(([type, id]) => ({ type, id })))
  expect(seen.length).toBeGreaterThan(100)
  const bought = rows['payments']!.flatMap(row => row['rewards'])
  for (const reward of seen) {
    const { type, id } = reward
    const table = rewardTables[type]
    expect(table ? ids.get(table) : new Set(['']), `${type} ${id}`).toContain(id)
    const item = rows['item']!.find(row => row['id'] === id)
    const name = type === 'skill' ? `skill_piece_${id}` : (currencies[type] ?? type)
    if (type === 'hero' || type === 'hero_card' || type === 'pet') continue // shown as cards
    if (type === 'rune' && bought.includes(reward)) continue // shown among the player's runes
    expect(ids.get('icon')).toContain(type === 'item' ? item!['icon'] : `Textures/Home/Item/${name}`)
  }
})

test('every hero can be won, and every pet has a portrait', () => {
  const given = new Set(['01', '02', '03', '04', '05', ...passHeroes, ...boxHeroes]) // the lord, and those of the first hour
  JSON.stringify(rows, (_, value) => {
    if (value?.type === 'hero') given.add(value.id)
    return value
  })
  const lacking = (table: string, isThere: (id: string) => boolean) =>
    rows[table]!.filter(({ id }) => !isThere(id as string)).map(row => row['name_cn'])
  expect(
    lacking('hero', id => given.has(id)),
    'heroes whom service/config.ts leaves out',
  ).toEqual([])
  expect(
    lacking('pet', id => `Textures/Home/Pet/Head/${id}` in files),
    'pets whom src/pictures/Textures/Home/Pet/Head.ts leaves out',
  ).toEqual([])
})

test('every text that the game names is written', () => {
  const known = readFileSync('src/app/startup/settings.ts', 'utf8') // what is said before the tables are there
  const named =
    /(?:\bid=|\b(?:configId|titleId|descId|textId)\s*[=:]\s*\{?|\b(?:getText|setTitle|celebrate|refuse)\(\s*)['"](\w+)['"]/g
  const missing = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter(path => /^(?!pictures).*(?<!\.test)\.tsx?$/.test(path))
    .flatMap(path => [...readFileSync(join('src', path), 'utf8').matchAll(named)].map(([, id]) => ({ path, id })))
    .filter(({ id }) => !ids.get('client_i18n')!.has(id) && !known.includes(` ${id}: {`))
  expect(missing, 'texts that no file of data/texts/ has').toEqual([])
})

test.each([
  // their ids are put together: a family, and who belongs to it
  ['loading_tip', rows['common']!.find(({ key }) => key === 'loading_tips')!['value'] as number[]],
  ['jsts', ['mgtx', 'sjsl', 'mwtz', 'arena', 'warpath']],
  ['fwxq_grade', [0, 1, 2, 3]],
  ['box_explain_name', [0, 1, 2, 3]],
  ['shop_egg_name', [0, 1, 2, 3, 4]],
  ['soul_desc', [1, 2, 3, 4]],
  ['pet_evo_sort', [1, 2, 3, 4]],
  ['pet_evo_grade', [1, 2, 3, 4, 5, 6]],
  ['arena_jiesuan_frame', [1, 2, 3]],
  ['crlb_dlg_reward', [1, 2, 3]],
  ['dlg_setting_sub_title', [0, 1]],
  ['dlg_setting_sub_desc', [0, 1]],
])('the texts %s_… are all written', (family, members) => {
  for (const member of members) expect(ids.get('client_i18n')).toContain(`${family}_${member}`)
})

test.each([
  // rows that the game asks for by name
  ['shop', ['1', '2', '3', '6', '7', '8', '15', '16']],
  ['payments', ['201', '401']],
  ['item', Object.values(ItemID)],
  ['pet', ['1', '5', '9', '13', '16']],
  ['relic', ['01', '34', '51', '999']],
  ['box_reward', ['3']],
  ['avatar', ['1']],
  ['head_frame', ['1']],
  ['maze_cell', [1, 2, 3, 4, 5, 6, 7, 8]],
])('the table %s has the rows that the game names', (table, named) => {
  for (const id of named) expect(ids.get(table)).toContain(id)
})

test('the file opens again, and names its content', () => {
  const content = JSON.parse(new TextDecoder().decode(Lz4.decompress(file)))
  expect(content).toEqual({ hash, tables: JSON.parse(JSON.stringify(tables)) })
  for (const name of ['hero', 'c1_1', 'wd_20'] as TableName[])
    for (const cells of content.tables[name]) expect(cells[0]).not.toBeNull()
})
