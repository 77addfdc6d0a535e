import type { Call } from '../Call'

/** What is counted for tasks and achievements, by the type that the task tables give it. */
export const deeds = {
  1: 'fights',
  2: 'purchases',
  3: 'entries', // into activities
  4: 'kills',
  5: 'ultimates',
  6: 'lordSkills',
  7: 'fullStars', // heroes with five stars at the end of a fight
  9: 'waves',
  10: 'boxes',
  11: 'heroLevels',
  12: 'idleClaims',
  13: 'mazeCells',
  14: 'bounties',
  15: 'duels', // with demon kings and in the arena
  16: 'petLevels',
} as const
export type Deed = (typeof deeds)[keyof typeof deeds] | 'arenaWins'

/** Commands call this where the thing happens, whether a screen shows it or not. */
export function count({ srv }: Call, what: Deed, times = 1): void {
  srv.done[what] = (srv.done[what] ?? 0) + times
}

/** How often since the player began. A task that starts later subtracts what it found. */
export const counted = ({ srv }: Call, type: number): number => srv.done[deeds[type as keyof typeof deeds]] ?? 0
