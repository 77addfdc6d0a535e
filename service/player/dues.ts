import type { Sec } from '#shared/player'
import { rankIn } from '../bots'
import { type Call, ownStanding } from '../Call'

/** What a place was worth when a day, a season or a demon king's reign ended. It waits until the player takes it. */
export interface Due {
  of: 'day' | 'season' | 'king'
  end: Sec
  rank: number // from 0
  king?: string
}

/** The player's own, as `settlePlaces` has written it down for him; if he is the first who is back, as it still is. */
export function placeAtEnd(call: Call, of: Due['of'], ranking: readonly { id: string }[]): number {
  const { id, places } = ownStanding(call)
  return places?.[of] ?? rankIn(ranking, id)
}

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
