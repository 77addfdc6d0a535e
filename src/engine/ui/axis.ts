const FRICTION = 2.5 // a glide slows down by the factor e in 1 / 2.5 seconds
const SPRING = 16 // the same for the way back from beyond an edge
const SLOWEST = 20 // units a second; what is slower rests
const RESISTANCE = 0.5 // so much of a finger's way counts beyond an edge
const SLACK = 0.04 // units beyond an edge that are not worth a way back
const MEMORY = 0.05 // seconds of a drag that count for its speed

/** One direction of a scroll view: how far it is scrolled, between which limits, and how fast. */
export class Axis {
  at = 0
  low = 0
  high = 0
  room = Number.NaN // by how much the content is longer than the window
  private speed = 0
  private last = 0
  private from = 0 // of a timed scroll
  private to = 0
  private knownRoom = Number.NaN

  /** `atEnd`: a content shorter than the window stays at its far end. */
  measure(at: number, room: number, atEnd: boolean): void {
    this.at = at
    this.room = room
    this.low = room < 0 && atEnd ? room : 0
    this.high = Math.max(this.low, room)
  }

  within(at: number): number {
    return Math.max(this.low, Math.min(this.high, at))
  }
  get isBeyond(): boolean {
    return Math.abs(this.at - this.within(this.at)) > SLACK
  }
  get isRestless(): boolean {
    return this.isBeyond || Math.abs(this.speed) > SLOWEST
  }
  /** Whether the lengths changed since it was asked last. */
  hasOtherRoom(): boolean {
    const before = this.knownRoom
    this.knownRoom = this.room
    return before !== this.room && !Number.isNaN(before)
  }

  aim(to: number): void {
    this.from = this.at
    this.to = to
  }
  /** `k`: the share of a timed scroll. Where it goes nowhere, the content moves with a window that gets wider. */
  go(k: number): void {
    if (this.from !== this.to) this.at = k < 1 ? this.from + (this.to - this.from) * k : this.to
  }

  /** A finger moves it. */
  pull(way: number): void {
    const { at, low, high } = this
    const free = way > 0 ? Math.min(at + way, Math.max(at, high)) : Math.max(at + way, Math.min(at, low))
    this.at = free + (at + way - free) * RESISTANCE
  }

  /** Once a frame while a finger drags. */
  watch(dt: number): void {
    const share = Math.min(1, dt / MEMORY)
    if (dt) this.speed += ((this.at - this.last) / dt - this.speed) * share
    this.last = this.at
  }
  rest(): void {
    this.speed = 0
    this.last = this.at
  }

  /** Moves on by itself: slows down, and comes back from beyond an edge. False when it rests. */
  glide(dt: number): boolean {
    if (!this.isRestless) {
      this.speed = 0
      return false
    }
    if (!this.isBeyond) {
      const fade = Math.exp(-FRICTION * dt)
      this.at += (this.speed * (1 - fade)) / FRICTION
      this.speed *= fade
      return true
    }
    const edge = this.within(this.at)
    const beyond = this.at - edge
    const fade = Math.exp(-SPRING * dt)
    const pull = (this.speed + SPRING * beyond) * dt
    this.at = edge + (beyond + pull) * fade
    this.speed = (this.speed - SPRING * pull) * fade
    if (Math.abs(this.at - edge) < 0.5 && Math.abs(this.speed) < SLOWEST) this.at = edge
    return true
  }
}
