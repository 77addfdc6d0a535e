// The one entrance to rewarded videos.
import type { AdReason } from '#app/telemetry/AdReason'
import type { Behavior } from '#app/telemetry/Behavior'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

/** With a pass that skips videos the player is always ready. */
export const isVideoAdReady = (): boolean => gb.memory.mgg > 0 || kv.sdk.ad.isVideoReady()

/** True when the player has earned what the video was for. */
export async function playVideoAd(
  _reason: AdReason,
  branch: Behavior | '' = '',
  _silent = false,
  _blockSeconds = -1,
): Promise<boolean> {
  const { code } = await kv.sdk.ad.playVideoAd(branch)
  return code === kv.sdk.ad.AdPlayCode.OK
}
