import { any, asset, flag, idOf, type Kind, list, maybe, number, oneOf, text, whole } from './kinds'
import { reward } from './things'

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
