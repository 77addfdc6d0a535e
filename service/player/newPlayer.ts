import type { ActivityId, Menu, PlayerInfo, Sec } from '#shared/player'
import type { Player } from '../Player'
import { avatarHeroes, letters } from '../presents'
import type { Settings } from '../settings'
import type { Tables } from '../Tables'
import { dayOf } from './days'
import { newHero } from './heroes'
import { openEverything } from './tester'

const FIRST_HEROES = ['02', '03', '04']
const avatarOf = (hero: string) => Object.keys(avatarHeroes).find(avatar => avatarHeroes[avatar] === hero)
/** Nobody who starts at home is led through it. */
const taught = { use_skill: true, nb_hero: true, send_hyy: true, up_hg: true, chg_2: true } as const
const ACTIVITIES: ActivityId[] = ['mgtx', 'sjsl', 'mwtz', 'arena', 'warpath']

export interface Birth {
  id: string
  account: string
  pw: string
  now: Sec
  settings: Settings
  tables: Tables
}

export function newPlayer({ id, account, pw, now, settings, tables }: Birth): Player {
  const srv: Player['srv'] = {
    account,
    pw,
    token: '',
    answers: [],
    audio: { effect_on: true, music_on: true },
    delta: 0,
    day: dayOf(now, tables),
    today: {},
    once: {},
    uids: 0,
    levelPaid: 1,
    levelRewards: [],
    sixEars: 0,
    done: {},
    doubles: {},
    ended: {},
    orders: [],
    frames: ['1'],
    looked: ['avatar 1', 'frame 1', ...FIRST_HEROES.map(hero => `avatar ${avatarOf(hero)}`)],
    newcomer: 0,
    achieved: [],
    passSince: 0,
    passBase: {},
    passes: [],
    letters: letters.map((letter, i) => ({ uid: `0${i}`, ...letter })),
    offers: { end: 0, seen: false, taken: [] },
  }
  const player: Player = { format: 1, info: newInfo(id, now, settings, tables), srv }
  if (settings.tester) openEverything(player, tables)
  return player
}

function newInfo(id: string, now: Sec, settings: Settings, tables: Tables): PlayerInfo {
  const menu: Menu = {
    states: [true, false, true, false, false, true, true],
    reds: [0, 0, 0, 0, 0, 0, 0],
    game: 0,
  }
  const { tutorial, dragon, payments } = settings
  return {
    player_id: id,
    name: `玩家${id.slice(-4)}`,
    create_time: now,
    head: '',
    avatar: '1',
    head_frame: '1',
    ad_frames: [],
    gold: 100,
    diamond: 100,
    jingshi: 0,
    xinghun: 0,
    mw_blood: 0,
    mgg: 0,
    tili: 60,
    tili_max: 60,
    tili_bt: 0,
    tz_medal: tables.common('tz_medal_limit'),
    tz_medal_bt: 0,
    login_days: 1,
    ad_cnt: 0,
    chapter: 1,
    wave: 0,
    tz_cnt: 0,
    fast_loading: false,
    comic: false,
    dragon,
    newbie: tutorial ? { step: 1, sub_step: 0, data: {} } : { step: 2, sub_step: 0, data: { ...taught } },
    hero: {
      list: FIRST_HEROES.map(hero => newHero(hero, 1)),
      groups: [
        [...FIRST_HEROES, ''],
        ['', '', '', ''],
        ['', '', '', ''],
      ],
      cur_group: 0,
      libs: [],
      red_ids: [],
      collect: 0,
      pass_give: [],
    },
    junshi: {
      exp: 0,
      skills: ['1', '2', '3', '4'].map(skill => ({ id: skill, level: skill === '1' ? 1 : 0, cnt: 0 })),
      cur_skill: '1',
      talents: ['1', '2'].map(talent => ({ id: talent, level: 0, usable: false })),
      runes: [],
      rune_up_cnt: 0,
      rune_full: false,
      jnhd: [],
      fwhd: [],
      fwsjhd: 0,
      gift: false,
      tab_reds: [0, 0, 0],
      soul: { unlock: false, list: ['1', '2', '3', '4'].map(soul => ({ id: soul, level: 0, red: 0 })), red: 0 },
      bright: false,
      lv_reward: true,
    },
    pet: { entry: false, bright: false, pets: [], materials: [], food: {}, got: [] },
    tujian: {
      entry: true,
      list: [],
      gj_ids: ['01', '02', '05'],
    },
    gj: { bt: now, ks: false, gold_speed: 0, exp_speed: 0, gold_speed_nv: 0, exp_speed_nv: 0 },
    activity: {
      entry: false,
      bright: false,
      red: 0,
      list: ACTIVITIES.map(activity => ({ id: activity, lock: true, red: 0, remain: 0, max: 0, t: 0 })),
    },
    checkin: { states: [1, 0, 0, 0, 0, 0, 0], day: 1, first: false, pop: false },
    tzjq: {
      entry: false,
      level: 0,
      medal: 0,
      total_medal: 0,
      final_cnt: 0,
      up_diamond: 0,
      reward_red: 0,
      task_new: 0,
      is_active: false,
      reward_states: [],
      daily_tasks: [],
      season_tasks: [],
      season_end: 0,
      daily_up_time: 0,
      season_up_time: 0,
    },
    shop: {
      entry: false,
      bright: false,
      cnts: {},
      gold: {},
      red_map: {},
      buy_cnts: {},
      free_egg: 0,
      hammer: 0,
      ad_egg: 0,
      egg_time_0: 0,
      egg_time_1: 0,
      egg_category: 1,
      egg_rare_0: 0,
      egg_rare_1: 0,
    },
    achieve: { entry: false, red: 0 },
    xrcj: { entry: false, red: 0 },
    friend: { entry: false, red: 0 },
    fuli: {},
    sub: { list: [], gots: {} },
    menu,
    misc: {
      flags: { ...offers, 1: payments },
      vip: { entry: false, level: 0, red: 0 },
      speed_up: { active: false, speed: 1 },
      mwjs: false,
      zzzljs: false,
      jjcjs: false,
      unlock_sys: [],
      menu,
      add_mini: false,
      add_zm: false,
      share_t: 3,
      crlb: { et: 0, got: false, pop: false, tz: 0 },
    },
  }
}

/** What the web build offers: ranking, diamonds for revives and maze energy, codes; "8" would be sharing. */
const offers = Object.fromEntries(
  Array.from({ length: 14 }, (_, i) => [String(i + 1), ['4', '5', '6', '7', '10'].includes(String(i + 1))]),
)
