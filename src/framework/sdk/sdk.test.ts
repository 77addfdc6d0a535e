import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { host } from '#engine'
import { kv } from '#framework/kv'
import { playFramework } from '../../../tests/whole/framework'
import { Channel, Platform } from '../config/Types'
import { hooks } from '../hooks'

const UNIT = { uid: 'u1', platform: 'wx_mini', unitId: 'unit', appSid: 'app' }
const ADS = { video: [UNIT], duration: 60 }

let game: Awaited<ReturnType<typeof playFramework>>
beforeEach(async () => {
  game = await playFramework()
})
afterEach(() => void vi.restoreAllMocks())

function onAndroid() {
  host.kind = 'native'
  host.os = 'Android'
  kv.config.platform = Platform.Android
  return vi.spyOn(host, 'native').mockReturnValue(null)
}

describe('device id', () => {
  test('is unguessable and never empty', () => {
    const secret = vi.spyOn(host, 'secret').mockReturnValue('0123456789abcdef012')
    expect(kv.sdk.createUuid()).toMatch(/^kv0123456789abcdef012[0-9a-f]{11}$/)
    host.kind = 'native' // a phone without a bridge
    expect(kv.sdk.createUuid()).toMatch(/^kv/)
    expect(secret).toHaveBeenCalledWith(19)
  })
  test("is the phone's own where it has one", () => {
    onAndroid().mockReturnValue('phone-1')
    expect(kv.sdk.createUuid()).toBe('phone-1')
  })
})

describe('native app', () => {
  test('starts all services, and answers through the names that it was told', async () => {
    const native = onAndroid()
    kv.config.channel = Channel.TapTap
    kv.sdk.initNative()
    expect(native.mock.calls.map(call => call[1])).toEqual(['init', 'init', 'init'])
    expect(JSON.parse(native.mock.calls[0]![3] as string).onLogin).toBe('kv.sdk.user.onLogin')

    const login = kv.sdk.user.login('wx')
    kv.sdk.user.onLogin({ code: 0, error: '', platform: 'wx', channelData: '{"unionid":"u"}' })
    expect(await login).toEqual({ code: 0, error: '', platform: 'wx', data: { unionid: 'u' } })

    const check = kv.sdk.antiAddiction.antiAddiction('p1')
    kv.sdk.antiAddiction.onAntiAddiction(1)
    expect(await check).toBe(2)
  })

  test('shares with the query behind a question mark', async () => {
    const native = onAndroid()
    const share = kv.sdk.user.share({ title: 't', query: 'a=1', miniProgramId: 'own' })
    expect(JSON.parse(native.mock.calls[0]![3] as string)).toEqual({ title: 't', query: '?a=1', miniProgramId: 'own' })
    kv.sdk.user.onShare(1)
    expect(await share).toBe(1)
  })

  test('a line that holds itself is dropped in silence', () => {
    const native = onAndroid()
    const circle: Record<string, unknown> = {}
    circle['self'] = circle
    kv.sdk.misc.logError(circle)
    expect(native).not.toHaveBeenCalled()
  })

  test.each([
    [2, 1],
    [4, 0],
  ])('the back key pressed twice within %d s asks %d times whether to leave', async (seconds, times) => {
    const native = onAndroid()
    const ask = vi.spyOn(hooks, 'askToLeave').mockImplementation(leave => leave())
    kv.sdk.misc.init()
    kv.sdk.misc.onBackKey()
    await game.run(seconds)
    kv.sdk.misc.onBackKey()
    expect(ask).toHaveBeenCalledTimes(times)
    expect(native.mock.calls.filter(call => call[1] === 'exit')).toHaveLength(times)
  })
})

test('elsewhere the services answer without a phone', async () => {
  const native = vi.spyOn(host, 'native')
  kv.sdk.initNative()
  expect(await kv.sdk.antiAddiction.antiAddiction('p1')).toBe(0)
  expect(await kv.sdk.user.login('uuid')).toMatchObject({ code: 2, error: 'invalid account type uuid' })
  expect([kv.sdk.push.getRegistrationId(), kv.sdk.push.notificationEnable()]).toEqual(['', false])
  expect([kv.sdk.pay.canUse(), kv.sdk.recorder.canUse()]).toEqual([false, false])
  expect(native).not.toHaveBeenCalled()
})

