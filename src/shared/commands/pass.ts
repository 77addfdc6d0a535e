import type { Command, GrantedBoxes, Info, Nothing } from './Command'

export interface PassCommands {
  tzjq_view_tab_task: Command<Nothing, Info>
  tzjq_ad_up_level: Command<Nothing, Info>
  tzjq_ad_unlock_reward: Command<{ level: number }, Info>
  tzjq_ad_unlock_task: Command<{ uid: string; is_daily: boolean }, Info>
  tzjq_get_reward: Command<{ level: number; is_high: boolean; hero_id?: string }, GrantedBoxes>
}
