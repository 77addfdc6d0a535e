/*
 * Types the commands for check-ins, tasks, achievements, sharing and invites, each as a pair of
 * ask and answer. Claims answer with `Granted`, or with `GrantedBoxes` where boxes can come too,
 * so one reply carries both the rewards and the player's changes.
 */
import type { InfoChange } from '../player'
import type { Command, Granted, GrantedBoxes, Info, Nothing } from './Command'

export interface NewcomerTask {
  id: string
  cur: number
  require: number
  state: 0 | 1 | 2
}

export interface Achievement {
  id: string
  cur: number
  require: number
  state: 0 | 1 | 2 | 3 // locked, running, ready, taken
}

export interface ActivityCommands {
  checkin_mark_poped: Command<Nothing, Info>
  /**
   * The change is `data` itself here, not under `info` as in `checkin_mark_poped`.
   */
  set_checkin_first_open: Command<Nothing, InfoChange>
  checkin_get_reward: Command<{ is_double: boolean; hero_id?: string }, GrantedBoxes>
  checkin_ad_get_again: Command<{ day: number; hero_id?: string }, GrantedBoxes>
  set_crlb_pop: Command<Nothing, Info>
  get_crlb_rewards: Command<Nothing, Granted>
  xrcj_query_current: Command<Nothing, NewcomerTask>
  /**
   * `current` may be missing from this answer, while `xrcj_query_current` answers with a task.
   */
  xrcj_get_reward: Command<{ id: string; is_ad: boolean }, Granted & { current?: NewcomerTask }>
  achieve_get_data: Command<Nothing, { list: Achievement[] }>
  achieve_get_reward: Command<{ id: string }, Granted & { achievements: { list: Achievement[] } }>
  hd_del_bright: Command<Nothing, Info>
  hd_del_enter_red: Command<{ id: string }, Info>
  get_share_chapter_rewards: Command<{ chapter: number }, Granted>
  get_share_hero_rewards: Command<{ hero_id: string }, Granted>
  get_share_pet_rewards: Command<{ id: string }, Granted>
  friend_query_invites: Command<Nothing, { list: { id: string; state: number }[]; cnt: number }>
  friend_get_invite_reward: Command<{ id: string; hero_id?: string }, GrantedBoxes>
}
