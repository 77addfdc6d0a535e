import type { InfoChange } from '../player'
import type { RewardBox, RewardEntry } from '../reward'

/** One command: what is sent, and what stands in the reply's `data`. */
export interface Command<Ask, Answer> {
  ask: Ask
  answer: Answer
}

export type Nothing = Record<string, never>
/** The last fight of this kind that was begun never stood on the field: one that is still open was paid for. */
export interface Unfought {
  unfought?: boolean
}
/** The service's name for a fight, so that an old result can't count for a new one. Not every service gives it. */
export interface Named {
  fight_id?: string | undefined
}
export interface Info {
  info: InfoChange
}
export interface Rewards {
  rewards: RewardEntry[]
}
export interface Boxes {
  boxes: RewardBox[]
}
/** The usual answer of whatever grants something. */
export type Granted = Info & Rewards
export type GrantedBoxes = Granted & Boxes
