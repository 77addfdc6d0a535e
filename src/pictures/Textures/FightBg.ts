import { ground } from '../draw/ground'
import { scenes } from '../draw/scenes'

const W = 1334 // wide screens see more of the grass
const H = 1336 // two more than the pitch of the tiles

export default Object.fromEntries(
  Object.entries(scenes).map(([id, scene]) => [
    id,
    { w: W, h: H, scale: 1, svg: ground(W, H, scene, undefined, Number(id) * 5 + 2) },
  ]),
)
