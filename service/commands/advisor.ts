import type { RewardBox } from '#shared/reward'
import type { CommandRows } from '../commands'
import { levelUpPresent } from '../config'
import { messages } from '../messages'
import { advisorLevel, levelRewards } from '../player/levels'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { flag, idOf, maybe, whole } from '../schema'

/** The first box of all: the guides at home go on with this hero and these cards. */
const firstBox: RewardBox = {
  id: '1001',
  rewards: [
    { type: 'hero', id: '05', cnt: 1 },
    { type: 'hero_card', id: '02', cnt: 10 },
  ],
}

export const commands: CommandRows = {
  query_level_rewards: { ask: {}, does: levelRewards },
  get_level_rewards: {
    ask: { level: whole(1, 1000), hero_id: maybe(idOf('hero'), '') },
    does(call, { level, ...choice }) {
      const { state } = levelRewards(call).find(row => row.level === level) ?? refuse(messages.badRequest)
      if (state !== 1) refuse(state === 2 ? messages.taken : messages.nothingToTake)
      call.srv.levelRewards.push(level)

      const reward = call.tables.row('junshi_level', level)!.level_reward!
      const level_rewards = levelRewards(call)
      if (reward.id === firstBox.id && !call.me.newbie.data['nb_hero'] && !call.srv.once['first_box']) {
        call.srv.once['first_box'] = true
        grant(call, firstBox.rewards)
        return { info: call.changes, rewards: [reward], boxes: [firstBox], level_rewards, force_hero_id: '05' }
      }
      return { info: call.changes, ...grant(call, [reward], choice), level_rewards }
    },
  },

  // a present for every level since the last one that was taken
  junshi_up_level_query: {
    ask: {},
    does: call => ({ level: advisorLevel(call), rewards: levelUpRewards(advisorLevel(call) - call.srv.levelPaid) }),
  },
  junshi_up_level_get: {
    ask: { is_ad: flag },
    does(call, { is_ad }) {
      const levels = advisorLevel(call) - call.srv.levelPaid
      if (levels <= 0) refuse(messages.nothingToTake)
      call.srv.levelPaid += levels
      if (is_ad) call.me.ad_cnt++
      return { info: call.changes, rewards: grant(call, levelUpRewards(is_ad ? levels * 2 : levels)).rewards }
    },
  },

  junshi_del_bright: { ask: {}, does: ({ me }) => void (me.junshi.bright = false) },
}

const levelUpRewards = (levels: number) => levelUpPresent.map(reward => ({ ...reward, cnt: reward.cnt * levels }))
