import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { ProgressBar, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { claimByVideo } from '#game/ui/claimByVideo'
import { onTap } from '#game/ui/onTap'
import { goTo, passTasks } from '#game/ui/taskPlaces'
import type { PassTask } from '#shared/player'

const UPCOMING = 0

/** A task of the challenge pass. A tap leads to the place where it is done. */
export class JinquanTask extends UIBase {
  private task!: PassTask
  private isDaily = true

  override async init(): Promise<void> {
    onTap(this.node, () => this.tapped(), { silent: true, zoom: 0 })
  }

  override async show(task: PassTask, isDaily: boolean): Promise<void> {
    Object.assign(this, { task, isDaily })
    await this.checkInit()
    const { next, zs, lock, medal } = task
    const isPaid = gb.memory.tiaozhanJinquan!.is_active
    this.getChildComponent('Bg', MultiStateNode).setState(next ? UPCOMING : 1)
    this.part('Question').active = next
    for (const name of ['Image', 'Desc', 'Work']) this.part(name).active = !next
    this.part('New').active = !next && task.new
    this.part('Exclusive').active = zs && (next || lock)
    this.part('Exclusive/Icon').active = next ? !isPaid : lock
    this.part('Go').active = !next && !(zs && lock)
    this.getChildComponent('Exclusive', AdReadyRender).setRunnable(zs && !isPaid)
    this.write('Count', medal)
    if (next) return
    if (zs && lock) kv.sdk.behavior.expose(Behavior.TZJQ_UNLOCK_TASK)
    this.drawWork()
  }

  private drawWork(): void {
    const { task } = this
    const { require, image } = this.row
    this.getChildComponent('Image', Sprite).frame = `Textures/Home/TzjqTask/${image}`
    this.write('Desc', kv.localization.chooseCell(this.row, 'desc'))
    const done = Math.min(task.cnt, require)
    this.part('Work/ProgressBar').active = !task.open
    this.part('Work/Lock').active = !!task.open
    this.getChildComponent('Work/ProgressBar', ProgressBar).value = done / require
    this.write('Work/ProgressBar/Label', `${done}/${require}`)
    this.write('Work/Lock', this.lockText)
  }
  private get row() {
    return gb.Database.tzjq_task.need(this.task.id)
  }
  /** Why it can't be done yet. */
  private get lockText(): string {
    const { unlock_chapter, unlock_wave, unlock_challenge } = this.row
    const text = (id: string, ...values: number[]) => kv.util.format(kv.localization.getText(id), ...values)
    if (!this.task.open) return ''
    return this.task.open === 1
      ? text('jq_task_lock_chapter', unlock_chapter, unlock_wave)
      : text('jq_task_lock_challenge', unlock_challenge)
  }

  private tapped(): unknown {
    const { next, zs, lock, open } = this.task
    if (next) return
    if (zs && lock) return this.unlock()
    if (open) return void gb.UIHelper.showToast(this.lockText)
    return this.goThere()
  }

  private async goThere(): Promise<void> {
    const place = passTasks.get(this.row.type)
    await kv.custom.tiaozhanjinquan?.hide()
    if (place) await goTo(place)
  }

  private async unlock(): Promise<void> {
    const { task, isDaily } = this
    const { TZJQ_UNLOCK_TASK } = Behavior
    kv.sdk.behavior.click(TZJQ_UNLOCK_TASK)
    const answer = await claimByVideo(AdReason.TZJQ_UNLOCK_TASK, TZJQ_UNLOCK_TASK, () =>
      gb.Protocol.tzjqAdUnlockTask(task.uid, isDaily),
    )
    if (!answer) return
    gb.memory.refresh(answer.info)
    const tasks = gb.memory.tiaozhanJinquan![isDaily ? 'daily_tasks' : 'season_tasks']
    const unlocked = tasks.find(({ uid }) => uid === task.uid)
    if (!this.isValid || !unlocked) return
    await this.show(unlocked, isDaily)
    kv.event.emit(EventId.JQ_TASK_UNLOCKED, unlocked)
  }
}
register({ JinquanTask })
