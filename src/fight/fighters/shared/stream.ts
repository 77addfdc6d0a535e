import type { _FighterBase } from '../_FighterBase'

// What pours out of a hero's weapon for a while: a beam, a fire. Its numbers are [size, size, ms between, ticks, multiple].

const OPENS = 1250 // ms

/** In step 0 the hero gathers force; each later step is a tick of harm. `rests`: ms from the last tick to the end. */
export function streamTimes(hero: _FighterBase, rests: number): [steps: number[], end: number] {
  const [, , gap, ticks] = hero.skillAttr(1) as [number, number, number, number]
  const moments = Array.from({ length: ticks }, (_, i) => OPENS + i * gap)
  return [[0, ...moments], moments.at(-1)! + rests]
}

interface Stream {
  gather(): void
  open(): void
  doHit(): void
  close(): void
}

/** Carries out one step. The first tick opens the stream and the last one closes it; a single tick does both. */
export function doStream(hero: _FighterBase & Stream, index: number): void {
  if (index === 0) {
    hero.cachedAttribute = hero.attribute.snapshot() // for all ticks
    hero.gather()
    return
  }
  if (index === 1) {
    hero.findTarget() // the last one may be dead or dragged off
    hero.lookAtTarget()
    hero.open()
  }
  const isLast = index === hero.skillAttr(1)[3]
  if (isLast) hero.switchAnim('Skill02End')
  hero.doHit()
  if (isLast) hero.close()
}
