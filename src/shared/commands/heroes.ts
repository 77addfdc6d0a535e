/*
 * Types the commands for hero groups, upgrades, skins and selection. `hero_add_to_group` answers
 * with a `HeroState`, where the other changes come as `info`.
 */
import type { HeroState } from '../player'
import type { Command, Info, Nothing } from './Command'

export interface SelectionHero {
  id: string
  skin: number
  level: number
  cnt: number
  need: number
  max: boolean
}

export interface HeroCommands {
  hero_add_to_group: Command<
    { id: string; group: number; group_index: number },
    { hero_data: HeroState; group_index: number }
  >
  hero_set_cur_group: Command<{ group: number }, Info>
  hero_upgrade: Command<{ id: string; is_max: boolean }, Info & { from: number; to: number }>
  hero_set_skin: Command<{ id: string; skin: number }, Info>
  hero_watch_skin_ad: Command<{ id: string; skin: number }, Info>
  hero_del_card_red: Command<{ id: string }, Info & { has_remove: boolean }>
  hero_get_pass_give: Command<Nothing, Info & { hero_ids: string[] }>
  /**
   * The list is `data` itself, with no object around it.
   */
  tzjq_get_selection_heroes: Command<Nothing, SelectionHero[]>
}
