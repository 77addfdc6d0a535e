import type { RewardEntry } from '../reward'
import type { Command, Info, Nothing } from './Command'

export interface AdUnit {
  uid: string
  platform: string
  unitId: string
  appSid: string
}

export interface VideoCommands {
  inc_ad_cnt: Command<{ reason: string | number; param?: unknown }, Info>
  use_ignore_ad: Command<Nothing, Info>
  update_ad_config: Command<{ uid: string }, { ad: { video: AdUnit[]; duration: number } }>
  /** `param`: the achievement or the chapter that they came from. */
  get_ad_double_rewards: Command<
    { rewards: RewardEntry[]; times: number; reason: number; param?: { id?: string; chapter?: number } },
    Info
  >
}
