import type { RewardEntry } from '#shared/reward'
import { type Call, pickWeighted } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { achievements, task } from '../player/achievements'
import { ownHero } from '../player/heroes'
import type { Choice } from '../player/items'
import { reachedChapter } from '../player/progress'
import { countVideo } from '../player/purse'
import { grant, times, unpacked } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag, idOf, maybe, text, whole } from '../schema'

const hero_id = maybe(idOf('hero'), '')
const LAST_DAY = 7 // of the check-in; it comes once

export const commands: Commands = {
  checkin_mark_poped: ({ me }) => void (me.checkin.pop = false),
  set_checkin_first_open({ me, changes }) {
    me.checkin.first = true // from now on the host may be asked to remind the player
    return changes
  },
  checkin_get_reward: asks({ is_double: flag, hero_id }, (call, { is_double, ...choice }) => {
    const { checkin } = call.me
    const at = checkin.states.indexOf(1)
    if (at < 0) refuse(messages.nothingToTake)
    checkin.states[at] = 2
    checkin.pop = false // a new day may have begun below the open calendar
    if (is_double) countVideo(call)
    return checkedIn(call, at + 1, is_double ? 2 : 1, choice)
  }),
  checkin_ad_get_again: asks({ day: whole(1, LAST_DAY - 1), hero_id }, (call, { day, ...choice }) => {
    const { checkin } = call.me
    if (checkin.states[day - 1] !== 2) refuse(messages.nothingToTake)
    checkin.states[day - 1] = 3
    countVideo(call)
    return checkedIn(call, day, 1, choice)
  }),

  set_crlb_pop: ({ me }) => void (me.misc.crlb.pop = true),
  get_crlb_rewards(call) {
    const { crlb } = call.me.misc
    if (crlb.got) refuse(messages.taken)
    if (!crlb.et || call.now < crlb.et) refuse(messages.nothingToTake)
    crlb.got = true
    return { info: call.changes, rewards: grant(call, call.tables.common('crlb_rewards')).rewards }
  },

  xrcj_query_current: call => task(call) ?? refuse(messages.nothingToTake),
  xrcj_get_reward: asks({ id: idOf('newbie_achieve'), is_ad: flag }, (call, { id, is_ad }) => {
    const done = task(call)
    if (done?.id !== id) refuse(messages.taken)
    if (done.state !== 1) refuse(messages.nothingToTake)
    call.srv.newcomer++
    if (is_ad) countVideo(call)
    const { reward } = call.tables.row('newbie_achieve', id)!
    const rewards = unpacked(grant(call, times(is_ad ? factor(call) : 1, [reward])))
    const current = task(call)
    return { info: call.changes, rewards, ...(current ? { current } : {}) }
  }),

  achieve_get_data: call => ({ list: achievements(call) }),
  achieve_get_reward: asks({ id: idOf('achievement') }, (call, { id }) => {
    const { srv, tables, changes } = call
    const state = achievements(call).find(each => each.id === id)?.state
    if (state !== 2) refuse(state === 3 ? messages.taken : messages.nothingToTake)
    srv.achieved.push(id)
    const rewards = unpacked(grant(call, [tables.row('achievement', id)!.reward]))
    srv.doubles[id] = rewards
    return { info: changes, rewards, achievements: { list: achievements(call) } }
  }),

  hd_del_bright: ({ me }) => void (me.activity.bright = false),
  hd_del_enter_red: asks({ id: maybe(text(), '') }, ({ me }, { id }) => {
    const activity = me.activity.list.find(each => each.id === id)
    if (activity) activity.red = 0
  }),

  get_share_chapter_rewards: asks({ chapter: whole(1, 1000) }, (call, { chapter }) => {
    if (chapter > reachedChapter(call.me, call.tables)) refuse(messages.chapterLocked)
    return share(call, `chapter ${chapter}`, call.tables.common('share_unlock_chapter_reward'))
  }),
  get_share_hero_rewards: asks({ hero_id: idOf('hero') }, (call, { hero_id }) => {
    if (!ownHero(call, hero_id)) refuse(messages.notOwned)
    const cnt = call.tables.common('share_new_hero_reward')
    return share(call, `hero ${hero_id}`, { type: 'hero_card', id: hero_id, cnt })
  }),
  get_share_pet_rewards: asks({ id: idOf('pet') }, (call, { id }) => {
    if (!call.me.pet.got.includes(id)) refuse(messages.notOwned)
    return share(call, `pet ${id}`, call.tables.common('share_new_pet_reward'))
  }),

  friend_query_invites: call => ({
    list: call.tables.rows('invite_reward').map(({ id }) => ({ id, state: inviteState(call, id) })),
    cnt: invited(call),
  }),
  friend_get_invite_reward: asks({ id: idOf('invite_reward'), hero_id }, (call, { id, ...choice }) => {
    const state = inviteState(call, id)
    if (state !== 1) refuse(state === 2 ? messages.taken : messages.nothingToTake)
    call.srv.once[`invite ${id}`] = true
    return { info: call.changes, ...grant(call, [call.tables.row('invite_reward', id)!.reward], choice) }
  }),
}

function checkedIn(call: Call, day: number, factor: number, choice: Choice) {
  const { rewards } = call.tables.row('checkin', day)!
  return { info: call.changes, ...grant(call, times(factor, rewards), choice) }
}

/** By how much a video multiplies a newcomer's reward. */
function factor(call: Call): number {
  const chances = Object.entries(call.tables.common('xrcj_ad_times')).map(([times, weight]) => ({ times, weight }))
  return Number(pickWeighted(call, chances).times)
}

/** Nobody can prove a share: each is paid once. */
function share(call: Call, what: string, reward: RewardEntry) {
  const mark = `share ${what}`
  if (call.srv.once[mark]) refuse(messages.taken)
  call.srv.once[mark] = true
  return { info: call.changes, rewards: grant(call, [reward]).rewards }
}

/** Players whose first start named this one. */
const invited = ({ me, standings }: Call) => standings().filter(({ inviter }) => inviter === me.player_id).length

function inviteState(call: Call, id: string): 0 | 1 | 2 {
  if (call.srv.once[`invite ${id}`]) return 2
  return invited(call) >= call.tables.row('invite_reward', id)!.need_friend ? 1 : 0
}
