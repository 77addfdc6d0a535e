/*
 * Drives rewarded videos, the passes that replace them, and purchases through `gb.SDKHelper`, with
 * the network, the ad host and the service's commands faked. Each test sets up its answers first,
 * starts the request without awaiting it where time matters, and then moves the clock with
 * `game.run`. What counts is the answer, the toast and the reports that were posted. The defaults
 * of `beforeEach` describe a connected player with a video ready, and single tests override them.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { AdReason } from '#app/telemetry/AdReason'
import { Channel, Kind } from '#framework/config/Types'
import { Storage } from '#framework/core/Storage'
import { kv } from '#framework/kv'
import { type AdPlayResult, AdPlayCode as Code } from '#framework/sdk/ads'
import { gb } from '#game/gb'
import { claimByVideo } from '#game/ui/claimByVideo'
import { onTap } from '#game/ui/onTap'
import { playInterface } from '../../../tests/whole/interface'
import { PurchaseCode } from './SDKHelper'

let game: Awaited<ReturnType<typeof playInterface>>
/**
 * Catches what telemetry posts, so that `told` can list the reports in their order.
 */
let posts: ReturnType<typeof vi.spyOn>
const unit = { uid: 'u1', platform: 'wx_mini', unitId: '', appSid: '' }

beforeEach(async () => {
  game = await playInterface()
  posts = vi.spyOn(kv.network, 'requestProto').mockResolvedValue(null)
  vi.spyOn(kv.network, 'isWsConnected').mockReturnValue(true)
  vi.spyOn(kv.sdk.ad, 'isVideoReady').mockReturnValue(true)
  // A production channel is needed here: on test channels and kinds a video that ends at once is
  // accepted, and the row for one that is too short would pay out.
  Object.assign(kv.config, { channel: Channel.WechatMini, kind: Kind.Production })
  kv.sdk.ad.updateConfig({ video: [unit], duration: 0 })
})
afterEach(() => void vi.restoreAllMocks())

/**
 * `??` keeps a code of 0, which stands for a video seen to its end. Reports without a code show
 * their `uid`, and those with neither show undefined.
 */
const told = () => posts.mock.calls.map(([path, { code, uid }]: any) => [path, code ?? uid])
const watch = () => gb.SDKHelper.playVideoAd(AdReason.GUAJI)
/** A host that answers after some seconds. */
const host = (result: Partial<AdPlayResult>, seconds: number) =>
  vi.spyOn(kv.sdk.ad, 'playVideoAd').mockImplementation(async () => {
    await kv.util.delay(seconds)
    return { code: Code.OK, unit, ...result }
  })
/**
 * Answers by command name. A function is called anew for each request, so its answer can change; a
 * name that isn't listed gives null, which the helper treats as a failed command.
 */
const commands = (answers: Record<string, unknown>) => {
  const ask = vi.fn(async (name: string, ..._: unknown[]) => {
    const answer = answers[name]
    return typeof answer === 'function' ? answer() : (answer ?? null)
  })
  // Any property of the proxy is a command. Its name is bound as the first argument, so the
  // recorded calls read as name and then arguments.
  gb.Protocol = new Proxy({}, { get: (_, name: string) => ask.bind(null, name) }) as typeof gb.Protocol
  return ask
}

