import { isAtHome } from '#app/atHome'
import { clock } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

const SOON = 1.5 // seconds until the player reads that he has to wait
const UNSENT = 10 // seconds for a line to come that was away before: nothing has happened yet
const PATIENCE = 60 // seconds in which a fight stands still for the answer; a hidden page has none
const TRIES = 10 // lines that broke before the answer: it may be the request that breaks the service
const LOOK = 0.1 // seconds

/** The player can leave before the answer is there. A fight stands still for it. */
export const canLeave = () => isAtHome() || !!kv.custom.tiaozhanjinquan || !!kv.custom.mazePanel

/**
 * Sends a call whose answer got lost once more under its old id, as soon as the player is back on the line: the service
 * does it only once, and answers what it did. Where he can leave, that may be long after. Null when the line stays away
 * before it went out, or in a fight, and when a new log-in has begun meanwhile.
 */
export async function carryOut<T>(
  send: (callId?: string) => Promise<T | null>,
  patience?: number, // seconds, for the line and for the answer
): Promise<T | null> {
  const game = gb.StartGame.instance
  const { session } = game
  if (!session) return send()
  const { waiting } = session
  const id = Number(kv.network.newCallId())
  const began = clock.time
  const longest = patience ?? (canLeave() ? Number.POSITIVE_INFINITY : PATIENCE)
  let end = began + (patience ?? UNSENT)
  const say = (text: string) => void gb.UIHelper.showToast(kv.localization.getText(text))
  const wait = () => say('load_res_slow')
  kv.main.scheduleOnce(wait, SOON)
  waiting.add(id)
  try {
    for (let tries = 0; session === game.session && clock.time < end && tries < TRIES; await kv.util.delay(LOOK)) {
      if (!game.isOnline) continue
      end = began + longest // from now on it may be done
      if (id !== Math.min(...waiting)) continue
      const reply = await send(`${id}`)
      if (reply) return reply
      tries++
    }
    if (session === game.session) say('net_away')
    return null
  } finally {
    waiting.delete(id)
    kv.main.unschedule(wait)
  }
}
