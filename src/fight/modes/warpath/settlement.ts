/*
 * Settles one warpath level in three steps: `record` gathers the fight's id, result and payload,
 * `send` passes them to the service, and `show` presents the answer. Whether it reads as a victory
 * depends on the recorded `win`, not on the reply.
 */
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { revealPets } from '#game/ui/revealPets'
import type { Answer, Ask } from '#shared/commands'
import type { Settlement } from '../FightMode'
import type { WarpathSettleArgs } from './WarpathSettleView'

type Ended = Answer<'warpath_end_fight'>

/** Each level is settled by itself. */
export const settlement: Settlement<Ask<'warpath_end_fight'>, Ended> = {
  failure: '征战结算失败',
  record: ({ logic }, win) => ({ id: gb.warpathLogic.fightId, win, payload: logic.generatePayload() }),
  send: ({ id, win, payload }) => gb.Protocol.warpathEndFight(id, win, payload),
  async show(reply, { win }) {
    // Awaited, so that the result view opens only after this has finished.
    await revealPets(reply.new_model_data.datas)
    return showResult(reply, win)
  },
}

/** `closed` runs when the player has seen it. */
export function showResult({ rewards }: Ended, win: boolean, closed?: () => void): Promise<unknown> {
  // Without `sweep`, the view hides its sweep line.
  const result: WarpathSettleArgs = { vitory: win, rewards }
  return kv.ui.show(kv.ui.view, 'Fight/UI/Views/WarpathSettleView', 'WarpathSettleView', result, closed)
}
