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
    const isFree = this._inited && this.isAtHome() && !this.getRunning()
    if (id === EventId.BEFORE_PLAYER_DATA_CHANGE && isFree) this.cachedLevel = gb.memory.level
  }
  override canExecute(): boolean {
    const hasRisen = this._inited && this.cachedLevel < gb.memory.level
    return hasRisen && this.isAtChapter() && this.hasPopup('JunshiUpgradeNotice')
  }

  override async execute(): Promise<void> {
    this.cachedLevel = gb.memory.level
    const risen = await gb.Protocol.upLevelQuery()
    if (risen) await gone(await openPopup('JunshiUpgradeNotice', risen))
  }
}
