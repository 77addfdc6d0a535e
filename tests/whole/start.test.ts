import { afterEach, describe, expect, test, vi } from 'vitest'
import { clock, host, scene, storage } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { TestService } from '../../service/inMemory'
import { openGame, playGame } from './start'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const PANEL = 'Canvas/Loading/LoadingPanel'
const refusal = { code: 1, msg: '服务器正在维护' }
const popup = { title: '停服公告', desc: '今晚更新', btn_text: '重新进入', btn_action: 3 as const, url: '' }

test('the first start makes an account, and the next one finds it', async () => {
  const first = await playGame()
  const { playerId } = gb.memory
  expect(playerId).toMatch(/^\d{10}$/)
  const kept = storage.get('tovr')!
  await playGame({ service: first.service, before: () => storage.set('tovr', kept) })
  expect(gb.memory.playerId).toBe(playerId)
  const other = JSON.stringify({ uuid: 'another_device_1' })
  await playGame({ service: first.service, before: () => storage.set('tovr', other) })
  expect(gb.memory.playerId).not.toBe(playerId)
})

test.each([
  ['at home', false, 'main_bgm'],
  ['in his first fight', true, 'fight_bgm'],
])('who touches the loading screen hears the music %s, however early it was', async (_, tutorial, music) => {
  const game = await openGame({ settings: { tutorial }, before: page => page.late('@Logic', 2) })
  await game.run(0.5)
  game.tap({ x: 100, y: 600 })
  await game.until(() => game.starts, 8)
  await game.run(1)
  expect(game.heard()).toContain(kv.res.homeOf(gb.Database.audio.getPath(music), 'sound'))
})

test('who touches the loading screen begins no fight at home below it', async () => {
  const game = await openGame()
  const begun = vi.fn()
  game.service.meddle = command => void (command === 'fight_stage_begin' && begun())
  const button = () => scene.find('Canvas/View/Home/Middle/PageChallenge/Challenge/Button')
  await game.until(button, 8)
  expect(kv.custom.showingLoading).toBe(true)
  const { x, y } = button()!.worldPos
  game.press(x, y)
  game.lift()
  await game.until(() => game.starts, 8)
  await game.run(2)
  expect(begun).not.toHaveBeenCalled()
})

test.each([5, 'ab'])('a key %j, which no service takes, is replaced', async uuid => {
  const game = await openGame({ before: () => storage.set('tovr', JSON.stringify({ uuid })) })
  await game.until(() => game.starts, 5)
})

/** What can go wrong on the way in. Each gives the way to mend it. */
const troubles: [string, (service: TestService) => { mockRestore(): void } | void][] = [
  ['nothing answers', service => void (service.down = true)],
  ['requests are refused', service => vi.spyOn(service, 'post').mockResolvedValue(null)],
  [
    'no channel can be made',
    service =>
      vi.spyOn(service, 'socket').mockImplementation(() => {
        throw new Error('refused')
      }),
  ],
  ['the channel breaks during the log-in', service => void (service.meddle = () => void service.cut())],
  ['the log-in gets no answer', service => void (service.meddle = () => new Promise(() => {}))],
  ['the log-in is refused', service => void (service.meddle = () => refusal)],
  ['the log-in is answered with nothing', service => void (service.meddle = () => ({ code: 0, msg: '' }))],
  ['the tables are damaged', service => vi.spyOn(service, 'fetch').mockResolvedValue(new Uint8Array([1, 2, 3]))],
  ['the tables are gone', service => vi.spyOn(service, 'fetch').mockRejectedValue(new Error('404'))],
]
describe('the start tells the player, tries again with a pause, and succeeds in the end', () => {
  test.each(troubles)('when %s', async (_, begin) => {
    const game = await openGame()
    const { service } = game
    const trouble = begin(service)
    const requests = vi.spyOn(kv.network, 'requestProto')
    await game.until(() => /正在重试|发生了一些错误|正在维护/.test(game.seen().join()), 6)
    await game.run(6)
    expect(game.starts).toBe(0)
    const attempts = requests.mock.calls.filter(([path]) => path === '/get_env').length
    expect(attempts).toBeGreaterThan(1)
    expect(attempts).toBeLessThan(25) // one every half second

    trouble?.mockRestore()
    Object.assign(service, { down: false, meddle: undefined })
    await game.until(() => game.starts, 8)
    expect(gb.Database.hero.getTotalCnt()).toBeGreaterThan(10)
  })

  test('when the game itself does not load', async () => {
    const game = await openGame({ before: page => page.broken('@Logic') })
    const restart = vi.spyOn(host, 'restart').mockReturnValue()
    game.service.down = true
    await game.until(() => game.seen().join().includes('正在重试'), 2)
    await game.run(12)
    expect(restart).not.toHaveBeenCalled() // there would be no page
    game.service.down = false
    await game.until(() => restart.mock.calls.length, 4)
    game.late('@Logic', 0)
    await game.until(() => game.starts, 5)
  })
})

