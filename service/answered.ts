import type { ServerReply } from '#shared/commands'
import type { Call } from './Call'
import type { Player } from './Player'

const KEPT = 12 // more than a client can be waiting for

/** An answer that the client may have lost. It stands in the player's file since the very step in which the deed was done. */
export interface Answered {
  id: string // of the call
  code: number
  data: object | null // without the player's records, which are told anew; null when it was nothing else
}

/** Refusals aren't kept, nor what only reads: nothing has changed, so that the same call may be looked at afresh. */
export function remember({ info, srv }: Player, id: string, { changes, code }: Call, answer: object): void {
  if (!id) return
  const data = answer === changes || answer === info ? null : withRecords(answer, { info: null, hero_data: null })
  srv.answers = [...srv.answers, { id, code, data }].slice(-KEPT)
}

/** What a call was answered that comes a second time. */
export function answered({ info, srv }: Player, id: string): ServerReply | null {
  const known = srv.answers.find(each => each.id === id)
  if (!known) return null
  const { code, data } = known
  return { code, msg: '', data: data ? withRecords(data, { info, hero_data: info.hero }) : info }
}

/** The answer with these in place of its own, where it has them. */
function withRecords(answer: object, records: object): object {
  const has = Object.entries(records).filter(([name]) => name in answer)
  return has.length ? { ...answer, ...Object.fromEntries(has) } : answer
}
