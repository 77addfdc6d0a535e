import { asset, oneOf, text, whole } from './kinds'
import { reward } from './things'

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
