/*
 * Checks what the start makes of the host: channel, sub-channel and platform, launch parameters,
 * and the offer of a new version. The framework is started afresh before each test; a test then
 * overwrites fields of host and calls the function itself, reading kv.config, the return value or
 * mocks.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { host } from '#engine'
import { kv } from '#framework/kv'
import { playFramework } from '../../../tests/whole/framework'
import { getQueryParameter, tryAutoConfig } from './ConfigHelper'
import { offerUpdates } from './hostUpdate'

beforeEach(async () => {
  await playFramework()
})

/**
 * An empty launched counts as no sub-channel, so the configured one stays.
 */
const mini = (browser: string, launched = '', platform = 'ios') => ({
  kind: 'mini',
  os: 'iOS',
  browser,
  mini: {
    getSystemInfoSync: () => ({ platform }),
    getLaunchOptionsSync: () => ({ query: { sub_channel: launched } }),
  },
})
// The kind of host is looked at before its system: Android on the web gives web. An unlisted
// system gives unknown.
test.each([
  // where it runs                                   channel     sub-channel  platform
  [{ kind: 'web', os: 'Android' }, ['kvtest', 'kavrel', 'web']],
  [{ kind: 'native', os: 'Android' }, ['kvtest', 'kavrel', 'android']],
  [{ kind: 'native', os: 'BeOS' }, ['kvtest', 'kavrel', 'unknown']],
  [mini('wechat', 'friends'), ['wx_mini', 'friends', 'ios']],
  [mini('4399'), ['4399', 'kavrel', 'ios']],
  [mini('wechat', '', 'devtools'), ['wx_mini', 'kavrel', 'devtool']],
])('%j is %j', async (place, config) => {
  Object.assign(host, place)
  tryAutoConfig()
  const { channel, subChannel, platform } = kv.config
  expect([channel, subChannel, platform]).toEqual(config)
})

test('whoever brought the player first stays his sub-channel', () => {
  // The first pass stores its value; the second finds it in storage and ignores its own.
  for (const launched of ['first', 'second']) {
    Object.assign(host, mini('wechat', launched))
    tryAutoConfig()
  }
  expect(kv.config.subChannel).toBe('first')
})

test.each([
  ['a=1&sub_channel=x&b=2', 'x'],
  [{ sub_channel: 'y' }, 'y'],
  ['a=1', ''],
  [null, ''],
])('the parameter of %j is "%s"', (query, value) => {
  expect(getQueryParameter(query as string, 'sub_channel')).toBe(value)
})

test('a new version starts when the player wants it', () => {
  const manager = { onCheckForUpdate: vi.fn(), onUpdateReady: vi.fn(), applyUpdate: vi.fn() }
  const showModal = vi.fn()
  Object.assign(host, mini('wechat'), { mini: { getUpdateManager: () => manager, showModal } })
  offerUpdates()
  // Plays the host's part by calling the registered callback, which opens the dialog.
  manager.onUpdateReady.mock.calls[0]![0]()
  const quit = vi.spyOn(host, 'quit').mockReturnValue()
  // Both answers go to the same dialog: yes applies the update, no quits the game, hence one call
  // each.
  for (const confirm of [true, false]) showModal.mock.calls[0]![0].success({ confirm })
  expect([manager.applyUpdate.mock.calls.length, quit.mock.calls.length]).toEqual([1, 1])
})
