// VIP, items, shop, payments, activities, profile pictures and sounds.
import { above0, any, asset, flag, idOf, type Kind, list, maybe, number, oneOf, text, tuple, whole } from './kinds'
import { reward } from './things'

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
  mg_buy_jingli: whole, // in a run of the maze
  acc_vip_exp: maybe(whole), // nobody asks for these yet
  vip_exp: maybe(whole),
}

export const vip_privilege = {
  key: text as Kind<keyof typeof vip>,
  sort: whole,
  type: oneOf(0, 1, 2, 3), // a count, on above 0, on above 1, a percentage
  desc_cn: text,
}

export const item = {
  id: text,
  name_cn: text,
  icon: asset('frame'),
  type: whole as Kind<import('../../src/game/constants/rewards').ItemType>,
  grade: maybe(oneOf(0, 1, 2, 3)), // hero grade
  pet_grade: maybe(whole),
  rarity: maybe(oneOf(1, 2)),
  category: maybe(oneOf(0, 1, 2, 3, 4)), // 0: any
}

/** How wide an icon is drawn in each kind of list. */
export const icon = {
  path: text,
  reward_list: above0,
  open_box: above0,
  shop: above0,
  fuli: above0,
  buy_confirm: above0,
  key_box: above0,
  key_box_final: above0,
  spin: above0,
  tzjq: above0,
  maze_shop: above0,
  junshi_level: above0,
  checkin: above0,
  checkin_last: above0,
  xinghun_shop: above0,
  score_exchange: above0,
  friend: above0,
}

export const audio = { id: text, path: asset('sound') }

export const avatar = { id: text, image: asset('frame'), sort: whole, name_cn: text, from_cn: text }

export const head_frame = { id: text, image: asset('frame'), is_ad: flag, name_cn: text, from_cn: text }

export const shop = {
  id: text,
  type: oneOf(1, 2, 3, 4, 5, 6), // free, box, gold, diamond, egg, ad passes
  get_way: oneOf(1, 2, 3, 4), // free, video, diamonds, payment
  bg: whole,
  icon: asset('frame'),
  data: maybe(list(number)), // values of its texts
  name_cn: text,
  desc_cn: text,
  diamond_price: maybe(whole),
  item_id: maybe(idOf('item')),
  corner: maybe(oneOf(1, 2)), // good value, best seller
  pay_id: maybe(idOf('payments')),
  diamond_1: maybe(whole), // price of an egg, of ten
  diamond_10: maybe(whole),
}

export const payments = {
  id: text,
  rewards: list(reward),
  first_rewards: list(reward),
  price_rmb: text,
  price_dollar: text, // the one shown
  data: maybe(any as Kind<number | number[]>), // value of its text
}

/** Limited offers. */
export const fuli = {
  id: text,
  free: flag, // for a video
  title_cn: text,
  reward_1: reward,
  reward_2: maybe(reward),
  reward_3: maybe(reward),
  image_1: asset('frame'),
  image_2: maybe(asset('frame')),
  image_3: maybe(asset('frame')),
  name_1_cn: text,
  name_2_cn: maybe(text),
  name_3_cn: maybe(text),
  chaozhi: number, // worth so many times its price
  pay_id: maybe(idOf('payments')),
}

export const checkin = {
  day: whole,
  rewards: list(reward),
  icon_1: asset('frame'),
  icon_2: maybe(asset('frame')),
  icon_scale: above0,
}

export const activity_all = {
  id: oneOf('mgtx', 'sjsl', 'mwtz', 'arena', 'warpath'),
  name_cn: text,
  desc_cn: text,
  image: asset('frame'),
  // 1 gold, 2 jingshi, 3 xinghun, 4 purple, 5 orange, 6 red card, 7 score, 8 blood, 9 choice card, 10 diamond,
  // 11 rare pet, 12 food
  icons: list(whole),
  has_enter_cnt: flag,
  unlock_chapter: whole,
}

/** No screen offers this exchange yet. */
export const activity_exchange = { id: text, score: whole, reward, max_cnt: whole }

export const achievement = {
  id: text,
  name_cn: text,
  reward,
  unlock_chapter: whole,
  unlock_wave: whole,
  type: text, // "1" to "21": where its button leads
  require: whole,
}

export const newbie_achieve = { id: text, desc_cn: text, reward, require: whole, type: whole }

export const invite_reward = { id: text, need_friend: whole, reward }

/** For each step [a, b, grade]: a boxes hold b cards of that grade. */
export const box_reward = { id: text, hero_rate: list(tuple(whole, whole, oneOf(0, 1, 2, 3))) }

export const share = { id: text, image: text } // what follows common's share_url_base; {0} is filled in
