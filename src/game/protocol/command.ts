// One wrapper for each command of the game channel: a row that names what is sent, and by which rule its reply is read.
//   command   what the game sends by itself: marks, settings, its own questions
//   query     what the player asked to see: without an answer he reads that he may try again
//   visit     a query to a place of fights: what he has done goes out first
//   deed      what spends, grants or changes something: done once, in turn, and answered, whatever the line does.
//             It has ten seconds to go out; then a fight waits a minute for the answer, and home as long as it takes
//     .brief    ten seconds for both: a fight that doesn't stand yet has cost nothing
//     .endless  as long as it takes for both: what a fight has brought, and whatever else would be lost
//     .each     counts each time, also while the last one waits for its answer: passes, videos, what he puts on
// Offers and results of a fight let the player go on sooner: see `Busy.waitFor`.
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { askOnce } from '#game/ui/Busy'
import type { CommandName, Commands, ServerReply } from '#shared/commands'
import type { Info } from '#shared/commands/Command'
import { carryOut } from './carryOut'
import type { Unanswered } from './unanswered'

type All = Commands & Unanswered
type Name = CommandName | keyof Unanswered
type Ask<C extends Name> = All[C]['ask']
type Answer<C extends Name> = All[C]['answer']

/**
 * - `data` (the usual one): what the service answered. A refusal is shown as a toast and gives null.
 * - `whole`: the reply itself; the caller reads its code and shows its message.
 * - `wholeUnlessRefused`: as `data`, but the reply itself when it is none.
 * Without a reply it is null everywhere: to the caller the command did nothing.
 */
type Rule = 'data' | 'whole' | 'wholeUnlessRefused'
type Result<C extends Name, R extends Rule> = R extends 'data' ? Answer<C> | null : ServerReply<Answer<C>> | null

interface Options<C extends Name, R extends Rule, D> {
  reply?: R
  /** Sent when the argument is missing. One that is true or false turns whatever is given into one of them. */
  missing?: D
  before?(): void
  /** With the answer, when there is one. */
  after?(answer: Answer<C>): void
  quiet?: boolean
  timeout?: number // ms
}

/** The arguments in the order of the request's fields. */
type Arguments<A, F extends readonly unknown[], D> = F extends readonly [infer K extends keyof A, ...infer Rest]
  ? K extends keyof D
    ? [value?: A[K], ...rest: Arguments<A, Rest, D>]
    : undefined extends A[K]
      ? [value?: A[K], ...rest: Arguments<A, Rest, D>]
      : [value: A[K], ...rest: Arguments<A, Rest, D>]
  : []

type Fields<A> = readonly (keyof A & string)[]

interface Wrap {
  /** A request that is more than its arguments has a function that makes it. */
  <C extends Name, P extends unknown[], R extends Rule = 'data'>(
    name: C,
    request: (...given: P) => Ask<C>,
    options?: Options<C, R, never>,
  ): (...given: P) => Promise<Result<C, R>>
  <
    C extends Name,
    const F extends Fields<Ask<C>> = [],
    R extends Rule = 'data',
    D extends Partial<Ask<C>> = Record<never, never>,
  >(
    name: C,
    fields?: F,
    options?: Options<C, R, D>,
  ): (...given: Arguments<Ask<C>, F, D>) => Promise<Result<C, R>>
}
type Send = (callId?: string) => Promise<ServerReply | null>

const wrap = (deliver: (send: Send, what: string) => Promise<ServerReply | null | undefined>) =>
  ((
    name: Name,
    request: string[] | ((...given: unknown[]) => object) = [],
    { reply: rule = 'data', missing = {}, before, after, quiet, timeout }: Options<any, Rule, any> = {},
  ) => {
    const fill = typeof request === 'function' ? request : (...given: unknown[]) => record(request, given, missing)
    return async (...given: unknown[]): Promise<unknown> => {
      before?.()
      const asked = fill(...given)
      const send: Send = callId => kv.network.wsCall(name, asked, false, quiet, timeout, callId)
      const reply = (await deliver(send, `${name} ${JSON.stringify(asked)}`)) ?? null
      if (rule === 'whole') return reply
      const answer = unwrapReply(reply)
      if (answer) after?.(answer as any)
      return rule === 'wholeUnlessRefused' && !reply?.msg ? reply : answer
    }
  }) as Wrap

const BRIEF = 10 // seconds; home takes no touch meanwhile
const LOOK = 0.1 // seconds

export const command = wrap(send => send())

async function ask(send: Send): Promise<ServerReply | null> {
  const reply = await send()
  if (!reply) void gb.UIHelper.showToast(kv.localization.getText('net_no_answer'))
  return reply
}
export const query = wrap(ask)

/** When the line has just come back, a result may still wait: the place would not know of it, or count the fight as lost. */
export const visit = wrap(async send => {
  while (gb.StartGame.instance.isAnswering) await kv.util.delay(LOOK)
  return ask(send)
})

const deedFor = (patience?: number) => {
  // not sent while the same is under way: who closes a popup and opens it anew would pay twice
  const once = wrap((send, what) => askOnce(what, () => carryOut(send, patience)))
  return Object.assign(once, { each: wrap(send => carryOut(send, patience)) })
}
export const deed = Object.assign(deedFor(), { brief: deedFor(BRIEF), endless: deedFor(Infinity) })

function record(fields: string[], given: unknown[], missing: Record<string, unknown>): object {
  const value = (field: string, i: number) => {
    const otherwise = missing[field]
    const own = given[i] === undefined ? otherwise : given[i]
    return typeof otherwise === 'boolean' ? Boolean(own) : own
  }
  return Object.fromEntries(fields.map((field, i) => [field, value(field, i)]))
}

/** For `after`: the player's records take the changes over at once. */
export const merge = ({ info }: Info): void => gb.memory.refresh(info)

const REFUSED = 1.2 // seconds that a refusal is shown

/** What was answered; the code plays no part. A text for the player is shown to him and gives nothing. */
export function unwrapReply<T>(reply: ServerReply<T> | null): T | null {
  if (!reply) return null
  if (reply.msg) {
    gb.UIHelper.showToast(reply.msg, REFUSED)
    return null
  }
  return reply.data ?? null
}
