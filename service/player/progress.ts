import type { PlayerInfo } from '#shared/player'
import type { Tables } from '../Tables'

/** The last chapter that may be fought: the next one opens when all waves are passed. */
export function reachedChapter({ chapter, wave }: PlayerInfo, tables: Tables): number {
  const passed = wave >= tables.levels(chapter).length
  return passed ? Math.min(chapter + 1, tables.chapters) : chapter
}

export function hasPassed(me: PlayerInfo, [chapter, wave]: readonly [number, number]): boolean {
  return me.chapter * 1000 + me.wave >= chapter * 1000 + wave
}

/** What all monsters of a chapter yield together. */
export function chapterYield(chapter: number, tables: Tables): { gold: number; exp: number } {
  const total = { gold: 0, exp: 0 }
  for (const { level } of tables.levels(chapter)) {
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
