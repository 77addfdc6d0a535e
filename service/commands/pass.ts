import type { Commands } from '../commands'
import { messages } from '../messages'
import { addMedals, countOpen, neededMedals, VIDEO } from '../player/pass'
import { countVideo, spend } from '../player/purse'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag, idOf, maybe, text, whole } from '../schema'

const READY = 2
const TAKEN = 3

export const commands: Commands = {
  tzjq_view_tab_task({ me: { tzjq } }) {
    tzjq.task_new = 0
    for (const task of [...tzjq.daily_tasks, ...tzjq.season_tasks]) task.new = false
  },
  // for diamonds, in spite of its name
  tzjq_ad_up_level(call) {
    const { tzjq } = call.me
    const missing = neededMedals(call) - tzjq.medal
    if (!tzjq.entry || !Number.isFinite(missing)) refuse(messages.fullLevel)
    spend(call, 'diamond', tzjq.up_diamond)
    addMedals(call, missing)
  },
  tzjq_ad_unlock_reward: asks({ level: whole(0, 1000) }, (call, { level }) => {
    const { tzjq } = call.me
    const reward = tzjq.reward_states.find(({ lv, h }) => lv === level && h === VIDEO) ?? refuse(messages.renewed)
    countVideo(call)
    reward.h = READY
    countOpen(tzjq)
  }),
  tzjq_ad_unlock_task: asks({ uid: text(), is_daily: flag }, (call, { uid, is_daily }) => {
    const tasks = call.me.tzjq[is_daily ? 'daily_tasks' : 'season_tasks']
    const task = tasks.find(each => each.uid === uid) ?? refuse(messages.renewed)
    if (!task.lock || task.next) refuse(messages.badRequest)
    countVideo(call)
    task.lock = false
  }),
  tzjq_get_reward: asks(
    { level: whole(0, 1000), is_high: flag, hero_id: maybe(idOf('hero'), '') },
    (call, { level, is_high, hero_id }) => {
      const { me, tables } = call
      const reward = me.tzjq.reward_states.find(({ lv }) => lv === level) ?? refuse(messages.badRequest)
      const track = is_high ? 'h' : 'l'
      if (reward[track] !== READY) refuse(reward[track] === TAKEN ? messages.taken : messages.nothingToTake)
      reward[track] = TAKEN
      countOpen(me.tzjq)
      const row = tables.row('tzjq_reward', level)!
      return { info: call.changes, ...grant(call, [is_high ? row.active_reward : row.normal_reward], { hero_id }) }
    },
  ),
}
