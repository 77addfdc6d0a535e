/*
 * Types the demon king fight and its ranking. `mowang_challenge` may give a `fight_id`, which
 * `mowang_settle` sends back with the damage; scores and damage travel as `Digits`.
 */
import type { Digits } from '../digits'
import type { Command, Granted, Info, Named, Nothing, Unfought } from './Command'

export interface RankedPlayer {
  nick: string
  head: string
  frame: string
  score: Digits
}

export interface DemonKingCommands {
  mowang_challenge: Command<Unfought, Named>
  mowang_settle: Command<
    Named & { damage: Digits; payload: string },
    Info & { damage: Digits; last_top: Digits; rank: number; next_damage: Digits; next_rank: number }
  >
  mowang_ad_get_point: Command<{ uid: string }, Info>
  mowang_get_rank: Command<Nothing, { list: RankedPlayer[]; my_rank: number; my_info: RankedPlayer }>
  mwjs_get_reward: Command<Nothing, Granted>
}
