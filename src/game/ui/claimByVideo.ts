import type { AdReason } from '#app/telemetry/AdReason'
import type { Behavior } from '#app/telemetry/Behavior'
import { kv } from '#framework/kv'
import { SaveKey } from '#game/constants'
import { gb } from '#game/gb'
import { askOnce, letSee } from './Busy'

/**
 * A video first, then the command that claims what it was for. Null when the player didn't see it to its end or the
 * service refused; he has been told why. A refused or lost claim costs nothing: the next one for the same reason needs
 * no other video, even after the page was reloaded. One claim for a reason runs at a time, whatever popup it began in.
 *
 *   const answer = await claimByVideo(AdReason.TILI_DIALOG, Behavior.TILI_DIALOG, () => gb.Protocol.lackAdTili())
 *   if (answer) await receive(answer)
 */
export async function claimByVideo<T>(
  reason: AdReason,
  branch: Behavior | '',
  claim: () => Promise<T | null>,
): Promise<T | null> {
  const answer = await askOnce(`video ${reason}`, async () => {
    if (watched()[reason] !== gb.memory.playerId) {
      const earned = () => note(reason, gb.memory.playerId) // the page may be closed before the line is back
      if (!(await gb.SDKHelper.playVideoAd(reason, branch, false, -1, earned))) return null
      earned() // no fight waits for the answer about a pass
    }
    const answer = await claim()
    if (answer) note(reason)
    letSee()
    return answer
  })
  return answer ?? null
}

/** Players who have watched a video without getting its reward yet, by reason. */
type Watched = Partial<Record<AdReason, string>>
const watched = () => kv.storage.get<Watched>(SaveKey.WATCHED) ?? {}
const note = (reason: AdReason, player?: string) => kv.storage.set(SaveKey.WATCHED, { ...watched(), [reason]: player })
