import { bare, sign } from '../../draw/icon'

// White signs, tinted by their sprite.
const signs = {
  // heroes and pets
  life: 'hearts',
  attack: 'crossed-swords',
  defense: 'round-shield',
  crit: 'bullseye',
  attack_speed: 'fast-arrow',
  target: 'eye-target',
  // what runes give
  lord_skill: 'magic-swirl',
  water: 'water-drop',
  front_attack: 'sharp-halberd',
  front_defense: 'spiked-shield',
  front_life: 'heart-armor',
  front_crit: 'fist',
  back_attack: 'bow-arrow',
  back_defense: 'magic-shield',
  back_life: 'heart-bottle',
  back_crit: 'target-arrows',
  demon: 'oni',
  air: 'bat-wing',
  energy: 'power-lightning',
  exp: 'open-book',
  gold: 'two-coins',
  crit_damage: 'spiked-bat',
  ultimate: 'explosion-rays',
  stone: 'crystal-growth',
  // what the lord's skills do, by type from 1 on
  skill_1: 'explosion-rays',
  skill_2: 'expand',
  skill_3: 'hourglass',
  skill_4: 'healing',
  skill_5: 'snowflake-1',
}

export default Object.fromEntries(Object.entries(signs).map(([name, icon]) => [name, bare(sign(icon), 48)]))
