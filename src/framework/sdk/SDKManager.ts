import { host } from '#engine'
import { kv } from '#framework/kv'
import { Advertisement } from './Advertisement'
import { AntiAddiction } from './AntiAddiction'
import { AdPlatform, AdPlayCode } from './ads'
import { callAndroid } from './bridge'
import { Misc } from './Misc'
import { Push } from './Push'
import { User } from './User'
import { WxBehavior } from './WxBehavior'

const ANDROID_CLASS = 'com/hxkavrel/kvsdk/KvSDKWrapper'

/** By these names the native app calls back. */
const CALLBACKS = {
  onVideoCompleted: 'kv.sdk.ad.onVideoCompleted',
  onLogin: 'kv.sdk.user.onLogin',
  onShare: 'kv.sdk.user.onShare',
  onAntiAddiction: 'kv.sdk.antiAddiction.onAntiAddiction',
}

const HOST_FIELDS = ['model', 'system', 'brand', 'devicePixelRatio', 'version', 'windowWidth', 'windowHeight']

/** Purchases and recordings through the host: there are none. */
class Unavailable {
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
  readonly pay = new Unavailable()
  readonly recorder = new Unavailable()
  readonly behavior = new WxBehavior()
  readonly user = new User()
  readonly misc = new Misc()
  readonly push = new Push()
  readonly antiAddiction = new AntiAddiction()

  /** Starts the native side; may run several times. */
  initNative(): void {
    if (!kv.util.isNative()) return
    callAndroid(ANDROID_CLASS, 'init', '(Ljava/lang/String;)V', undefined, JSON.stringify(CALLBACKS))
    this.user.init()
    this.misc.init()
    this.antiAddiction.init()
  }

  /** The key to the account of a player who never logged in: unguessable, and never empty. */
  createUuid(): string {
    const id = kv.util.isNative() ? this.misc.getIdentifier() : ''
    return id || `kv${kv.util.makeLocalUUID(19)}`
  }

  setUserId(player: string): void {
    if (kv.util.isMobileApp()) callAndroid(ANDROID_CLASS, 'setUserId', '(Ljava/lang/String;)V', undefined, player)
  }

  getDeviceInfo(): DeviceInfo {
    const { os, browser } = host
    const { userAgent } = kv.util.getWindow().navigator ?? {}
    const versionOf = (name: RegExp) => userAgent?.match(name)?.[1]?.replaceAll('_', '.') ?? ''
    const info: DeviceInfo = {
      os,
      osVersion: versionOf(/(?:Android|Windows NT|Mac OS X|CPU(?: iPhone)? OS) ([\d._]+)/),
      browserType: browser,
      browserVersion: versionOf(/(?:MicroMessenger|QQBrowser|Edg|Firefox|Chrome|Version)\/([\d.]+)/),
    }
    const system = kv.util.getSystemInfoSync()
    for (const field of HOST_FIELDS) if (system[field] !== undefined) info[field] = system[field]
    return userAgent ? { ...info, userAgent } : info
  }
}
