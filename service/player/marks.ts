import type { Call } from '../Call'
import { readyAchievements, task } from './achievements'
import { headsAndFrames } from './heads'
import { hasPassed } from './progress'
import { growing, hasRoomForPack, runePrice } from './runes'

/** A new tab of the advisor's page; once it was opened it is seen for good. */
export const NEW = 1
export const SEEN = 2
const [RUNES, SOULS] = [1, 2]

const SETTINGS = 0 // places in the side menu
const CHECKIN = 2
const MAIL = 5

/** The red marks that follow from the rest of the record. Others are set where something new comes. */
export function mark(call: Call): void {
  const { me, srv, settings, tables } = call
  const { junshi, activity } = me
  const runes = hasPassed(me, tables.common('unlock_rune'))
  if (runes) junshi.tab_reds[RUNES] ||= NEW
  if (junshi.soul.unlock) junshi.tab_reds[SOULS] ||= NEW
  junshi.rune_full = runes && !growing(call).length
  junshi.gift = runes && settings.payments && hasRoomForPack(call)
  junshi.fwsjhd = runes && !junshi.rune_full && me.jingshi >= runePrice(call) ? 1 : 0
  for (const soul of junshi.soul.list) {
    const isTop = !tables.row('soul_level', soul.level + 1)
    const price = isTop ? Number.POSITIVE_INFINITY : tables.row('soul_level', soul.level)!.exp
    soul.red = junshi.soul.unlock && me.mw_blood >= price ? 1 : 0
  }
  junshi.soul.red = junshi.soul.list.reduce((sum, { red }) => sum + red, 0)

  activity.red = activity.list.filter(({ lock, red }) => !lock && red).length
  me.achieve.red = me.achieve.entry ? readyAchievements(call) : 0
  const current = me.xrcj.entry ? task(call) : null
  me.xrcj = { entry: !!current, red: current?.state === 1 ? 1 : 0 }

  const { avatars, frames } = headsAndFrames(call)
  const { reds } = me.menu
  reds[SETTINGS] = [...avatars, ...frames].filter(({ red }) => red).length
  reds[CHECKIN] = me.checkin.states.includes(1) ? 1 : 0
  reds[MAIL] = srv.letters.filter(({ read }) => !read).length
  me.misc.menu = me.menu // sent in both places
}
