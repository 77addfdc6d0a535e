import { expect, test } from 'vitest'
import { asked, begin, connect } from './client'

const other = { ...asked, uuid: 'device_of_another_player' }

test('a player is known again, by a new token and the same password', async () => {
  const { service, first } = await begin()
  const again = await (await connect(service)).ask('login', asked)
  expect(again.info.player_id).toBe(first.info.player_id)
  expect(again.pw).toBe(first.pw)
  expect(again.token).not.toBe(first.token)

  const another = await (await connect(service)).ask('login', other)
  expect(another.info.player_id).not.toBe(first.info.player_id)
})

test.each([
  ['a short device id', { uuid: 'short' }, {}],
  ['a device id with other letters', { uuid: '../../players/1234567890' }, {}],
  ['another way in', { account_type: 'wechat' }, { data: { stop: true } }],
])('%s opens no account', async (_, change, reply) => {
  const { service } = await begin()
  const client = await connect(service)
  expect(await client.call('login', { ...asked, ...change })).toMatchObject({ code: 1, ...reply })
  expect(await client.refused('get_my_info', {})).toBe(1)
})

test('a second log-in ends the first, which then may not come back', async () => {
  const { service, client, first, later } = await begin()
  const second = await connect(service)
  const { token } = await second.ask('login', asked)
  expect(client.pushes).toEqual(['dinghao'])
  await client.refused('hero_set_cur_group', { group: 1 })
  later(1)
  await second.ask('heartbeat', {})
  expect(client.open).toBe(false)

  const { player_id } = first.info
  for (const old of [first.token, undefined]) {
    const back = await connect(service)
    expect(await back.refused('reconnect', { player_id, seq: 1, token: old })).toBe(2)
    expect(back.pushes).toEqual(['dinghao'])
    await back.refused('get_my_info', {})
  }
  const back = await connect(service)
  expect((await back.ask('reconnect', { player_id, seq: 1, token })).info.player_id).toBe(player_id)
  expect(second.pushes).toEqual([]) // the same client, on a new line
})

test('what still waited on a lost line changes nothing when the client is back on another', async () => {
  const { service, client, first } = await begin()
  let arrive = () => {}
  const onItsWay = new Promise<undefined>(resolve => (arrive = () => resolve(undefined))) as Promise<never>
  service.meddle = () => onItsWay
  void client.call('hero_set_cur_group', { group: 1 })
  await Promise.resolve()
  service.meddle = undefined
  client.close()
  const back = await connect(service)
  await back.ask('reconnect', { player_id: first.info.player_id, seq: 1, token: first.token })
  arrive()
  await new Promise(resolve => setTimeout(resolve, 5))
  expect((await back.ask('get_my_info', {})).hero.cur_group).toBe(0)
})

test('a session outlives a restart of the service; a player who is unknown has to log in', async () => {
  const { service, first } = await begin()
  service.restart()
  const client = await connect(service)
  expect(await client.refused('reconnect', { player_id: '0000000000', seq: 1, token: first.token })).toBe(1)
  await client.ask('reconnect', { player_id: first.info.player_id, seq: 1, token: first.token })
})

test('a call that comes again after the line broke is answered again, and done once until the next log-in', async () => {
  const { service, client, first, change } = await begin()
  const { player_id } = first.info
  const buy = (by: typeof client, id = 'buy') => by.call('lack_buy_tili', {}, id)
  await change(({ info }) => void (info.diamond = 0))
  await buy(client, 'refused')
  await change(({ info }) => void (info.diamond = 1000))
  const bought = await buy(client)
  await client.call('set_checkin_first_open', {}, 'open') // answers with the records alone
  await change(({ info }) => void (info.tili = 0))
  await client.ask('get_my_info', {}) // has all of them in its answer, which isn't written down a second time
  const { info: own, srv } = (await service.players.find(player_id))!
  expect(JSON.stringify(srv.answers).length).toBeLessThan(JSON.stringify(own).length / 5)
  service.restart()

  const back = await connect(service)
  const { info } = await back.ask('reconnect', { player_id, seq: 1, token: first.token })
  expect(await buy(back)).toEqual({ ...bought, data: { ...bought!.data, info } })
  expect((await back.call('set_checkin_first_open', {}, 'open'))!.data.checkin.first).toBe(true)
  expect(await buy(back, 'refused')).toMatchObject({ msg: '' }) // he can pay by now

  await back.ask('login', asked)
  expect((await buy(back))!.data.info.diamond).toBeLessThan(bought!.data.info.diamond)
})

test('the heroes of an answer that comes late are those of now, too', async () => {
  const { client, change } = await begin()
  const place = () => client.call('hero_add_to_group', { id: '02', group: 1, group_index: 0 }, 'place')
  await change(({ info }) => void (info.hero.red_ids = ['02']))
  await place()
  await client.ask('hero_del_card_red', { id: '02' })
  expect((await place())!.data).toMatchObject({
    group_index: 0,
    hero_data: { red_ids: [], groups: { 1: ['02', '', '', ''] } },
  })
})

test('an answer carries every changed record whole, and nothing else', async () => {
  const { client } = await begin()
  await client.ask('hero_add_to_group', { id: '02', group: 1, group_index: 0 }) // tells `hero` in its own way
  const { info } = await client.ask('hero_set_cur_group', { group: 1 })
  expect(Object.keys(info)).toEqual(['hero'])
  expect(info.hero!.groups[1]).toEqual(['02', '', '', ''])
  expect(info.hero!.list).toHaveLength(3)
  expect((await client.ask('hero_set_cur_group', { group: 1 })).info).toEqual({})
})
