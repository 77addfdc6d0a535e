// The settings: each a row of its table, here by its key, with the kind of its value.
import { above0, asset, idOf, list, map, maybe, number, text, tuple, whole } from './kinds'
import { preload, reward } from './things'

const progress = tuple(whole, whole) // chapter, wave

export const common = {
  // from which progress on a system is open
  unlock_shop: progress,
  unlock_activity: progress,
  unlock_mgtx: progress,
  unlock_sjsl: progress,
  unlock_mwtz: progress,
  unlock_arena: progress,
  unlock_warpath: progress,
  unlock_achieve: progress, // newcomers' tasks, too
  unlock_tzjq: progress,
  unlock_rune: progress,
  unlock_pet: progress,
  unlock_soul: progress,
  unlock_jsjn_1: progress, // lord skills
  unlock_jsjn_2: progress,
  unlock_jsjn_3: progress,
  unlock_jsjn_4: progress,

  newbie_water: whole, // at the start of the very first fight
  newbie_second_hero_time: number, // s, as the next two
  newbie_upgrade_hero_time: number,
  newbie_use_skill_time: number,
  loading_tips: list(whole), // N of the texts loading_tip_N
  chapter_forward: whole, // chapters listed ahead

  tili_per_challenge: whole, // stamina
  tili_recover_time: whole, // s for each point
  tili_lack_give: whole,
  tili_lack_diamond_price: whole,
  tz_medal_limit: whole, // medals of the challenge pass
  tz_medal_per_wave: whole,
  tz_medal_recover: tuple(whole, whole), // s, medals

  rune_upgrade_cost: list(tuple(whole, whole, whole)), // from level, to level, jingshi
  rune_max_levels: list(whole), // by grade
  rune_gifts: list(idOf('payments')), // the first is the banner
  rune_gift_icons: list(asset('frame')), // one for each further pack

  tujian_diamond: whole, // for a monster's first look in the book
  crlb_rewards: list(reward), // next-day gift; the first is a hero
  crlb_tz_cnt: whole, // fights that open it
  share_new_hero_reward: whole, // cards
  share_new_pet_reward: reward,
  share_unlock_chapter_reward: reward,
  sub_diamond: whole,
  sub_rank_diamond: whole,
  add_my_mini_diamond: whole,
  add_to_desktop_diamond: whole,
  xrcj_ad_times: map(whole), // factor of a newcomer task's video, and its weight
  fuli_icon_scale: list(list(above0)), // by number of icons

  ad_add_key_cnt: whole,
  ticket_add_cnt: whole, // arena tickets
  ticket_diamond_price: whole,
  arena_challenge_ticket: whole,
  arena_revenge_ticket: whole,
  maze_revive_cnt: whole,
  warpath_sweep_to: whole, // % of the best level
  warpath_refresh_shop_diamond: whole,

  daily_refresh_time: tuple(whole, whole, whole), // h, min, s in UTC+8
  ad_block_duration: number, // s in which an ad blocks all touches
  ad_min_sec: number, // s that an ad lasts at least
  modify_name_diamond: whole,
  wx_sub_temp_ids: list(text), // reminders: idle chest full, stamina full, next-day gift, check-in
  share_url_base: text,
  share_mini_id: text,
  qq_group_clipboard: text,
  gzh_clipboard: text,
}

export const fight_config = {
  intro_time: number, // s
  outro_speed: above0, // grid units a second, as the next
  event_speed: above0,
  max_empty: whole, // ms, longest wait on an empty field
  monster_limit: whole, // monsters at the same time
  shang_jin_monster_limit: whole, // in bounty and warpath
  dead_wait_time: number, // s
  max_revive_times: whole,
  revive_diamond: whole,
  phantasm_create_time: whole, // ms
  bullet_fly_time_limit: whole, // ms
  speed_origin: above0,
  speed_up: above0,

  // from the n-th fight on
  speed_up_condition: whole,
  box_condition: whole,
  start_gift_condition: whole,
  ad_relic_condition: whole,

  water_in_second: number,
  star_bonus: number, // share for each star, as the next
  hp_recover_star_bonus: number,
  min_atk_speed: whole, // ms
  enemy_max_critical: number,
  junshi_min_reduction: number,
  decision_hp_reduce: number,
  newbie_huanggai_water: number, // energy a second in the tutorial, as the next
  newbie_xushu_water: number,

  arena_time: whole, // ms, as the next two
  mo_wang_time: whole,
  shang_jin_time: whole,
  arena_life_ratio: above0,
  arena_attack_ratio: above0,
  arena_defense_ratio: above0,
  arena_crit_ratio: above0,
  migong_energy: number, // energy for a kill, as the next three
  warpath_energy_normal: number,
  warpath_energy_elite: number,
  warpath_energy_boss: number,
  shangjin_grade_ratio: list(number), // by hero grade
  shang_bg: asset('frame', 'Textures/FightBg/'),
  warpath_bg: asset('frame', 'Textures/FightBg/'),
  arena_bg: asset('frame', 'Textures/FightBg/'),

  // Six-Ears, who comes as one of the player's own heroes; "sacle" is how his keys are spelt
  six_ears_levels: list(whole),
  six_ears_rate: list(number), // chance by failed draws
  six_ears_time: whole, // ms after the level begins
  six_ears_ratio: above0,
  six_ears_hp_ratio: above0,
  six_ears_sacle: above0,
  six_ears_bullet_sacle: above0,
  six_ears_skill_sacle: above0,
  six_ears_enter_time_1: whole, // ms: run in, grow, light up, appear
  six_ears_enter_time_2: whole,
  six_ears_enter_time_3: whole,
  six_ears_enter_time_4: whole,
  six_ears_exit_speed: above0, // m a second
  six_ears_item_times: whole,
  six_ears_attack_times: whole,
  six_ears_tutorial_level_1: whole,
  six_ears_tutorial_level_2: whole,

  // the dragon of the first chapter
  long_wang_appear_time: whole, // ms
  long_wang_skill_1: number, // s
  long_wang_skill_2: number,

  preload,
  preload_newbie: preload,
  preload_home: preload,
  preload_shangjin: preload,
  preload_arena: preload,
  preload_warpath: preload,
  preload_audio: list(asset('sound')),

  // can be asked for, though nobody does yet
  preload_entity: maybe(preload),
  mowang_water_in_second: maybe(number),
  ad_relic_level_condition: maybe(whole),
  settle_video_mul: maybe(number),
  settle_video_mul_vip: maybe(number),
  settle_video_vip: maybe(number),
  warpath_ad: maybe(number),
}

export const maze_config = {
  look_ahead_row: whole,
  hero_front_y: number, // map units, as the next five
  hero_middle_y: number,
  hero_back_y: number,
  monster_front_y: number,
  monster_middle_y: number,
  monster_back_y: number,
  cell_jingli_cnt: whole, // maze energy
  recover_jingli_cnt: whole,
  recover_jingli_limit: whole,
  buy_add_jingli: whole,
  buy_jingli_diamond: whole,
  revive_diamond: whole,

  // can be asked for, though nobody does yet
  ui_model_scale: maybe(number),
  ui_hero_rotation: maybe(tuple(number, number, number)),
  '3d_hero_rotation': maybe(tuple(number, number, number)),
  ui_monster_roration: maybe(tuple(number, number, number)), // spelt so
  '3d_monster_rotation': maybe(tuple(number, number, number)),
}
