// Bounty, warpath, demon king, arena, maze and challenge pass. g = grid unit.

import { wave } from './chapters'
import { above0, asset, flag, idOf, list, maybe, number, oneOf, record, text, tuple, whole } from './kinds'
import { reward } from './things'

/** Factors of the bounty's monsters. */
export const shangjin = {
  level: whole,
  hp_coefficient: above0,
  atk_coefficient: above0,
  def_coefficient: above0,
  cri_coefficient: above0,
  atk_speed_coefficient: above0,
}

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

export const mowang = {
  id: text,
  name_cn: text,
  words_cn: text, // what the demon king says
  models: list(idOf('model')),
  monster: idOf('monster'),
  bg: asset('frame', 'Textures/FightBg/'),
  coefficient: maybe(number), // nobody asks for it yet
}

/** How the demon king grows with the harm that he took. */
export const mowang_config = {
  id: text,
  damage: whole, // first step
  acc_damage: whole, // width of each further step
  level: whole, // his level in hero_level
  acc_atk: above0, // growth by step
  acc_critical: above0,
}

export const mowang_reward = { id: text, begin_rank: whole, end_rank: whole, score: whole }

export const arena_rewards_daily = { begin_rank: whole, end_rank: whole, rewards: list(reward) }
export const arena_rewards_season = arena_rewards_daily

/** Icons of the maze, with their place in a cell. Their ids are numbers. */
export const maze_cell = { id: whole, image: asset('frame'), x: number, y: number }

export const maze_tile = {
  id: text,
  image: asset('frame'),
  event_polygon: list(tuple(number, number)), // where a cell takes taps, from its middle
  fence_polygon: list(tuple(number, number)), // where its figures may stand
  highlight: maybe(list(tuple(number, number))), // nobody asks for it yet
}

export const maze_shop = {
  id: text,
  free: flag, // for a video
  price: whole, // diamonds
  discount: flag, // shows the mark
  reward,
}

/** Levels of the challenge pass, from 0. */
export const tzjq_reward = {
  level: whole,
  medal: whole, // to the next level
  active_reward: reward,
  normal_reward: reward,
}

export const tzjq_task = {
  id: text,
  // 1 fights, 2 shop buys, 3 activity entries, 4 kills, 5 ultimates, 6 lord skills, 7 heroes at 5 stars, 9 waves,
  // 10 boxes, 11 hero levels, 12 idle claims, 13 maze cells, 14 bounty, 15 arena or demon king, 16 pets
  type: oneOf(1, 2, 3, 4, 5, 6, 7, 9, 10, 11, 12, 13, 14, 15, 16),
  require: whole,
  medal: whole,
  image: asset('frame', 'Textures/Home/TzjqTask/'),
  desc_cn: text,
  unlock_chapter: whole,
  unlock_wave: whole,
  unlock_challenge: whole,
}
