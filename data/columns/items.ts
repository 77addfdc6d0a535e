import { above0, asset, type Kind, list, maybe, oneOf, text, tuple, whole } from './kinds'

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

/** For each step [a, b, grade]: a boxes hold b cards of that grade. */
export const box_reward = { id: text, hero_rate: list(tuple(whole, whole, oneOf(0, 1, 2, 3))) }
