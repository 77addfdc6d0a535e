import { dice } from '../../../draw/dice'
import { scenes } from '../../../draw/scenes'
import { cloud, hills, sky } from '../../../draw/sky'
import { box, many, place } from '../../../draw/svg'
import type { Drawn, Portrait } from '../../../picture'

// The ghost fair, which sells till late, and the grass below it. Both are as wide as the largest screen sees them.

const W = 1334
const M = W / 2
const scene = scenes[7]!

const stage: Portrait = {
  w: W,
  h: 620,
  scale: 1.5,
  svg:
    sky(W, 620, scene, [M, 262, 140]) +
    hills(W, 230, [60, 20, 70, 40, 10, 90, 50, 120, 50, 90, 10, 40, 80, 20, 60], scene.hills[0]!) +
    cloud(M - 275, 200, 0.8, scene.cloud) +
    cloud(M + 285, 170, 0.8, scene.cloud) +
    hills(W, 310, [40, 10, 50, 30, 60, 70, 60, 30, 50, 10, 40], scene.hills[1]!) +
    hills(W, 366, [30, 6, 0, -6, -8, -6, 0, 6, 30], [scene.ground, scene.light]),
  portrait: 'Home/Scene/Fair',
  yaw: 0,
  pitch: 12,
  x: 0,
  y: 1.25,
  half: 3.7,
  line: 2.4,
}

const H = 668
const roll = dice(3)
const somewhere = (margin: number) => [Math.round(roll() * W), Math.round(margin + roll() * (H - 2 * margin))] as const
const patch = () => {
  const [x, y] = somewhere(80)
  return `<ellipse cx="${x}" cy="${y}" rx="${90 + Math.round(roll() * 90)}" ry="46" fill="${scene.light}" opacity=".45"/>`
}

/** Pieces join: nothing crosses the upper or lower edge. */
const grass: Drawn = {
  w: W,
  h: H,
  scale: 1,
  svg:
    box(0, 0, W, H, 0, scene.ground) +
    many(12, patch) +
    many(46, i => place(i % 3 ? scene.growth : scene.blossom, ...somewhere(26), 1.1)),
}

export default { stage, grass }
