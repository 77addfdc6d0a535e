import type { PassState, Sec } from '#shared/player'
import type { Call } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { periodEnd } from './days'

const SEASON = 30 // days
const LEVEL_PRICE = 100 // diamonds

const KEPT = 2 // passes of other seasons

/**
 * Gives each season a pass of its own. Passes are kept a while: a clock that was ahead for a moment must not cost the
 * player his, and one that was set back changes nothing.
 */
export function renewSeason(call: Call): void {
  const { me, srv, now, tables } = call
  const end = periodEnd(now, SEASON, tables)
  if (!me.tzjq.entry || me.tzjq.season_end === end) return
  const known = srv.passes.find(pass => pass.season_end === end)
  if (!known && now < me.tzjq.season_end) return
  const others = srv.passes.filter(pass => pass !== known)
  srv.passes = [...(me.tzjq.season_end ? [me.tzjq] : []), ...others].slice(0, KEPT)
  me.tzjq = known ?? newSeason(call, end)
}

/** The challenge pass begins anew. */
function newSeason({ me, tables }: Call, season_end: Sec): PassState {
  return {
    ...me.tzjq,
    level: 0,
    medal: 0,
    total_medal: 0,
    final_cnt: 0,
    up_diamond: LEVEL_PRICE,
    is_active: false,
    reward_states: tables.rows('tzjq_reward').map(({ level }) => ({ lv: level, h: 0, l: level === 0 ? 2 : 0 })),
    reward_red: 1,
    season_end,
  }
}

/** Medals raise the pass; each level reached opens its free reward, and the paid one once that track is bought. */
export function addMedals({ me: { tzjq: pass }, tables }: Call, medals: number): void {
  if (!pass.entry) refuse(messages.locked)
  pass.medal += medals
  pass.total_medal += medals
  const top = tables.rows('tzjq_reward').at(-1)!.level
  const needed = () => tables.row('tzjq_reward', pass.level)!.medal
  while (pass.level < top && pass.medal >= needed()) {
    pass.medal -= needed()
    pass.level++
    const reached = pass.reward_states.find(({ lv }) => lv === pass.level)!
    reached.l = 2
    if (pass.is_active) reached.h = 2
  }
  countOpen(pass)
}

/** The paid track of this season, with all that was reached so far. */
export function openPaidTrack({ me: { tzjq: pass } }: Call): void {
  pass.is_active = true
  for (const reward of pass.reward_states) if (reward.lv <= pass.level && !reward.h) reward.h = 2
  countOpen(pass)
}

function countOpen(pass: PassState): void {
  pass.reward_red = pass.reward_states.reduce((sum, { h, l }) => sum + Number(h === 2) + Number(l === 2), 0)
}
