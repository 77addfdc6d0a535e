import { ground } from '../draw/ground'
import { scenes } from '../draw/scenes'
import type { Portrait } from '../picture'

const W = 1334 // wide screens see more of the grass
const H = 1336 // two more than the pitch of the tiles

/** Painted ground, and on it the scenery as the fight's camera sees it. */
export default Object.fromEntries(
  Object.entries(scenes).map(([id, scene]): [string, Portrait] => [
    id,
    {
      w: W,
      h: H,
      scale: 1,
      svg: ground(W, H, scene, undefined, Number(id) * 5 + 2),
      portrait: `Fight/Scenery/${scene.name}`,
      yaw: 0,
      pitch: 45,
      x: 0,
      y: 0,
      half: (13 * H) / 1334,
      line: 2.2,
    },
  ]),
)
