/*
 * Chooses the way to a rewarded video by runtime: previews and the test channel succeed at once,
 * mini-games go through `HostVideo`, and Android goes through the native wrapper. `initiate`
 * stores the settings and starts a first load; after that `playVideoAd` guards against overlapping
 * plays and leaves the choice to `play`. A native play finishes only when the app calls
 * `onVideoCompleted`, which answers the promise waiting in `nativeCallback`. Times are in server
 * seconds.
 */
import { kv } from '#framework/kv'
import type { AdUnit } from '#shared/commands/videos'
import { Channel } from '../config/Types'
import { type AdConfig, AdPlatform, AdPlayCode, type AdPlayResult } from './ads'
import { callAndroid, isAndroid, Pending } from './bridge'
import { HostVideo } from './HostVideo'

export { AdPlatform, AdPlayCode } from './ads'

const ANDROID_CLASS = 'com/hxkavrel/kvtradplus/KvTradplusWrapper'
const GUARD = 5 // seconds; a play that never reports back blocks others for twice as long
const TEST_UNIT: AdUnit = { uid: 'kvdev', platform: AdPlatform.Preview, unitId: '', appSid: '' }
const EARNINGS = ['tpAdUnitId', 'isoCode', 'adSourceName', 'adSourceId', 'loadTime', 'ecpm', 'ecpmcny']
const NATIVE_CHANNELS: string[] = [
  Channel.Kavrel,
  Channel.TapTap,
  Channel.KuaiBao,
  Channel.GooglePlay,
  Channel.AppStore,
  Channel.HuaweiAbroad,
]

/** Videos that the player watches for a reward, from a mini-game host or from the native app. */
export class Advertisement {
  readonly AdPlatform = AdPlatform
  readonly AdPlayCode = AdPlayCode
  cfg: AdConfig | null = null

  private readonly host = new HostVideo()
  private readonly nativeCallback = new Pending<AdPlayResult>()
  private _inited = false
  private _canPlayTime = 0 // server seconds; 0 while none plays
  private _videoReady = false
  private _videoLoadTime = 0 // server seconds

  private get unit(): AdUnit | null {
    return this.cfg?.video[0] ?? null
  }

  /** Only the first call counts; `updateConfig` changes the settings later on. */
  async initiate(config: AdConfig): Promise<void> {
    if (this._inited) return
    this._inited = true
    // Must precede the check of `unit`, which reads the settings stored here. An empty id below
    // becomes undefined, so `JSON.stringify` leaves its key out.
    this.updateConfig(config)
    if (!this.isSelfNativeChannel() || !this.unit) return
    const ids = { TP_REWARDED_ID: this.unit.unitId || undefined, TP_APP_ID: this.unit.appSid || undefined }
    callAndroid(ANDROID_CLASS, 'init', '(Ljava/lang/String;)V', undefined, JSON.stringify(ids))
  }

  updateConfig(config: AdConfig): void {
    this.cfg = config
    void this.preload()
  }

  isVideoOpen(): boolean {
    return kv.util.isPreview() || !!this.unit
  }

  isVideoReady(): boolean {
    if (kv.util.isPreview()) return true
    if (kv.util.isMiniGame()) return this._videoReady
    if (kv.config.channel === Channel.KvTest) return !!this.unit
    return this.isSelfNativeChannel() && callAndroid(ANDROID_CLASS, 'isVideoReady', '()Z', false)
  }

  /** `branch` names the offer in the host's statistics. */
  async playVideoAd(branch: number | string): Promise<AdPlayResult> {
    const now = kv.main.getServerTimeS()
    // A play begun at 100 sets the mark to 105. If it never ends, a try at 109 is refused, as 4 is
    // below 5, and one at 110 goes through. A play that ends resets the mark to 0 and frees the
    // way at once.
    if (this._canPlayTime && now - this._canPlayTime < GUARD) return { code: AdPlayCode.AlreadyPlay, unit: null }
    this._canPlayTime = now + GUARD
    const result = await this.play(branch)
    this._canPlayTime = 0
    return result
  }

  private async play(branch: number | string): Promise<AdPlayResult> {
    if (kv.util.isPreview() || kv.config.channel === Channel.KvTest) return { code: AdPlayCode.OK, unit: TEST_UNIT }
    const { unit } = this
    if (!unit) return { code: AdPlayCode.NoAd, unit }
    if (kv.util.isMiniGame()) return this.host.play(unit, branch)
    if (!isAndroid()) return { code: AdPlayCode.PlatformError, unit }
    return this.nativeCallback.wait(() => callAndroid(ANDROID_CLASS, 'showRewardedVideoAd', '()V', undefined))
  }

  tryReloadVideo(): boolean {
    // With a duration of 60 and a load begun at 1000, a call at 1059 gives false and one at 1060
    // loads again. True means only that the wait was over, not that a video is ready.
    if (kv.main.getServerTimeS() - this._videoLoadTime < (this.cfg?.duration ?? 0)) return false
    void this.preload()
    return true
  }

  isSelfNativeChannel(): boolean {
    return NATIVE_CHANNELS.includes(kv.config.channel)
  }

  /** The native app calls it at the end of a play. */
  onVideoCompleted(payload: Record<string, unknown>): void {
    const { unit } = this
    // An error outranks `rewarded`: such a play never counts as watched, whatever else the payload
    // says.
    if (payload['error']) {
      this.nativeCallback.answer({ code: AdPlayCode.PlatformError, unit })
      return
    }
    const code = payload['rewarded'] ? AdPlayCode.OK : AdPlayCode.NotEnd
    const data = Object.fromEntries(EARNINGS.map(field => [field, payload[field]]))
    this.nativeCallback.answer({ code, unit, data })
  }

  /** Native apps load by themselves. */
  private async preload(): Promise<void> {
    if (kv.util.isPreview() || !this.unit || !kv.util.isMiniGame()) return
    // Noted before the load is awaited, so that `tryReloadVideo` counts from the start of a load,
    // even one that is still running or fails.
    this._videoLoadTime = kv.main.getServerTimeS()
    this._videoReady = await this.host.preload(this.unit)
  }
}
