import type { Answer, Ask, CommandName } from '#shared/commands'
import type { Info, Nothing } from '#shared/commands/Command'
import type { Call } from './Call'
import type { Fields } from './schema'

/** Without an answer the client gets the changed records alone. */
type Does<C extends CommandName> = (call: Call, ask: Ask<C>) => Info extends Answer<C> ? Answer<C> | void : Answer<C>
/** Whatever reads something of a request is made by `asks`. */
export type Commands = {
  [C in CommandName]?: Ask<C> extends Nothing ? Does<C> : Does<C> & { fields: Fields<Ask<C>> }
}

const files = import.meta.glob('./commands/*.ts', { eager: true, import: 'commands' }) as Record<string, any>

/** Every command that the service answers, by its name. It refuses all others. */
export const commands = new Map<string, Does<any> & { fields?: object }>(Object.values(files).flatMap(Object.entries))
