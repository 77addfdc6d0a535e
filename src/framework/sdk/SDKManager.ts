import { notYet } from '../notYet'
import { AdPlatform, AdPlayCode, Advertisement } from './Advertisement'
import { AntiAddiction } from './AntiAddiction'
import { Misc } from './Misc'
import { Push } from './Push'
import { User } from './User'
import { WxBehavior } from './WxBehavior'

/** Purchases and recordings through the host: there are none. */
export class Unused {
  canUse(): boolean {
    return false
  }
}

export type DeviceInfo = Record<string, unknown>

/** Everything outside the game's own code: mini-game hosts, and the phone behind the native app. */
export class SDKManager {
  static readonly AdPlatform = AdPlatform
  static readonly AdPlayCode = AdPlayCode
  readonly ad = new Advertisement()
  readonly pay = new Unused()
  readonly recorder = new Unused()
  readonly behavior = new WxBehavior()
  readonly user = new User()
  readonly misc = new Misc()
  readonly push = new Push()
  readonly antiAddiction = new AntiAddiction()

  initNative(): void {
    notYet()
  }
  createUuid(): string {
    return notYet()
  }
  setUserId(_player: string): void {
    notYet()
  }
  getDeviceInfo(): DeviceInfo {
    return notYet()
  }
}
