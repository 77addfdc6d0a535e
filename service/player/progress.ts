import type { PlayerInfo } from '#shared/player'
import type { RewardEntry } from '#shared/reward'
import type { Tables } from '../Tables'
import { some } from './rewards'

/** The last chapter that may be fought: the next one opens when all waves are passed. */
export function reachedChapter({ chapter, wave }: PlayerInfo, tables: Tables): number {
  const passed = wave >= tables.levels(chapter).length
  return passed ? Math.min(chapter + 1, tables.chapters) : chapter
}

export function hasPassed(me: PlayerInfo, [chapter, wave]: readonly [number, number]): boolean {
  return me.chapter * 1000 + me.wave >= chapter * 1000 + wave
}

/** What all monsters of a chapter yield together, or those of its first levels. */
export function chapterYield(chapter: number, tables: Tables, levels?: number): { gold: number; exp: number } {
  const total = { gold: 0, exp: 0 }
  for (const { level } of tables.levels(chapter).slice(0, levels)) {
    const shared = tables.row('chapters', chapter, level)
    for (const wave of tables.waves(chapter, level)) {
      const gold = shared ? (wave.is_boss ? shared.gold_boss : shared.gold_normal) : (wave.gold ?? 0)
      const exp = shared ? (wave.is_boss ? shared.exp_boss : shared.exp_normal) : (wave.exp ?? 0)
      total.gold += gold * wave.amount
      total.exp += exp * wave.amount
    }
  }
  return total
}

/** A fought chapter's gold and experience, and as many cards as it drops on average. */
export function sweepYield(chapter: number, tables: Tables): RewardEntry[] {
  const { gold, exp } = chapterYield(chapter, tables)
  const drops = new Map<string, number>()
  for (const { barrier_item } of tables.levels(chapter)) {
    for (const [, id, cnt, chance, tries] of barrier_item) drops.set(id, (drops.get(id) ?? 0) + cnt * chance * tries)
  }
  const items = [...drops].flatMap(([id, cnt]) => some('item', Math.round(cnt), id))
  return [...some('gold', Math.round(gold)), ...some('exp', Math.round(exp)), ...items]
}
