import type { SavedFight } from '../fight'
import type { MonsterBook } from '../player'
import type { RewardBox, RewardEntry } from '../reward'
import type { Boxes, Command, Granted, Info, Nothing, Rewards } from './Command'

export interface FightBegun {
  chapter: number
  treasure_remain: number
  six_ears: { times: number }
}

export interface ChapterSettled {
  chapter: number
  wave: number
  exp: number // before the fight
  add_exp: number
  new: boolean // more waves than ever
  rewards: RewardEntry[]
  rank: number // per cent of the players beaten
}

export interface Treasure {
  final: RewardEntry
  remain: number
  keys: number
  open: ({ rewards: RewardEntry[]; box?: RewardBox } | null)[] // nine boxes; null is closed
}

export interface StageRank {
  name: string
  avatar: string
  chapter: number
  wave: number
}

export interface ChapterCommands {
  fight_stage_begin: Command<{ chapter: number }, FightBegun> // code 100: sent twice, the same data
  fight_stage_save: Command<{ fight_data: SavedFight }, Nothing>
  fight_stage_end: Command<{ fight_data: SavedFight; is_win: boolean }, Info & ChapterSettled>
  fight_stage_back: Command<
    { is_continue: boolean },
    { fight_data?: SavedFight; settle?: ChapterSettled } & Partial<Info>
  >
  fight_stage_ad_get_multi: Command<Nothing, Granted>
  fight_stage_sweep: Command<{ chapter: number }, Granted>
  fight_diamond_revive: Command<Nothing, Info>
  inc_ad_cnt: Command<{ reason: string | number; param?: unknown }, Info>
  fight_bright_tujian: Command<{ monster_id: string }, { tujian: MonsterBook }>
  fight_get_spin_info: Command<{ is_ad: boolean }, Rewards & { remain: number }>
  fight_open_spin: Command<
    { is_ad: boolean },
    Boxes & { index: number; remain: number; target_rewards: RewardEntry[]; info?: Info['info'] }
  >
  fight_select_spin_hero: Command<{ hero_id: string }, { reward: RewardEntry; info?: Info['info'] }>
  fight_get_treasure_info: Command<Nothing, Treasure>
  fight_open_treasure: Command<{ pos: number }, { treasure: Treasure; info?: Info['info'] }>
  fight_ad_add_box_key: Command<Nothing, Partial<Info>>
  get_stage_ranks: Command<Nothing, { list: StageRank[]; my_rank: number; my_info: StageRank }>
}

export interface IdleCommands {
  guaji_calc_rewards: Command<Nothing, Rewards & { time: number; gold_speed: number; exp_speed: number }>
  guaji_get_rewards: Command<{ is_double: boolean }, Granted>
  guaji_query_fast: Command<Nothing, FastIdle>
  guaji_get_fast_rewards: Command<{ is_diamond: boolean }, Granted & { ksgj: FastIdle }>
  tujian_get_data: Command<Nothing, MonsterBook>
  tujian_get_rewards: Command<{ id: string }, Granted>
}

export interface FastIdle {
  minutes: number
  diamond_price: number
  left_cnt: number
}
