// What would crash a fight, hang it or spoil it.
import { expect, test } from 'vitest'
import type { BountyWave, Common, FightConfig, Level, Row, TableName, Wave } from './columns'
import { heroPlaces, monsterPlaces, petPlaces } from './columns/places'
import { CHAPTERS, LEVELS, OWN_TABLES, range } from './growth'
import { rows } from './tables'

const all = <T extends TableName>(table: T) => rows[table] as unknown as Row<T>[]
const byId = <T extends 'hero' | 'model' | 'entity_skill' | 'pet_skill'>(table: T, id: string) =>
  all(table).find((row: any) => row.id === id)!
const common = Object.fromEntries(all('common').map(row => [row.key, row.value])) as Common
const fight = Object.fromEntries(all('fight_config').map(row => [row.id, row.json])) as FightConfig

const chapters = range(CHAPTERS).map(chapter => {
  const own = chapter <= OWN_TABLES
  const levels = own ? rows[`chapter_${chapter}`] : all('chapters').filter(row => row.chapter === chapter)
  return (levels as unknown as Level[]).map(level => ({
    ...level,
    chapter,
    waves: (rows[own ? `c${chapter}_${level.level}` : `wd_${level.level}`] ?? []) as unknown as Wave[],
  }))
})
const fights = chapters.flat().filter(level => level.type === 1)
const last = <T>(list: T[]) => list.at(-1)!

test('every level that is fought has monsters, and can end', () => {
  expect(chapters.map(levels => levels.length)).toEqual(range(CHAPTERS).map(() => LEVELS))
  for (const level of fights) {
    const name = `${level.chapter}_${level.level}`
    expect(level.waves.length, name).toBeGreaterThan(level.key ? 1 : 0)
    if (fight.six_ears_levels.includes(level.level)) {
      expect(last(level.waves).time, name).toBeGreaterThanOrEqual(fight.six_ears_time)
    }
    expect(level.boss, name).toBe(level.waves.some(wave => wave.is_boss) ? 1 : 0)
    expect(level.key, name).toBe(level.waves.some(wave => wave.key) ? 1 : 0)
    expect(level.relic && level.ad_relic, name).toBe(0)
  }
})

test('attacks fit into their time, and strike as often as their classes count', () => {
  const strikes: Record<string, number> = { ziBaoZhaDan: 2, ziBaoDuDan: 2, ziBaoWen: 2, xingMoWuShi: 3, dongZhuo: 2 }
  const fighters = [
    ...all('hero').map(h => ({ ...h, model: h.models[0]!, strikes: h.pos === 0 ? 2 : 1 })),
    ...all('monster').map(m => ({ ...m, strikes: strikes[m.entity] ?? 1 })),
  ]
  for (const { entity, attack_speed, model: id, strikes } of fighters) {
    const model = byId('model', id)
    expect(model.attack_exec_time, entity).toHaveLength(strikes)
    expect(last(model.attack_exec_time), entity).toBeLessThanOrEqual(model.attack_total_time)
    expect(attack_speed, entity).toBeGreaterThanOrEqual(fight.min_atk_speed)
  }
})

/** Each place that is read holds something above 0, and what is opened by one tick has another to close it. */
function faults(places: string | undefined, lists: unknown[]) {
  if (!places) return lists.flat().length ? ['data/columns/places.ts has to say what its numbers mean'] : []
  return places.split(';').flatMap((words, i) =>
    words
      .trim()
      .split(' ')
      .filter((word, place) => {
        const value = (lists[i] as any)?.[place]
        if (word === '' || word === '–') return false
        if (word === 'T') return !Array.isArray(value)
        return !(value > (/^(ticks|pulses|volleys)$/.test(word) ? 1 : 0))
      }),
  )
}

test('skills have all the numbers that their classes read', () => {
  const attr = (id: string) => byId('entity_skill', id).attr
  const relicOf = (id: string) => all('relic').find(relic => relic.hero_id === id)?.attr
  for (const hero of all('hero')) {
    const lists = [...byId('model', hero.models[0]!).skills.map(attr), relicOf(hero.id)]
    expect(faults(heroPlaces[hero.entity], lists), hero.entity).toEqual([])
  }
  for (const monster of all('monster')) {
    expect(
      faults(monsterPlaces[monster.entity], byId('model', monster.model).skills.map(attr)),
      monster.entity,
    ).toEqual([])
  }
  for (const pet of all('pet')) {
    const lists = [0, 2, 4].map(slot => byId('pet_skill', pet.skills[slot]!).attr)
    expect(faults(petPlaces[pet.entity], lists), pet.entity).toEqual([])
  }
  // a shield shorter than its own show would never end
  expect(all('pet_skill').find(row => row.id === '3_1')!.attr[0]).toBeGreaterThan(633)
})

