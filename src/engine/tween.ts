import { type Ease, easing } from './ease.ts'
import { attempt, failed } from './host.ts'
import { addMover, dropMover, type Mover, movers } from './moves.ts'

export type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number }

export interface Tween<T = any> {
  to(seconds: number, values: Numbers<T>, ease?: Ease, step?: (k: number) => void): Tween<T> // k: eased share
  set(values: Partial<T>): Tween<T>
  wait(seconds: number): Tween<T>
  call(fn: () => void): Tween<T>
  join(...others: Tween[]): Tween<T> // side by side; goes on when the last has ended
  loop(times?: number): Tween<T> // the whole chain, for ever by default
  start(): Tween<T>
  stop(): void
  readonly done: Promise<boolean> // true at its end, false when stopped; always settles
}

/** Moves numbers of a node, a component or any object. `tag` serves to stop many at once. */
export function tween<T extends object>(target: T, tag?: number): Tween<T> {
  return new Chain(target, tag)
}

/** All of a target, or all with a tag. */
export function stopTweens(which: object | number): void {
  const isMeant = (target: object, tag?: number) => target === which || (tag !== undefined && tag === which)
  for (const m of movers) if (m instanceof Chain) m.stopWhere(isMeant)
}

/** All of a node, of its components and of what hangs below it. */
export function stopTweensWithin(root: object): void {
  const isWithin = (target: any) => {
    for (let node = target.node ?? target; node; node = node.parent) if (node === root) return true
    return false
  }
  for (const m of movers) if (m instanceof Chain) m.stopWhere(isWithin)
}

/** One link: takes its share of a frame's seconds and gives back the rest, or −1 while it needs more frames. */
interface Step {
  begin?(): void
  run(dt: number): number
  others?: Chain[]
}

const CLOSE = 1e-9 // sixty sixtieths are not quite a second

class To implements Step {
  private past = 0
  private from: number[] = []
  private keys: string[]

  constructor(
    private target: any,
    private seconds: number,
    private values: Record<string, number>,
    private ease: (k: number) => number,
    private step?: (k: number) => void,
  ) {
    this.keys = Object.keys(values)
  }

  begin(): void {
    this.past = 0
    for (let i = 0; i < this.keys.length; i++) this.from[i] = this.target[this.keys[i]!]
  }

  run(dt: number): number {
    const { target, keys, values, from, seconds } = this
    this.past += dt
    const rest = this.past - seconds
    if (rest < -CLOSE) {
      if (!dt) return -1 // its turn has come, but no time has passed
      const k = this.ease(this.past / seconds)
      for (let i = 0; i < keys.length; i++) {
        const key = keys[i]!
        target[key] = from[i]! + (values[key]! - from[i]!) * k
      }
      this.step?.(k)
      return -1
    }
    for (const key of keys) target[key] = values[key]
    this.step?.(1)
    return Math.max(0, rest)
  }
}

class Wait implements Step {
  private past = 0
  constructor(private seconds: number) {}
  begin(): void {
    this.past = 0
  }
  run(dt: number): number {
    this.past += dt
    const rest = this.past - this.seconds
    return rest < -CLOSE ? -1 : Math.max(0, rest)
  }
}

class Call implements Step {
  constructor(private fn: () => void) {}
  run(dt: number): number {
    attempt(this.fn)
    return dt
  }
}

class Join implements Step {
  constructor(readonly others: Chain[]) {}
  begin(): void {
    for (const other of this.others) other.follow()
  }
  run(dt: number): number {
    let rest = dt
    for (const other of this.others) rest = Math.min(rest, other.advance(dt))
    return rest
  }
}

class Chain implements Tween<any>, Mover {
  since = 0
  private steps: Step[] = []
  private at = 0
  private begun = false // the step at hand
  private tookTime = false // in this round
  private rounds = 1
  private roundsLeft = 1
  private state: 'new' | 'runs' | 'ended' | 'stopped' = 'new'
  private promise: Promise<boolean> | null = null
  private settle: ((ended: boolean) => void) | null = null

  constructor(
    private target: any,
    private tag?: number,
  ) {}

  to(seconds: number, values: any, ease: Ease = 'linear', step?: (k: number) => void): this {
    return this.add(new To(this.target, seconds, values, easing(ease), step))
  }
  set(values: any): this {
    return this.add(new Call(() => Object.assign(this.target, values)))
  }
  wait(seconds: number): this {
    return this.add(new Wait(seconds))
  }
  call(fn: () => void): this {
    return this.add(new Call(fn))
  }
  join(...others: Tween[]): this {
    return this.add(new Join(others as Chain[]))
  }
  loop(times = Number.POSITIVE_INFINITY): this {
    this.rounds = times
    return this
  }
  private add(step: Step): this {
    this.steps.push(step)
    return this
  }

  start(): this {
    if (this.state === 'runs') return this
    this.begin()
    if (this.advance(0) < 0) addMover(this)
    return this
  }
  stop(): void {
    if (this.state === 'ended' || this.state === 'stopped') return
    dropMover(this)
    for (const step of this.steps) for (const other of step.others ?? []) other.stop()
    this.end('stopped')
  }
  get done(): Promise<boolean> {
    this.promise ??= new Promise(resolve => {
      if (this.state === 'new' || this.state === 'runs') this.settle = resolve
      else resolve(this.state === 'ended')
    })
    return this.promise
  }

  /** Also those that wait in a chain for their turn. */
  stopWhere(matches: (target: object, tag?: number) => boolean): void {
    if (matches(this.target, this.tag)) this.stop()
    else for (const step of this.steps) for (const other of step.others ?? []) other.stopWhere(matches)
  }

  /** Its turn in another chain, which moves it from here on. */
  follow(): void {
    if (this.state === 'stopped') return
    dropMover(this)
    this.begin()
  }

  private begin(): void {
    this.at = 0
    this.begun = false
    this.tookTime = false
    this.roundsLeft = this.rounds
    this.state = 'runs'
  }

  move(dt: number): boolean {
    return this.advance(dt) < 0
  }

  /** Gives the seconds left over at its end, or −1 before that. */
  advance(dt: number): number {
    if (this.state !== 'runs') return dt
    try {
      return this.run(dt)
    } catch (e) {
      failed(e)
      this.stop()
      return dt
    }
  }

  private run(dt: number): number {
    let left = dt
    while (this.target.isValid !== false) {
      if (this.at === this.steps.length) {
        if (--this.roundsLeft <= 0) {
          this.end('ended')
          return left
        }
        this.at = 0
        // a round without length would never let go
        if (!this.tookTime) return -1
        this.tookTime = false
      }
      const step = this.steps[this.at]!
      if (!this.begun) step.begin?.()
      this.begun = true
      const rest = step.run(left)
      if (this.state !== 'runs') return left
      if (rest !== left) this.tookTime = true
      if (rest < 0) return -1
      left = rest
      this.at++
      this.begun = false
    }
    this.stop()
    return left
  }

  private end(state: 'ended' | 'stopped'): void {
    this.state = state
    this.settle?.(state === 'ended')
    this.settle = null
  }
}
