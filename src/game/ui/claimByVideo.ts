import type { AdReason } from '#app/telemetry/AdReason'
import type { Behavior } from '#app/telemetry/Behavior'
import { gb } from '#game/gb'

/**
 * A video first, then the command that claims what it was for. Null when the player didn't see it to its end or the
 * service refused; he has been told why. Bind it with `onTap`, so that a second tap asks for nothing.
 *
 *   const answer = await claimByVideo(AdReason.TILI_DIALOG, Behavior.TILI_DIALOG, () => gb.Protocol.lackAdTili())
 *   if (answer) await receive(answer)
 */
export async function claimByVideo<T>(
  reason: AdReason,
  branch: Behavior | '',
  claim: () => Promise<T | null>,
): Promise<T | null> {
  return (await gb.SDKHelper.playVideoAd(reason, branch)) ? claim() : null
}
