import { type Component, register, Sprite, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import type { TzjqTaskChange } from '#game/ui/passChanges'

const APART = 0.4 // seconds between two rows
const RUN = 0.6

/** How far one task has come: its count runs, and a finished one turns gold. */
export class JinquanNoticeTask extends UIBase {
  /** At once. Without a task the row stays blank. */
  draw(change?: TzjqTaskChange): void {
    latest(this)
    this.node.active = true
    this.node.opacity = change ? 255 : 0
    if (!change) return
    const isDone = this.drawTask(change)
    this.drawCount(change, change.to)
    this.drawGain(change)
    this.widen(isDone ? 1 : 0)
    this.part('Tick').active = isDone
  }

  /** As the row of that place on the page; settles when all has been seen. */
  async animate(place: number, change?: TzjqTaskChange): Promise<void> {
    const mine = latest(this)
    this.node.opacity = 0
    if (!change) return
    await wait(this, APART * place)
    if (!mine() || !this.isValid) return
    const isDone = this.drawTask(change)
    this.part('Tick').active = this.part('Work/Gain').active = false
    this.node.opacity = 1
    tween(this.node).to(RUN, { opacity: 255 }, 'quadIn').start()
    this.widen(0)
    const step = (k: number) => {
      if (!mine()) return
      this.drawCount(change, change.from + k * (change.to - change.from))
      if (isDone) this.widen(k)
    }
    step(0)
    await tween(this.node).to(RUN, {}, 'quadInOut', step).start().done
    if (!mine() || !this.isValid) return
    this.drawGain(change)
    this.part('Tick').active = isDone
  }

  /** True for a finished one. */
  private drawTask({ id, to }: TzjqTaskChange): boolean {
    const row = gb.Database.tzjq_task.need(id)
    this.getChildComponent('Image', Sprite).frame = `Textures/Home/TzjqTask/${row.image}`
    this.write('Desc', kv.localization.chooseCell(row, 'desc'))
    this.write('Count', row.medal)
    return to >= row.require
  }
  private drawCount({ id }: TzjqTaskChange, count: number): void {
    const { require } = gb.Database.tzjq_task.need(id)
    const bar = this.part('Work/Bar')
    bar.get(Sprite)!.fill = Math.min(1, count / require)
    bar.get(MultiStateNode)!.setState(Math.floor(count) >= require ? 1 : 0)
    this.write('Work/Label', `${Math.floor(count)}/${require}`)
  }
  private drawGain({ from, to }: TzjqTaskChange): void {
    this.part('Work/Gain').active = true
    this.write('Work/Gain', `+${to - from}`)
  }
  /** The gold ground, from its middle outwards. */
  private widen(share: number): void {
    const light = this.part('Highlight')
    light.active = share > 0
    light.scaleX = share
  }
}
register({ JinquanNoticeTask })

const wait = (component: Component, seconds: number) =>
  new Promise<void>(done => (seconds ? component.scheduleOnce(done, seconds) : done()))
