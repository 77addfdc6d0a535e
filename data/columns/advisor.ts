// The advisor's levels, skills, talents, runes and souls.
import { above0, asset, idOf, list, maybe, number, oneOf, text, tuple, whole } from './kinds'
import { entity, layer, preload, reward } from './things'

export const junshi_level = {
  level: whole,
  acc_exp: whole, // experience at which it begins
  exp: whole, // from here to the next
  life: above0, // the lord's values
  attack: above0,
  defense: above0,
  crit: above0,
  attack_speed: above0, // ms
  level_reward: maybe(reward),
}

/** A lord skill at one level. What stands below `upgrade_gold` is read from level 1 alone. */
export const junshi_skill = {
  id: text,
  level: whole,
  attrs: list(number), // what each place means stands in attr_types
  interval: above0, // ms between two effects
  upgrade_piece: whole, // price of the next level
  upgrade_gold: whole,
  name_cn: maybe(text),
  desc_cn: maybe(text),
  attr_names_cn: maybe(list(text)),
  attr_types: maybe(list(oneOf(1, 2, 3, 4, 5))), // damage, radius, duration in ms, healing, freezing in ms
  icon: maybe(asset('frame', 'Textures/Fight/UI/Skill/')),
  prefab: maybe(asset('prefab')),
  entity: maybe(entity),
  target_type: maybe(list(layer)),
  cost: maybe(above0), // water
  unlock_chapter: maybe(whole),
}

export const talent = {
  id: text,
  level: whole,
  args: list(number),
  name_cn: text,
  desc_cn: text,
  unlock_chapter: maybe(whole), // level 1 alone
}

/** A rune at one star. What stands below `up_star_xinghun` is read from star 0 alone. */
export const rune = {
  id: text,
  star: whole,
  star_attrs: list(tuple(idOf('rune_attr'), number)),
  up_star_xinghun: whole, // price of the next star
  name_cn: maybe(text),
  grade: maybe(oneOf(0, 1, 2, 3)),
  image: maybe(asset('frame', 'Textures/Home/Rune/')),
  level_attrs: maybe(list(tuple(idOf('rune_attr'), text))), // a formula; "等级" stands for the level
}

export const rune_attr = { id: text, name_cn: text, image: asset('frame', 'Textures/Home/Attr/') }

export const soul = { id: text, icon: asset('frame', 'Textures/Home/Soul/'), skills: list(idOf('soul_skill')) }

export const soul_level = {
  level: whole,
  exp: whole, // price of the next
  life: number, // shares that are added, as the next three
  attack: number,
  defense: number,
  crit: number,
}

/** What stands below `attr` is read from level 1 alone. */
export const soul_skill = {
  id: text,
  level: whole,
  soul_level: whole, // the soul's level that gives it
  attr: list(number),
  icon: maybe(asset('frame', 'Textures/Home/Soul/')),
  attr_type: maybe(list(oneOf(0, 1))), // shown as a percentage, as a number
  desc_cn: maybe(text),
  preload: maybe(preload),
}
