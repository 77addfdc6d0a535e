/*
 * Types the course of a chapter fight: begun, saved on the way, then settled by `fight_stage_end`,
 * which takes a `SavedFight` just as the saving does. `fight_stage_back` can hand out such a saved
 * fight or a settlement. Sweeping, reviving and the ranking stand beside that course.
 */
import type { SavedFight } from '../fight'
import type { RewardEntry } from '../reward'
import type { Command, Granted, Info, Named, Nothing } from './Command'

export interface FightBegun extends Named {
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
  /**
   * `fight_data`, `settle` and `info` are all optional, so a reader must test for each.
   */
  fight_stage_back: Command<
    { is_continue: boolean },
    { fight_data?: SavedFight; settle?: ChapterSettled } & Partial<Info>
  >
  fight_stage_ad_get_multi: Command<Nothing, Granted>
  fight_stage_sweep: Command<{ chapter: number }, Granted>
  fight_diamond_revive: Command<Nothing, Info>
  get_stage_ranks: Command<Nothing, { list: StageRank[]; my_rank: number; my_info: StageRank }>
}
