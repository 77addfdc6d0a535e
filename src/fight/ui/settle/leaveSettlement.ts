import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import type { SettleView } from './SettleView'

type Multiplied = Answer<'fight_stage_ad_get_multi'> | null

/** Back home from a chapter that has just ended, or from one that was given up at home. */
export async function leaveSettlement(result: SettleView, multiplied: Multiplied): Promise<void> {
  const { raw } = result.args
  gb.Fight.inst.camera?.reset()
  if ('info' in raw) {
    await gb.Fight.inst.returnHome(result, raw, multiplied)
    return
  }
  void result.hide()
  // after a fight, home asks for everything anew; here it hears only now what giving up has changed
  gb.memory.refresh(multiplied?.info ?? {})
  await kv.custom.home?.show()
}
