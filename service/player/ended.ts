import type { Info } from '#shared/commands/Command'
import type { Call } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'

/** The last settled fight of each kind, by the command that settles it. */
export type Ended = Record<string, { id: string; answer: object }>

/**
 * Settles the fight that is open. A client may ask for one that is over: its page was closed before the answer came. It
 * hears the same, and gets nothing more. Without an id the open one is meant.
 */
export function settleOnce<T extends object>(
  { srv, changes }: Call,
  kind: string,
  open: { id: string } | undefined,
  id: string | undefined,
  settle: () => T,
): Info & T {
  if (open && (!id || id === open.id)) srv.ended[kind] = { id: open.id, answer: settle() }
  else if (!id || srv.ended[kind]?.id !== id) refuse(messages.noFight)
  return { info: changes, ...(srv.ended[kind]!.answer as T) }
}
