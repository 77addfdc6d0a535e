// Pets: species, levels, evolution, eggs. Grades run from 1 to 6, each with sub grades from 0.
import { above0, any, flag, idOf, type Kind, list, map, maybe, number, oneOf, record, text, whole } from './kinds'
import { entity, layer, preload } from './things'

export const pet = {
  id: text,
  name_cn: text,
  rarity: oneOf(1, 2), // A, S
  category: oneOf(1, 2, 3, 4),
  model: idOf('model'),
  entity,
  skills: list(idOf('pet_skill')), // the one at place k, from 0, opens at grade k + 2
  offset: number, // m
  base_life: above0,
  base_attack: above0,
  base_defense: above0,
  base_crit: above0,
}

export const pet_level = {
  level: whole,
  food: whole, // price of the next level
  gold: whole,
  acc_grow: above0, // times the base values
}

export const pet_skill = {
  id: text,
  attr: list(any as Kind<number>),
  attr_type: list(oneOf(0, 1, 2)), // shown as a percentage, as a number, as seconds from ms
  target_type: list(layer),
  passive_attr: maybe(map(whole)), // for the whole side: a fighter's attribute, and its place in `attr`, from 1
  add_attr: maybe(flag), // the first of `attr` raises what pets give
  desc_cn: text,
  preload: maybe(preload),
  preload_non_duplicate: maybe(preload),
}

/** From (pre_grade, pre_sub_grade) to (grade, sub_grade). */
export const pet_evo_rule = {
  pre_grade: whole,
  pre_sub_grade: whole,
  rarity: oneOf(1, 2),
  grade: whole,
  sub_grade: whole,
  require: list(record({ type: oneOf('self', 'category'), grade: whole, sub_grade: whole, rarity: oneOf(1, 2) })),
}

export const pet_grade_ratio = { grade: whole, sub_grade: whole, ratio: above0 }

export const pet_egg_rate = {
  category: oneOf(0, 1, 2, 3, 4), // 0: the first egg
  sort: whole,
  item_id: idOf('item'),
  rate: above0,
}
