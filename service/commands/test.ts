import type { RewardEntry, RewardKind } from '#shared/reward'
import type { Call } from '../Call'
import type { CommandRows } from '../commands'
import { messages } from '../messages'
import { givers, grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { type Field, type Fields, free, idOf, maybe, oneOf, readAsk, text, whole } from '../schema'

const amount = whole(-1e9)

/** One row for each thing that a tester may ask for, always of the own player. */
const asks = {
  get_init_data: ask({}, ({ me, srv }) => ({ time_delta: srv.delta, tz_cnt: me.tz_cnt })),
  add_gold: more('gold'),
  add_diamond: more('diamond'),
  add_exp: more('exp'),
  add_tili: more('tili'),
  add_jingshi: more('jingshi'),
  add_xinghun: more('xinghun'),
  add_medal: more('medal'),
  add_hero: more('hero', idOf('hero')),
  add_hero_card: more('hero_card', idOf('hero')),
  add_junshi_skill: more('skill', oneOf('1', '2', '3', '4')),
  add_rune: more('rune', text()),
  set_stage: ask({ chapter: whole(1, 1000), wave: whole(0, 1000) }, ({ me, tables }, { chapter, wave }) => {
    me.chapter = Math.min(chapter, tables.chapters)
    me.wave = Math.min(wave, tables.levels(me.chapter).length)
  }),
  add_challenge_cnt: ask({ cnt: amount }, ({ me }, { cnt }) => {
    me.tz_cnt = Math.max(0, me.tz_cnt + cnt)
    return { cnt: me.tz_cnt }
  }),
  // in seconds; the client sets its clock by the answer
  set_time_delta: ask({ delta: amount }, (call, { delta }) => {
    const time = (call.now - call.srv.delta + delta) * 1000
    call.srv.delta = delta
    return { delta, time }
  }),
  add_reward: ask({ reward: free() as Field<RewardEntry> }, (call, { reward: { type, id = '', cnt, ...more } }) =>
    type in givers || type === 'item' ? grant(call, [{ type, id, cnt, ...more }]) : refuse(messages.badRequest),
  ),
}

export const commands: CommandRows = {
  test: {
    ask: { api: text(), player_id: maybe(text()), args: free() },
    does(call, { api, args }) {
      if (!call.settings.tests || !Object.hasOwn(asks, api)) refuse(messages.unknownCommand)
      return { info: call.changes, ...asks[api as keyof typeof asks](call, args) }
    },
  },
}

function ask<T>(fields: Fields<T>, does: (call: Call, args: T) => object | void) {
  return (call: Call, args: unknown) => does(call, readAsk(fields, args, call.tables))
}

/** Counts may be negative; what the player holds never is. */
function more(type: RewardKind, config_id: Field<string> = () => '') {
  return ask({ config_id, cnt: maybe(amount, 1) }, (call, { config_id: id, cnt }) => {
    const held = (call.me as Record<string, any>)[type] ?? Number.POSITIVE_INFINITY
    grant(call, [{ type, id, cnt: Math.max(cnt, -held) }])
  })
}
