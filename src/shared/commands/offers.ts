/*
 * Types the spin and the treasure boxes of a fight. Where `info` is optional, a reader applies a
 * change only if one came.
 */
import type { RewardBox, RewardEntry } from '../reward'
import type { Boxes, Command, Info, Nothing, Rewards } from './Command'

export interface Treasure {
  final: RewardEntry
  remain: number
  keys: number
  /**
   * Closed boxes stay in the list as null, so test an entry before reading its `rewards`.
   */
  open: ({ rewards: RewardEntry[]; box?: RewardBox } | null)[] // nine boxes; null is closed
}

export interface OfferCommands {
  fight_get_spin_info: Command<{ is_ad: boolean }, Rewards & { remain: number }>
  fight_open_spin: Command<
    { is_ad: boolean },
    Boxes & { index: number; remain: number; target_rewards: RewardEntry[]; info?: Info['info'] }
  >
  fight_select_spin_hero: Command<{ hero_id: string }, { reward: RewardEntry; info?: Info['info'] }>
  fight_get_treasure_info: Command<Nothing, Treasure>
  /**
   * Answers with the `Treasure` again, keys and boxes included.
   */
  fight_open_treasure: Command<{ pos: number }, { treasure: Treasure; info?: Info['info'] }>
  fight_ad_add_box_key: Command<Nothing, Partial<Info>>
}
