import type { Commands } from '../commands'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { asks, free, map, maybe, oneOf, whole, word } from '../schema'

/** Talents by the system whose announcement opens them. */
const TALENTS: Record<number, string> = { 2: '1', 3: '2' }
const FLAGS = 100 // of the tutorial; the game knows far fewer

export const commands: Commands = {
  heartbeat: ({ now }) => ({ time: now * 1000 }),
  get_my_info: ({ me }) => me,

  // a step never falls, and a flag once set stays
  set_newbie_data: asks(
    {
      step: oneOf(1, 2, 10, 12),
      sub_step: whole(0, 100),
      data: maybe(map(word(/^[a-z][a-z0-9_]{0,30}$/), oneOf<true | 1>(true, 1)), {}),
    },
    ({ me: { newbie } }, { step, sub_step, data }) => {
      if (step >= newbie.step) Object.assign(newbie, { step, sub_step })
      Object.assign(newbie.data, data)
      if (Object.keys(newbie.data).length > FLAGS) refuse(messages.badRequest)
    },
  ),
  set_sys_unlocked: asks({ type: whole(1, 15) }, ({ me: { misc, junshi } }, { type }) => {
    if (!misc.unlock_sys.includes(type)) misc.unlock_sys.push(type)
    const talent = junshi.talents.find(({ id }) => id === TALENTS[type])
    if (talent?.usable) talent.level ||= 1
  }),
  // a new player's first start may name who invited him
  up_channel_data: asks({ channel_data: free() }, ({ me, srv, changes }, { channel_data }) => {
    const { query } = (channel_data ?? {}) as { query?: { inviter?: unknown } }
    const inviter = String(query?.inviter ?? '')
    if (/^\d{10}$/.test(inviter) && inviter !== me.player_id && !me.tz_cnt) srv.inviter ??= inviter
    return { info: changes, rewards: [] }
  }),
}