test('sides can reach each other', () => {
  const lord = byId('model', all('hero').find(hero => hero.pos === 2)!.models[0]!)
  expect(lord.attack_type).toEqual([1, 2])
  for (const hero of all('hero')) expect(byId('model', hero.models[0]!).target_type, hero.id).toBe(1)
  for (const boss of all('monster').filter(m => m.exe_order)) expect(boss.exe_order, boss.id).toContain(0)
})

test('the first fight can be played as its guides tell', () => {
  const cost = (id: string) => byId('hero', id).cost
  for (const hero of all('hero')) expect(hero.cost, hero.id).toHaveLength(5)
  expect(common.newbie_water).toBeGreaterThanOrEqual(2 * cost('02')[0]! + cost('03')[0]!)
  for (const level of chapters[0]!.slice(0, 2)) expect(level).toMatchObject({ type: 1, relic: 1, ad_relic: 0 })
  expect(last(chapters[0]![0]!.waves).time).toBeGreaterThanOrEqual(3000)
})

test.each([
  // pool   relics at a time
  [1, 3],
  [2, 1],
  [3, 1],
  [4, 1],
  [5, 3],
] as const)('relic pool %d never runs dry', (pool, atOnce) => {
  const relics = all('relic').filter(relic => relic.type !== '1' && relic.pool.includes(pool))
  const offers = { 1: 1, 2: 2, 3: 1, 4: 1, 5: chapters[0]!.filter(level => level.relic).length }[pool]
  expect(relics.length).toBeGreaterThanOrEqual(atOnce)
  expect(relics.reduce((sum, relic) => sum + relic.max, 0)).toBeGreaterThan(offers * atOnce)
})

test('levels reach as far as others need them, and nobody can buy beyond the top', () => {
  const top = last(all('hero_level')).level
  const bounty = Math.max(...(rows['shangjin_1'] as unknown as BountyWave[]).map(wave => wave.level))
  expect(top).toBeGreaterThanOrEqual(last(all('junshi_level')).level + bounty)
  expect(top).toBeGreaterThanOrEqual(all('mowang_config')[0]!.level)
  expect(last(all('hero_level'))).toMatchObject({ gold: 1e9, piece: 1e9 })
  expect(last(all('pet_level'))).toMatchObject({ gold: 1e9, food: 1e9 })
  all('junshi_level').reduce((exp, row) => {
    expect(row.acc_exp, `${row.level}`).toBe(exp)
    return exp + row.exp
  }, 0)
  for (const skill of all('soul_skill')) {
    expect(skill.soul_level).toBeLessThanOrEqual(last(all('soul_level')).level)
    const next = all('soul_skill').find(row => row.id === skill.id && row.level === skill.level + 1)
    if (next) expect(next.soul_level).toBeGreaterThan(skill.soul_level)
  }
})

test('every step of a pet can be paid', () => {
  const items = all('item')
  for (const { grade, sub_grade, require } of all('pet_evo_rule')) {
    expect(all('pet_grade_ratio')).toContainEqual(expect.objectContaining({ grade, sub_grade }))
    for (const need of require.filter(each => each.type === 'category')) {
      const materials = items.filter(i => i.type === 13 && i.rarity === need.rarity && i.pet_grade === need.grade)
      expect(materials.map(i => i.category).sort()).toEqual([1, 2, 3, 4])
    }
  }
  expect(items.filter(i => i.type === 12).map(i => i.category)).toEqual([1, 2, 3, 4])
})

test('guides and lists find what they point at', () => {
  const first = all('junshi_level')[0]!.level_reward!
  expect(all('item').find(item => item.id === first.id)!.type).toBe(1)
  expect(all('arena_rewards_daily')[0]!.begin_rank).toBe(1)
  expect(all('arena_rewards_season')[0]!.begin_rank).toBe(1)
  expect(all('checkin')).toHaveLength(7)
  expect(common.crlb_rewards[0]!.type).toBe('hero')
})
