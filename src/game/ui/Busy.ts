import { kv } from '#framework/kv'

declare module '#framework/kv' {
  interface Custom {
    asking?: Set<string>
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
 * As a deed, for what takes several commands, or one that is never the same: undefined while it is under way.
 *
 *   const answer = await askOnce('ticket', () => gb.Protocol.lackArenaTicket(false, this.uid))
 */
export async function askOnce<T>(what: string, ask: () => Promise<T>): Promise<T | undefined> {
  const asking = (kv.custom.asking ??= new Set())
  if (asking.has(what)) return undefined
  asking.add(what)
  try {
    return await ask()
  } finally {
    asking.delete(what)
  }
}
