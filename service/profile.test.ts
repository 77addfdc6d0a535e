import { expect, test } from 'vitest'
import * as data from '../data/tables'
import { asked, begin, connect } from './client'

const play = () => begin({ tables: data.tables })

test.each([
  ['关羽', '关羽'],
  ['  刘备 ', '刘备'],
  ['<b>曹操', null],
  ['', null],
  ['一二三四五六七八九十一二三四五', null],
  ['夏侯\u202e惇', null],
])('the name "%s" becomes %s', async (nick, name) => {
  const { client, first } = await play()
  if (name) expect((await client.ask('set_nickname', { nick })).info).toEqual({ name, diamond: 0 })
  else await client.refused('set_nickname', { nick })
  const { name: kept } = await client.ask('get_my_info', {})
  expect(kept).toBe(name ?? first.info.name)
  await client.ask('set_nickname', { nick: kept }) // the unchanged name is free
})

test('heads belong to heroes, frames to videos and prizes', async () => {
  const { client, change } = await play()
  const { avatars, frames } = await client.ask('get_heads_and_frames', {})
  expect(avatars.filter(({ lock }) => !lock).map(({ id }) => id)).toEqual(['1', '2', '3', '4'])
  expect(frames.filter(({ ad }) => ad).map(({ id }) => id)).toEqual(['2', '3'])
  await client.refused('set_avatar_and_frame', { avatar_id: '5', frame_id: '1' })
  await client.refused('set_avatar_and_frame', { avatar_id: '2', frame_id: '2' })
  await client.refused('unlock_head_frame', { id: '4' }) // a prize
  await client.ask('unlock_head_frame', { id: '2' })
  await client.refused('unlock_head_frame', { id: '2' })
  const { info } = await client.ask('set_avatar_and_frame', { avatar_id: '2', frame_id: '2' })
  expect(info).toMatchObject({ avatar: '2', head_frame: '2' })

  await change(({ info }) => void (info.hero.list[0]!.id = '05'))
  const reds = async () => (await client.ask('get_heads_and_frames', {})).avatars.filter(({ red }) => red)
  expect(await reds()).toMatchObject([{ id: '5', lock: false }])
  const onMenu = async () => (await client.ask('get_my_info', {})).menu.reds[0]
  expect(await onMenu()).toBe(1)
  await client.ask('remove_head_or_frame_red', { head_id: '5', frame_id: '' })
  expect([await reds(), await onMenu()]).toEqual([[], 0])
})

test("the host's name and picture are taken over, but no address that could harm others", async () => {
  const { client } = await play()
  const update = async (nick: string, head: string) => {
    await client.ask('update_user_info', { nick, head, cache: null })
    return client.ask('get_my_info', {})
  }
  const head = 'https://pictures.example/1.png'
  expect(await update('<张>\n飞', head)).toMatchObject({ name: '张飞', head })
  for (const bad of ['http://pictures.example/1.png', 'javascript:alert(1)', 'https://a:b@pictures.example/'])
    expect(await update('', bad)).toMatchObject({ name: '张飞', head })
  expect((await client.ask('set_avatar_and_frame', { avatar_id: head, frame_id: '1' })).info).toEqual({})
  await client.refused('set_avatar_and_frame', { avatar_id: `${head}2`, frame_id: '1' })
  expect((await client.ask('set_avatar_and_frame', { avatar_id: '1', frame_id: '1' })).info).toMatchObject({ head: '' })
})

test('a letter waits until its present is taken; its code can be read until it is used', async () => {
  const { client, first } = await play()
  const { mail } = await client.ask('mail_open_one', {})
  expect(await client.ask('mail_open_one', {})).toMatchObject({ mail })
  const { info } = await client.ask('mail_get_reward', { uid: mail.uid })
  expect(info).toMatchObject({ gold: first.info.gold + 200, menu: { reds: [0, 0, 1, 0, 0, 0, 0] } })
  await client.refused('mail_get_reward', { uid: mail.uid })
  const later = async () => (await client.ask('mail_open_one', {})).mail
  expect(await later()).toMatchObject({ rewards: [], desc: expect.stringContaining('NIREN666') })
  await client.ask('cdk_exchange', { code: 'NIREN666' })
  expect((await later()).desc).not.toContain('NIREN666')
})

test('a code works once, and only when the player has chosen', async () => {
  const { client } = await play()
  const exchange = (code: string, more = {}) => client.ask('cdk_exchange', { code, ...more })
  expect((await exchange(' niren666 ')).rewards).toHaveLength(2)
  await client.refused('cdk_exchange', { code: 'NIREN666' })
  for (const code of ['', 'toString', 'NOTHING']) await client.refused('cdk_exchange', { code })

  expect(await exchange('XUANJIANG')).toEqual({ need_select: { type: 'item', id: '1701', cnt: 10 } })
  await client.refused('cdk_exchange', { code: 'XUANJIANG', hero_id: '15' }) // not owned; the code stays good
  expect((await exchange('XUANJIANG', { hero_id: '02' })).rewards).toEqual([{ type: 'hero_card', id: '02', cnt: 10 }])
  expect((await exchange('LINGCHONG')).need_select).toMatchObject({ id: '2401' })
  await client.refused('cdk_exchange', { code: 'LINGCHONG', pet_id: '1' }) // not one of those offered
  expect((await exchange('LINGCHONG', { pet_id: '3' })).rewards).toMatchObject([{ type: 'pet', id: '3' }])
})

test('who guesses codes has one try a minute before long, others have all of theirs', async () => {
  const { service, client, later } = await begin()
  const tried = async (by: typeof client, code: string) => (await by.call('cdk_exchange', { code }))!.msg
  const guesses = ['', ...[0, 1, 2, 3, 4].map(i => `GUESS${i}`)] // an empty box is none
  for (const code of guesses) expect(await tried(client, code)).toBe('兑换码有误')
  const other = await connect(service)
  await other.ask('login', { ...asked, uuid: 'device_of_another_player' })
  expect([await tried(client, 'NIREN666'), await tried(other, 'NIREN666')]).toEqual(['错得太多了，过几分钟再试吧', ''])
  later(60)
  expect([await tried(client, 'GUESS6'), await tried(client, 'NIREN666')]).toEqual([
    '兑换码有误',
    '错得太多了，过几分钟再试吧',
  ])
  later(60)
  expect(await tried(client, 'NIREN666')).toBe('')
})

test('reminders are paid once, whatever else is subscribed', async () => {
  const { client } = await play()
  const subscribe = async (...tmpl_ids: string[]) => (await client.ask('do_subscribe', { tmpl_ids })).rewards.length
  expect([await subscribe('checkin'), await subscribe('idle_full'), await subscribe('stamina_full')]).toEqual([0, 1, 0])
  expect((await client.ask('get_my_info', {})).sub).toEqual({ list: [3, 0, 1], gots: { 0: 1 } })
})
