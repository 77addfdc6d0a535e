export type Curve = 'quad' | 'cubic' | 'quart' | 'sine' | 'circ' | 'back' | 'bounce'
export type Ease = 'linear' | `${Curve}${'In' | 'Out' | 'InOut'}` | ((k: number) => number)

const power = (n: number) => (k: number) => k ** n
const OVER = 1.70158 // how far 'back' swings beyond its end: a tenth

/** Each curve as it starts slowly; the others are its mirror images. */
const slow: Record<Curve, (k: number) => number> = {
  quad: power(2),
  cubic: power(3),
  quart: power(4),
  sine: k => 1 - Math.cos((k * Math.PI) / 2),
  circ: k => 1 - Math.sqrt(1 - k * k),
  back: k => k * k * ((OVER + 1) * k - OVER),
  bounce: k => 1 - land(1 - k),
}

/** Four hops, each half as long as the one before. */
function land(k: number): number {
  const hop = k * 2.75
  if (hop < 1) return 7.5625 * k * k
  const [middle, low] = hop < 2 ? [1.5, 0.75] : hop < 2.5 ? [2.25, 0.9375] : [2.625, 0.984375]
  return 7.5625 * (k - middle / 2.75) ** 2 + low
}

const ready = new Map<string, (k: number) => number>([['linear', k => k]])
for (const [name, f] of Object.entries(slow)) {
  const out = (k: number) => 1 - f(1 - k)
  ready.set(`${name}In`, f)
  ready.set(`${name}Out`, out)
  ready.set(`${name}InOut`, k => (k < 0.5 ? f(k * 2) / 2 : (out(k * 2 - 1) + 1) / 2))
}

export function easing(ease: Ease): (k: number) => number {
  return typeof ease === 'function' ? ease : ready.get(ease)!
}
