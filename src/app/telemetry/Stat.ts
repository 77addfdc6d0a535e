// What the client tells the service about itself: how far new players come, which videos they watch, what goes wrong.
import { clock } from '#engine'
import { kv } from '#framework/kv'
import type { AdReason } from './AdReason'
import { describeClient, ensureGetUUID, getPlayerId } from './device'
import type { FunnelStep } from './FunnelStep'

export { AdReason } from './AdReason'
export { Behavior } from './Behavior'
export { ensureGetUUID } from './device'
export { enqueueReportLog, initate, watchErrors } from './errorReports'
export { FunnelStep } from './FunnelStep'

export interface FunnelArgs {
  uuid: string
  player_id: string
  channel: string
  sub_channel: string
  platform: string
  version: string
  kind: number
  step: FunnelStep
  t: number // server's ms
  elapse: number // ms since the page was opened
  preStep: FunnelStep | -1
  delta: number // ms between the first arrivals at both steps; -1 without the former
}

const arrivals = new Map<FunnelStep, number>() // the first one at each step: `elapse`

export function getFunnelArgs(step: FunnelStep, preStep: FunnelStep | -1 = -1): FunnelArgs {
  const elapse = clock.wall() - kv.main.startTime
  if (!arrivals.has(step)) arrivals.set(step, elapse)
  const before = arrivals.get(preStep as FunnelStep)
  return {
    uuid: ensureGetUUID(),
    player_id: getPlayerId(),
    ...describeClient(),
    kind: kv.config.kind,
    step,
    t: kv.main.getServerTimeMs(),
    elapse,
    preStep,
    delta: before === undefined ? -1 : arrivals.get(step)! - before,
  }
}

export async function statFunnel(step: FunnelStep, preStep?: FunnelStep): Promise<void> {
  const args = getFunnelArgs(step, preStep)
  const { elapse, delta } = args
  kv.warn(
    delta >= 0
      ? kv.util.format('漏斗步骤：{0}，到达时间：{1}，上一步：{2}，单步时间：{3}', step, elapse, preStep, delta)
      : kv.util.format('漏斗步骤：{0}，到达时间：{1}', step, elapse),
  )
  await kv.network.requestProto('/stat_funnel_2', args)
}

const post = (path: string, body: object) =>
  void kv.network.requestProto(path, { player_id: getPlayerId(), t: kv.main.getServerTimeMs(), ...body })

/** After every attempt to play a video. */
export const statPlayAd = (reason: AdReason, code: number, ad_platform: string, uid: string, res?: unknown) =>
  post('/stat_play_ad', { reason, code, ad_platform, uid, res })

/** After a video that paid out. */
export const statAd = (reason: AdReason, ad_platform: string, uid: string) =>
  post('/stat_ad', { reason, ad_platform, uid })

/** A pass took the place of a video. */
export const statUseIgnoreAd = (reason: AdReason) => post('/stat_use_ignore_ad', { reason })

// ── for development ──

export const test = (name: string, data: unknown) => void kv.network.requestProto('/test', { name, data })

export const dumpTime = (tag: string, extra: unknown = null) =>
  test('dump_time', {
    tag,
    uuid: ensureGetUUID(),
    player_id: getPlayerId(),
    total_time: clock.time,
    time_stamp: clock.wall(),
    load_time: kv.main?._loadTime ?? -1,
    progress: kv.main?.getLoadingProgress() ?? -1,
    extra,
  })
