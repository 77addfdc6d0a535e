import { kv } from '#framework/kv'

/** What a load is made of; each has its share of the bar. Making one of each belongs to the models. */
type Phase = 'fightView' | 'bg' | 'model' | 'instantiate' | 'audio'
export type Weights = { readonly [P in Phase]?: number }

const PATIENCE = 60 // s in which nothing arrives

/** One load, from its beginning to its end, which comes once: with what went wrong, or with nothing. */
export class Load {
  over = false
  readonly ended: Promise<string | undefined>
  private resolve!: (error?: string) => void
  private readonly missing: Set<Phase>
  private readonly done = new Map<Phase, number>()

  constructor(
    private readonly weights: Weights,
    private readonly report: (progress: number) => void,
  ) {
    this.missing = new Set(Object.keys(weights) as Phase[])
    this.missing.delete('instantiate')
    this.ended = new Promise(resolve => {
      this.resolve = resolve
    })
    this.wait()
  }
  private wait(): void {
    kv.main.unschedule(this.giveUp)
    kv.main.scheduleOnce(this.giveUp, PATIENCE)
  }
  private readonly giveUp = () => this.end('超时')

  /** `share`: how much of the phase is done. */
  advance(phase: Phase, share: number): void {
    if (this.over) return
    this.wait()
    this.done.set(phase, (this.weights[phase] ?? 0) * share)
    let progress = 0
    for (const part of this.done.values()) progress += part
    this.report(Math.min(progress, 1))
  }

  finish(phase: Phase): void {
    this.advance(phase, 1)
    this.missing.delete(phase)
    if (!this.missing.size) this.end()
  }

  end(error?: string): void {
    if (this.over) return
    this.over = true
    kv.main.unschedule(this.giveUp)
    this.resolve(error)
  }
}
