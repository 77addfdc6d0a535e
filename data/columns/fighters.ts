// Everything that fights. g = grid unit (0.46777 m); x stands for a multiple of attack.
import {
  above0,
  any,
  asset,
  color,
  flag,
  idOf,
  type Kind,
  list,
  map,
  maybe,
  number,
  oneOf,
  record,
  text,
  tuple,
  whole,
} from './kinds'
import { entity, layer, preload } from './things'

export const hero = {
  id: text,
  name_cn: text,
  desc_cn: text,
  from_cn: text, // where it is obtained
  grade: oneOf(0, 1, 2, 3), // blue, purple, orange, red
  pos: oneOf(0, 1, 2), // front, back, lord
  entity,
  soul: oneOf('1', '2', '3', '4', ''),
  models: list(idOf('model')), // by skin, as the next two
  avatar: list(asset('frame', 'Textures/Home/Hero/')),
  skin_ad_cnt: list(whole), // videos that unlock it
  scale: above0, // times the model's
  speed: above0, // g a second
  cost: list(above0), // water by star
  act_energy: number, // energy gained by an attack; 100 is full
  mowang_act_energy: number,
  warpath_act_energy: number,
  arena_act_energy: number,
  base_life: above0, // at level 1, as the next three
  base_attack: above0,
  base_defense: above0,
  base_crit: above0,
  attack_speed: above0, // ms from attack to attack; never grows
  // can be asked for, though nobody does yet
  attack_range: maybe(number),
  detect_range: maybe(number),
  height: maybe(list(number)),
  audio: maybe(map(text)),
}

export const hero_level = {
  level: whole,
  gold: whole, // price of the next level
  piece: whole,
  acc_grow: above0, // times the base values
}

export const model = {
  id: text,
  prefab: asset('prefab'),
  skills: list(idOf('entity_skill')), // own skill, ultimate
  attack_exec_time: list(whole), // ms, moments of the hits
  attack_total_time: whole, // ms
  attack_type: list(layer), // what it can hit
  target_type: layer, // where it is itself
  attack_range: above0, // g
  detect_range: above0, // g
  attack_aoe: number, // g
  bullet_speed: number, // g a second
  radius: above0, // m at scale 1
  scale: above0,
  colliders: list(
    record({
      name: text,
      type: oneOf('Sphere', 'Cylinder', 'Box'),
      raidus: above0, // m; spelt so
      height: maybe(above0),
      pos: record({ x: number, y: number, z: number }),
    }),
  ),
  weapon: flag,
  audio: map(asset('sound', 'Audio/Fight/')),
  preload: maybe(preload),
  preload_home: maybe(preload), // for the idle fight at home, the bounty and the warpath
  preload_shangjin: maybe(preload),
  preload_warpath: maybe(preload),
  ui_scale: above0, // in menus
  ui_offset: tuple(number, number),
  ui_animation: text,
  height: maybe(number), // nobody asks for these yet
  air_height: maybe(number),
  preload_entity: maybe(preload),
}

export const monster = {
  id: text,
  name_cn: text,
  desc_cn: text,
  entity,
  model: idOf('model'),
  type: oneOf(1, 2), // normal, elite
  speed: above0, // g a second
  hp: above0, // times the level's coefficient, as the next three
  atk: above0,
  def: above0,
  critical: above0,
  attack_speed: above0, // ms
  boss_scale: maybe(above0), // factors as a boss
  boss_hp: maybe(above0),
  boss_atk: maybe(above0),
  exe_order: maybe(list(oneOf(0, 1, 2))), // a boss's round: attack, skill 1, skill 2
  dissolve_color: color,
  target_lord: maybe(flag), // walks past the heroes
  immune_force: maybe(flag), // as a boss
  immune_drag: maybe(flag),
  immune_slow: maybe(flag),
  immune_freeze: maybe(flag),
  immune_stun: maybe(flag),
  mowang_immune_force: maybe(flag), // as a demon king
  mowang_immune_drag: maybe(flag),
  mowang_immune_slow: maybe(flag),
  mowang_immune_freeze: maybe(flag),
  mowang_immune_stun: maybe(flag),
  hits_to_die: whole, // in the idle fight at home
  migong_hp: above0, // at level 1 in maze, bounty and demon king
  migong_atk: above0,
  migong_def: above0,
  migong_critical: above0,
  pos_type: oneOf(0, 1), // front, back; in the maze
  normal_scale: maybe(number), // nobody asks for these yet
  water: maybe(number),
  coin: maybe(number),
  energy: maybe(number),
  audio: maybe(map(text)),
}

export const entity_skill = {
  id: text,
  attr: list(number), // what each place means, the fighter's class says
  target_type: list(layer),
  icon: maybe(asset('frame', 'Textures/Home/Skill/')), // of those who are shown with their skills
  desc_cn: text,
}

export const relic = {
  id: text,
  type: oneOf('1', '2', '3', '4'), // a hero's, attributes, healing, effect
  hero_id: maybe(idOf('hero')),
  effect: maybe(oneOf('0', '1', '2', '3')), // who lights up: nobody, the lord, all but the lord, all
  attr: any as Kind<any>, // type 2: a record of attributes; else as the effect reads it
  pool: list(oneOf(1, 2, 3, 4, 5)), // start gift, ad relic, bonus, decision, choice after a level
  max: whole, // copies in one fight
  icon: asset('frame', 'Textures/Fight/UI/Relic/'),
  name_cn: text,
  desc_cn: text,
  preload: maybe(preload),
}

/** What falls to the battlefield. */
export const props = {
  type: text,
  id: text,
  path: asset('prefab'),
  comp: text,
}
