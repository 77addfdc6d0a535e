import { turnMs } from '../clocks'
import type { Buff } from './Buff'

/** The ticking grounds of one releaser under one fighter: they overlap, yet tick once. */
export class BuffArea {
  buffs: Buff[] = [] // one from each ground
  elapse = 0
  executeTimes = 0
  nextExecuteTime = 0
  constructor(public releaserEntityId: string) {}

  addBuff(buff: Buff): void {
    const old = this.buffs.find(b => b.areaEntityId === buff.areaEntityId)
    if (!old) {
      this.buffs.push(buff)
      return
    }
    old.updateDuration(buff.duration)
    old.updateLayer(buff.layer)
  }
  removeBuff({ areaEntityId }: Buff): void {
    const at = this.buffs.findIndex(b => b.areaEntityId === areaEntityId)
    if (at >= 0) this.buffs.splice(at, 1)
  }

  /** Once a turn. */
  update(): void {
    if (!this.buffs.length) return
    this.elapse += turnMs()
    if (this.elapse >= this.nextExecuteTime) this.executeOne()
  }
  executeOne(): void {
    const buff = this.buffs[0]!
    this.executeTimes++
    this.nextExecuteTime = this.executeTimes * buff.interval
    buff.hurt()
  }
}
