import { kv } from '#framework/kv'
import { EventId, EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { once } from '#game/ui/once'
import { changedTasks } from '#game/ui/passChanges'
import { isBoxOpen } from '#game/ui/rewards'
import type { InfoChange, PassState } from '#shared/player'
import { EventBase } from './EventBase'

interface Notice {
  place: string
  before: PassState
  after: PassState
  onClose?: () => void
}

const NOTICE = 'PopupJinquanTask'
const SOON = 0.05 // seconds: what has moved the tasks is shown first

/** Tasks of the challenge pass have moved. Results ask for it, and wait until it has been seen. */
export class ev_TzjqTask extends EventBase {
  snap: PassState | null = null
  params: Notice[] = []
  lock = false // a fight tells at its end

  override getType(): EventManagerType {
    return EventManagerType.TZJQ_TASK
  }
  override onLogined(): void {
    this.take()
  }
  private take(): void {
    this.snap = gb.memory.tiaozhanJinquan // changes come as new records
  }

  override onEvent(id: string, payload: unknown): void {
    if (id === EventId.SET_JQ_TASK_LOCK) this.lock = !!payload
    if (id === EventId.SNAP_JQ_TASK) this.take()
    if (id === EventId.TRY_JQ_TASK_ANIM) this.asked(payload as { place: string; onClose?(): void; tzjq?: PassState })
    if (id === EventId.BEFORE_PLAYER_DATA_CHANGE && !this.lock) this.changes(payload as InfoChange)
  }
  private asked({ place, onClose, tzjq }: { place: string; onClose?(): void; tzjq?: PassState }): void {
    const after = tzjq ?? gb.memory.tiaozhanJinquan
    if (changedTasks(this.snap, after).length) this.params.push({ place, before: this.snap!, after: after!, onClose })
    else onClose?.()
  }
  private changes({ tzjq: after }: InfoChange): void {
    const before = gb.memory.tiaozhanJinquan
    if (!changedTasks(before, after).length) return
    const place = kv.custom.home?.atMaze ? 'MigongJiemian' : 'ZhuyeQita'
    this.params.push({ place, before: before!, after: after! })
  }

  /** Last of all: what else is new after a fight would lie below it. */
  override canExecute(): boolean {
    const { loading } = kv.ui
    const isFree = kv.ui.getShowingByNode(loading).every(name => name === NOTICE)
    return this.params.length > 0 && !kv.custom.home?.atBattle && isFree && !isBoxOpen()
  }
  override async execute(): Promise<void> {
    await kv.util.delay(SOON)
    if (!this.canExecute()) return
    const { place, before, after, onClose } = this.params.shift()!
    const closed = once(onClose)
    const taskInfos = changedTasks(before, after)
    if (!taskInfos.length) return closed()
    const args = { place, taskInfos, onClose: () => closed() }
    if (!(await kv.ui.show(kv.ui.loading, `Home/Popup/${NOTICE}`, NOTICE, args))) closed()
  }
}
