import type { NetSyncEntity } from '../entity/NetSyncEntity'

export type ShieldUpdate = (shield: Shield) => void

/** Absorbs harm before hit points do. A negative value absorbs everything, a negative duration never ends. */
export class Shield {
  maxValue: number
  maxDuration: number
  constructor(
    public value: number,
    public target: NetSyncEntity,
    public duration: number,
    public effectName = '',
    public effectComp = '',
    public updateCb: ShieldUpdate | null = null,
  ) {
    this.maxValue = value
    this.maxDuration = duration
  }
}
