import type { PassState, PassTask, Sec } from '#shared/player'
import type { RewardEntry } from '#shared/reward'
import type { Row } from '../../data/columns'
import type { Call } from '../Call'
import { messages } from '../messages'
import { beginOf, dayOf, periodEnd } from './days'
import { addMedals, countOpen, VIDEO } from './pass'
import { hasPassed } from './progress'
import { counted } from './progressCounts'
import { merged } from './rewards'

const SEASON = 30 // days
const LEVEL_PRICE = 100 // diamonds
const KEPT = 2 // passes of other seasons
const SURE = 600 // seconds into a season until the last one is paid: the clock may have been wrong
const WEEK = 7 // days until the long tasks change
const AT_ONCE = 3 // the last one is only for those who paid, or watch a video

type Kind = 'daily_tasks' | 'season_tasks'
const isLong = ({ medal }: Row<'tzjq_task'>) => medal > 10

/**
 * Gives each season a pass of its own. Passes are kept a while: a clock that was ahead for a moment must not cost the
 * player his, and one that was set back changes nothing.
 */
export function renewSeason(call: Call): void {
  const { me, srv, now, tables } = call
  const end = periodEnd(now, SEASON, tables)
  if (!me.tzjq.entry) return
  if (me.tzjq.season_end === end) {
    if (now - srv.passSince >= SURE) for (const pass of srv.passes) if (pass.season_end < end) payLeft(call, pass)
    return
  }
  const known = srv.passes.find(pass => pass.season_end === end)
  if (!known && now < me.tzjq.season_end) return
  srv.passSince = now
  const others = srv.passes.filter(pass => pass !== known)
  srv.passes = [...(me.tzjq.season_end ? [me.tzjq] : []), ...others].slice(0, KEPT)
  me.tzjq = known ?? newSeason(call, end)
}

/** What was reached in the ended season and not taken comes by letter, one for each track: both would be too much. */
function payLeft({ srv, tables }: Call, pass: PassState): void {
  for (const track of ['l', 'h'] as const) {
    const rewards: RewardEntry[] = []
    for (const state of pass.reward_states) {
      if (state[track] !== 2) continue
      state[track] = 3
      const row = tables.row('tzjq_reward', state.lv)
      if (row) rewards.push(track === 'l' ? row.normal_reward : row.active_reward)
    }
    const uid = `p${pass.season_end}${track}`
    if (rewards.length) srv.letters.push({ uid, desc: messages.passEnded, rewards: merged(rewards) })
  }
  countOpen(pass)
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
    reward_states: tables
      .rows('tzjq_reward')
      .map(({ level }) => ({ lv: level, h: level ? 0 : VIDEO, l: level ? 0 : 2 })),
    reward_red: 1,
    daily_tasks: [],
    season_tasks: [],
    daily_up_time: 0,
    season_up_time: 0,
    season_end,
  }
}

/** Renews the tasks of the challenge pass, and rewards those that have come to their end meanwhile. */
export function renewTasks(call: Call): void {
  const { me, now, tables } = call
  const pass = me.tzjq
  if (!pass.entry) return
  const day = dayOf(now, tables)
  const tomorrow = beginOf(day + 1, tables)
  const nextWeek = periodEnd(now, WEEK, tables)
  if (pass.daily_up_time !== tomorrow) {
    pass.daily_up_time = tomorrow
    deal(call, 'daily_tasks', day)
  }
  if (pass.season_up_time !== nextWeek) {
    pass.season_up_time = nextWeek
    deal(call, 'season_tasks', nextWeek / 86400 / WEEK)
  }
  for (const task of [...pass.daily_tasks, ...pass.season_tasks]) advance(call, task)
}

/** Today's tasks and tomorrow's, which wait as question marks. Everybody has the same. */
function deal(call: Call, kind: Kind, period: number): void {
  const { me, srv, tables } = call
  const all = tables.rows('tzjq_task').filter(row => isLong(row) === (kind === 'season_tasks'))
  if (!all.length) return
  const first = Math.floor(period) * AT_ONCE
  const name = (place: number) => `${kind === 'daily_tasks' ? 'd' : 's'}${first + place}`
  const known = new Map(me.tzjq[kind].map(task => [task.uid, task]))
  me.tzjq[kind] = Array.from({ length: 2 * AT_ONCE }, (_, place): PassTask => {
    const uid = name(place)
    const next = place >= AT_ONCE
    const before = known.get(uid)
    if (before && !before.next && !next) return before // a clock was wrong for a moment
    const row = all.at((first + place) % all.length)!
    if (!next) srv.passBase[uid] = counted(call, row.type)
    const zs = place % AT_ONCE === AT_ONCE - 1
    const lock = zs && !me.tzjq.is_active
    return { uid, id: row.id, cnt: 0, state: 0, open: 0, medal: row.medal, next, zs, lock, new: !next }
  })
  const kept = [me.tzjq, ...srv.passes].flatMap(pass => [...pass.daily_tasks, ...pass.season_tasks])
  const uids = new Set(kept.map(({ uid }) => uid))
  for (const uid of Object.keys(srv.passBase)) if (!uids.has(uid)) delete srv.passBase[uid]
  me.tzjq.task_new = [...me.tzjq.daily_tasks, ...me.tzjq.season_tasks].filter(task => task.new).length
}

function advance(call: Call, task: PassTask): void {
  const { me, srv, tables } = call
  if (task.next || task.state) return
  const row = tables.row('tzjq_task', task.id)!
  if (me.tzjq.is_active) task.lock = false
  if (!hasPassed(me, [row.unlock_chapter, row.unlock_wave])) task.open = 1
  else task.open = me.tz_cnt < row.unlock_challenge ? 2 : 0
  if (task.lock || task.open) return
  task.cnt = Math.min(row.require, counted(call, row.type) - (srv.passBase[task.uid] ?? 0))
  if (task.cnt < row.require) return
  task.state = 1
  addMedals(call, task.medal)
}
