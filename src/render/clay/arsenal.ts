import * as paint from './colours'
import { flame } from './flames'
import { ball, cone, plate, rod } from './forms'
import { held, pole } from './held'
import { ring } from './lines'
import type { Pieces } from './pieces'
import type { Weapon } from './row'

type Great = Extract<Weapon, { kind: 'cleaver' | 'fists' | 'trident' | 'meteor' | 'wheel' | 'pearl' }>

/** What only the great bosses can lift. */
export const arsenal: Pieces<Great> = {
  cleaver(clay) {
    const blade = plate(
      [
        [-0.06, 0],
        [-0.1, 0.5, -0.3, 0.74],
        [-0.34, 1, -0.02, 1.16],
        [0.12, 1.1, 0.14, 0.9],
        [0.1, 0.5, 0.08, 0],
      ],
      0.06,
    )
    const hold = held(clay)(blade, paint.steel, { at: [0, 0.14, 0], turn: [0, 50, 0], top: '#FFFFFF', foot: 0.25 })(
      rod(0.04, 0.04, 0.36, 7),
      paint.red,
      { at: [0, -0.04, 0] },
    )(ball(0.12, 0.05, 0.12), paint.gold, { at: [0, 0.14, 0] })
    for (const up of [0.58, 0.88])
      hold(ring(0.07, 0.02), paint.gold, { at: [0.07, up, -0.09], turn: [0, 50, 0], line: 0.6 })
  },
  fists(clay, { color, studs }) {
    clay.pair('Arm', ball(0.4, 0.36, 0.4), color, { at: [0.42, 0.34, 0.12], size: 0.52, foot: 0.2 })
    for (const [x, y, z] of [
      [0.31, 0.34, 0.29],
      [0.42, 0.37, 0.32],
      [0.53, 0.34, 0.28],
    ])
      clay.pair('Arm', cone(0.06, 0.12, 6), studs, { at: [x, y, z], turn: [90, 0, 0], line: 0.6 })
  },
  trident(clay, { orb }) {
    const y = pole(clay, 1.5, paint.gold)
    const hold = held(clay)(ring(0.2, 0.045, 0.5), paint.gold, { at: [0, y + 0.24, 0], turn: [0, 0, 180] })
    for (const x of [-0.2, 0, 0.2])
      hold(cone(0.055, x ? 0.26 : 0.4, 6), paint.gold, { at: [x, y + (x ? 0.36 : 0.2), 0] })
    hold(ball(0.15), orb, { at: [0, y + 0.58, 0], glow: 0.9, top: '#FFFFFF', foot: 0 })
  },
  meteor(clay, { color, pole: wood, tip }) {
    const y = 0.8
    const hold = held(clay)(rod(0.04, 0.05, 1, 8), wood, { at: [0, 0.14, 0] })(ball(0.2), color, { at: [0, y, 0] })
    for (let i = 0; i < 10; i++) {
      const lift = i % 2 ? 30 : -26
      const a = (i * 36 * Math.PI) / 180
      const e = (lift * Math.PI) / 180
      hold(cone(0.085, 0.2, 5), tip, {
        at: [Math.sin(a) * Math.cos(e) * 0.24, y + Math.sin(e) * 0.24, Math.cos(a) * Math.cos(e) * 0.24],
        turn: [90 - lift, i * 36, 0],
        glow: 0.8,
      })
    }
    hold(flame(0.42, 0.26), tip, { at: [0, y + 0.1, -0.06], glow: 1, top: '#FFFFFF', foot: 0 })
  },
  wheel(clay, { color, tip }) {
    const hold = held(clay)(ring(0.34, 0.06), color, { at: [0, 0.34, 0], glow: 0.7, top: tip, foot: 0 })
    for (let i = 0; i < 8; i++) {
      const a = (i * Math.PI) / 4
      hold(cone(0.075, 0.22, 4), tip, {
        at: [Math.sin(a) * 0.45, 0.34 + Math.cos(a) * 0.45, 0],
        turn: [0, 0, -i * 45 - 34],
        glow: 0.5,
      })
    }
  },
  pearl(clay, { color, tip }) {
    held(clay)(ball(0.2), color, { at: [0.4, 0, 0.74], glow: 1, top: tip, foot: 0 })
    for (const roll of [-40, 0, 40])
      held(clay)(flame(0.34, 0.3, 5), '#FF8A2A', {
        at: [0.4 - Math.sin((roll * Math.PI) / 180) * 0.14, 0.1, 0.66],
        turn: [0, 0, roll],
        glow: 1,
        top: color,
        foot: 0,
      })
  },
}
