import type { Call } from '../Call'
import { some } from './rewards'

const LONGEST = 12 * 3600 // s that the chest fills

/** Seconds since the chest was emptied, as far as they count. */
export const idleTime = ({ me, now }: Call) => Math.min(LONGEST, Math.max(0, now - me.gj.bt))

export const idleRewards = ({ me: { gj } }: Call, minutes: number) => [
  ...some('gold', Math.floor(gj.gold_speed * minutes)),
  ...some('exp', Math.floor(gj.exp_speed * minutes)),
]
