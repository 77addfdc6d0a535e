import type { RewardEntry } from '#shared/reward'
import type { Call } from '../Call'
import type { CommandRows } from '../commands'
import { messages } from '../messages'
import { reachedChapter } from '../player/progress'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { idOf, whole } from '../schema'

export const commands: CommandRows = {
  checkin_mark_poped: { ask: {}, does: ({ me }) => void (me.checkin.pop = false) },
  set_checkin_first_open: {
    ask: {},
    does({ me, changes }) {
      me.checkin.first = false
      return changes
    },
  },
  set_crlb_pop: { ask: {}, does: ({ me }) => void (me.misc.crlb.pop = true) },
  hd_del_bright: { ask: {}, does: ({ me }) => void (me.activity.bright = false) },

  get_share_chapter_rewards: {
    ask: { chapter: whole(1, 1000) },
    does(call, { chapter }) {
      if (chapter > reachedChapter(call.me, call.tables)) refuse(messages.chapterLocked)
      return share(call, `chapter ${chapter}`, call.tables.common('share_unlock_chapter_reward'))
    },
  },
  get_share_hero_rewards: {
    ask: { hero_id: idOf('hero') },
    does(call, { hero_id }) {
      if (!call.me.hero.list.some(({ id, level }) => id === hero_id && level > 0)) refuse(messages.notOwned)
      const cnt = call.tables.common('share_new_hero_reward')
      return share(call, `hero ${hero_id}`, { type: 'hero_card', id: hero_id, cnt })
    },
  },
}

/** Nobody can prove a share: each is paid once. */
function share(call: Call, what: string, reward: RewardEntry) {
  const mark = `share ${what}`
  if (call.srv.once[mark]) refuse(messages.taken)
  call.srv.once[mark] = true
  return { info: call.changes, rewards: grant(call, [reward]).rewards }
}
