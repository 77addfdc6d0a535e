import type { Call } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'

const lacks = {
  gold: messages.lackGold,
  diamond: messages.lackDiamond,
  jingshi: messages.lackJingshi,
  xinghun: messages.lackXinghun,
  mw_blood: messages.lackBlood,
  tili: messages.lackTili,
  mgg: messages.lackPasses,
}

/** Takes it, or refuses the command. */
export function spend(call: Call, currency: keyof typeof lacks, amount: number): void {
  if (call.me[currency] < amount) refuse(lacks[currency])
  call.me[currency] -= amount
}

/** A video was watched: each brings the next VIP level nearer. */
export const countVideo = ({ me }: Call): void => void me.ad_cnt++
