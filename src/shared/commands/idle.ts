/*
 * Types the idle rewards, normal and fast; `guaji_get_fast_rewards` sends `FastIdle` again under
 * `ksgj`, so price and count can be renewed without another query.
 */
import type { Command, Granted, Nothing, Rewards } from './Command'

export interface FastIdle {
  minutes: number
  diamond_price: number
  left_cnt: number
}

export interface IdleCommands {
  guaji_calc_rewards: Command<Nothing, Rewards & { time: number; gold_speed: number; exp_speed: number }>
  guaji_get_rewards: Command<{ is_double: boolean }, Granted>
  guaji_query_fast: Command<Nothing, FastIdle>
  guaji_get_fast_rewards: Command<{ is_diamond: boolean }, Granted & { ksgj: FastIdle }>
}
