import { kv } from '#framework/kv'
import { gb } from '#game/gb'

const PATIENCE = 2 // seconds

/** Whatever it answers. Without a line the service hears of it later, but before the fight's end. */
export async function countVideo(reason: string): Promise<void> {
  const counted = gb.Protocol.incAdCnt(reason)
  if (kv.network.isWsConnected()) await Promise.race([counted, kv.util.delay(PATIENCE)])
}
