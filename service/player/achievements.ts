import type { Achievement, NewcomerTask } from '#shared/commands/activities'
import type { Call } from '../Call'
import { ownHeroes } from './heroes'
import { advisorLevel } from './levels'
import { hasPassed } from './progress'
import { counted } from './progressCounts'

const BOUGHT = 2 // types of what is counted
const MAZE_CELLS = 13
const BOUNTIES = 14
const DUELS = 15

const highest = (list: readonly { level: number }[]) => Math.max(0, ...list.map(({ level }) => level))

/** How far the player has come, by the type in the achievement table. */
const reached: Record<string, (call: Call) => number> = {
  1: advisorLevel,
  2: call => ownHeroes(call).length,
  3: call => highest(ownHeroes(call)),
  4: ({ me }) => highest(me.junshi.skills),
  7: call => counted(call, BOUNTIES),
  8: ({ srv }) => srv.done['mazeFloor'] ?? 0, // the deepest
  9: call => counted(call, MAZE_CELLS),
  10: ({ me, tables }) => (me.wave >= tables.levels(me.chapter).length ? me.chapter : me.chapter - 1),
  11: ({ srv }) => srv.done['arenaWins'] ?? 0,
  12: call => counted(call, DUELS),
  18: ({ srv }) => srv.warpath?.best ?? 0,
  19: ({ me }) => me.pet.pets.length,
}

/** In the list, by state: six show at once, and what can be taken has to be among them. */
const PLACES = [1, 1, 0, 2]

export function achievements(call: Call): Achievement[] {
  const { me, srv, tables } = call
  const list = tables.rows('achievement').map(({ id, type, require, unlock_chapter, unlock_wave }): Achievement => {
    const cur = (reached[type] ?? (() => counted(call, BOUGHT)))(call)
    const isOpen = hasPassed(me, [unlock_chapter, unlock_wave])
    return { id, cur, require, state: srv.achieved.includes(id) ? 3 : !isOpen ? 0 : cur >= require ? 2 : 1 }
  })
  return list.sort((a, b) => PLACES[a.state]! - PLACES[b.state]!)
}

export const readyAchievements = (call: Call) => achievements(call).filter(({ state }) => state === 2).length

/** Newcomers have one task at a time; null after the last. */
export function task(call: Call): NewcomerTask | null {
  const row = call.tables.rows('newbie_achieve')[call.srv.newcomer]
  if (!row) return null
  const cur = counted(call, row.type)
  return { id: row.id, cur, require: row.require, state: cur >= row.require ? 1 : 0 }
}
