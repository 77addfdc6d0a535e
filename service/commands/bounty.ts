import type { Call } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { settleOnce } from '../player/ended'
import { count } from '../player/progressCounts'
import { countVideo } from '../player/purse'
import { grant, multiply, some } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag, maybe, number, text } from '../schema'
import { AGAIN } from './demonKing'

const TOO_SOON = 2 // code of the reply
const PAUSE = 2 // s between two beginnings
const GOLD = 120 // minutes of idle gold for who holds out to the end
const JINGSHI = 30

export const commands: Commands = {
  sjsl_begin: asks({ unfought: flag }, (call, { unfought }) => {
    const { srv, now } = call
    const brief = call.me.activity.list.find(({ id }) => id === 'sjsl')!
    if (brief.lock) refuse(messages.locked)
    const { begun, isOpen, id } = srv.bounty ?? { begun: 0 }
    const ago = Math.abs(now - begun)
    if (ago < PAUSE) {
      call.code = TOO_SOON
      return {}
    }
    if (isOpen && (unfought || ago <= AGAIN)) return { fight_id: id }
    if (brief.remain <= 0) refuse(messages.noneToday)
    brief.remain--
    srv.bounty = { id: String(++srv.uids), begun: now, isOpen: true }
    count(call, 'entries')
    return { fight_id: srv.bounty.id }
  }),
  // for another pair of cards
  sjsl_ad_rand(call) {
    countVideo(call)
    return {}
  },
  sjsl_settle: asks({ progress: number(), fight_id: maybe(text()) }, (call, { progress, fight_id }) => {
    const { bounty } = call.srv
    return settleOnce(call, 'bounty', bounty?.isOpen ? bounty : undefined, fight_id, () => {
      count(call, 'bounties')
      const { rewards } = grant(call, worth(call, Math.min(1, progress)))
      bounty!.isOpen = false
      call.srv.doubles['bounty'] = rewards
      return { rewards }
    })
  }),
  sjsl_ad_get_multi(call) {
    call.changes.tzjq = call.me.tzjq // the result tells what has moved there
    return { info: call.changes, rewards: multiply(call, 'bounty', 'sjsl_ad_reward_times').rewards }
  },
}

/** For that share of the time. */
const worth = ({ me }: Call, share: number) => [
  ...some('gold', Math.round(share * GOLD * me.gj.gold_speed)),
  ...some('jingshi', Math.round(share * JINGSHI)),
]
