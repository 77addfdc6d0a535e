import { kv } from '#framework/kv'

const POLL = 0.01 // s

/**
 * The waits of one fight: they end with it. What comes after a wait that was cut short never runs, so no step needs to
 * ask whether its fight is still there. Seconds of frame time: neither pause nor speed changes them.
 */
export class Scope {
  private readonly timers = new Set<() => void>()
  over = false

  /** Runs it once; the answer takes it back. */
  after(seconds: number, step: () => void): () => void {
    return this.start(step, true, seconds)
  }
  /** Runs it again and again, until taken back. */
  every(seconds: number, step: () => void): () => void {
    return this.start(step, false, seconds)
  }
  wait(seconds: number): Promise<void> {
    return new Promise(go => this.after(seconds, go))
  }
  /** Looks every hundredth of a second. */
  until(test: () => boolean): Promise<void> {
    return new Promise(go => {
      const stop = this.every(POLL, () => {
        if (!test()) return
        stop()
        go()
      })
    })
  }

  end(): void {
    this.over = true
    for (const timer of this.timers) kv.main.unschedule(timer)
    this.timers.clear()
  }

  private start(step: () => void, once: boolean, seconds: number): () => void {
    const timer = () => {
      if (once) this.timers.delete(timer)
      step()
    }
    if (!this.over) {
      this.timers.add(timer)
      if (once) kv.main.scheduleOnce(timer, seconds)
      else kv.main.schedule(timer, seconds)
    }
    return () => {
      if (this.timers.delete(timer)) kv.main.unschedule(timer)
    }
  }
}
