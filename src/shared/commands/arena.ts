/*
 * Types the arena from its main page to the settled fight. `arena_enter_main` brings the ladder
 * and both formations; `arena_begin_fight` or `arena_revenge` then answers with the opponent and a
 * `fight_id`, which `arena_end_fight` sends back with the result to get the new scores and ranks.
 * Formations, records and rewards have commands of their own.
 */
import type { PetEntry } from '../player'
import type { RewardEntry } from '../reward'
import type { Command, Granted, GrantedBoxes, Info, Nothing, Unfought } from './Command'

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
  /**
   * Entries may be null here, unlike the heroes in `Opponent`, so test before reading `id`.
   */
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

/**
 * Told by winner and loser, not by player and opponent: a reader has to know who won to pick the
 * player's half.
 */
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

interface Ladder {
  list: ArenaEntry[]
  me: ArenaEntry
  defend: Form
  attack: Form
  is_paid: boolean // the next fight
}

export interface ArenaCommands {
  arena_enter_main: Command<Unfought, Info & Ladder>
  arena_get_my_rank: Command<Nothing, ArenaEntry>
  /**
   * Answers with a change of the player too, which `arena_set_defend_form` does not.
   */
  arena_set_attack_form: Command<{ id: string; index: number }, Form & Info>
  arena_set_defend_form: Command<{ id: string; index: number }, Form>
  arena_get_opponents: Command<Nothing, { list: (Omit<ArenaEntry, 'rank'> & { defend_info: Defence })[] }>
  arena_look_other: Command<{ opponent_id: string; with_rank: boolean }, { defend_info: Defence; score: number }>
  arena_begin_fight: Command<{ opponent_id: string }, Info & Opponent>
  /**
   * The same answer as `arena_begin_fight`, so both fights can run and end alike.
   */
  arena_revenge: Command<{ id: string }, Info & Opponent>
  arena_end_fight: Command<{ fight_id: string; win: boolean; payload: string }, Granted & { settle: ArenaSettled }>
  arena_get_records: Command<{ clear_red: boolean }, Info & { list: ArenaRecord[] }>
  arena_get_share_record_url: Command<{ id: string }, { url: string }>
  arena_get_reward_info: Command<Nothing, { settle_info: { rank: number; rewards: RewardEntry[] }; is_season: boolean }>
  arena_get_rewards: Command<{ is_season: boolean }, GrantedBoxes>
}
