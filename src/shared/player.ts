// The player's record. The service owns it; a reply's `info` replaces whole top-level keys of the client's copy.
import type { Digits } from './digits'

/** Seconds of the server's clock. */
export type Sec = number

export interface PlayerInfo {
  player_id: string
  name: string
  create_time: Sec
  head: string // address of the host's picture, else ""
  avatar: string
  head_frame: string
  ad_frames: string[]
  gold: number
  diamond: number
  jingshi: number
  xinghun: number
  mw_blood: number
  mgg: number // passes that skip an ad
  tili: number // stamina
  tili_max: number
  tili_bt: Sec // 0 when full, else the start of the running point
  tz_medal: number
  tz_medal_bt: Sec // the same
  login_days: number
  ad_cnt: number
  chapter: number
  wave: number // waves passed in it
  tz_cnt: number // settled chapter fights
  fast_loading: boolean
  comic: boolean
  dragon: boolean // a dragon joins the first chapter fight
  back_info?: { chapter: number; level: number } // in the log-in reply only, while a saved fight is open
  newbie: NewbieState
  hero: HeroState
  junshi: AdvisorState
  pet: PetState
  tujian: MonsterBook
  gj: IdleState
  activity: ActivityState
  checkin: CheckinState
  tzjq: PassState
  shop: ShopState
  achieve: Entry
  xrcj: Entry
  friend: Entry
  fuli: Record<string, never>
  sub: { list: number[]; gots: Record<string, 1> } // paid: "0" reminders, "1" ranking
  menu: Menu
  misc: MiscState
}

export interface Entry {
  entry: boolean
  red: number
}

export interface NewbieState {
  step: number // 1 tutorial fight, 2 home, 10, 12
  sub_step: number
  data: Record<string, true | 1>
}

export interface HeroEntry {
  id: string
  cnt: number // cards
  level: number // 0: not owned
  skin: number
  skins: { skin: number; ad: number; got: 0 | 1 }[]
}

export interface HeroState {
  list: HeroEntry[]
  groups: string[][] // 3 × 4 ids, "" is a free place
  cur_group: number
  libs: string[][] // for each group every other hero but "01", owned first, then by grade
  red_ids: string[]
  collect: number
  pass_give: string[] // heroes waiting to be given
}

export interface AdvisorState {
  exp: number
  skills: { id: string; level: number; cnt: number }[]
  cur_skill: string
  talents: { id: string; level: number; usable: boolean }[]
  runes: { id: string; level: number; star: number }[] // every rune; 0, 0: not owned
  rune_up_cnt: number
  rune_full: boolean
  jnhd: string[] // red marks of skills
  fwhd: string[] // red marks of runes
  fwsjhd: number
  gift: boolean
  tab_reds: number[]
  soul: { unlock: boolean; list: { id: string; level: number; red: number }[]; red: number }
  bright: boolean
  lv_reward: boolean
}

export interface PetEntry {
  uid: string
  id: string
  level: number
  grade: number
  subGrade: number
  pos: -1 | 0 | 1 | 2 // −1: not in battle
  red: 0 | 1
}

export interface PetState {
  entry: boolean
  bright: boolean
  pets: PetEntry[]
  materials: { uid: string; id: string }[]
  food: Record<string, number> // by category
  got: string[]
}

export interface MonsterBook {
  entry: boolean
  list: { id: string; state: 0 | 1 | 2 }[]
  gj_ids: string[] // monsters of the idle fight, never empty
}

export interface IdleState {
  bt: Sec
  ks: boolean
  gold_speed: number // per minute
  exp_speed: number
  gold_speed_nv: number // without VIP
  exp_speed_nv: number
}

export type ActivityId = 'mgtx' | 'sjsl' | 'mwtz' | 'arena' | 'warpath'

export interface ActivityBrief {
  id: ActivityId
  lock: boolean
  red: number
  remain: number
  max: number // entries a day
  t: Sec // end of the period; above 0 once unlocked
  seq?: number // maze
  mw?: string // demon king, as the next five
  next_id?: string
  rid?: string
  rank?: number // from 0, −1 none
  dmg?: Digits
  ndmg?: Digits
  season_t?: Sec // arena, as the next seven
  day_t?: Sec
  area_id?: string
  ticket?: number
  remain_free?: number
  record_red?: number
  reward_cnt?: number
  left_buy?: number
  level?: number // warpath, as the rest
  coin?: number
  remain_pass?: number
  sweep?: boolean
  first?: boolean
}

export interface ActivityState {
  entry: boolean
  bright: boolean
  red: number
  list: ActivityBrief[]
  mwjs?: { id: string; score: number; rank: number; rank_id: string } // points of the ended demon king, until taken
}

export interface CheckinState {
  states: (0 | 1 | 2 | 3)[]
  day: number
  first: boolean
  pop: boolean
}

export interface PassTask {
  uid: string
  id: string
  cnt: number
  state: number
  open: number
  medal: number
  next: boolean
  zs: boolean
  lock: boolean
  new: boolean
}

export interface PassState {
  entry: boolean
  level: number
  medal: number
  total_medal: number
  final_cnt: number
  up_diamond: number
  reward_red: number
  task_new: number
  is_active: boolean
  reward_states: { lv: number; h: 0 | 1 | 2 | 3; l: 0 | 1 | 2 | 3 }[] // one a level, from 0
  daily_tasks: PassTask[]
  season_tasks: PassTask[]
  season_end: Sec
  daily_up_time: Sec
  season_up_time: Sec
}

export interface ShopState {
  entry: boolean
  bright: boolean
  cnts: Record<string, number>
  gold: Record<string, number>
  red_map: Record<string, number>
  buy_cnts: Record<string, number>
  free_egg: number
  hammer: number
  ad_egg: number
  egg_time_0: Sec
  egg_time_1: Sec
  egg_category: number
  egg_rare_0: number // eggs to the next rare pet
  egg_rare_1: number
}

/** The side menu: settings, service, check-in, favourites, notices, mail, feedback. */
export interface Menu {
  states: boolean[]
  reds: number[]
  game: number
}

interface MiscState {
  flags: Record<string, boolean> // "1" to "14": features that the service switches on
  vip: { entry: boolean; level: number; red: number }
  speed_up: { active: boolean; speed: number }
  mwjs: boolean // speed-up of the demon king, the warpath and the arena
  zzzljs: boolean
  jjcjs: boolean
  unlock_sys: number[]
  menu: Menu
  add_mini: boolean
  add_zm: boolean
  share_t: number
  crlb: { et: Sec; got: boolean; pop: boolean; tz: number }
}

/** The keys of `PlayerInfo` that a reply changed, each whole. */
export type InfoChange = Partial<PlayerInfo>
