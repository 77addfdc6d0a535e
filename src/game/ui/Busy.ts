/**
 * One thing at a time: whatever is begun while another runs is left out. Buttons that may not both be paid for share one.
 *
 *   private paying = new Busy()
 *   void this.paying.run(() => this.buy())
 */
export class Busy {
  private running = false

  get now(): boolean {
    return this.running
  }

  /** Nothing when it was left out. */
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
