import type { RewardEntry } from '#shared/reward'
import { rankIn } from '../bots'
import { ownStanding } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { openPayload } from '../payload'
import { briefOf, kingRanking, strike } from '../player/demonKing'
import { dueOf, takeDue } from '../player/dues'
import { settleOnce } from '../player/ended'
import { count } from '../player/progressCounts'
import { countVideo } from '../player/purse'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag, maybe, text, word } from '../schema'

/** Seconds within which the same begin is the same fight, also for a client that was opened anew meanwhile. */
export const AGAIN = 30
const SHOWN = 50
const BLOOD = '3001'
const CHAMPION = '4' // the frame around the head of who struck hardest

export const commands: Commands = {
  mowang_challenge: asks({ unfought: flag }, (call, { unfought }) => {
    const { me, srv, now } = call
    const brief = briefOf(call)
    if (brief.lock) refuse(messages.locked)
    const { attempt } = srv
    if (attempt?.end === brief.t && (unfought || Math.abs(now - attempt.begun) <= AGAIN))
      return { fight_id: attempt.id }
    if (!me.hero.groups[me.hero.cur_group]!.some(Boolean)) refuse(messages.noHeroes)
    if (brief.remain <= 0) refuse(messages.noneToday)
    brief.remain--
    srv.attempt = { id: String(++srv.uids), begun: now, end: brief.t, king: brief.mw! }
    count(call, 'entries')
    return { fight_id: srv.attempt.id }
  }),
  // the harm is more than numbers hold
  mowang_settle: asks(
    { damage: word(/^\d{1,60}$/), payload: text(100_000), fight_id: maybe(text()) },
    (call, { damage, payload, fight_id }) => {
      const { attempt } = call.srv
      return settleOnce(call, 'demonKing', attempt, fight_id, () => {
        if (!openPayload(payload, call)) refuse(messages.badFight)
        delete call.srv.attempt
        count(call, 'duels')
        return { damage, ...strike(call, attempt!, damage) }
      })
    },
  ),
  mowang_ad_get_point: asks({ uid: maybe(text(), '') }, call => {
    const brief = briefOf(call)
    if (brief.lock) refuse(messages.locked)
    countVideo(call)
    brief.remain++
  }),
  mowang_get_rank(call) {
    const all = kingRanking(call)
    const { id, name: nick, avatar: head, frame } = ownStanding(call)
    const my_info = { nick, head, frame, score: briefOf(call).dmg ?? '0' }
    return { list: all.slice(0, SHOWN).map(({ id: _, ...row }) => row), my_rank: rankIn(all, id), my_info }
  },
  mwjs_get_reward(call) {
    const due = dueOf(call, 'king')
    const { mwjs } = call.me.activity
    if (!due || !mwjs) refuse(messages.nothingToTake)
    takeDue(call, due)
    const prizes: RewardEntry[] = [{ type: 'item', id: BLOOD, cnt: mwjs.score }]
    if (mwjs.rank === 0) prizes.push({ type: 'frame', id: CHAMPION, cnt: 1 })
    return { info: call.changes, ...grant(call, prizes) }
  },
}
