import type { RewardEntry } from '#shared/reward'
import type { Call } from '../Call'

const LONGEST = 12 * 3600 // s that the chest fills

/** Seconds since the chest was emptied, as far as they count. */
export const idleTime = ({ me, now }: Call) => Math.min(LONGEST, Math.max(0, now - me.gj.bt))

export function idleRewards({ me: { gj } }: Call, minutes: number): RewardEntry[] {
  const all: RewardEntry[] = [
    { type: 'gold', id: '', cnt: Math.floor(gj.gold_speed * minutes) },
    { type: 'exp', id: '', cnt: Math.floor(gj.exp_speed * minutes) },
  ]
  return all.filter(({ cnt }) => cnt > 0)
}
