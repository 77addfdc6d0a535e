import { valueAt } from './animation.ts'
import type { Particles, Range } from './particles.ts'

/** What is kept of each particle, as places in its row. */
export const At = {
  X: 0,
  Y: 1,
  Z: 2,
  SpeedX: 3,
  SpeedY: 4,
  SpeedZ: 5,
  Age: 6,
  Life: 7, // seconds in all
  SizeX: 8,
  SizeY: 9,
  TiltX: 10,
  TurnCos: 11, // the same throughout its life
  TurnSin: 12,
  Gravity: 13,
  Dice: 14, // 0 to 1, for what lies between two values throughout its life
} as const
export const ROOM = 15
const FALL = 9.8 // metres a second, each second

/** A turned and scaled place: rows of four numbers. */
type Place = ArrayLike<number>

/** The living particles of one system. They move where the renderer asks for it, with dice of their own. */
export class Swarm {
  rows = new Float32Array(8 * ROOM)
  count = 0
  private time = 0 // since it began, in its own seconds
  private wait = 0
  private due = 0 // a part of the next one
  private plays = -1
  private clears = 0
  private before = new Float64Array(3) // where the node was, for those that stay behind
  private seed = 1 + ((seeds += 7919) % 65521)

  constructor(readonly system: Particles) {}

  /** Nothing lives, and nothing is born before it plays again. */
  get isQuiet(): boolean {
    return !this.count && !this.system._born
  }

  /** `place`: where the node is, for those that don't move with it. */
  step(seconds: number, place: Place): void {
    const { system } = this
    if (this.clears !== system._clears) {
      this.clears = system._clears
      this.count = 0
    }
    if (this.plays !== system._plays) {
      this.plays = system._plays
      this.time = this.due = 0
      this.wait = this.pick(system.startDelay, 0)
      this.remember(place)
    }
    const dt = seconds * system.simulationSpeed
    if (dt <= 0) return
    this.move(dt, place)
    if (system._born) this.bear(dt, place)
    this.remember(place)
  }

  private remember(place: Place): void {
    for (let i = 0; i < 3; i++) this.before[i] = place[i * 4 + 3]
  }

  private move(dt: number, place: Place): void {
    const { rows, system } = this
    const over = system.velocityOvertimeModule
    // down is down, however the node is turned
    const high = system.local ? Math.hypot(place[4], place[5], place[6]) || 1 : 1
    const upX = system.local ? place[4] / high : 0
    const upY = system.local ? place[5] / high : 1
    const upZ = system.local ? place[6] / high : 0
    let kept = 0
    for (let i = 0; i < this.count; i++) {
      const at = i * ROOM
      const to = kept * ROOM
      const age = rows[at + At.Age] + dt
      const life = rows[at + At.Life]
      if (age >= life) continue
      if (to !== at) for (let k = 0; k < ROOM; k++) rows[to + k] = rows[at + k]
      kept++
      rows[to + At.Age] = age
      const fall = rows[to + At.Gravity] * dt
      rows[to + At.SpeedX] -= upX * fall
      rows[to + At.SpeedY] -= upY * fall
      rows[to + At.SpeedZ] -= upZ * fall
      let x = rows[to + At.SpeedX]
      let y = rows[to + At.SpeedY]
      let z = rows[to + At.SpeedZ]
      if (over) {
        const dice = rows[to + At.Dice]
        x += rangeAt(over.x, age / life, dice)
        y += rangeAt(over.y, age / life, dice)
        z += rangeAt(over.z, age / life, dice)
      }
      rows[to + At.X] += x * dt
      rows[to + At.Y] += y * dt
      rows[to + At.Z] += z * dt
    }
    this.count = kept
  }

  /** Those that are due, spread over the time that has passed. */
  private bear(dt: number, place: Place): void {
    const { system } = this
    const from = Math.max(this.time - this.wait, 0)
    this.time += dt
    let to = this.time - this.wait
    if (to <= 0) return
    if (!system.loop && to >= system.duration) {
      to = system.duration
      system._born = false
    }
    const share = system.duration > 0 ? ((from + to) / 2 / system.duration) % 1 : 0
    this.due += (to - from) * this.pick(system.rate, share)
    const born = Math.floor(this.due + 1e-6)
    this.due -= born
    for (let i = 0; i < born; i++) this.add(share, ((to - from) * i) / born, i / born, place)
  }

