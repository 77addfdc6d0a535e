import { disc, path, stroke } from '../../draw/svg'
import type { Drawn } from '../../picture'

// What effects are made of: white with a soft second tone, coloured by their particle system.

const W = '#ffffff'
const soft = { opacity: 0.45 }
const particle = (svg: string): Drawn => ({ w: 64, h: 64, svg })
/** A star with `points` rays, the short corners at `inner`. */
const star = (points: number, outer: number, inner: number): string =>
  `M${Array.from({ length: points * 2 }, (_, i) => {
    const a = (i * Math.PI) / points - Math.PI / 2
    const r = i % 2 ? inner : outer
    return `${32 + r * Math.cos(a)} ${32 + r * Math.sin(a)}`
  }).join('L')}Z`

export default {
  dot: particle(disc(32, 32, 31, W, soft) + disc(32, 32, 19, W)),
  star: particle(path(star(4, 31, 8), W, soft) + path(star(4, 25, 6), W)),
  burst: particle(path(star(9, 31, 15), W, soft) + path(star(9, 21, 10), W)),
  bolt: particle(stroke('M38 4L20 30H36L24 60', W, 10, 0.45) + stroke('M38 4L20 30H36L24 60', W, 4.5)),
  ring: particle(
    disc(32, 32, 27, 'none', { line: W, width: 8, opacity: 0.45 }) + disc(32, 32, 28, 'none', { line: W, width: 3 }),
  ),
  puff: particle(
    disc(22, 38, 19, W) + disc(42, 40, 17, W) + disc(33, 25, 19, W) + path('M8 44Q32 66 56 46Q34 54 8 44Z', '#c9c2d6'),
  ),
  flame: particle(
    path('M34 2Q56 26 50 44Q44 62 30 62Q12 60 12 42Q12 28 22 20Q22 32 29 33Q38 22 34 2Z', W, soft) +
      path('M33 24Q46 38 42 48Q38 58 31 58Q20 57 21 46Q22 40 28 37Q34 34 33 24Z', W),
  ),
  spark: particle(path('M32 0Q36 28 36 32Q36 36 32 64Q28 36 28 32Q28 28 32 0Z', W)),
  petal: particle(
    path('M32 4Q58 24 32 60Q6 24 32 4Z', W) + path('M32 14Q38 34 32 54Q26 34 32 14Z', W, { opacity: 0.5 }),
  ),
  snow: particle(stroke('M32 6V58M10 19L54 45M10 45L54 19', W, 7)),
  heart: particle(path('M32 58C-8 32 8 4 24 8Q30 10 32 18Q34 10 40 8C56 4 72 32 32 58Z', W)),
  drop: particle(path('M32 4C44 20 54 30 54 42a22 20 0 0 1-44 0C10 30 20 20 32 4z', W)),
  bubble: particle(
    disc(32, 32, 28, W, { opacity: 0.22 }) + disc(32, 32, 28, 'none', { line: W, width: 4 }) + disc(22, 22, 5, W),
  ),
  stone: particle(path('M18 8L46 6L60 28L48 56L16 58L4 32Z', W) + path('M4 32L30 38L48 56L16 58Z', '#c9c2d6')),
  arc: particle(path('M1 50Q32 -26 63 50Q32 2 1 50Z', W, soft) + path('M4 46Q32 -20 60 46Q32 -4 4 46Z', W)),
  gear: particle(
    path(
      'M27 2H37L38.5 10L45 13L52 8L59 15L54 22L56 28L63 29V37L55 39L53 45L58 52L51 59L44 54L38 57L37 63H27L25.5 57L19 54L12 59L5 52L10 45L8 39L1 37V28L9 26L11 20L6 13L13 6L20 11L26 9Z',
      W,
    ) + disc(32, 32, 10, '#8a8298'),
  ),
}
