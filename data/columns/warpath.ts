import { wave } from './chapters'
import { above0, flag, idOf, list, record, text, whole } from './kinds'
import { reward } from './things'

/** Level 0 only fills its place. */
export const warpath = {
  level: whole,
  coefficient: above0,
  reward: list(reward), // shown
  first_rewards: list(reward),
  enemy: list(record({ id: idOf('warpath_monsters'), monster: idOf('monster') })),
}

export const warpath_monsters = {
  id: text,
  time: whole, // ms after the level begins
  amount: above0,
  x_coordinate: wave.x_coordinate,
  y_coordinate: wave.y_coordinate,
  is_boss: flag,
}

export const warpath_shop = {
  id: text,
  reward,
  coin: whole, // price
  limit_cnt: whole, // 0: without limit
  limit_forever: flag, // else the limit ends with the refresh
  unlock_level: whole,
}
