import { flag, type Kind, maybe, oneOf, text, whole } from './kinds'

/** A level of the VIP ladder, from 0; a row's place is its level. */
export const vip = {
  level: whole,
  login_days: whole, // both are needed for the level
  ad_cnt: whole,
  unlock_accelerate: flag,
  free_sweep: flag,
  unlock_pet_2: flag,
  unlock_pet_3: flag,
  stage_ad_reward_times: whole, // factors of a video's multiplier
  sjsl_ad_reward_times: whole,
  box_cnt: whole, // a day, as all below
  free_diamond: whole,
  free_skill_piece: whole,
  tzbx: whole,
  free_gold: whole,
  tili_buy_cnt: whole,
  fast_guaji_cnt: whole,
  arena_revenge: whole,
  mgtx_cnt: whole,
  sjsl_cnt: whole, // one more is shown and granted
  mwtz_cnt: whole,
  arena_cnt: whole,
  warpath_cnt: whole,
  mg_buy_jingli: whole, // a day, in the maze
  acc_vip_exp: maybe(whole), // nobody asks for these yet
  vip_exp: maybe(whole),
}

export const vip_privilege = {
  key: text as Kind<keyof typeof vip>,
  sort: whole,
  type: oneOf(0, 1, 2, 3), // a count, on above 0, on above 1, a percentage
  desc_cn: text,
}
