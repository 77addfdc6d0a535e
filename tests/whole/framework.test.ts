import { expect, test, vi } from 'vitest'
import { clock, host } from '#engine'
import { kv } from '#framework/kv'
import { asked } from '../../service/client'
import { startService } from '../../service/inMemory'
import { playFramework } from './framework'

test('the way to the game service: environment, tables, log-in, commands, and a lost connection', async () => {
  const service = startService({ now: () => clock.wall() })
  const game = await playFramework({ service })
  const { Platform } = kv.Types
  Object.assign(kv.config, { baseUrl: 'http://game/tovr', platform: Platform.Web })

  const { version, channel, sub_channel, platform, language, device } = asked
  const env = await kv.network.requestProto('/get_env', { version, channel, sub_channel, platform, language, device })
  const { server_url, table_hash, table_url } = env!.data
  await kv.main.loadTable(table_hash, table_url)
  expect(kv.table.getTable('hero')!.length).toBeGreaterThan(10)
  kv.config.languages = ['cn']
  expect(kv.localization.getText('dlg_btn_confirm')).toMatch(/./)

  const onClose = vi.fn()
  const onPush = vi.fn()
  expect(await kv.network.wsInit(server_url, onClose, onPush)).toBe(true)
  const login = await kv.network.wsCall('login', asked)
  kv.main.syncServerTime(login.data.time)
  expect(login.data.info.player_id).toMatch(/./)

  expect(await kv.network.wsCall('get_my_info', {})).toMatchObject({ msg: '', data: { player_id: expect.anything() } })
  service.meddle = () => new Promise(() => {}) // from now on it is silent
  const silent = kv.network.wsCall('heartbeat', {})
  vi.spyOn(host, 'log').mockReturnValue()
  await game.run(5.1)
  vi.restoreAllMocks()
  expect(await silent).toBeNull()
  expect([onClose.mock.calls, kv.network.isWsConnected()]).toEqual([[[true]], false])

  // another device takes the account over
  service.meddle = undefined
  await kv.network.wsInit(server_url, onClose, onPush)
  await kv.network.wsCall('login', asked)
  const other = service.socket(server_url)
  await new Promise<void>(resolve => other.onOpen(resolve))
  other.send(kv.lz4.compress(kv.utf8.encode(JSON.stringify({ n: 'login', d: asked, i: '1' }))))
  await game.run(0.1)
  expect(onPush.mock.calls).toEqual([['dinghao', {}]])
})
