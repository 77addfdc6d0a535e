import type { Command, Granted, Info, Nothing } from './Command'

export interface RankedPlayer {
  nick: string
  head: string
  frame: string
  score: number
}

export interface DemonKingCommands {
  mowang_challenge: Command<Nothing, Nothing>
  mowang_settle: Command<
    { damage: string; payload: string }, // decimal digits
    Info & { damage: number; last_top: number; rank: number; next_damage: number; next_rank: number }
  >
  mowang_ad_get_point: Command<{ uid: string }, Info>
  mowang_get_rank: Command<Nothing, { list: RankedPlayer[]; my_rank: number; my_info: RankedPlayer }>
  mwjs_get_reward: Command<Nothing, Granted>
}
