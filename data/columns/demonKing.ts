import { above0, asset, idOf, list, maybe, number, text, whole } from './kinds'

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
