import type { RewardEntry } from '../reward'
import type { Command, Granted, GrantedBoxes, Info, Nothing } from './Command'

export interface HeadsAndFrames {
  avatars: { id: string; lock: boolean; red: boolean }[]
  frames: { id: string; lock: boolean; red: boolean; ad: boolean }[]
}

export interface ProfileCommands {
  do_subscribe: Command<{ tmpl_ids: string[] }, Granted>
  do_subscribe_rank: Command<Nothing, Granted>
  mail_open_one: Command<Nothing, Info & { mail: { uid: string; desc: string; rewards: RewardEntry[] } }>
  mail_get_reward: Command<{ uid: string; hero_id?: string; pet_id?: string }, GrantedBoxes>
  cdk_exchange: Command<
    { code: string; hero_id?: string; pet_id?: string },
    Partial<GrantedBoxes> & { need_select?: RewardEntry }
  >
  update_audio_setting: Command<{ effect_on: boolean; music_on: boolean }, Nothing>
  update_user_info: Command<{ nick: string; head: string; cache: unknown }, Info & { msg?: string }>
  set_nickname: Command<{ nick: string }, Info>
  get_heads_and_frames: Command<Nothing, HeadsAndFrames>
  set_avatar_and_frame: Command<{ avatar_id: string; frame_id: string }, Info>
  unlock_head_frame: Command<{ id: string }, Info & { res: HeadsAndFrames }>
  remove_head_or_frame_red: Command<{ head_id: string; frame_id: string }, Info & { res: HeadsAndFrames }>
  get_navigate_info: Command<Nothing, { games: unknown[] }>
  set_add_mini_open: Command<Nothing, Nothing>
}