describe('a video', () => {
  const played = (code: number) => ['/stat_play_ad', code]
  // The row of 2 seconds leaves no report, because the check for length returns before anything is
  // posted. A code without a text of its own falls back to the general one and adds the host's
  // `errCode`, here 7.
  test.each<[string, Partial<AdPlayResult>, seconds: number, boolean, toast: string, unknown[]]>([
    ['seen to its end', {}, 6, true, '', [played(0), ['/stat_ad', 'u1']]],
    ['too short to be one', {}, 2, false, '视频没有看完，领不到奖励哦', []],
    ['closed early', { code: Code.NotEnd }, 6, false, '看完视频才能领奖励', [played(1)]],
    ['that another one keeps away', { code: Code.AlreadyPlay }, 0.1, false, '视频正在播放', [played(2)]],
    ['that breaks', { code: Code.PlatformError }, 1, false, '视频出了点小毛病，请稍后再试', [played(3)]],
    ['that isn’t there', { code: Code.NoAd, unit: null }, 1, false, '暂时没有视频可看', [played(4)]],
    [
      'of a strange host',
      { code: 9 as Code, res: { errCode: 7 } },
      1,
      false,
      '视频还没准备好，等一下再试,7',
      [played(9)],
    ],
    ['that never tells how it ended', {}, 1e9, false, '视频出了点小毛病，请稍后再试', [played(3)]],
  ])('%s', async (_, result, seconds, earned, toast, reports) => {
    commands({ updateAdConfig: { ad: { video: [unit], duration: 9 } } })
    host(result, seconds)
    const answer = vi.fn()
    void watch().then(answer)
    // The endless video is cut off after 90 seconds and then counts as a platform error, so the
    // clock needs to go no further than that. The extra 0.7 leaves time for the toast.
    await game.run(Math.min(seconds, 90) + 0.7)
    expect([answer.mock.calls, game.seen()]).toEqual([[[earned]], toast ? [toast] : []])
    expect(told()).toEqual(reports)
    // The duration starts at 0, and the service would answer with 9: it changes only after an
    // earned video, which shows that failures don't renew the settings.
    expect(kv.sdk.ad.cfg!.duration).toBe(earned ? 9 : 0)
  })

  test('takes all taps while it comes up, and none afterwards', async () => {
    const screen = vi.fn()
    kv.ui.setButtonHandlerByNode(kv.ui.view, screen)
    host({ code: Code.NotEnd }, 2)
    void watch()
    await game.run(0.5)
    game.tap({ x: 375, y: 100 })
    await game.run(0.4)
    expect([game.seen(), screen.mock.calls.length]).toEqual([['视频马上就来……'], 0])
    // This brings the clock to 2.4 seconds, past the video's end at 2, when the block is lifted.
    // The same tap now reaches the screen.
    await game.run(1.5)
    game.tap({ x: 375, y: 100 })
    await game.run(0.1)
    expect(screen).toHaveBeenCalledTimes(1)
  })

  test('pays out when the connection is back', async () => {
    host({}, 6)
    const online = vi.spyOn(kv.network, 'isWsConnected').mockReturnValue(false)
    const answer = vi.fn()
    void watch().then(answer)
    // The video ends at 6, so the answer has been waiting for the line for 4 seconds. It would
    // give up after 29 waits of half a second, 14.5 in all.
    await game.run(10)
    expect(answer).not.toHaveBeenCalled()
    online.mockReturnValue(true)
    // The connection is checked every 0.5 seconds, so 0.6 is sure to include the next check.
    await game.run(0.6)
    expect(answer).toHaveBeenCalledWith(true)
  })

  test('counts also when the page is closed before the connection is back', async () => {
    const play = host({}, 6)
    const online = vi.spyOn(kv.network, 'isWsConnected').mockReturnValue(false)
    void claimByVideo(AdReason.GUAJI, '', async () => null)
    // The video was over at 6, but the first claim still waits for the line. `playVideoAd` calls
    // `onEarned` before that wait, so what was earned can be noted although the promise is still
    // open.
    await game.run(7)
    delete kv.custom.asking
    // Stands for opening the page again: the second claim starts with a fresh storage object and
    // must find the earned video without playing another.
    kv.storage = new Storage()
    online.mockReturnValue(true)
    const next = claimByVideo(AdReason.GUAJI, '', async () => 'reward')
    await game.run(7)
    expect([await next, play.mock.calls.length]).toEqual(['reward', 1])
  })

  // Five passes don't help where videos are closed: that check comes before the one for passes, so
  // none is spent.
  test.each([
    [{ video: [], duration: 0 }, 5, '这里看不了视频'],
    [{ video: [unit], duration: 0 }, 0, '视频还没准备好，等一下再试'],
  ])('can’t be offered with the settings %o and %d passes', async (config, passes, toast) => {
    kv.sdk.ad.updateConfig(config)
    gb.memory.mgg = passes
    vi.spyOn(kv.sdk.ad, 'isVideoReady').mockReturnValue(false)
    const play = host({}, 6)
    expect(await watch()).toBe(false)
    await game.run(0.4)
    expect([game.seen(), play.mock.calls.length, gb.memory.mgg]).toEqual([[toast], 0, passes])
  })
})

