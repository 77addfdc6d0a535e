import { kv } from '#framework/kv'
import { EventId, EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { openPopup } from '#game/ui/openPopup'
import type { Answer } from '#shared/commands'
import { EventBase } from './EventBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    JunshiUpgradeNotice: [risen: Answer<'junshi_up_level_query'>]
  }
}

const SOON = 0.05 // seconds: the rewards that have brought the experience are shown first

/** The advisor has risen, and a reward waits. */
export class ev_JunshiLevelUp extends EventBase {
  cachedLevel = -1 // announced already
  private _inited = false

  override getType(): EventManagerType {
    return EventManagerType.JUNSHI_LEVEL_UP
  }
  override onLogined(): void {
    this.cachedLevel = gb.memory.level
    this._inited = true
  }
  /** A level that came while he looked at another tab isn't announced any more. One that waits for its turn is. */
  override onEvent(id: string): void {
    if (id !== EventId.BEFORE_PLAYER_DATA_CHANGE || !this._inited || !this.isHomeInSight()) return
    if (!this.getRunning() && !gb.MiscHelper.isPopupShowing()) this.cachedLevel = gb.memory.level
  }
  override canExecute(): boolean {
    const hasRisen = this._inited && this.cachedLevel < gb.memory.level
    if (!hasRisen || gb.MiscHelper.isPopupShowing()) return false
    return this.isAtChapter()
  }

  override async execute(): Promise<void> {
    await kv.util.delay(SOON)
    if (!this.canExecute()) return
    this.cachedLevel = gb.memory.level
    const risen = await gb.Protocol.upLevelQuery()
    if (!risen) return
    await this.readyToOpen('JunshiUpgradeNotice')
    await gone(await openPopup('JunshiUpgradeNotice', risen))
  }
}
