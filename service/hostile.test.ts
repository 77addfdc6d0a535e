import { expect, test } from 'vitest'
import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import * as data from '../data/tables'
import { asked, begin, connect } from './client'
import { commands } from './commands'
import { messages } from './messages'

const packed = (text: string) => Lz4.compress(Utf8.encode(text))
const message = packed('{"n":"get_my_info","d":{},"i":"1"}')

test.each([
  ['no frame', Utf8.encode('{"n":"heartbeat","d":{},"i":"1"}')],
  ['a cut frame', message.subarray(0, message.length - 6)],
  ['nothing', new Uint8Array()],
  ['no JSON', packed('{"n":')],
  ['no command', packed('{"d":{},"i":"1"}')],
  ['null', packed('null')],
  ['a message too long', new Uint8Array(300_000)],
  ['a frame that unpacks without end', packed(`{"n":"heartbeat","i":"1","d":"${'0'.repeat(3 << 20)}"}`)],
])('%s closes the channel, and only that one', async (_, bytes) => {
  const { service, client } = await begin()
  const hostile = await connect(service)
  hostile.raw(bytes)
  await client.ask('heartbeat', {})
  expect(hostile.open).toBe(false)
})

test.each<[string, unknown]>([
  ['no_such_command', {}],
  ['junshi_unset_skill', {}], // has a wrapper but no screen
  ['constructor', {}],
  ['hero_set_cur_group', { group: 3 }],
  ['hero_set_cur_group', { group: 1.5 }],
  ['hero_set_cur_group', { group: '1' }],
  ['hero_set_cur_group', null],
  ['hero_set_cur_group', [1]],
  ['hero_add_to_group', { id: '__proto__', group: 0, group_index: 0 }],
  ['hero_add_to_group', { id: '05', group: 0, group_index: 0 }], // not owned
  ['hero_add_to_group', { id: '01', group: 0, group_index: 0 }], // the lord
  ['hero_upgrade', { id: '02', is_max: 1 }],
  ['set_newbie_data', { step: 12, sub_step: 0, data: JSON.parse('{"__proto__":1}') }],
  ['set_newbie_data', { step: 2, sub_step: 0, data: { use_skill: { a: 1 } } }],
  ['fight_stage_begin', { chapter: 2 }],
  ['fight_stage_begin', { chapter: null }],
  ['fight_stage_save', { fight_data: { coin: 0 } }],
  ['fight_stage_end', { fight_data: null, is_win: true }],
  ['fight_open_treasure', { pos: 0 }],
  ['reconnect', { player_id: '../../world', seq: 1 }],
])('%s %j is refused, and changes nothing', async (command, ask) => {
  const { client, first } = await begin()
  expect(await client.call(command, ask)).toMatchObject({ code: 1, msg: expect.stringMatching(/./) })
  const { cache_accounts, ...info } = first.info
  expect(await client.ask('get_my_info', {})).toEqual(info)
})

test('no command breaks, whatever it is asked', async () => {
  const values = ['', '1', '02', '15', '1701', 'sjsl', '__proto__', 0, 1, 2, 5, -1, 1.5, 1e9, true, false, null, [], {}]
  let seed = 1
  const random = () => (seed = (seed * 48271) % 2147483647) / 2147483647
  const any = () => values[Math.floor(random() * values.length)]
  const settings = { tester: true, payments: true, tests: true }
  const { client } = await begin({ tables: data.tables, settings, random })
  for (let round = 0; round < 60; round++) {
    for (const [name, { fields: known = {} }] of commands) {
      const fields = Object.keys(known).map(field => [field, any()])
      const reply = await client.call(name, Object.fromEntries(fields))
      const asked = `${name} ${JSON.stringify(fields)}`
      expect(reply?.msg, asked).not.toBe(messages.broken)
      if (reply!.code === 0) expect(reply!.data, asked).toBeTypeOf('object')
    }
  }
  const { gold, diamond, tili, pet, hero } = await client.ask('get_my_info', {})
  for (const amount of [gold, diamond, tili, ...Object.values(pet.food), ...hero.list.map(({ cnt }) => cnt)])
    expect(amount).toBeGreaterThanOrEqual(0)
})

test('a channel speaks for one player: it opens no other account, and none is made', async () => {
  const { service, client, first, later } = await begin()
  const ask = { ...asked, uuid: 'device_of_another_player' }
  await client.refused('login', ask)
  later(60)
  const { info } = await (await connect(service)).ask('login', ask)
  expect(info.create_time).toBe(first.info.create_time + 60)
})

test('a player id inside a command is never used', async () => {
  const { service, client } = await begin()
  const other = await connect(service)
  const { info } = await other.ask('login', { ...asked, uuid: 'device_of_another_player' })
  await client.call('hero_set_cur_group', { group: 2, player_id: info.player_id })
  expect((await other.ask('get_my_info', {})).hero.cur_group).toBe(0)
})