describe('a pass', () => {
  // Plays the service's count, one less with each request. The helper takes over the returned
  // number instead of subtracting by itself.
  const spend = () => ({ info: { mgg: --passes } })
  let passes = 0
  beforeEach(() => {
    passes = gb.memory.mgg = 3
  })

  test('takes the place of a video, and a double tap spends one', async () => {
    commands({ useIgnoreAd: spend })
    const play = host({}, 6)
    const answer = vi.fn()
    onTap(kv.ui.view, () => watch().then(answer))
    // The taps come at 0 and 0.2 seconds. The helper holds its answer back for the time of a
    // double tap, and the button ignores taps until then, so 3 passes become 2 and not 1.
    for (const seconds of [0.2, 0.3]) {
      game.tap({ x: 375, y: 100 })
      await game.run(seconds)
    }
    expect([answer.mock.calls, gb.memory.mgg, play.mock.calls.length]).toEqual([[[true]], 2, 0])
    expect(told()).toEqual([['/stat_use_ignore_ad', undefined]])
    // Now the command gets no answer: the result is false and the count stays at 2.
    commands({})
    game.tap({ x: 375, y: 100 })
    await game.run(0.5)
    expect([answer.mock.lastCall, gb.memory.mgg]).toEqual([[false], 2])
  })
})

describe('a purchase', () => {
  const order = { code: 0, msg: '', data: { order_id: '7' } }
  const goods = { code: 0, msg: '', data: { info: {}, rewards: [], param: {} } }
  const refused = { code: 1, msg: '卖完了' }
  const { OK, BAD_ORDER, SERVER_ERROR } = PurchaseCode
  // The list of notices also says how often `payClientNotify` is expected: an order that was not
  // created has none, while `[null]` is one request without an answer. Only a reply with a message
  // leads to a toast.
  test.each([
    ['goes well', order, [goods], OK, []],
    ['is refused', refused, [], BAD_ORDER, ['卖完了']],
    ['can’t be asked for', null, [], BAD_ORDER, []],
    ['is refused later', order, [refused], SERVER_ERROR, ['卖完了']],
    ['gets no answer', order, [null], SERVER_ERROR, []],
  ])('%s', async (_, created, notices, code, toasts) => {
    // A copy, because `shift` empties it and the expectation below still counts the original.
    const left = [...notices]
    const ask = commands({ payCreateOrder: created, payClientNotify: () => left.shift() ?? null })
    const result = await gb.SDKHelper.purchase('201')
    await game.run(0.4)
    expect([result.code, result.data, game.seen()]).toEqual([code, code === OK ? goods.data : undefined, toasts])
    expect(ask.mock.calls.map(([name, ...given]) => [name, given[0]])).toEqual([
      ['payCreateOrder', 'kv_test'],
      ...notices.map(() => ['payClientNotify', '7']),
    ])
  })

  test('is made once, however often the popup is opened meanwhile', async () => {
    const ask = commands({ payCreateOrder: order, payClientNotify: goods })
    const results = await Promise.all([gb.SDKHelper.purchase('201'), gb.SDKHelper.purchase('201')])
    // Two commands in all, one to create the order and one to notify. The second purchase of the
    // same goods is turned away before it asks anything, and hears `BAD_ORDER`.
    expect([results.map(({ code }) => code), ask.mock.calls.length]).toEqual([[OK, BAD_ORDER], 2])
  })
})
