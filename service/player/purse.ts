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

/** A video was watched: what the answer says is left today holds for the VIP level that it may bring. */
export function countVideo(call: Call): void {
  call.me.ad_cnt++
  earnVip(call)
}
export function earnVip({ me, tables }: Call): void {
  const earned = tables.rows('vip').findLast(row => me.login_days >= row.login_days && me.ad_cnt >= row.ad_cnt)!
  me.misc.vip.level = Math.max(me.misc.vip.level, earned.level) // the top level is also for sale
}
