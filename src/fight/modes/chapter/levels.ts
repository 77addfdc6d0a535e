import { random } from '#fight/runtime/random'
import type { LevelPlan, PreloadEntry, WavePlan } from '#fight/runtime/types'
import { chapterMonster } from '#fight/setup/plan/monsters'
import { joinAudios, joinModels } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { RewardEntry } from '#shared/reward'
import type { Level, Wave } from '../../../../data/columns'

// The levels of a chapter, worked out before its fight begins: who comes when, and what they carry.

const TOGETHER = 6000 // ms; monsters that come within are alive at the same time
const MORE_TO_TEACH = 5 // of each model, in the tutorial
const DRAGON_LEVEL = 4
const DRAGON = 'monster_38'

const first = { chance: 0.2, more: 0.3 } // of a treasure key, and after each wave without one

export function hasDragon(level: number): boolean {
  return level === DRAGON_LEVEL && gb.memory.getChallengedCnt() === 0 && gb.memory.dragon
}

/** `treasures`: how many the player can still open. */
export function planLevels(chapter: number, treasures: number): LevelPlan[] {
  const rows = gb.Database.chapter.getLevels(chapter) ?? []
  const waves = rows.map(({ level }) => wavesOf(chapter, level))
  const goners = lastModels(waves)
  return rows.map((row, level) => ({
    ...planLevel(chapter, row, waves[level]!, hasDragon(level), treasures),
    monsterToClear: goners[level - 1] ?? [],
  }))
}

/** What the first level of a chapter needs. */
export const firstModels = (chapter: number): PreloadEntry[] => modelsOf(spawnsOf(wavesOf(chapter, 1)))

function wavesOf(chapter: number, level: number): Wave[] {
  const { chapter: table } = gb.Database
  const isEarly = chapter < table.dynamicChapter
  const waves = isEarly ? table.getWaves(`c${chapter}_${level}`) : table.getDynamicWave(chapter, level)
  return (waves ?? []).toSorted((a, b) => a.time - b.time)
}

function planLevel(chapter: number, row: Level, rows: Wave[], dragon: boolean, treasures: number) {
  const appears = gb.Database.fight_config.getLongWangAppearTime()
  const end = dragon ? rows.findIndex(({ time }) => time >= appears) : -1
  const coming = end < 0 ? rows : rows.slice(0, end)
  const keyWave = drawKey(coming, rows.length, treasures)
  const items = shareOut(drawItems(row), rows.length)
  const waves = coming.map(
    (wave, i): WavePlan => ({
      time: wave.time,
      amount: wave.amount,
      burst: wave.burst,
      xCoordinate: wave.x_coordinate,
      zCoordinate: wave.y_coordinate,
      key: i === keyWave,
      items: items[i]!,
      monster: chapterMonster(chapter, row, wave),
    }),
  )
  const spawns = spawnsOf(coming)
  const audios: string[] = []
  for (const model of spawns.keys()) joinAudios(audios, gb.Database.model.getAudio(model))
  if (end >= 0) spawns.set(DRAGON, [{ time: rows[end]!.time, amount: 1 }])
  return {
    ...row,
    coefficient: row.coefficient || 1,
    hasDragon: dragon,
    waves,
    totalMonsters: coming.reduce((sum, { amount }) => sum + amount, 0),
    models: modelsOf(spawns),
    audios,
  }
}

// ── what they carry ──

/** Cards of grades that the player has not met don't drop. */
function drawItems({ barrier_item }: Level): RewardEntry[] {
  const { item } = gb.Database
  const met = gb.memory.getUnlockedHeroGrades()
  const drawn: RewardEntry[] = []
  for (const [type, id, cnt, share, tries] of barrier_item) {
    if (type === 'item' && !met.includes(item.getGrade(id)!)) continue
    for (let i = 0; i < tries; i++) if (random() < share) drawn.push({ type: type as RewardEntry['type'], id, cnt })
  }
  return drawn
}

/** To all waves alike, and what is left over to some of them. */
function shareOut(items: RewardEntry[], waves: number): RewardEntry[][] {
  if (!waves) return []
  kv.util.arrayShuffle(items)
  const shares = kv.util.equalAssignList(items, waves)
  kv.util.arrayShuffle(shares)
  return shares
}

/** One wave of those that may carry it, ever more likely, and the last but one for sure. −1: none does. */
function drawKey(rows: Wave[], count: number, treasures: number): number {
  if (treasures <= 0 || gb.memory.getChallengingCnt() < gb.Database.fight_config.getBoxCondition()) return -1
  let { chance } = first
  let misses = 0
  for (const [i, { key }] of rows.entries()) {
    if (key !== 1) continue
    if (random() < chance || misses === count - 2) return i
    misses++
    chance += first.more
  }
  return -1
}

// ── what has to be ready ──

type Spawns = Map<string, { time: number; amount: number }[]> // by model

const modelOf = ({ monster }: Wave) => gb.Database.monster.getModel(monster)!

function spawnsOf(rows: Wave[]): Spawns {
  const spawns: Spawns = new Map()
  for (const row of rows) {
    const model = modelOf(row)
    spawns.set(model, [...(spawns.get(model) ?? []), row])
  }
  return spawns
}

/** How many of a model may be there at the same time. */
export function calculateMonsterToLoad(spawns: { time: number; amount: number }[]): number {
  const together = spawns.map(({ time }, from) => {
    let sum = 0
    for (const next of spawns.slice(from)) {
      if (next.time > time + TOGETHER) break
      sum += next.amount
    }
    return sum
  })
  return Math.max(0, ...together) + (gb.NewbieHelper.newbieFight() ? MORE_TO_TEACH : 0)
}

function modelsOf(spawns: Spawns): PreloadEntry[] {
  const { model } = gb.Database
  const models: PreloadEntry[] = []
  for (const [id, times] of spawns) {
    const count = calculateMonsterToLoad(times)
    joinModels(models, model.getPreload(id), count)
    // one alone gets a second, in case it comes again before its body is back
    const own = count === 1 && models.find(({ name }) => name === model.getPrefab(id))
    if (own) own.count++
  }
  return models
}

/** For each level, what is needed there for the last time. */
function lastModels(levels: Wave[][]): string[][] {
  const seen = new Set<string>()
  return levels
    .toReversed()
    .map(rows => {
      const last = [...spawnsOf(rows).keys()].filter(model => !seen.has(model))
      for (const model of last) seen.add(model)
      return last.flatMap(model => gb.Database.model.getPreload(model) ?? []).flatMap(e => (e.nonExpand ? [] : e.name))
    })
    .reverse()
}
