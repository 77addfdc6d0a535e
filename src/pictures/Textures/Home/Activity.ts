import { box, disc } from '../../draw/svg'
import type { Portrait } from '../../picture'

/** Who waits in an activity, before its colours: 270 × 186, at the left end of its row. */
const scene = (name: string, top: string, bottom: string): Portrait => ({
  w: 270,
  h: 186,
  svg: box(0, 0, 270, 186, 0, [top, bottom]) + disc(125, 96, 76, '#fff', { opacity: 0.22 }),
  portrait: `Home/Scene/${name}`,
  yaw: 0,
  pitch: 9,
  x: 0.06,
  y: 0.9,
  half: 0.79,
  line: 2.2,
})

export default {
  mgtx: scene('Maze', '#2F8F9E', '#8FE0D2'),
  sjsl: scene('Bounty', '#C9702A', '#FFD27A'),
  mwtz: scene('DemonKing', '#4A2350', '#E2603E'),
  arena: scene('Arena', '#8E1D27', '#F2715A'),
  warpath: scene('WarPath', '#3E5C9E', '#A9C4F0'),
}
