import { afterEach, expect, test, vi } from 'vitest'
import { clock, host, screen } from '#engine'
import { kv } from '#framework/kv'
import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import { playFramework } from '../../tests/whole/framework'

afterEach(() => void vi.restoreAllMocks())

test("the server's clock runs on from each log-in, also while nobody looks", async () => {
  const game = await playFramework()
  const start = kv.main.getServerTimeMs()
  await game.run(0.5)
  expect(kv.main.getServerTimeMs()).toBe(start + 500)
  kv.main.syncServerTime(1_000_999)
  await game.hide(0.25)
  expect(kv.main.getServerTimeMs()).toBe(1_001_249)
  expect(kv.main.getServerTimeS()).toBe(1001)
})

test("the server's clock knows how long the device slept, though the steady one stood still", async () => {
  await playFramework()
  kv.main.syncServerTime(1_000_000)
  const woken = clock.wall() + 3_600_000
  vi.spyOn(clock, 'wall').mockReturnValue(woken)
  expect(kv.main.getServerTimeMs()).toBe(4_600_000)
})

test.each([
  ['AUTO_FIXED', 1080, 2340, 'width'],
  ['AUTO_FIXED', 1536, 2048, 'height'],
  ['FIXED_WIDTH', 1536, 2048, 'width'],
  ['FIXED_HEIGHT', 1080, 2340, 'height'],
  ['NO_BORDER', 1080, 2340, 'cover'],
  ['SHOW_ALL', 1080, 2340, 'all'],
  ['EXACT_FIT', 1080, 2340, 'all'],
] as const)('%s on %d × %d fits by %s', async (type, w, h, fit) => {
  const game = await playFramework()
  kv.main.fitType = kv.Types.FitType[type]
  game.resize(w, h)
  expect(screen.fit).toBe(fit)
})

test('a finished build says nothing but errors, which are reported too', async () => {
  await playFramework()
  const log = vi.spyOn(host, 'log').mockReturnValue()
  const report = vi.spyOn(kv.main, 'reportLog')
  kv.config.kind = kv.Types.Kind.Production
  kv.log('a')
  kv.warn('b')
  kv.debug('c')
  kv.error('d', 1)
  kv.config.kind = kv.Types.Kind.Test
  kv.log('e')
  expect(log.mock.calls).toEqual([
    ['error', 'd', 1],
    ['info', 'e'],
  ])
  expect(report.mock.calls).toEqual([[['d', 1]]])
})

const file = (hash: string, tables: unknown = { hero: [['id'], [hash]] }) =>
  Lz4.compress(Utf8.encode(JSON.stringify({ hash, tables })))

// what the browser kept, then what the address has now
test.each([
  ['what the browser kept is right', [file('new')], 'new', 1],
  ['it is out of date', [file('old'), file('new')], 'new', 2],
  ['it is damaged', [file('new').slice(0, 30), file('new')], 'new', 2],
  ['the address has no right one either', [file('old'), file('older')], 'older', 2],
])('tables from the address when %s', async (_, files, id, loads) => {
  const fetch = vi.fn(async () => files.shift()!)
  await playFramework({ service: { fetch } })
  kv.config.platform = kv.Types.Platform.Web
  await kv.main.loadTable('new', 'https://game/table')
  expect(kv.table.getTable('hero')).toEqual([{ id }])
  expect(fetch).toHaveBeenCalledTimes(loads)
})

test.each([
  ['nothing', async () => Promise.reject(new Error('gone'))],
  ['a page', async () => Utf8.encode('<html>')],
  ['no tables', async () => file('new', {})],
  ['a broken table', async () => file('new', { hero: null })],
])('an address that has %s changes no table', async (_, fetch) => {
  await playFramework({ service: { fetch } })
  vi.spyOn(host, 'log').mockReturnValue()
  kv.config.platform = kv.Types.Platform.Web
  kv.table.setAllTables({ hero: [['id'], ['1']] })
  await expect(kv.main.loadTable('new', 'https://game/table')).rejects.toThrow()
  expect(kv.table.getTable('hero')).toEqual([{ id: '1' }])
})

test('an app takes its packaged tables when they are the announced ones', async () => {
  const fetch = vi.fn(async () => file('new'))
  await playFramework({ service: { fetch } })
  kv.config.platform = kv.Types.Platform.Android
  kv.config.tablePath = 'https://packaged/table'
  await kv.main.loadTable('new', 'https://game/table')
  expect(fetch.mock.calls).toEqual([['https://packaged/table']])
  await kv.main.loadTable('newer', 'https://game/table')
  expect(fetch).toHaveBeenLastCalledWith('https://game/table')
})
