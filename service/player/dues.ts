import type { Sec } from '#shared/player'
import type { Call } from '../Call'
import type { Standing } from '../Standings'

/** What a place was worth when a day, a season or a demon king's reign ended. It waits until the player takes it. */
export interface Due {
  of: 'day' | 'season' | 'king'
  end: Sec
  rank: number // from 0
  king?: string
}

/**
 * The first player who is back after an end settles the places of all who aren't: from now on his fights change them.
 * `endOf` tells by its end in which ranking a player waits for his place, if he does.
 */
export function settlePlaces(
  { standings: list }: Call,
  of: Due['of'],
  endOf: (standing: Standing) => Sec | undefined,
  rankingOf: (end: Sec) => { id: string }[],
): void {
  const standings = list()
  const waiting = standings.filter(each => each.places?.[of] === undefined && endOf(each))
  for (const end of new Set(waiting.map(endOf))) {
    const ids = rankingOf(end!).map(({ id }) => id)
    for (const each of waiting) if (endOf(each) === end) each.places = { ...each.places, [of]: ids.indexOf(each.id) }
  }
}

/** The player's own; none when his standing got lost. */
export const settledPlace = ({ me, standings }: Call, of: Due['of']): number | undefined =>
  standings().find(({ id }) => id === me.player_id)?.places?.[of]

const REMEMBERED = 6 // that were taken

const keyOf = ({ of, end }: Pick<Due, 'of' | 'end'>) => `${of} ${end}`

/** Each end pays once, also when a wrong clock brings it twice. */
export function owe({ srv }: Call, due: Due): void {
  const taken = srv.taken?.includes(keyOf(due))
  if (!taken && !srv.dues?.some(each => keyOf(each) === keyOf(due))) srv.dues = [...(srv.dues ?? []), due]
}

/** It wasn't the end: the clock had been ahead. */
export function oweNoMore({ srv }: Call, of: Due['of'], end: Sec): void {
  srv.dues = srv.dues?.filter(due => keyOf(due) !== keyOf({ of, end }))
}

export const dueOf = ({ srv }: Call, kind: Due['of']): Due | undefined => srv.dues?.find(({ of }) => of === kind)

export function takeDue(call: Call, due: Due): void {
  const { srv } = call
  oweNoMore(call, due.of, due.end)
  srv.taken = [...(srv.taken ?? []), keyOf(due)].slice(-REMEMBERED)
}
