import type { PlayerInfo } from '#shared/player'
import type { RewardEntry, RewardKind } from '#shared/reward'
import type { Call } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { speciesOf } from '../player/items'
import { ownedHero } from '../player/prizes'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, type Field, type Fields, free, idOf, maybe, oneOf, readAsk, record, text, whole } from '../schema'

const amount = whole(-1e9)

/** What can be granted, with the ids that it may have. */
const ids: { [K in RewardKind]?: Field<string> } = {
  ...Object.fromEntries(
    ['gold', 'diamond', 'exp', 'tili', 'jingshi', 'xinghun', 'medal'].map(type => [type, () => '']),
  ),
  hero: idOf('hero'),
  hero_card: idOf('hero'),
  skill: idOf('junshi_skill'),
  rune: idOf('rune'),
  pet: idOf('pet'),
  item: idOf('item'),
  frame: idOf('head_frame'),
  warpath_coin: () => '',
}

const granted: Field<RewardEntry> = (value, tables) => {
  const reward = record<RewardEntry>({
    type: oneOf(...(Object.keys(ids) as RewardKind[])),
    id: maybe(text(), ''),
    cnt: whole(1),
    grade: maybe(whole(1, 6)),
    sub_grade: maybe(whole(0, 2)),
    level: maybe(whole(1, 60)),
  })(value, tables)
  const most = reward.type === 'item' || reward.type === 'pet' ? 100 : 1e9 // boxes and pets are made one by one
  return { ...reward, id: ids[reward.type]!(reward.id, tables), cnt: whole(1, most)(reward.cnt, tables) }
}

/** One row for each thing that a tester may ask for, always of the own player. */
const grants = {
  get_init_data: ask({}, ({ me, srv }) => ({ time_delta: srv.delta, tz_cnt: me.tz_cnt })),
  add_gold: more('gold'),
  add_diamond: more('diamond'),
  add_exp: more('exp'),
  add_tili: more('tili'),
  add_jingshi: more('jingshi'),
  add_xinghun: more('xinghun'),
  add_medal: more('medal'),
  add_hero: more('hero'),
  add_hero_card: more('hero_card'),
  add_junshi_skill: more('skill'),
  add_rune: more('rune'),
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
  // what the player would choose is drawn
  add_reward: ask({ reward: granted }, (call, { reward }) => {
    const item = call.tables.row('item', reward.id) ?? {}
    return grant(call, [reward], { hero_id: ownedHero(call), pet_id: speciesOf(call, item)[0] ?? '' })
  }),
  reset_maze: ask({}, ({ me, srv }) => {
    delete srv.maze
    const maze = me.activity.list.find(({ id }) => id === 'mgtx')!
    maze.remain = maze.max
  }),
}

export const commands: Commands = {
  test: asks({ api: text(), player_id: maybe(text()), args: free() }, (call, { api, args }) => {
    if (!call.settings.tests || !Object.hasOwn(grants, api)) refuse(messages.unknownCommand)
    return { info: call.changes, ...grants[api as keyof typeof grants](call, args) }
  }),
}

function ask<T>(fields: Fields<T>, does: (call: Call, args: T) => object | void) {
  return (call: Call, args: unknown) => does(call, readAsk(fields, args, call.tables))
}

/** Counts may be negative; what the player holds never is. */
function more(type: RewardKind) {
  return ask({ config_id: ids[type]!, cnt: maybe(amount, 1) }, (call, { config_id: id, cnt }) => {
    const change = Math.max(cnt, -held(call.me, type, id))
    if (change) grant(call, [{ type, id, cnt: change }])
  })
}

function held(me: PlayerInfo, type: RewardKind, id: string): number {
  if (type === 'exp') return me.junshi.exp
  if (type === 'medal') return me.tzjq.medal
  if (type === 'hero_card') return me.hero.list.find(hero => hero.id === id)?.cnt ?? 0
  if (type === 'skill') return me.junshi.skills.find(skill => skill.id === id)!.cnt
  if (type === 'rune') return me.junshi.runes.find(rune => rune.id === id)?.level ?? 0
  const own: unknown = me[type as keyof PlayerInfo]
  return typeof own === 'number' ? own : 0
}
