import { Component, Label, type Node, register, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { big } from '#shared/digits'

type Heard = ((value: number) => void) | null

const CATCHES_UP = 2 // s

/** The harm done to a demon king. It counts up, and each step of his rage fills the bar anew. */
export class MoWangProgress extends Component {
  originalSpeed = 50 // harm a second, at least
  currentSpeed = 0
  currentValue = 0 // shown while it counts; close enough beyond 2^53
  totalValue = 0n
  currentTop = 0
  currentStep = 0
  started = false
  stepChanged: Heard = null
  valueChanged: Heard = null
  done: (() => void) | null = null

  apply(speed: number, stepChanged: Heard, valueChanged: Heard = null, done: (() => void) | null = null): void {
    this.currentSpeed = this.currentValue = this.currentStep = 0
    this.totalValue = 0n
    this.currentTop = this.getTopValue(0)
    Object.assign(this, { originalSpeed: speed, stepChanged, valueChanged, done, started: true })
    this.draw()
  }
  /** Whole and not below 0: a number, or digits. */
  addProgress(amount: number | string): void {
    this.started = true
    this.totalValue += big(amount)
    const gap = Number(this.totalValue) - this.currentValue
    const speed = gap > 0 ? Math.max(this.originalSpeed, gap / CATCHES_UP) : 0
    this.currentSpeed = gap > 0 ? Math.max(this.currentSpeed, speed) : 0
  }
  getTopValue(value: number): number {
    return gb.Database.mowang.getTopValue(value)
  }
  getBottomValue(value: number): number {
    return gb.Database.mowang.getBottomValue(value)
  }

  override onDisable(): void {
    this.started = false
  }
  override update(dt: number): void {
    if (!this.started) return
    this.currentValue += this.currentSpeed * dt
    const total = Number(this.totalValue)
    if (this.currentValue >= total) {
      this.currentSpeed = 0
      this.currentValue = total
      this.started = false
      this.done?.()
    }
    this.checkStep()
    this.draw()
    this.valueChanged?.(this.currentValue)
  }
  private checkStep(): void {
    const top = this.getTopValue(this.currentValue)
    if (top === this.currentTop) return
    this.currentTop = top
    this.currentStep = gb.Database.mowang.getStep(this.currentValue)
    this.stepChanged?.(this.currentStep)
  }

  private draw(): void {
    const { currentValue: value, totalValue } = this
    const isThere = value === Number(totalValue)
    this.child('Value').get(Label)!.text = kv.util.numberWithCommas(`${isThere ? totalValue : big(Math.ceil(value))}`)
    const bottom = this.getBottomValue(value)
    const fill = kv.util.clampNumber((value - bottom) / (this.getTopValue(value) - bottom), 0, 1)
    const bar = this.child('Progress')
    bar.get(Sprite)!.fill = fill
    this.child('Thumb').x = bar.x + bar.w * fill // its left end is its place
  }
  private child(name: string): Node {
    return this.node.find(name)!
  }
}
register({ MoWangProgress })
