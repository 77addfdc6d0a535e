import { afterEach, describe, expect, test, vi } from 'vitest'
import { clock, scene } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { asked, connect } from '../../service/client'
import { loseAnswer, mishaps } from './badLine'
import { openGame, playGame } from './start'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/** A player at home, with all commands that reach the service. */
async function playing() {
  const game = await playGame()
  const heard: string[] = []
  const listen = (command: string) => void heard.push(command)
  game.service.meddle = listen
  const online = async () => !!(await gb.Protocol.getMyInfo())
  return { game, heard, listen, online, service: game.service }
}

describe('a lost player comes back by himself, without a new log-in', () => {
  test('after the service was started again', async () => {
    const { game, heard, online, service } = await playing()
    service.restart()
    await game.run(0.1)
    expect(await online()).toBe(true)
    expect(heard).toEqual(['reconnect', 'get_my_info'])
  })

  test('when the service stops answering', async () => {
    const { game, heard, listen, online, service } = await playing()
    service.meddle = () => new Promise(() => {})
    await game.run(9.1) // a heartbeat, and its time
    service.meddle = listen
    await game.run(16) // the way back was not answered either
    expect(heard).toContain('reconnect')
    expect(heard).not.toContain('login')
    expect(await online()).toBe(true)
  })

  test('once the service is there again; until then he is told, and nothing runs hot', async () => {
    const { game, online, service } = await playing()
    const sockets = vi.spyOn(service, 'socket')
    service.down = true
    service.cut()
    await game.until(() => game.seen().join().includes('正在重试'), 2)
    await game.run(10)
    expect(sockets.mock.calls.length).toBeGreaterThan(5)
    expect(sockets.mock.calls.length).toBeLessThan(25)
    service.down = false
    await game.run(1)
    expect(await online()).toBe(true)
  })

  test('and hears so at once, even from a line that stands still', async () => {
    const { game, service } = await playing()
    const silent = { send() {}, close() {}, onOpen() {}, onData() {}, onClose() {} }
    vi.spyOn(service, 'socket').mockReturnValue(silent)
    service.cut()
    await game.until(() => game.seen().join().includes('正在重试'), 2)
  })

  test('however often the service takes his call only to drop it', async () => {
    const { game, online, service } = await playing()
    const sockets = vi.spyOn(service, 'socket')
    service.meddle = () => void service.cut()
    service.cut()
    await game.run(10)
    expect(sockets.mock.calls.length).toBeLessThan(25)
    service.meddle = undefined
    await game.run(1)
    expect(await online()).toBe(true)
  })
})

test('what waits for the line goes out before anything new: else its older answer would come last', async () => {
  const { game, service } = await playing()
  loseAnswer(service, 'lack_ad_tili', mishaps['a killed service'])
  void gb.Protocol.lackAdTili()
  await game.run(0.5)
  const heard: string[] = []
  service.meddle = command => void heard.push(command)
  await game.until(() => gb.StartGame.instance.isOnline, 3)
  void gb.Protocol.lackBuyTili()
  await game.run(1)
  expect(heard).toEqual(['reconnect', 'lack_ad_tili', 'lack_buy_tili'])
})

test('who looks at something else for minutes still gets what he asked for before', async () => {
  const { game, service } = await playing()
  const sent = loseAnswer(service, 'lack_ad_tili', mishaps['a killed service'])
  const answer = gb.Protocol.lackAdTili()
  await game.hide(600)
  await game.run(3)
  expect([await answer, sent.mock.calls.length]).toEqual([expect.objectContaining({ cnt: expect.anything() }), 2])
})

test('who is not known any more starts anew through the loading screen', async () => {
  const { game, heard, online, service } = await playing()
  Object.assign(gb.memory, { playerId: '1234567890', selectedChapter: 5 }) // somebody who was further
  service.meddle = command => {
    heard.push(command)
    return command === 'reconnect' ? { code: 1, msg: '没有这个玩家' } : undefined
  }
  service.cut()
  await game.until(() => kv.custom.showingLoading, 1)
  await game.until(() => game.starts === 2, 5)
  await game.run(5)
  expect(heard.filter(command => command !== 'heartbeat')).toEqual(['reconnect', 'login'])
  expect(gb.memory.getChallengeChapter()).toBe(1)
  expect(await online()).toBe(true)
})

test('a second start while the first still waits for home goes on without an error', async () => {
  const game = await openGame({ before: page => page.late('Home/View/Home', 3) })
  const { service } = game
  const logins = vi.fn()
  service.meddle = command => {
    if (command === 'login') logins()
    return command === 'reconnect' ? { code: 1, msg: '' } : undefined
  }
  await game.until(() => logins.mock.calls.length, 5)
  await game.run(1.5)
  service.cut()
  await game.until(() => game.starts, 10)
  expect(logins).toHaveBeenCalledTimes(2)
})

