/*
 * Types the commands for level rewards and the `junshi` family, with what each one asks and
 * answers. Upgrades send back the player's change, and some also the level or star reached.
 */
import type { InfoChange } from '../player'
import type { RewardEntry } from '../reward'
import type { Command, Granted, GrantedBoxes, Info, Nothing } from './Command'

export interface LevelReward {
  level: number
  state: 0 | 1 | 2 // ahead, ready, taken
}

export interface AdvisorCommands {
  query_level_rewards: Command<Nothing, LevelReward[]>
  get_level_rewards: Command<
    { level: number; hero_id: string },
    GrantedBoxes & { level_rewards: LevelReward[]; force_hero_id?: string }
  >
  junshi_up_level_query: Command<Nothing, { level: number; rewards: RewardEntry[] }>
  junshi_up_level_get: Command<{ is_ad: boolean }, Granted>
  /**
   * The change is `data` itself, without the `info` around it that `junshi_upgrade_skill` has.
   */
  junshi_set_skill: Command<{ id: string }, InfoChange>
  junshi_upgrade_skill: Command<{ id: string }, Info>
  junshi_upgrade_talent: Command<{ id: string }, Info & { to_level: number }>
  /**
   * The ask names no rune, so the answer has to say which one rose.
   */
  junshi_upgrade_rune: Command<Nothing, Info & { rune_id: string; to_level: number }>
  junshi_upstar_rune: Command<{ id: string }, Info & { to_star: number }>
  junshi_upgrade_soul: Command<{ id: string }, Info>
  junshi_del_skill_red: Command<{ id: string }, Info>
  junshi_del_rune_red: Command<{ id: string }, Info>
  remove_junshi_tab_red: Command<{ tab: number }, Info>
  junshi_del_bright: Command<Nothing, Info>
}
