import { gilt, ink, night, paper } from '../../../draw/colours'
import { emoji, icon } from '../../../draw/icon'
import { box, disc, path, stroke } from '../../../draw/svg'
import { key } from '../../../draw/things'

// Small parts of a fight's screen.

const shelf =
  box(0, 0, 16, 200, 0, '#A32B2C') +
  box(0, 5, 16, 8, 0, '#E4574A') +
  box(0, 13, 16, 5, 0, '#7E1B28') +
  box(0, 18, 16, 3, 0, gilt) +
  box(0, 0, 16, 5, 0, ink)

export default {
  box_key: icon(key, 48),
  box_key_flying: icon(key, 192, 10), // at first it is shown four times as big
  box_key_gray: icon(`<g opacity=".3">${key}</g>`, 48, 0),
  // behind the keys
  strip: { w: 60, h: 60, svg: box(2, 2, 56, 56, 21, night, { line: ink, opacity: 0.82 }) },
  boss: icon(emoji('ogre'), 84, 4),
  // the cards stand on it, from edge to edge
  shelf: { w: 16, h: 200, svg: shelf },
  // darkens the bars behind what opens over a fight: most at its upper edge, and in the colour given there
  shade: { w: 16, h: 200, svg: box(0, 0, 16, 200, 0, ['#FFFFFFB4', '#FFFFFFA0', '#FFFFFF00']) },
  // below a speech bubble
  tail: { w: 34, h: 26, svg: path('M0 0H34L6 24Z', '#E2B874') + path('M3 0H29L9 18Z', paper[1]) },
  // a clock that fills while a card waits on the field
  watch: { w: 56, h: 56, svg: disc(28, 28, 26, '#FFF4DE', { line: ink }) },
  watch_fill: { w: 44, h: 44, svg: disc(22, 22, 22, '#3FE0C0') },
  watch_hand: { w: 8, h: 24, svg: stroke('M4 4V20', ink, 5) },
  // how far ahead a hero may be set down
  limit: {
    w: 576,
    h: 12,
    svg: Array.from({ length: 16 }, (_, i) => box(i * 36 + 6, 1, 24, 10, 5, '#FFF4DE', { line: ink, width: 2 })).join(
      '',
    ),
  },
}
