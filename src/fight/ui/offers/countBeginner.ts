import { type FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

/**
 * How far players get who have settled so many fights. It goes out before a video may hold up the page, but no player
 * waits for a slow line.
 */
export async function countBeginner(step: FunnelStep | undefined, settledFights = 0): Promise<void> {
  if (step === undefined || gb.memory.getChallengedCnt() !== settledFights) return
  await Promise.race([statFunnel(step), kv.util.delay(1)])
  await kv.util.delay(0.1)
}
