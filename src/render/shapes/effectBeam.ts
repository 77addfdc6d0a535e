import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import type { Form } from '../clay/forms'
import type { Tones } from './effectStar'

/** Light that shoots along the ground towards +z: one metre wide, one long. For 'flat'. */
export default function effectBeam(clay: Clay, { color, edge = color, core = cream }: Tones): void {
  clay
    .add('Root', lane(1), edge, { foot: 0, alpha: 0.35 })
    .add('Root', lane(0.78), edge, { foot: 0 })
    .add('Root', lane(0.62), color, { foot: 0 })
    .add('Root', lane(0.3), core, { foot: 0 })
}

const lane = (width: number): Form => ({
  points: [-width / 2, 0, 0, width / 2, 0, 0, -width / 2, 0, 1, width / 2, 0, 1],
  normals: [0, 1, 0, 0, 1, 0, 0, 1, 0, 0, 1, 0],
  faces: [0, 2, 1, 1, 2, 3],
})
