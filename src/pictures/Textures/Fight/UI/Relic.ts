import { gold } from '../../../draw/colours'
import { emoji, icon } from '../../../draw/icon'
import { many, path, stroke } from '../../../draw/svg'
import { coin, gourd } from '../../../draw/things'

const STEEL = '#8C95AE'
const RED = '#C7372F'

/** An iron rod with ridges. */
const rod =
  stroke('M9 55L19 45', RED, 8) +
  stroke('M22 42L54 10', STEEL, 12) +
  stroke('M22 39L51 10', '#DCE3F2', 3) +
  many(4, i => stroke(`M${24 + 8 * i} ${30 - 8 * i}L${34 + 8 * i} ${40 - 8 * i}`, '#4E566E', 4)) +
  stroke('M13 38L26 51', gold, 6)

/** Two arrows on one stem. */
const arrow = (x: number) =>
  stroke(`M32 50L${x} 18`, '#B9783C', 5) + path(`M${x} 2L${x + 10} 22H${x - 10}Z`, STEEL, { line: STEEL, width: 2 })
const arrows = arrow(15) + arrow(49) + path('M32 40L43 62L32 56L21 62Z', RED)

const blade =
  path('M58 6L54 22L25 47L17 39L42 10Z', '#DCE3F2') +
  path('M58 6L54 22L25 47L21 43Z', STEEL) +
  stroke('M12 36L28 52', gold, 7) +
  stroke('M17 47L8 56', RED, 8)

/** An arrow that drips with poison. */
const venom =
  stroke('M12 56L42 24', '#B9783C', 6) +
  path('M58 4L52 36L28 14Z', '#7BD64A', { line: '#7BD64A', width: 3 }) +
  path('M58 4L52 36L40 25Z', '#3E8F2E') +
  path('M50 40Q58 50 50 56Q42 50 50 40Z', '#7BD64A') +
  stroke('M8 46L10 58L22 58', RED, 5)

/** An oil lamp with a star on its bowl. */
const lamp =
  path('M32 1Q46 16 32 30Q18 16 32 1Z', '#FF7A1E') +
  path('M32 12Q38 20 32 28Q26 20 32 12Z', '#FFE27A') +
  path('M6 30H58Q54 51 32 51T6 30Z', gold) +
  path('M32 32l2.6 5.4 6 .8-4.4 4 1.2 5.8-5.4-2.9-5.4 2.9 1.2-5.8-4.4-4 6-.8z', '#FFFDF0') +
  path('M27 50H37L46 62H18Z', '#B4620F')

/** Hairs that stand on end. */
const hair =
  stroke('M14 58Q8 32 20 12', '#E08A1E', 7) +
  stroke('M30 60Q26 30 36 5', gold, 8) +
  stroke('M46 58Q44 38 57 20', '#E08A1E', 7)

/** A board with strings. */
const zither =
  path('M8 44L46 6Q60 6 58 20L20 58Q6 58 8 44Z', '#8A4A2E') +
  many(3, i => stroke(`M${15 + 5 * i} ${45 + 4 * i}L${44 + 4 * i} ${15 + 5 * i}`, '#FFE3A0', 2))

const things = {
  fan: 'folding-hand-fan',
  bow: 'bow-and-arrow',
  mirror: 'mirror',
  peach: 'peach',
  sword: 'crossed-swords',
  vase: 'amphora',
  bell: 'bell',
  fire: 'fire',
  dagger: 'dagger',
  shield: 'shield',
  lightning: 'high-voltage',
  drum: 'drum',
  scroll: 'scroll',
  boots: 'hiking-boot',
  horse: 'horse-face',
  pearl: 'oyster',
  mask: 'performing-arts',
  umbrella: 'umbrella-with-rain-drops',
  lantern: 'red-paper-lantern',
  needle: 'sewing-needle',
  dumpling: 'dumpling',
  crown: 'crown',
  wine: 'sake',
  dragon: 'dragon-face',
  honey: 'honey-pot',
  moon: 'crescent-moon',
  wing: 'wing',
  feather: 'feather',
  snow: 'snowflake',
  book: 'open-book',
  manual: 'closed-book',
  egg: 'nest-with-eggs',
  heart: 'sparkling-heart',
}

const drawings = { rod, arrows, blade, venom, lamp, hair, zither, gourd, coin }

export default Object.fromEntries(
  [...Object.entries(things).map(([name, thing]) => [name, emoji(thing)] as const), ...Object.entries(drawings)].map(
    ([name, drawing]) => [name, icon(drawing, 130, 3)],
  ),
)
