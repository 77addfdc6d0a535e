import { clock } from '#engine'
import { kv } from '#framework/kv'
import { DOUBLE_TAP } from '#framework/ui/UI'

declare module '#framework/kv' {
  interface Custom {
    asking?: Set<string>
    unseen?: number // until this second of the clock, what an action has brought
  }
}

const PATIENCE = 10 // s

/**
 * Runs one action at a time and ignores those that are started meanwhile. Buttons share one if only one of them may
 * be at work.
 *
 *   private paying = new Busy()
 *   void this.paying.run(() => this.buy())
 */
export class Busy {
  private running: symbol | null = null
  private readonly late = new Set<symbol>()

  get now(): boolean {
    return !!this.running
  }
  /** Others may begin, but an answer is still to come. */
  get isLate(): boolean {
    return this.late.size > 0
  }

  /** Undefined when the action was ignored. */
  async run<T>(action: () => T | Promise<T>): Promise<T | undefined> {
    if (this.running) return undefined
    const mine = Symbol('action')
    this.running = mine
    try {
      return await action()
    } finally {
      const rest = (kv.custom.unseen ?? 0) - clock.time
      if (rest > 0) await kv.util.delay(rest)
      if (this.running === mine) this.running = null
    }
  }

  /** Within an action, for an answer that the line may keep away: after a while others may begin until it is there. */
  async waitFor<T>(answer: Promise<T>, onLate?: () => void): Promise<T> {
    const mine = this.running!
    const letGo = () => {
      this.late.add(mine)
      this.running = null
      onLate?.()
    }
    kv.main.scheduleOnce(letGo, PATIENCE)
    try {
      return await answer
    } finally {
      kv.main.unschedule(letGo)
      this.late.delete(mine)
      this.running ??= mine
    }
  }
}

/**
 * Within an action that has brought something: its buttons rest until the player can have seen that, since an impatient
 * tap would pay again, or take what lies there now. `claimByVideo` does it for all that passes and videos bring.
 */
export function letSee(): void {
  kv.custom.unseen = clock.time + DOUBLE_TAP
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
