import { clock, steps } from './clock.ts'
import { failed } from './host.ts'

/** A tween or a clip that plays. */
export interface Mover {
  since: number // the frame in which it began; it moves from the next one on
  /** False when it has ended. */
  move(dt: number): boolean
}

/** Oldest first; null where one was taken out. */
export const movers: (Mover | null)[] = []

export function addMover(m: Mover): void {
  m.since = clock.frame
  movers.push(m)
}

export function dropMover(m: Mover): void {
  const at = movers.indexOf(m)
  if (at >= 0) movers[at] = null
}

steps.moves = dt => {
  let kept = 0
  for (let i = 0; i < movers.length; i++) {
    const m = movers[i]
    if (!m) continue
    // it may have taken itself out
    if ((m.since === clock.frame || goesOn(m, dt)) && movers[i]) movers[kept++] = m
  }
  movers.length = kept
}

function goesOn(m: Mover, dt: number): boolean {
  try {
    return m.move(dt)
  } catch (e) {
    failed(e)
    return false
  }
}
