import type { PetEntry } from '../player'
import type { RewardEntry } from '../reward'
import type { Command, Granted, GrantedBoxes, Info, Nothing } from './Command'

/** A formation and the heroes beside it. */
export interface Form {
  forms: string[]
  libs: string[]
}

export interface ArenaEntry {
  id: string
  rank: number // from 0
  avatar: string
  frame: string
  nick: string
  score: number
}

export interface Defence {
  heroes: ({ id: string; level: number; skin: number } | null)[]
  pets: PetEntry[]
}

export interface Opponent {
  nick: string
  avatar: string
  frame: string
  score: number
  fight_id: string
  opp_info: {
    heroes: { id: string; level: number; skin: number }[]
    runes: { id: string; level: number; star: number }[]
    souls: { id: string; level: number }[]
    pets: PetEntry[]
  }
}

export interface ArenaCommands {
  arena_enter_main: Command<Nothing, Info & { list: ArenaEntry[]; me: ArenaEntry; defend: Form; attack: Form }>
  arena_get_my_rank: Command<Nothing, ArenaEntry>
  arena_set_attack_form: Command<{ id: string; index: number }, Form>
  arena_set_defend_form: Command<{ id: string; index: number }, Form>
  arena_get_opponents: Command<Nothing, { list: (Omit<ArenaEntry, 'rank'> & { defend_info: Defence })[] }>
  arena_look_other: Command<{ opponent_id: string; with_rank: boolean }, { defend_info: Defence; score: number }>
  arena_begin_fight: Command<{ opponent_id: string }, Info & Opponent>
  arena_revenge: Command<{ id: string }, Info & Opponent>
  arena_end_fight: Command<{ fight_id: string; win: boolean; payload: string }, Granted & { settle: ArenaSettled }>
  arena_get_records: Command<{ clear_red: boolean }, Info & { list: ArenaRecord[] }>
  arena_get_share_record_url: Command<{ id: string }, { url: string }>
  arena_get_reward_info: Command<Nothing, { settle_info: { rank: number; rewards: RewardEntry[] }; is_season: boolean }>
  arena_get_rewards: Command<{ is_season: boolean }, Granted>
}

export interface ArenaSettled {
  winner_score_from: number
  winner_score_to: number
  winner_rank_from: number
  winner_rank_to: number
  loser_score_from: number
  loser_score_to: number
  loser_rank_from: number
  loser_rank_to: number
}

export interface ArenaRecord {
  id: string
  opp_id: string
  avatar: string
  frame: string
  nick: string
  t: number
  delta: number
  win: boolean
  revenge: boolean
}

export interface RankedPlayer {
  nick: string
  head: string
  frame: string
  score: number
}

export interface WarpathMonster {
  id: string
  monster: string
}

export interface WarpathRank {
  rank: number
  nick: string
  avatar: string
  frame: string
  score: number
}

export interface ChallengeCommands {
  mowang_challenge: Command<Nothing, Nothing>
  mowang_settle: Command<
    { damage: string; payload: string }, // decimal digits
    Info & { damage: number; last_top: number; rank: number; next_damage: number; next_rank: number }
  >
  mowang_ad_get_point: Command<{ uid: string }, Info>
  mowang_get_rank: Command<Nothing, { list: RankedPlayer[]; my_rank: number; my_info: RankedPlayer }>
  mwjs_get_reward: Command<Nothing, Granted>
  sjsl_begin: Command<Nothing, Nothing> // code 2: too soon after the last
  sjsl_ad_rand: Command<Nothing, Nothing>
  sjsl_settle: Command<{ progress: number }, Granted>
  sjsl_ad_get_multi: Command<Nothing, Granted>
  set_speed_up: Command<{ type: 1 | 2 | 3; speed_up: boolean }, Info> // demon king, warpath, arena
  warpath_enter_battle: Command<Nothing, { level: number; monsters: WarpathMonster[] }>
  warpath_begin_fight: Command<Nothing, { monsters: WarpathMonster[]; fight_id: string }>
  warpath_end_fight: Command<
    { id: string; win: boolean; payload: string },
    Granted & { new_model_data: { datas: PetEntry[] } }
  >
  warpath_sweep: Command<Nothing, Granted & { new_model_data: { datas: PetEntry[] }; to_level: number }>
  warpath_get_rank_list: Command<Nothing, { list: WarpathRank[]; me: WarpathRank }>
  warpath_get_shop_data: Command<
    Nothing,
    { list: { id: string; remain_cnt: number; calc: boolean; unlock: boolean }[] }
  >
  warpath_refresh_shop: Command<Nothing, Info>
  warpath_shop_buy: Command<
    { id: string; pet_id?: string },
    GrantedBoxes & { shop_info: { list: unknown[] }; new_model_data: { datas: PetEntry[] } }
  >
  tzjq_view_tab_task: Command<Nothing, Info>
  tzjq_ad_up_level: Command<Nothing, Info>
  tzjq_ad_unlock_reward: Command<{ level: number }, Info>
  tzjq_ad_unlock_task: Command<{ uid: string; is_daily: boolean }, Info>
  tzjq_get_reward: Command<{ level: number; is_high: boolean; hero_id?: string }, GrantedBoxes>
}
