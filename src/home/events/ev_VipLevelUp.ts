import { kv } from '#framework/kv'
import { EventManagerType, SaveKey } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { EventBase } from './EventBase'

/** A new VIP level, wherever the player is. */
export class ev_VipLevelUp extends EventBase {
  private _inited = false

  private get told(): number {
    return kv.storage.get(SaveKey.LAST_VIP_LEVEL) ?? 0
  }
  private set told(level: number) {
    kv.storage.set(SaveKey.LAST_VIP_LEVEL, level)
  }

  override getType(): EventManagerType {
    return EventManagerType.VIP_LEVEL_UP
  }
  override onLogined(): void {
    if (!(this.told > 0)) this.told = gb.memory.vipLevel
    this._inited = true
  }
  override canExecute(): boolean {
    return this._inited && gb.memory.vipLevel > this.told
  }

  override async execute(): Promise<void> {
    const levels = { fromLevel: this.told, toLevel: gb.memory.vipLevel }
    this.told = levels.toLevel
    await gone(await kv.ui.show(kv.ui.loading, 'Home/Popup/VipResult', 'VipResult', levels))
  }
}
