import { ground } from '../../../draw/ground'
import { scenes } from '../../../draw/scenes'
import { many, place } from '../../../draw/svg'
import type { Portrait } from '../../../picture'

// The long way of the player's levels. Its upper edge joins its lower one; it holds six rows of 200, with a place for a
// reward at either side of the road in turn.

const W = 1334
const H = 1200
const ROW = 200
const scene = scenes[1]!

const spot =
  `<ellipse cy="7" rx="128" ry="45" fill="${scene.dark}"/>` +
  `<ellipse cy="3" rx="124" ry="42" fill="${scene.rim}"/>` +
  `<ellipse rx="118" ry="37" fill="${scene.road}"/><ellipse cy="-2" rx="92" ry="26" fill="${scene.shine}"/>`

const road: Portrait = {
  w: W,
  h: H,
  scale: 1,
  svg: ground(W, H, scene, () => 82, 23) + many(H / ROW, i => place(spot, W / 2 + (i % 2 ? 214 : -214), i * ROW + 152)),
  portrait: 'Home/Scene/LevelRoad',
  yaw: 0,
  pitch: 45,
  x: 0,
  y: 0,
  half: (13 * H) / 1334,
  line: 2.2,
}
export default road
