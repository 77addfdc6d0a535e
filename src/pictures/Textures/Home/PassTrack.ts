import { gilt, gold, ink } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box, disc, many, path, place, plate, stroke } from '../../draw/svg'

// The challenge pass: two tracks of rewards beside a rail of levels.

/** What a reward lies on. */
const bed = (face: readonly [string, string], lip: string, line: string) => ({
  w: 120,
  h: 120,
  svg:
    solid(120, 120, { face, lip }, { round: 28, lip: 9, line: 5 }) +
    plate(13, 12, 94, 88, 13, 'none', { line, width: 3, opacity: 0.8 }),
})

const shield = (edge: string, face: string, lit: string) => ({
  w: 92,
  h: 96,
  svg:
    path('M46 4L86 21V58Q86 80 46 92Q6 80 6 58V21Z', edge, { line: ink, width: 5 }) +
    path('M46 12L79 26V57Q79 73 46 83Q13 73 13 57V26Z', face) +
    path('M46 12L79 26V42H13V26Z', lit),
})

const W = 1334
const H = 620
const M = W / 2
const wedge = (i: number): string => {
  const at = (turn: number) => `${Math.round(M + 900 * Math.cos(turn))} ${Math.round(330 + 900 * Math.sin(turn))}`
  return `M${M} 330L${at((i * Math.PI) / 10)}L${at(((i + 0.5) * Math.PI) / 10)}Z`
}
const lantern = (x: number, y: number, k: number): string =>
  place(
    stroke('M0 -40V-26M0 26V44', ink, 6) +
      `<ellipse rx="30" ry="27" fill="#D92F2A" stroke="${ink}" stroke-width="5"/><ellipse rx="16" ry="25" fill="#FF7A5E"/>` +
      box(-13, -31, 26, 9, 4, gold, { line: ink, width: 3.5 }) +
      box(-13, 22, 26, 9, 4, gold, { line: ink, width: 3.5 }) +
      path('M-7 42H7L9 60H-9Z', gold, { line: ink, width: 3 }),
    x,
    y,
    k,
  )

export default {
  // paid and out of reach, to be taken, free
  bed_0: bed(['#7A4A9E', '#55307E'], '#351C56', '#B48AD8'),
  bed_1: bed(['#FFE27A', '#FFAB2B'], '#B4620F', '#FFF6C9'),
  bed_2: bed(['#FFFDF4', '#F8E2B8'], '#D2A869', '#E7C78F'),
  // the paid track: a silk banner, stretched downwards
  silk: {
    w: 120,
    h: 80,
    svg:
      box(2.5, -20, 115, 120, 0, '#6B2FA8', { line: ink, width: 5 }) +
      box(5, 0, 110, 80, 0, '#7E43C4') +
      box(13, 0, 5, 80, 0, gilt) +
      box(102, 0, 5, 80, 0, gilt),
  },
  rail: { w: 34, h: 60, svg: box(2.5, -20, 29, 100, 0, '#4A3560', { line: ink, width: 5 }) },
  rail_fill: { w: 24, h: 60, svg: box(0, 0, 24, 60, 0, '#FFB52E') + box(4, 0, 6, 60, 0, '#FFE98A') },
  // a level that is not reached, and one that is
  level_0: shield('#6F6783', '#A9A2BC', '#C4BED2'),
  level_1: shield('#C96A14', gold, '#FFE78A'),
  // the line up to which levels are reached
  line: { w: 60, h: 14, svg: box(0, 2, 60, 10, 0, ink) + box(0, 5, 60, 4, 0, gilt) },
  // the pass itself: a token of command
  token: {
    w: 150,
    h: 200,
    svg:
      stroke('M75 168V192', ink, 10) +
      stroke('M75 168V192', gold, 4) +
      path('M62 176H88L94 198H56Z', '#E8452F', { line: ink, width: 4 }) +
      path('M24 58Q24 46 36 44Q40 14 75 8Q110 14 114 44Q126 46 126 58V128Q126 160 75 172Q24 160 24 128Z', '#8E1D27', {
        line: ink,
        width: 6,
      }) +
      path('M33 62Q33 52 44 50Q48 24 75 18Q102 24 106 50Q117 52 117 62V124Q117 150 75 160Q33 150 33 124Z', [
        '#F2614A',
        '#C7372F',
      ]) +
      path('M44 50Q48 24 75 18Q102 24 106 50Q92 42 75 46Q58 42 44 50Z', ['#FFE78A', '#FFB52E']) +
      disc(75, 33, 6, '#E8452F') +
      box(44, 62, 62, 78, 16, 'none', { line: gilt, width: 4 }),
  },
  stage: {
    w: W,
    h: H,
    scale: 1,
    svg:
      box(0, 0, W, H, 0, ['#2B1A5E', '#6B3FB8', '#E08AB0']) +
      path(many(20, wedge), '#FFF0BE', { opacity: 0.09 }) +
      disc(M, 330, 260, '#FFE9A0', { opacity: 0.16 }) +
      disc(M, 330, 205, '#FFE9A0', { opacity: 0.22 }) +
      stroke(`M0 40Q${M / 2} 110 ${M} 40Q${M * 1.5} 110 ${W} 40`, ink, 8) +
      stroke(`M0 40Q${M / 2} 110 ${M} 40Q${M * 1.5} 110 ${W} 40`, gold, 3.5) +
      [-560, -440, -318, -228, 228, 318, 440, 560]
        .map(x => lantern(M + x, 118 - Math.abs(Math.abs(x) - 333) * 0.16, 0.8))
        .join('') +
      // a terrace
      path(`M0 300Q${M} 262 ${W} 300V${H}H0Z`, '#8E1D27', { line: ink, width: 5 }) +
      path(`M0 312Q${M} 274 ${W} 312V${H}H0Z`, '#C7372F') +
      path(`M0 324Q${M} 286 ${W} 324V330Q${M} 292 0 330Z`, gilt),
  },
  // a task that is still to come
  task_next: { w: 60, h: 60, svg: box(1.5, 1.5, 57, 57, 18, '#EBD2A2', { line: '#D9B67A', width: 3 }) },
}
