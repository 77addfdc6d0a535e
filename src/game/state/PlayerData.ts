import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import type {
  ActivityState,
  AdvisorState,
  CheckinState,
  Entry,
  HeroState,
  InfoChange,
  MonsterBook,
  NewbieState,
  PlayerInfo,
} from '#shared/player'

/** Where each of the service's records is kept. */
export const INFO_FIELD_MAP = {
  player_id: 'playerId',
  name: 'name',
  head: 'head',
  head_frame: 'headFrame',
  ad_frames: 'adFrames',
  avatar: 'avatar',
  create_time: 'createTime',
  gold: 'gold',
  diamond: 'diamond',
  jingshi: 'jingshi',
  xinghun: 'xinghun',
  tili: 'tili',
  tili_max: 'tiliMax',
  tili_bt: 'tiliBeginTime',
  chapter: 'chapter',
  wave: 'wave',
  hero: 'heroData',
  junshi: 'junshiData',
  activity: 'activityData',
  checkin: 'checkinData',
  back_info: 'backInfo',
  tujian: 'tujianData',
  tzjq: 'tiaozhanJinquan',
  shop: 'shopData',
  login_days: 'loginDays',
  ad_cnt: 'adCnt',
  tz_medal: 'tzMedal',
  tz_medal_bt: 'tzMedalBeginTime',
  achieve: 'achieve',
  fuli: 'fuli',
  xrcj: 'xrcj',
  gj: 'guajiData',
  menu: 'menu',
  friend: 'friend',
  misc: 'misc',
  tz_cnt: 'tzCnt',
  newbie: 'newbie',
  sub: 'subscribe',
  fast_loading: 'fastLoading',
  comic: 'comic',
  dragon: 'dragon',
  mw_blood: 'mowangBlood',
  pet: 'pet',
  mgg: 'mgg',
} as const satisfies Record<keyof PlayerInfo, keyof PlayerData>

/** The client's copy of what the service knows of the player. Nothing here is computed: replies replace whole records. */
export class PlayerData {
  playerId = ''
  name = ''
  head = '' // address of the host's picture
  headFrame = ''
  adFrames: string[] = []
  avatar = ''
  createTime = 0
  gold = 0
  diamond = 0
  jingshi = 0
  xinghun = 0
  tili = 0
  tiliMax = 0
  tiliBeginTime = 0 // seconds; 0 when full
  chapter = 1
  wave = 0 // waves passed in it
  loginDays = 0
  adCnt = 0
  tzMedal = 0
  tzMedalBeginTime = 0 // the same
  tzCnt = 0 // settled chapter fights
  mowangBlood = 0
  mgg = 0 // passes that skip a video
  fastLoading = false
  comic = false
  dragon = false

  // empty until the first log-in, and only read after it
  heroData = {} as HeroState
  junshiData = {} as AdvisorState
  activityData = {} as ActivityState
  checkinData = {} as CheckinState
  tujianData = {} as MonsterBook
  newbie = {} as NewbieState
  achieve = {} as Entry
  xrcj = {} as Entry
  fuli = {} as PlayerInfo['fuli']
  subscribe = {} as PlayerInfo['sub']
  backInfo: NonNullable<PlayerInfo['back_info']> | null = null // a fight that can be gone on with
  tiaozhanJinquan: PlayerInfo['tzjq'] | null = null
  shopData: PlayerInfo['shop'] | null = null
  guajiData: PlayerInfo['gj'] | null = null
  menu: PlayerInfo['menu'] | null = null
  friend: PlayerInfo['friend'] | null = null
  misc: PlayerInfo['misc'] | null = null
  pet: PlayerInfo['pet'] | null = null

  /** For each change that is to be shown later: what has come since. */
  private readonly waiting = new Set<Set<string>>()

  /** Takes over each record that is there. Screens hear of it before and after, unless it is silent. */
  refresh(info?: InfoChange | null, silent = false): void {
    if (!info) return
    if (!silent) kv.event.emit(EventId.BEFORE_PLAYER_DATA_CHANGE, info)
    for (const [key, field] of Object.entries(INFO_FIELD_MAP)) {
      const value = info[key as keyof PlayerInfo]
      if (value === undefined || value === null) continue
      Object.assign(this, { [field]: value })
      for (const newer of this.waiting) newer.add(key)
    }
    if (!silent) kv.event.emit(EventId.AFTER_PLAYER_DATA_CHANGE, info)
  }

  /**
   * For changes that the player is to see later: call what it gives then. Records that newer answers have brought by then
   * stay, since they hold these changes, too.
   *
   *   const show = gb.memory.refreshLater(answer.info)
   */
  refreshLater(info: InfoChange): () => void {
    const newer = new Set<string>()
    for (const earlier of this.waiting) for (const key of Object.keys(info)) earlier.add(key)
    this.waiting.add(newer)
    return () => {
      this.waiting.delete(newer)
      this.refresh(Object.fromEntries(Object.entries(info).filter(([key]) => !newer.has(key))))
    }
  }
}
