import { kv } from '#framework/kv'
import { EventId, EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import type { IdleState } from '#shared/player'
import { EventBase } from './EventBase'

const FIGHTS = 2 // beginners have enough to look at
const SOON = 0.5 // seconds: a guide may just be leading to another tab, and would lie below it

/** The idle chest fills faster from now on. */
export class ev_GuajiSpeed extends EventBase {
  cachedGuajiData: IdleState | null = null // before the gain that is still to be told

  override getType(): EventManagerType {
    return EventManagerType.GUAJI_SPEED
  }
  override onLogined(): void {
    this.cachedGuajiData = gb.memory.guajiData
  }
  override onEvent(id: string): void {
    if (id !== EventId.BEFORE_PLAYER_DATA_CHANGE) return
    if (!this.isFaster() || gb.memory.getChallengedCnt() < FIGHTS) this.cachedGuajiData = gb.memory.guajiData
  }
  /** VIP levels, which come with a notice of their own, play no part. */
  private isFaster(): boolean {
    const [before, now] = [this.cachedGuajiData, gb.memory.guajiData]
    return !!before && !!now && (now.gold_speed_nv > before.gold_speed_nv || now.exp_speed_nv > before.exp_speed_nv)
  }
  override canExecute(): boolean {
    if (!this.isFaster() || gb.MiscHelper.isPopupShowing() || gb.memory.getChallengedCnt() < FIGHTS) return false
    return this.isHomeInSight()
  }

  override async execute(): Promise<void> {
    await kv.util.delay(SOON)
    if (!this.canExecute()) return
    const { gold_speed: fromGold, exp_speed: fromExp } = this.cachedGuajiData!
    const { gold_speed: toGold, exp_speed: toExp } = gb.memory.guajiData!
    this.cachedGuajiData = null
    if (toGold <= fromGold && toExp <= fromExp) return
    const speeds = { fromGold, toGold, fromExp, toExp }
    void kv.ui.show(kv.ui.loading, 'Home/Popup/GuajiSpeedChange', 'GuajiSpeedChange', speeds)
  }
}
