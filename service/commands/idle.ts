import type { FastIdle } from '#shared/commands/idle'
import type { Call } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { leftToday, useToday } from '../player/days'
import { idleRewards, idleTime } from '../player/idle'
import { count } from '../player/progressCounts'
import { countVideo, spend } from '../player/purse'
import { grant, times } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag } from '../schema'

const MINUTES = 120 // that a fast claim is worth
const PRICE = 20 // diamonds: the shop asks 80 for a day of gold alone

export const commands: Commands = {
  guaji_calc_rewards(call) {
    const { gold_speed, exp_speed } = call.me.gj
    const time = idleTime(call)
    return { time, gold_speed, exp_speed, rewards: idleRewards(call, time / 60) }
  },
  guaji_get_rewards: asks({ is_double: flag }, (call, { is_double }) => {
    const { me, now, changes } = call
    const rewards = idleRewards(call, idleTime(call) / 60)
    if (!rewards.length) refuse(messages.nothingToTake)
    me.gj.bt = now
    if (is_double) countVideo(call)
    count(call, 'idleClaims')
    return { info: changes, rewards: grant(call, times(is_double ? 2 : 1, rewards)).rewards }
  }),

  guaji_query_fast: fastIdle,
  guaji_get_fast_rewards: asks({ is_diamond: flag }, (call, { is_diamond }) => {
    const rewards = idleRewards(call, MINUTES)
    if (!call.me.gj.ks) refuse(messages.locked)
    if (!rewards.length) refuse(messages.nothingToTake)
    if (is_diamond) spend(call, 'diamond', PRICE)
    else {
      useToday(call, 'fast_guaji_cnt')
      countVideo(call)
    }
    count(call, 'idleClaims')
    return { info: call.changes, rewards: grant(call, rewards).rewards, ksgj: fastIdle(call) }
  }),
}

function fastIdle(call: Call): FastIdle {
  return { minutes: MINUTES, diamond_price: PRICE, left_cnt: leftToday(call, 'fast_guaji_cnt') }
}
