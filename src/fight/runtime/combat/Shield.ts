import { turnMs } from '../clocks'
import type { NetSyncEntity } from '../entity/NetSyncEntity'

export type ShieldUpdate = (shield: Shield) => void

/** Absorbs harm before hit points do. A negative value absorbs everything, a negative duration never ends. */
export class Shield {
  readonly maxValue: number
  readonly maxDuration: number
  constructor(
    public value: number,
    public target: NetSyncEntity,
    public duration: number, // fight milliseconds
    public effectName = '',
    public effectComp = '',
    public updateCb: ShieldUpdate | null = null,
  ) {
    this.maxValue = value
    this.maxDuration = duration
  }

  /** What passes. Used up exactly, the shield stays until something does. */
  damage(amount: number): number {
    if (this.maxValue < 0) return 0
    this.value -= amount
    return Math.max(0, -this.value)
  }

  /** Once a turn: it ages by asking. */
  isExpired(): boolean {
    if (this.duration < 0) return false
    this.duration -= turnMs()
    return this.duration <= 0
  }
  /** Called every turn; a callback that has done its work removes itself. */
  updateCallBack(): void {
    this.updateCb?.(this)
  }
  removeCallBack(): void {
    this.updateCb = null
  }
}
