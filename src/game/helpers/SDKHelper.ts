// The one entrance to rewarded videos and purchases. All of it answers, whatever happens, and tells the player why not.
import type { AdReason } from '#app/telemetry/AdReason'
import type { Behavior } from '#app/telemetry/Behavior'
import { statAd, statPlayAd, statUseIgnoreAd } from '#app/telemetry/Stat'
import { Channel, Kind, PayWay, Platform } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { type AdPlayResult, AdPlayCode as Code } from '#framework/sdk/ads'
import { DOUBLE_TAP } from '#framework/ui/UI'
import { gb } from '#game/gb'
import { canLeave } from '#game/protocol/carryOut'
import { askOnce } from '#game/ui/Busy'
import type { Answer } from '#shared/commands'
import type { AdUnit } from '#shared/commands/videos'

const LONGEST = 90 // seconds in which a host has to tell how a video ended
const PATIENCE = 12 // seconds in a fight for a pass; a line that was away before gets less
const CHECKS = { count: 30, every: 0.5 } // seconds, for a connection that the video has cost

/** With a pass that skips videos the player is always ready. */
export const isVideoAdReady = (): boolean => gb.memory.mgg > 0 || kv.sdk.ad.isVideoReady()

/**
 * True when the player has earned what the video was for; the reward itself is the caller's. `onEarned` hears of it
 * at once: the answer itself may wait for the line.
 */
export async function playVideoAd(
  reason: AdReason,
  branch: Behavior | '' = '',
  silent = false,
  blockSeconds = -1,
  onEarned = () => {},
): Promise<boolean> {
  const { ad } = kv.sdk
  if (!ad.isVideoOpen()) return refuse('common_ad_not_open')
  if (!isVideoAdReady()) {
    ad.tryReloadVideo()
    return !silent && refuse('common_ad_not_ready')
  }
  if (gb.memory.mgg > 0) return spendPass(reason, onEarned)

  const begun = kv.main.getServerTimeS()
  const { code, unit, res } = await playBlocked(branch, blockSeconds)
  const { common } = gb.Database
  if (code === Code.OK && !isTrusted() && kv.main.getServerTimeS() - begun < common.getAdMinSec()) {
    kv.error('ad_too_short', reason)
    void gb.UIHelper.showToast(kv.localization.getText('ad_time_exception'))
    return false
  }
  const { platform = 'NOPLAT', uid = 'NOUID' } = unit ?? {}
  statPlayAd(reason, code, platform, uid, res)
  if (code !== Code.OK) {
    ad.tryReloadVideo()
    return !silent && refuse(failures[code] ?? 'common_ad_not_ready', failures[code] ? '' : `,${res?.errCode}`)
  }
  if (unit) {
    void renewConfig(unit)
    statAd(reason, platform, uid)
  }
  onEarned()
  await connected()
  return true
}

const failures: Partial<Record<Code, string>> = {
  [Code.NotEnd]: 'common_ad_not_finish',
  [Code.AlreadyPlay]: 'common_ad_already_play',
  [Code.NoAd]: 'common_ad_no_ad',
  [Code.PlatformError]: 'common_ad_platform_error',
}

function refuse(textId: string, more = ''): false {
  void gb.UIHelper.showToast(kv.localization.getText(textId) + more, 1)
  return false
}

/** Nothing can be tapped while the video comes up. */
async function playBlocked(branch: Behavior | '', seconds: number): Promise<AdPlayResult> {
  const duration = seconds >= 0 ? seconds : gb.Database.common.getAdBlockDuration()
  kv.ui.setGlobalBlock(duration, kv.localization.getText('ad_blocked'))
  const silence = kv.util.delay(LONGEST).then(() => ({ code: Code.PlatformError, unit: null }))
  const result = await Promise.race([kv.sdk.ad.playVideoAd(branch), silence])
  kv.ui.setGlobalBlock(0)
  return result
}

/** Where videos end at once, because there are none. */
const isTrusted = (): boolean =>
  kv.util.isPreview() ||
  kv.config.channel === Channel.KvTest ||
  kv.config.kind === Kind.Test ||
  kv.config.platform === Platform.DevTool

async function renewConfig({ uid }: AdUnit): Promise<void> {
  const answer = await gb.Protocol.updateAdConfig(uid)
  if (answer) kv.sdk.ad.updateConfig(answer.ad)
  else kv.error('update_ad_config error')
}

/** Gives up after a while: the caller's own command then tells the player. */
async function connected(): Promise<void> {
  for (let i = 1; i < CHECKS.count && !kv.network.isWsConnected(); i++) await kv.util.delay(CHECKS.every)
}

/**
 * In place of a video. No fight waits long for its answer: it may be spent already, and brings what it was for. The second
 * of two quick taps spends none: the button waits for this one.
 */
async function spendPass(reason: AdReason, onEarned: () => void): Promise<boolean> {
  const tapped = kv.util.delay(DOUBLE_TAP)
  const spent = gb.Protocol.useIgnoreAd().then(answer => {
    if (!answer) return false
    onEarned()
    gb.memory.refresh(answer.info)
    statUseIgnoreAd(reason)
    return true
  })
  const isSpent = await (canLeave() ? spent : Promise.race([spent, kv.util.delay(PATIENCE).then(() => true)]))
  await tapped
  return isSpent
}

// ── purchases ──

export enum PurchaseCode {
  OK = 0,
  BAD_ORDER = 1, // it could not be created
  SERVER_ERROR = 2, // it was, but the service refused the rest
}
type PurchaseResult =
  | { code: PurchaseCode.OK; data: Answer<'pay_client_notify'> }
  | { code: PurchaseCode.BAD_ORDER | PurchaseCode.SERVER_ERROR; data?: undefined }

export const getDefaultPayWay = (): PayWay => PayWay.KavrelTest

/** One at a time of the same goods. No payment is taken here: the service decides what the order gives. */
export async function purchase(goodsId: string, param: object | null = null): Promise<PurchaseResult> {
  return (await askOnce(`pay ${goodsId}`, () => order(goodsId, param))) ?? { code: PurchaseCode.BAD_ORDER }
}
async function order(goodsId: string, param: object | null): Promise<PurchaseResult> {
  const created = await gb.Protocol.payCreateOrder(getDefaultPayWay(), goodsId, param)
  if (created?.code !== 0 || !created.data) return fail(PurchaseCode.BAD_ORDER, created)
  const notice = await gb.Protocol.payClientNotify(created.data.order_id, {})
  if (notice?.code !== 0 || !notice.data) return fail(PurchaseCode.SERVER_ERROR, notice)
  return { code: PurchaseCode.OK, data: notice.data }
}

type Failure = PurchaseCode.BAD_ORDER | PurchaseCode.SERVER_ERROR
function fail(code: Failure, reply: { msg?: string } | null): PurchaseResult {
  if (reply?.msg) void gb.UIHelper.showToast(reply.msg)
  return { code }
}