  /** `back`: how far back in the step, 0 to 1. */
  private add(share: number, age: number, back: number, place: Place): void {
    const { system } = this
    if ((this.count + 1) * ROOM > this.rows.length) {
      const more = new Float32Array(this.rows.length * 2)
      more.set(this.rows)
      this.rows = more
    }
    const { rows } = this
    const at = this.count++ * ROOM
    this.launch(at, this.pick(system.startSpeed, share))
    if (!system.local) {
      turn(rows, at + At.X, place)
      turn(rows, at + At.SpeedX, place)
      for (let i = 0; i < 3; i++) {
        const now = place[i * 4 + 3]
        rows[at + i] += now + (this.before[i] - now) * back
      }
    }
    const size = this.pick(system.startSizeX, share)
    rows[at + At.Age] = age
    rows[at + At.Life] = this.pick(system.startLifetime, share)
    rows[at + At.SizeX] = size
    rows[at + At.SizeY] = system.startSize3D ? this.pick(system.startSizeY, share) : size
    rows[at + At.TiltX] = this.pick(system.startRotationX, share)
    const turned = this.pick(system.startRotationZ, share)
    rows[at + At.TurnCos] = Math.cos(turned)
    rows[at + At.TurnSin] = Math.sin(turned)
    rows[at + At.Gravity] = this.pick(system.gravityModifier, share) * FALL
    rows[at + At.Dice] = this.roll()
    for (let i = 0; i < 3; i++) rows[at + i] += rows[at + At.SpeedX + i] * age
  }

  /** Place and speed at birth, as its shape says. */
  private launch(at: number, speed: number): void {
    const shape = this.system.shapeModule
    if (!shape) {
      this.put(at, 0, 0, 0, 0, 0, speed)
      return
    }
    const { type, radius, scale, angle, arc } = shape
    if (type === 0) {
      const x = (this.roll() - 0.5) * scale.x
      const y = (this.roll() - 0.5) * scale.y
      this.put(at, x, y, (this.roll() - 0.5) * scale.z, 0, 0, speed)
      return
    }
    const far = radius * Math.sqrt(this.roll())
    const turn = this.roll() * arc * RADIANS
    const cos = Math.cos(turn)
    const sin = Math.sin(turn)
    if (type === 3) {
      const ahead = this.roll() * 2 - 1
      const out = Math.sqrt(1 - ahead * ahead)
      const [x, y] = [cos * out, sin * out]
      this.put(at, x * far, y * far, ahead * far, x * speed, y * speed, ahead * speed)
      return
    }
    // a cone opens evenly from its axis to its edge
    const open = type === 1 ? Math.PI / 2 : angle * RADIANS * (radius > 0 ? far / radius : Math.sqrt(this.roll()))
    const out = Math.sin(open) * speed
    this.put(at, cos * far, sin * far, 0, cos * out, sin * out, Math.cos(open) * speed)
  }

  private put(at: number, x: number, y: number, z: number, speedX: number, speedY: number, speedZ: number): void {
    const { rows } = this
    rows[at] = x
    rows[at + 1] = y
    rows[at + 2] = z
    rows[at + At.SpeedX] = speedX
    rows[at + At.SpeedY] = speedY
    rows[at + At.SpeedZ] = speedZ
  }

  private pick(range: Range, share: number): number {
    return rangeAt(range, share, range.mode === 'two' ? this.roll() : 0)
  }

  private roll(): number {
    this.seed = (this.seed * 48271) % 2147483647
    return this.seed / 2147483647
  }
}
let seeds = 0
const RADIANS = Math.PI / 180

/** `share`: of the time; `dice`: where between two values. */
export function rangeAt(range: Range, share: number, dice: number): number {
  if (range.mode === 'one') return range.constant
  if (range.mode === 'two') return range.constantMin + (range.constantMax - range.constantMin) * dice
  return range.multiplier * (range.curve.length ? valueAt(range.curve, share) : 1)
}

/** From the node's axes to those of the world. */
function turn(rows: Float32Array, at: number, m: Place): void {
  const x = rows[at]
  const y = rows[at + 1]
  const z = rows[at + 2]
  for (let row = 0; row < 3; row++) rows[at + row] = m[row * 4] * x + m[row * 4 + 1] * y + m[row * 4 + 2] * z
}
