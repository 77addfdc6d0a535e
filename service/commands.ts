import type { Answer, Ask, CommandName } from '#shared/commands'
import type { Info } from '#shared/commands/Command'
import type { Call } from './Call'
import type { Fields } from './schema'

/** One command: what it may ask, and what it does. Without an answer the client gets the changed records alone. */
export interface CommandRow<C extends CommandName> {
  ask: Fields<Ask<C>>
  does(call: Call, ask: Ask<C>): Info extends Answer<C> ? Answer<C> | void : Answer<C>
}
export type CommandRows = { [C in CommandName]?: CommandRow<C> }

const files = import.meta.glob('./commands/*.ts', { eager: true, import: 'commands' }) as Record<string, any>

/** Every command that the service answers, by its name. It refuses all others. */
export const commands = new Map<string, CommandRow<any>>(Object.values(files).flatMap(Object.entries))
