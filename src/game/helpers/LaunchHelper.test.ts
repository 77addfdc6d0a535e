/*
 * Plays shares and launches against a faked mini-game host, the app and a plain browser, and
 * checks what the callback hears and which toast appears. `open` puts the fake host in place and
 * runs `init`, which has to come before `share`, because only `init` registers the handler that
 * `back` later calls. Between the two, `game.run` moves the clock, as the seconds away can decide
 * the outcome. Both the host and the channel are global, so the latest `open` decides which way a
 * share takes.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { host } from '#engine'
import { Channel } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playInterface } from '../../../tests/whole/interface'

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
  gb.memory.playerId = '42'
})
afterEach(() => void vi.restoreAllMocks())

/** A mini-game host that notes what it is asked for. */
function open(browser: string, channel: Channel) {
  // `showShareMenu` rejects on purpose: a host without that menu must not stop the other share
  // handlers from being registered.
  const env = {
    getEnterOptionsSync: () => ({ scene: 1, query: { inviter: '7' } }),
    onShow: vi.fn(),
    showShareMenu: vi.fn(() => Promise.reject(new Error('none'))),
    onShareAppMessage: vi.fn(),
    shareAppMessage: vi.fn(),
  }
  Object.assign(host, { kind: 'mini', browser, mini: env })
  kv.config.channel = channel
  gb.LaunchHelper.init()
  // `back` looks up the `onShow` handler only when it is called, and plays the player's return to
  // the game.
  return { ...env, back: () => env.onShow.mock.calls[0]![0]() }
}
const picture = { title: '看', imageUrl: 'x.png' }
const share = (more: object = {}, branch: any = '') => {
  const callback = vi.fn()
  gb.LaunchHelper.doShare({ ...picture, ...more, callback }, branch)
  return callback
}
const toasts = async () => {
  await game.run(0.35)
  return game.seen()
}
const FAILED = ['还没有分享成功']

describe('a host that doesn’t tell how a share ended', () => {
  // Without `share_t` the limit is 3 seconds: 2 away fails, 3 away passes. With `share_t` 0 even 0
  // seconds pass, since 0 >= 0; a fallback with `||` in place of `??` would break that row.
  test.each([
    // seconds away, what the service asks for, silent → shared, told
    [2, undefined, false, false, FAILED],
    [2, undefined, true, false, []],
    [3, undefined, false, true, []],
    [0, 0, false, true, []],
  ])('away for %d s of %o', async (seconds, share_t, silent, isShared, told) => {
    const { back } = open('wechat', Channel.WechatMini)
    gb.memory.misc = { ...gb.memory.misc!, share_t: share_t as number }
    const heard = share({ silent })
    await game.run(seconds)
    expect(heard).not.toHaveBeenCalled()
    back()
    // The second return finds no share under way, so the callback still has a single call.
    back()
    expect([heard.mock.calls, await toasts()]).toEqual([[[isShared]], told])
  })

  test('a newer share takes the place of one under way', async () => {
    const { back } = open('baidu', Channel.BaiduMini)
    const env = open('wechat', Channel.WechatMini)
    // The second `begin` answers the first share with false directly, not through `end`, so no
    // failure toast appears for it.
    const [first, second] = [share(), share()]
    await game.run(3)
    env.back()
    // The handler of the earlier host is still registered. It comes after the share has ended and
    // must change nothing.
    back()
    expect([first.mock.calls, second.mock.calls, await toasts()]).toEqual([[[false]], [[true]], []])
  })
})

test('the friend’s game is told who invited him, and through which offer', () => {
  const { shareAppMessage } = open('qq', Channel.QQMini)
  share({ query: { chapter: 3 } }, '5')
  // The exact match also proves that the callback is not handed to the host. The offer's key comes
  // last because it is added only when there is a branch.
  expect(shareAppMessage).toHaveBeenCalledWith({ ...picture, query: 'chapter=3&inviter=42&wxgamebranchid=5' })
})

test.each([
  ['success', true, []],
  ['fail', false, FAILED],
])('a game box tells by itself: %s', async (outcome, isShared, told) => {
  const { shareAppMessage, back } = open('4399', Channel.C4399)
  const heard = share()
  await game.run(5)
  // On this channel a return doesn't end the share, though 5 seconds would have been enough
  // elsewhere.
  back()
  expect(heard).not.toHaveBeenCalled()
  const answers = shareAppMessage.mock.calls[0]![0]
  answers[outcome]()
  // `complete` follows either outcome and carries no code, so it must not answer a second time.
  answers.complete()
  expect([heard.mock.calls, await toasts()]).toEqual([[[isShared]], told])
})

test('the app shares with its own page, and may not know the end', async () => {
  Object.assign(host, { kind: 'native', os: 'Android' })
  // 0 is not `ShareCode.OK`, and hardly any time passes before the answer, so the share counts as
  // failed.
  const native = vi.spyOn(kv.sdk.user, 'share').mockResolvedValue(0)
  const heard = share({ query: { chapter: 3 } })
  expect(native).toHaveBeenCalledWith({
    ...picture,
    text: '看',
    query: 'chapter=3',
    url: 'https://localhost/',
    miniProgramId: 'lane-defence',
  })
  // The toasts are awaited first: their wait also lets the native answer arrive, and only then is
  // the callback called.
  expect([await toasts(), heard.mock.calls]).toEqual([FAILED, [[false]]])
})

test('a browser can’t share', async () => {
  const heard = share()
  expect([await toasts(), heard.mock.calls]).toEqual([FAILED, [[false]]])
})

test('the launch is kept for the log-in and renewed with each return; the share menu is set up once', async () => {
  const { back, showShareMenu, onShareAppMessage } = open('wechat', Channel.WechatMini)
  expect(gb.memory.channelData).toMatchObject({ query: { inviter: '7' } })
  gb.memory.channelData = {}
  const launched = vi.fn()
  // Registered after `open`, so the event that `init` itself emits is not counted and the single
  // call comes from the return.
  kv.event.on('up_launch', launched)
  back()
  expect([gb.memory.channelData['scene'], launched.mock.calls.length]).toEqual([1, 1])
  gb.LaunchHelper.afterLogin()
  gb.LaunchHelper.afterLogin()
  await game.run(0.1)
  expect(showShareMenu).toHaveBeenCalledTimes(1)
  expect(onShareAppMessage.mock.calls[0]![0]()).toMatchObject({ query: 'inviter=42' })
})
