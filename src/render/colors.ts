const known = new Map<string, number>()

/** '#rrggbb' or '#rrggbbaa' as alpha, blue, green, red; `alpha`: a further factor, 0 to 255. */
export function abgr(color: string, alpha = 255): number {
  let value = known.get(color)
  if (value === undefined) {
    const [r, g, b, a = 255] = (color.slice(1).match(/../g) ?? []).map(digits => Number.parseInt(digits, 16))
    value = ((a << 24) | (b! << 16) | (g! << 8) | r!) >>> 0
    known.set(color, value)
  }
  if (alpha >= 255) return value
  return (((((value >>> 24) * Math.max(0, alpha)) / 255 + 0.5) << 24) | (value & 0xffffff)) >>> 0
}
