import { ink } from '../../draw/colours'
import { box, disc, path } from '../../draw/svg'

/** From which age on the game is meant to be played. The number is written on it. */
export default {
  w: 72,
  h: 84,
  svg:
    box(2, 2, 68, 80, 16, ['#3BC4A6', '#168C7A'], { line: ink, width: 4 }) +
    disc(36, 33, 23, '#FFF6E2') +
    path('M12 62H60', 'none', { line: '#0B564F', width: 2 }),
}
