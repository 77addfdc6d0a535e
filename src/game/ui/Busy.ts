import { kv } from '#framework/kv'

declare module '#framework/kv' {
  interface Custom {
    asking?: Record<string, Busy>
  }
}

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

/**
 * Asks for something that costs, unless the same is being asked for already: then undefined. Whoever closes a popup that
 * waits for its answer, and opens it again, doesn't pay twice.
 *
 *   const answer = await askOnce('tili', () => gb.Protocol.lackBuyTili())
 */
export function askOnce<T>(what: string, ask: () => Promise<T>): Promise<T | undefined> {
  kv.custom.asking ??= {}
  return (kv.custom.asking[what] ??= new Busy()).run(ask)
}
