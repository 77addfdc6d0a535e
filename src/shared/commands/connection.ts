import type { NewbieState, PlayerInfo } from '../player'
import type { Command, Granted, GrantedBoxes, Info, Nothing } from './Command'
import type { AdUnit } from './videos'

/** What stops or delays the start and asks the player for one thing. */
export interface ServerPopup {
  title: string
  desc: string
  btn_text: string
  btn_action: 0 | 1 | 2 | 3 // none, quit, open `url`, restart
  url: string
}

interface LoginAsk {
  version: string
  channel: string
  sub_channel: string
  kind: number
  language: string
  platform: string
  device: unknown // whatever the host says of it
  uuid: string
  cache_accounts: unknown
  account_type: string
  account_data: unknown
  channel_data: unknown
}

interface LoginAnswer {
  pw: string // password of the fight payloads
  time: number // milliseconds
  token: string // opens "reconnect"
  info: PlayerInfo & { cache_accounts?: unknown }
  ad: { video: AdUnit[]; duration: number }
  audio: { effect_on: boolean; music_on: boolean }
  kind?: number
  remembers?: boolean // until the next log-in a command that comes twice with the same call id is done once, and answered
  popup?: ServerPopup // in a refusal
  stop?: boolean // in a refusal: try no more
}

export interface ConnectionCommands {
  login: Command<LoginAsk, LoginAnswer>
  reconnect: Command<{ player_id: string; seq: number; token?: string }, Info>
  heartbeat: Command<Nothing, { time: number }> // milliseconds
  get_my_info: Command<Nothing, PlayerInfo>
  test: Command<
    { api: string; player_id?: string; args?: unknown },
    Partial<GrantedBoxes> & Partial<Record<'time' | 'delta' | 'time_delta' | 'cnt' | 'tz_cnt', number>>
  >
  set_newbie_data: Command<Omit<NewbieState, 'data'> & { data: NewbieState['data'] | null }, Info> // null adds no flag
  set_sys_unlocked: Command<{ type: number }, Info>
  up_channel_data: Command<{ channel_data: unknown }, Granted>
}

/** Bodies of the HTTP paths under the base address. */
export interface HttpCalls {
  '/boost': Command<{ funnel: object; login: unknown; comic: boolean; dragon: boolean }, { popup?: ServerPopup }>
  '/get_env': Command<
    { version: string; channel: string; sub_channel: string; platform: string; language: string; device: unknown },
    { code: number; data: { server_url: string; table_hash: string; table_url: string } }
  >
}
