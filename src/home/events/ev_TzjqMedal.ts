import { kv } from '#framework/kv'
import { EventId, EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import type { PassState } from '#shared/player'
import { EventBase } from './EventBase'

/** The medals of a fight fly into the pass bar. */
export class ev_TzjqMedal extends EventBase {
  snap: PassState | null = null
  locked = false // a fight: they fly when the player is back

  override getType(): EventManagerType {
    return EventManagerType.TZJQ_MEDAL
  }
  override onLogined(): void {
    this.take()
  }
  private take(): void {
    this.snap = gb.memory.tiaozhanJinquan // changes come as new records
  }

  override onEvent(id: string, payload: unknown): void {
    if (id === EventId.SNAP_MEDAL) this.take()
    if (id === EventId.SET_MEDAL_LOCK) this.locked = !!payload
    if (id === EventId.BEFORE_PLAYER_DATA_CHANGE && !this.locked && !this.snap) this.take()
  }

  override canExecute(): boolean {
    if (this.locked || !this.snap || !this.isAtChapter()) return false
    return !gb.MiscHelper.isPopupShowing() && !!kv.custom.pageChallenge
  }
  override async execute(): Promise<void> {
    void kv.custom.pageChallenge!.doAddMedalEffect(this.snap, gb.memory.tiaozhanJinquan)
    this.snap = null
  }
}
