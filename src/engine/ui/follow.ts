import { steps } from '../clock.ts'
import { failed } from '../host.ts'

/** Something whose size or place follows from others. */
export interface Follower {
  /** Catches up with what changed; false when there was nothing. */
  _follow(): boolean
}

/** Those that are switched on, in the order in which they came: outer nodes first. */
export const widgets: Follower[] = []
export const layouts: Follower[] = []
/** Texts that changed in this frame. */
export const texts: Follower[] = []

export function leave(all: Follower[], one: Follower): void {
  all.splice(all.indexOf(one), 1)
}

const ROUNDS = 5 // a layout in a layout in a widget settles in one frame, two that contradict each other end as well

steps.layout = () => {
  for (let round = 0; round < ROUNDS; round++) {
    const measured = follow(texts)
    texts.length = 0
    const aligned = follow(widgets)
    const arranged = follow(layouts)
    if (!measured && !aligned && !arranged) return
  }
}

function follow(all: readonly Follower[]): boolean {
  let changed = false
  for (const one of all) {
    try {
      if (one._follow()) changed = true
    } catch (e) {
      failed(e)
    }
  }
  return changed
}