test('a guide whose download stands still keeps nobody out', async () => {
  const game = await openGame({ before: page => page.late('Home/Popup/Newbie', 1000) })
  await game.until(() => game.starts, 25)
})

test('tables other than the announced ones are fetched anew, then taken as they are', async () => {
  const game = await openGame()
  const { service } = game
  const { post } = service
  vi.spyOn(service, 'post').mockImplementation(async (url, body) => {
    const reply = await post(url, body)
    return reply && { ...reply, text: reply.text.replace(/("table_hash":")\w+/, '$1other') }
  })
  const fetches = vi.spyOn(service, 'fetch')
  await game.until(() => game.starts, 5)
  expect(fetches).toHaveBeenCalledTimes(2)
})

test('a home that does not load is tried again, and the player hears of it', async () => {
  const game = await openGame({ before: page => page.broken('Home/View/Home') })
  await game.until(() => game.seen().join().includes('正在重试'), 10)
  game.late('Home/View/Home', 0)
  await game.until(() => game.starts, 10)
})

test('a first fight that does not load is tried again with a pause', async () => {
  const game = await openGame({ settings: { tutorial: true } })
  await game.until(() => gb.FightLoading, 2)
  const tries: number[] = []
  vi.spyOn(gb.FightLoading.prototype, 'startChapter').mockImplementation((_begun, _progress, done) => {
    tries.push(clock.time)
    done?.(tries.length < 3 ? 'a picture is missing' : undefined)
  })
  await game.until(() => game.starts, 10)
  expect(tries).toHaveLength(3)
  expect(tries[1]! - tries[0]!).toBeGreaterThan(0.4)
})

describe('the service may keep the player out', () => {
  test('with a popup at the log-in: no further try, and its button leads on', async () => {
    const game = await openGame()
    const logins = vi.fn(() => ({ ...refusal, data: { popup, stop: true } }))
    game.service.meddle = logins
    await game.until(() => logins.mock.calls.length, 5)
    await game.run(0.2)
    expect(game.seen()).toEqual(expect.arrayContaining(['服务器正在维护', '停服公告', '今晚更新']))
    const restart = vi.spyOn(host, 'restart').mockReturnValue()
    game.tap('Canvas/Alert/PopupWindow/Content/Button')
    await game.run(5)
    expect([restart.mock.calls.length, logins.mock.calls.length]).toEqual([1, 1])
  })

  test('with a popup that forbids no further try: it goes when one succeeds', async () => {
    const game = await openGame()
    game.service.meddle = () => ({ ...refusal, data: { popup } })
    await game.until(() => game.seen().includes('停服公告'), 5)
    game.service.meddle = undefined
    await game.until(() => game.starts, 5)
    await game.run(3)
    expect(game.seen()).not.toContain('停服公告')
  })

  test('without a popup: a button tries again, also before the tables have come', async () => {
    const game = await openGame()
    const { service } = game
    const { fetch } = service
    service.fetch = url => kv.util.delay(7).then(() => fetch(url))
    service.meddle = () => ({ ...refusal, data: { stop: true } })
    await game.until(() => game.seen().includes('开始守关'), 5)
    await game.run(5)
    service.meddle = undefined
    game.tap(`${PANEL}/FloatMiddle/Start`)
    await game.until(() => game.starts, 12)
  })

  test('before anything has begun', async () => {
    const game = await openGame()
    const { service } = game
    vi.spyOn(service, 'post').mockResolvedValue({ status: 200, text: JSON.stringify({ popup }) })
    const socket = vi.spyOn(service, 'socket')
    await game.run(8)
    expect(game.seen()).toContain('停服公告')
    expect(socket).not.toHaveBeenCalled()
  })
})

test('where the browser keeps nothing, the player is told that he will be a new one', async () => {
  const game = await openGame({ before: () => void vi.spyOn(storage, 'set').mockReturnValue(false) })
  await game.until(() => game.starts, 5)
  await game.run(1)
  expect(game.seen()).toContain('浏览器没有保存数据，下次打开可能会从头开始')
})
