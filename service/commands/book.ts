import type { RewardEntry } from '#shared/reward'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { countVideo } from '../player/purse'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, idOf } from '../schema'

export const commands: Commands = {
  fight_bright_tujian: asks({ monster_id: idOf('monster') }, ({ me: { tujian } }, { monster_id }) => {
    const entry = tujian.list.find(({ id }) => id === monster_id)
    if (entry) entry.state ||= 1
    return { tujian }
  }),
  tujian_get_data: ({ me }) => me.tujian,
  tujian_get_rewards: asks({ id: idOf('monster') }, (call, { id }) => {
    const { me, tables, changes } = call
    const entry = me.tujian.list.find(each => each.id === id)
    if (entry?.state !== 1) refuse(entry?.state ? messages.taken : messages.nothingToTake)
    entry.state = 2
    countVideo(call)
    const reward: RewardEntry = { type: 'diamond', id: '', cnt: tables.common('tujian_diamond') }
    return { info: changes, rewards: grant(call, [reward]).rewards }
  }),
}
