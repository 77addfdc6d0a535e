import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import { ball } from '../clay/forms'
import type { Tones } from './effectStar'

/** The head of what flies: a small ball of light with a bright heart. For 'flat'. */
export default function effectShot(clay: Clay, { color, edge = color, core = cream }: Tones): void {
  const flat = { foot: 0 }
  clay
    .add('Root', ball(0.27, 0.27, 0.3), edge, flat)
    .add('Root', ball(0.22, 0.22, 0.26), color, flat)
    .add('Root', ball(0.14, 0.14, 0.19), core, { ...flat, at: [0, 0, -0.05] })
}
