/**
 * Runs one action at a time and ignores those that are started meanwhile. Buttons share one if only one of them may
 * be at work.
 *
 *   private paying = new Busy()
 *   void this.paying.run(() => this.buy())
 */
export class Busy {
  private running = false

  get now(): boolean {
    return this.running
  }

  /** Undefined when the action was ignored. */
  async run<T>(action: () => T | Promise<T>): Promise<T | undefined> {
    if (this.running) return undefined
    this.running = true
    try {
      return await action()
    } finally {
      this.running = false
    }
  }
}
