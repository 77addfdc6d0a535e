import { bare, sign } from '../../draw/icon'
import { badge, kindBadge, kinds } from '../../draw/signs'
import { stroke } from '../../draw/svg'

const skills = [
  ['healing', '#3FA65A'],
  ['shield-reflect', '#3E8BE0'],
  ['heart-plus', '#E8452F'],
  ['fast-arrow', '#F5872B'],
  ['sword-slice', '#E8452F'],
  ['running-ninja', '#3FA65A'],
  ['biceps', '#F5872B'],
  ['power-lightning', '#8E54DE'],
  ['heart-beats', '#E23E3A'],
  ['magic-shield', '#3E8BE0'],
  ['hourglass', '#8E54DE'],
  ['energy-shield', '#1FA88E'],
]

export default {
  // 全: four corners of a house with its beams
  soul_filter_all: bare(
    badge('#8A7A9A', stroke('M32 8L10 28M32 8L54 28M18 32H46M20 43H44M14 55H50M32 32V55', '#fff', 6)),
    64,
  ),
  ...Object.fromEntries(kinds.map(kind => [kind.name, bare(kindBadge(kind))])),
  ...Object.fromEntries(skills.map(([name, colour], i) => [`skill_${i + 1}`, bare(badge(colour, sign(name)))])),
}
