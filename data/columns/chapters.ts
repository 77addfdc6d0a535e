// Chapters, their levels, and the monsters that come in each. g = grid unit.
import { above0, asset, flag, idOf, list, maybe, number, oneOf, text, tuple, whole } from './kinds'

/** A level. What stands below `turnplate` is read from level 1 alone and is the whole chapter's. */
export const level = {
  level: whole,
  type: oneOf(1, 2, 3), // fight, decision, bonus; only a fight has waves
  coefficient: above0, // times hp, atk, def and critical of its monsters
  boss: flag,
  key: flag, // a monster may carry a treasure key
  barrier_item: list(tuple(text, text, whole, number, whole)), // drops: type, id, amount, chance, tries
  relic: flag, // what follows the level: ad relic before relic, never both
  ad_relic: flag,
  turnplate: flag,
  bg: maybe(asset('frame', 'Textures/FightBg/')),
  image: maybe(asset('frame', 'Textures/Home/Chapter/')),
  offset_to_lock: maybe(tuple(number, number)),
  name_cn: maybe(text),
  desc_cn: maybe(text),
}

/** A level of the chapters from 21 on, which share their waves: what a monster yields stands here. */
export const chapters = {
  chapter: whole,
  ...level,
  waves_table: maybe(text), // level 1 alone; level L takes its waves from the table of this name, "_" and L
  water: number, // per monster, as all below
  energy_normal: number,
  energy_elite: number,
  energy_boss: number,
  gold_normal: number,
  gold_boss: number,
  exp_normal: number,
  exp_boss: number,
}

/** Monsters that come together. */
export const wave = {
  time: whole, // ms after the level begins
  monster: idOf('monster'),
  amount: above0,
  is_boss: flag,
  burst: flag, // sounds the alarm
  key: flag, // as in the level's row: both places are read
  x_coordinate: tuple(number, number), // g across, 0 is the middle
  y_coordinate: tuple(number, number), // g beyond the top edge; [a, a]: each monster a behind the last, else a + random × b
  water: maybe(number), // per monster, as the next three; not in the chapters from 21 on
  energy: maybe(number),
  gold: maybe(number),
  exp: maybe(number),
}

/** The bounty's waves, a table a level. */
export const bountyWave = {
  ...wave,
  monster: list(idOf('monster')), // one of them, of those already in the monster book
  level: whole, // added to the player's
  team: whole, // waves with the same number share one draw
}