describe('videos', () => {
  test('are always watched on the test channel, and open once there is a unit', async () => {
    expect([kv.sdk.ad.isVideoOpen(), kv.sdk.ad.isVideoReady()]).toEqual([false, false])
    await kv.sdk.ad.initiate(ADS)
    await kv.sdk.ad.initiate({ video: [], duration: 0 })
    expect([kv.sdk.ad.isVideoOpen(), kv.sdk.ad.isVideoReady()]).toEqual([true, true])
    expect(await kv.sdk.ad.playVideoAd('a')).toMatchObject({ code: 0, unit: { uid: 'kvdev', platform: 'preview' } })
    expect(await kv.sdk.ad.playVideoAd('a')).toMatchObject({ code: 0 })
  })

  function onMiniHost() {
    let close: (res?: object) => void = () => {}
    let error: (error: object) => void = () => {}
    const ad = {
      load: vi.fn(async () => {}),
      show: vi.fn(async () => {}),
      destroy: vi.fn(),
      onClose: (fn: typeof close) => void (close = fn),
      onError: (fn: typeof error) => void (error = fn),
    }
    const create = vi.fn(() => ad)
    Object.assign(host, { kind: 'mini', mini: { createRewardedVideoAd: create } })
    kv.config.channel = Channel.WechatMini
    vi.spyOn(host, 'log').mockReturnValue()
    return { ad, create, close: (res?: object) => close(res), error: (e: object) => error(e) }
  }

  test.each([
    ['close', { isEnded: true }, 0],
    ['close', { isEnded: false }, 1],
    ['close', undefined, 1],
    ['error', { errCode: 1004 }, 4],
    ['error', { errMsg: 'no advertisement now' }, 4],
    ['error', { errCode: 1 }, 3],
  ] as const)('a host that ends with %s %j gives the code %d', async (way, answer, code) => {
    const mini = onMiniHost()
    await kv.sdk.ad.initiate(ADS)
    await game.run(0.1)
    expect(kv.sdk.ad.isVideoReady()).toBe(true)
    const play = kv.sdk.ad.playVideoAd('branch')
    await game.run(0.1)
    expect(mini.ad.show).toHaveBeenCalledWith({ branchId: 'branch' })
    mini[way](answer as object)
    expect(await play).toMatchObject({ code, unit: UNIT })
    expect(mini.create).toHaveBeenCalledTimes(1)
  })

  test('a second one waits until the first has ended, or ten seconds', async () => {
    const mini = onMiniHost()
    await kv.sdk.ad.initiate(ADS)
    void kv.sdk.ad.playVideoAd('a')
    await game.run(3)
    expect(await kv.sdk.ad.playVideoAd('b')).toEqual({ code: 2, unit: null })
    await game.run(8)
    const late = kv.sdk.ad.playVideoAd('c')
    mini.close({ isEnded: true })
    expect(await late).toMatchObject({ code: 0 })
  })

  test('a host that refuses to load without a word still gives an answer', async () => {
    const mini = onMiniHost()
    await kv.sdk.ad.initiate(ADS)
    mini.ad.load.mockRejectedValue({ errCode: 1004 })
    expect(await kv.sdk.ad.playVideoAd('a')).toMatchObject({ code: 4 })
  })

  test.each([
    [{ error: 'e' }, 3, undefined],
    [{ rewarded: true, ecpm: 2 }, 0, 2],
    [{ rewarded: false, ecpm: 2 }, 1, 2],
  ])('the app that reports %j gives the code %d', async (payload, code, ecpm) => {
    onAndroid()
    kv.config.channel = Channel.TapTap
    await kv.sdk.ad.initiate(ADS)
    const play = kv.sdk.ad.playVideoAd('a')
    kv.sdk.ad.onVideoCompleted(payload)
    const result = await play
    expect([result.code, result.data?.['ecpm']]).toEqual([code, ecpm])
  })
})
