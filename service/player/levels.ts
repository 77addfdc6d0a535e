import type { LevelReward } from '#shared/commands/advisor'
import type { Call } from '../Call'

export function advisorLevel({ me, tables }: Call): number {
  return tables.rows('junshi_level').findLast(row => me.junshi.exp >= row.acc_exp)?.level ?? 1
}

/** The levels that carry a reward, rising. */
export function levelRewards(call: Call): LevelReward[] {
  const reached = advisorLevel(call)
  return call.tables
    .rows('junshi_level')
    .filter(row => row.level_reward)
    .map(({ level }) => ({ level, state: level > reached ? 0 : call.srv.levelRewards.includes(level) ? 2 : 1 }))
}
