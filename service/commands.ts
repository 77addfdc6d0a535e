import type { Answer, Ask, CommandName } from '#shared/commands'
import type { Info, Nothing } from '#shared/commands/Command'
import type { Call } from './Call'
import type { Fields } from './schema'

/** Without an answer the client gets the changed records alone. */
type Does<C extends CommandName> = (call: Call, ask: Ask<C>) => Info extends Answer<C> ? Answer<C> | void : Answer<C>

interface CommandRow<C extends CommandName> {
  ask: Fields<Ask<C>>
  does: Does<C>
}
/** For each command what it may ask, and what it does. One that asks nothing is a function alone. */
export type CommandRows = { [C in CommandName]?: Ask<C> extends Nothing ? Does<C> : CommandRow<C> }

const files = import.meta.glob('./commands/*.ts', { eager: true, import: 'commands' }) as Record<string, any>
const rows = Object.values(files).flatMap(Object.entries)

/** Every command that the service answers, by its name. It refuses all others. */
export const commands = new Map<string, CommandRow<any>>(
  rows.map(([name, row]) => [name, typeof row === 'function' ? { ask: {}, does: row } : row]),
)
