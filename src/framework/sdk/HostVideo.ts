/*
 * Wraps the callback-style video object of a mini-game host in promises. `preload` and `play` both
 * get the object from `ensure`, which hooks its close and error events to `pending` once, when it
 * is made. The result of a play therefore comes from those events, or from a rejected load or
 * show.
 */
import { kv } from '#framework/kv'
import type { AdUnit } from '#shared/commands/videos'
import { AdPlayCode, type AdPlayResult } from './ads'
import { Pending } from './bridge'

/** What a mini-game host calls a rewarded video. */
interface HostAd {
  load(): Promise<unknown>
  show(options: { branchId: number | string }): Promise<unknown>
  onClose(fn: (res?: { isEnded?: boolean }) => void): void
  onError(fn: (error: HostError) => void): void
  destroy?(): void
}
interface HostError {
  errCode?: number
  errMsg?: string
}

const NO_AD = 1004

/** The mini-game host's one video object, kept as long as the unit stays the same. */
export class HostVideo {
  private ad: HostAd | null = null
  private unit: AdUnit | null = null
  private readonly pending = new Pending<AdPlayResult>()

  /** Whether a video is ready now. */
  async preload(unit: AdUnit): Promise<boolean> {
    const ad = this.ensure(unit)
    if (!ad) {
      kv.error('create mini ad in preload failed')
      return false
    }
    try {
      await ad.load()
      return true
    } catch (error) {
      kv.error('preload video ad failed', error)
      return false
    }
  }

  async play(unit: AdUnit, branchId: number | string): Promise<AdPlayResult> {
    const ad = this.ensure(unit)
    if (!ad) return { code: AdPlayCode.PlatformError, unit }
    // Loads again before every show, even after a preload. A successful `show` answers nothing
    // yet: the promise waits for the close event, which knows whether the video was seen to its
    // end.
    return this.pending.wait(() => {
      ad.load()
        .then(() => ad.show({ branchId }))
        // hosts tell a failure through `onError` as well, but not all of them always do
        .catch(error => this.pending.answer(failure(unit, error)))
    })
  }

  private ensure(unit: AdUnit): HostAd | null {
    // Compared by `uid`, so a new settings object for the same unit keeps the loaded video. When
    // creation gave null, the next call tries again.
    if (this.ad && this.unit?.uid === unit.uid) return this.ad
    this.ad?.destroy?.()
    this.unit = unit
    const made: HostAd | null =
      kv.util.getMiniEnv()?.createRewardedVideoAd?.({ adUnitId: unit.unitId, appSid: unit.appSid }) ?? null
    this.ad = made
    // A host that passes no argument counts as not ended, so no reward is given on missing
    // information.
    made?.onClose((res = {}) => {
      this.pending.answer({ code: res.isEnded ? AdPlayCode.OK : AdPlayCode.NotEnd, unit, res })
    })
    made?.onError(error => {
      kv.error('video ad onerror', error)
      this.pending.answer(failure(unit, error))
    })
    return made
  }
}

function failure(unit: AdUnit, error: HostError): AdPlayResult {
  const none = error?.errCode === NO_AD || String(error?.errMsg).includes('no advertisement')
  return { code: none ? AdPlayCode.NoAd : AdPlayCode.PlatformError, unit, res: error }
}
