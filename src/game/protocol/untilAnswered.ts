import { kv } from '#framework/kv'

const PAUSE = 0.5 // seconds

/**
 * Sends a command again as long as its answer gets lost with the connection. Null when the service refuses, or when it
 * isn't wanted any more. Only for commands that the service does once, however often it is asked.
 */
export async function untilAnswered<T>(send: () => Promise<T | null>, isWanted: () => boolean): Promise<T | null> {
  for (;;) {
    const wasConnected = kv.network.isWsConnected()
    const reply = await send()
    const isRefused = wasConnected && kv.network.isWsConnected()
    if (reply || isRefused || !isWanted()) return reply
    await kv.util.delay(PAUSE)
  }
}
