const STEP = 1000 / 60 // milliseconds
const JITTER = 1.5

/** Lets through at most 60 frames a second, evenly, and on a screen with about 60 every one. */
export class Pace {
  private due = 0

  /** Whether the screen's frame at that moment is one of the game's. */
  takes(now: number): boolean {
    if (now < this.due - JITTER) return false
    this.due = Math.abs(now - this.due) < JITTER ? now + STEP : Math.max(this.due + STEP, now)
    return true
  }
}
