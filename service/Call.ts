import type { InfoChange, PlayerInfo, Sec } from '#shared/player'
import type { Private } from './Player'
import type { Standing } from './Standings'
import type { Settings } from './settings'
import type { Tables } from './Tables'

/** What a command works with. `me` and `srv` are copies: they count only when the command ends well. */
export interface Call {
  me: PlayerInfo
  srv: Private
  now: Sec
  tables: Tables
  settings: Settings
  /** All players', as others may see them; his own is as he stands at this moment. */
  standings(): readonly Standing[]
  /** By player, when the wrong codes are forgotten that he has tried. A refusal would change nothing in his record. */
  wrongCodes: Map<string, Sec>
  /** From 0 to below 1. */
  random(): number
  /** Goes into the answer as `info`. Empty now; once the command has ended it holds every changed record. */
  changes: InfoChange
  /** Of the reply; only a few callers look at more than whether it is 0. */
  code: number
}

export const ownStanding = ({ me, standings }: Call): Standing => standings().find(({ id }) => id === me.player_id)!

/** A whole number from `from` to `to`, both included. */
export const draw = ({ random }: Call, from: number, to: number) => from + Math.floor(random() * (to - from + 1))

export const pick = <T>({ random }: Call, list: readonly T[]): T => list[Math.floor(random() * list.length)]!

export function pickWeighted<T extends { weight: number }>({ random }: Call, list: readonly T[]): T {
  let left = random() * list.reduce((sum, each) => sum + each.weight, 0)
  for (const each of list) if ((left -= each.weight) < 0) return each
  return list.at(-1)!
}
