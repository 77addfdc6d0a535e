let dice: () => number = Math.random

/** 0 to below 1, in place of Math.random: tests may fix it. */
export function random(): number {
  return dice()
}

export function setDice(fn: () => number): void {
  dice = fn
}

/** The same numbers for the same seed. */
export function seeded(seed: number): () => number {
  let state = seed >>> 0
  return () => {
    state = (state + 0x6d2b79f5) >>> 0
    let t = Math.imul(state ^ (state >>> 15), 1 | state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}
