import { isAtHome } from '#app/atHome'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import type { SettleView } from './SettleView'

type Multiplied = Answer<'fight_stage_ad_get_multi'> | null

/** Back home from a chapter that has just ended, or to what lies below a result that was shown there. */
export async function leaveSettlement(result: SettleView, multiplied: Multiplied): Promise<void> {
  gb.Fight.inst.camera?.reset()
  // after a fight, home asks for everything anew; here it hears only now what has changed
  if (isAtHome()) gb.memory.refresh(multiplied?.info ?? {})
  await gb.Fight.inst.returnHome(result, result.args.raw, multiplied)
}
