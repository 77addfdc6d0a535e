import { disc, path } from '../../draw/svg'

// White, to be tinted: what makes rewards and finds festive.

/** Rays that fade outwards; turn them slowly. */
const rays = (count: number, share: number): string => {
  const wedge = (i: number) => {
    const [a, b] = [i, i + share].map(k => (k * 2 * Math.PI) / count)
    const at = (angle: number) =>
      `${(400 + 480 * Math.cos(angle)).toFixed(1)} ${(400 + 480 * Math.sin(angle)).toFixed(1)}`
    return `M400 400L${at(a)}L${at(b)}Z`
  }
  const fade =
    '<radialGradient id="fade"><stop stop-color="#fff" stop-opacity=".85"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>'
  const shape = `<clipPath id="rays"><path d="${Array.from({ length: count }, (_, i) => wedge(i)).join('')}"/></clipPath>`
  return `${fade}${shape}<circle cx="400" cy="400" r="400" fill="url(#fade)" clip-path="url(#rays)"/>`
}

export default {
  rays: { w: 800, h: 800, scale: 1, svg: rays(16, 0.5) },
  halo: {
    w: 400,
    h: 400,
    scale: 1,
    svg: disc(200, 200, 200, '#fff', { opacity: 0.3 }) + disc(200, 200, 172, '#fff', { opacity: 0.45 }),
  },
  twinkle: {
    w: 64,
    h: 64,
    svg: path('M32 0Q35.800 28.200 64 32Q35.800 35.800 32 64Q28.200 35.800 0 32Q28.200 28.200 32 0Z', '#fff'),
  },
  // scraps of paper
  scrap: { w: 16, h: 22, svg: '<rect width="16" height="22" rx="3" fill="#fff"/>' },
  scrap_round: { w: 16, h: 22, svg: '<rect width="16" height="22" rx="8" fill="#fff"/>' },
  // below whatever stands on paper
  shadow: { w: 120, h: 40, svg: '<ellipse cx="60" cy="20" rx="60" ry="20" fill="#3A2238" opacity=".3"/>' },
}
