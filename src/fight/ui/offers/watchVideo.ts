import type { AdReason } from '#app/telemetry/AdReason'
import type { Behavior } from '#app/telemetry/Behavior'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

const LONGEST = 90 // s

/** True when the player has earned what the video was for. A host that never tells how it ended holds up no fight. */
export const watchVideo = (reason: AdReason, branch: Behavior): Promise<boolean> =>
  Promise.race([gb.SDKHelper.playVideoAd(reason, branch), kv.util.delay(LONGEST).then(() => false)])