describe('whose account is used elsewhere', () => {
  const confirm = (game: Awaited<ReturnType<typeof playGame>>) =>
    game.tap(kv.ui.alert.first('Dialog')!.node.find('Content/Buttons')!.children[0]!)

  test('reads why, whatever else is shown, then waits until he wants it back', async () => {
    const { game, heard, online, service } = await playing()
    const other = await connect(service)
    await other.ask('login', { ...asked, uuid: kv.storage.get('uuid')! })
    heard.length = 0
    void gb.UIHelper.showDialog({ desc: '今日签到' })
    void gb.NewbieHelper.showNewbieMask()
    await game.run(10)
    expect(heard).toEqual([])
    confirm(game)
    await game.until(() => game.seen().includes('开始守关'), 2)
    game.tap(scene.first('LoadingPanel')!.node.find('FloatMiddle/Start')!)
    await game.until(() => game.starts === 2, 5)
    expect(await online()).toBe(true)
    expect(other.pushes).toEqual(['dinghao'])
  })

  const places: [string, number][] = [
    ['on the way into a chapter', 0.05],
    ['as it begins', 0.4],
    ['in the middle of it', 4],
  ]
  test.each(places)('%s finds just his home when he comes back', async (_, seconds) => {
    const { game, online, service } = await playing()
    game.tap(kv.custom.home!.node.find('Middle/PageChallenge/Challenge/Button')!)
    await game.run(seconds)
    const other = await connect(service)
    await other.ask('login', { ...asked, uuid: kv.storage.get('uuid')! })
    await game.run(2)
    if (kv.ui.alert.first('Dialog')) confirm(game)
    await game.until(() => game.seen().includes('开始守关'), 2)
    await game.run(5)
    expect(gb.Fight.inst.fighting).toBe(false)
    game.tap(scene.first('LoadingPanel')!.node.find('FloatMiddle/Start')!)
    await game.until(() => game.starts === 2, 5)
    expect(await online()).toBe(true)
    const shown = [...kv.ui.view.children, ...scene.find('UIBg')!.children].filter(node => node.active)
    expect(shown.map(({ path }) => path)).toEqual(['/Canvas/View/Home', '/UIBg/Home'])
  })

  test('during the start waits at once', async () => {
    const game = await openGame()
    const { service } = game
    let asks = 0
    service.meddle = (command, ask) => {
      if (command !== 'login' || asks++) return
      const { uuid } = ask as typeof asked
      void connect(service).then(other => other.ask('login', { ...asked, uuid }))
    }
    vi.spyOn(service, 'fetch').mockImplementation(() => new Promise(() => {})) // the tables take long
    await game.until(() => game.seen().includes('开始守关'), 8)
    await game.run(5)
    expect([asks, game.starts]).toEqual([2, 0])
  })
})

test('a device whose clock is set anew knows the service’s time again soon', async () => {
  const now = () => Date.UTC(2026, 0, 1) + clock.now()
  const game = await playGame({ now })
  const { wall } = clock
  vi.spyOn(clock, 'wall').mockImplementation(() => wall() + 3_600_000)
  expect(kv.main.getServerTimeMs() - now()).toBeGreaterThan(3_000_000)
  await game.run(5)
  expect(Math.abs(kv.main.getServerTimeMs() - now())).toBeLessThan(2000)
})

describe('a request without an answer is not sent again', () => {
  test.each<[string, (game: Awaited<ReturnType<typeof playGame>>) => unknown]>([
    ['to a service that doesn’t remember', () => Object.assign(gb.StartGame.instance.session!, { remembers: false })],
    [
      'when the player has to log in anew',
      ({ service }) => {
        const { meddle } = service
        service.meddle = (command, ask) => (command === 'reconnect' ? { code: 1, msg: '' } : meddle!(command, ask))
      },
    ],
    ['when his account plays elsewhere', () => void kv.util.delay(0.05).then(() => gb.Push.dispatch('dinghao'))],
  ])('%s', async (_, happens) => {
    const game = await playGame()
    const sent = loseAnswer(game.service, 'lack_ad_tili')
    happens(game)
    const answer = vi.fn()
    void gb.Protocol.lackAdTili().then(answer)
    await game.run(10)
    expect([sent.mock.calls.length, answer.mock.calls]).toEqual([1, [[null]]])
    expect(game.seen().join()).not.toContain('再试一次')
  })
})
