import { ink } from '../../../draw/colours'
import { cloud } from '../../../draw/sky'
import { box, disc, many, path, stroke } from '../../../draw/svg'

// A treasury by night: the stage above the privileges, as wide as the largest screen sees it.

const W = 1334
const H = 620
const M = W / 2

const wedge = (i: number): string => {
  const at = (turn: number) => `${Math.round(M + 900 * Math.cos(turn))} ${Math.round(300 + 900 * Math.sin(turn))}`
  return `M${M} 300L${at((i * Math.PI) / 9)}L${at(((i + 0.5) * Math.PI) / 9)}Z`
}
const violet = ['#A97BEA', '#8456CC'] as const

export default {
  w: W,
  h: H,
  scale: 1,
  svg:
    box(0, 0, W, H, 0, ['#3B2078', '#8E54DE']) +
    path(many(18, wedge), '#FFE9A0', { opacity: 0.13 }) +
    disc(M, 300, 236, '#FFE9A0', { opacity: 0.16 }) +
    disc(M, 300, 178, '#FFE9A0', { opacity: 0.32 }) +
    cloud(M - 290, 300, 0.9, violet) +
    cloud(M + 290, 270, 0.8, violet) +
    cloud(M - 560, 330, 1, violet) +
    cloud(M + 560, 340, 1, violet) +
    path(`M0 430Q${M} 330 ${W} 430V620H0Z`, '#5B2FA0') +
    path(`M0 424Q${M} 324 ${W} 424V440Q${M} 340 0 440Z`, '#C79BFF') +
    stroke(`M0 424Q${M} 324 ${W} 424`, ink, 5),
}
