import { kv } from '#framework/kv'
import { EventManagerType, UnlockSystemType as System } from '#game/constants'
import { gb } from '#game/gb'
import { EventBase } from './EventBase'
import { announce } from './unlocks'

/** Something new is open to the player. */
export class ev_UnlockSystem extends EventBase {
  /** Since the log-in. The service counts some of them only when the player has followed the guide. */
  private readonly told = new Set<System>()

  override getType(): EventManagerType {
    return EventManagerType.UNLOCK_SYSTEM
  }
  override onLogined(): void {
    this.told.clear()
  }
  override canExecute(): boolean {
    if (!this.isAtChapter() || !kv.custom.pageChallenge || gb.MiscHelper.isPopupShowing()) return false
    return this.getUnlockType() !== System.NONE
  }
  getUnlockType(): System {
    return openSystems().find(type => !this.told.has(type) && !gb.memory.isSysUnlockPoped(type)) ?? System.NONE
  }

  override async execute(): Promise<void> {
    await this.readyToOpen('UnlockSystem')
    const type = this.getUnlockType()
    if (!this.canExecute()) return
    this.told.add(type)
    await announce(type)
    if (!this.isAtHome()) this.told.delete(type) // who has begun a fight instead was led nowhere
  }
}

/** The most important first. */
function openSystems(): System[] {
  const { memory, petLogic, MiscHelper } = gb
  const isWaiting = (talent: string) => {
    const { usable = false, level = 0 } = memory.findTalent(talent) ?? {}
    return usable && level <= 0
  }
  const activities = (memory.activityData.list ?? []).filter(({ lock }) => !lock)
  return [
    ...(memory.xrcj?.entry ? [System.NEWBIE_ACHIEVE] : []),
    ...(memory.tiaozhanJinquan?.entry ? [System.TZJQ] : []),
    ...(isWaiting('1') ? [System.TALENT_1] : []),
    ...(isWaiting('2') ? [System.TALENT_2] : []),
    ...activities.map(({ id }) => MiscHelper.ActivityToUnlockType(id)),
    ...(petLogic.isUnlocked() ? [System.PET, System.SHOP_EGG, System.PET_TAB] : []),
  ]
}
