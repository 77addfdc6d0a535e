import { afterEach, describe, expect, test, vi } from 'vitest'
import { modeOf } from '#fight/modes/FightMode'
import { FightType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { RewardEntry } from '#shared/reward'
import { playOffers } from './offers'

afterEach(() => void vi.restoreAllMocks())

describe('a monster that the player meets for the first time', () => {
  test('holds the fight until he has seen it, and the next one too', async () => {
    const stage = await playOffers()
    const { game, fight } = stage
    const touch = async () => {
      game.tap({ x: 375, y: 100 })
      await game.run(0.1)
    }
    fight.pause()
    await stage.open('NewMonsterView', '01')
    void kv.ui.show(kv.ui.view, 'Fight/UI/Views/NewMonsterView', 'NewMonsterView', '02')
    await touch()
    await game.run(1.6)
    const { monster } = gb.Database
    expect(game.seen()).toEqual(expect.arrayContaining([monster.getName('01'), '点击屏幕继续']))
    await touch()
    await game.run(1)
    expect(game.seen()).toContain(monster.getName('02'))
    await touch() // too early
    expect(fight.pausing).toBe(true)
    await game.run(1.2)
    await touch()
    expect([fight.pausing, kv.ui.getShowingByAny()]).toEqual([false, []])
  })
})

const gold: RewardEntry = { type: 'gold', id: '', cnt: 5 }
const ended = { info: {} }
const result = (more: object = {}) => ({
  chapter: 2,
  level: 14,
  exp: 0,
  addExp: 10,
  new: false,
  rewards: [gold],
  rank: 87,
  raw: ended,
  ...more,
})

/** A result over its fight, and what goes home. */
async function settle(more: object = {}, isDragon = false) {
  const stage = await playOffers()
  const home = { show: vi.fn(), backToHome: vi.fn() }
  Object.assign(kv.custom, { home })
  const curtain = vi.spyOn(gb.FightLoading.inst, 'backToHome').mockImplementation(async goHome => void (await goHome()))
  await stage.open('SettleView', result(more), isDragon)
  const body = (button: string) => stage.node(`SettleView/Content/Buttons/${button}/Body`)
  return { ...stage, home, curtain, body }
}

describe('the result of a chapter', () => {
  test.each([
    ['won', { level: 20, new: true }, ['大获全胜', 'MAX', '87%'], ['新纪录']],
    ['lost with a record', { new: true }, ['虽败犹荣', '14', '新纪录', '炫耀'], []],
    ['lost', {}, ['再接再厉', '14', '领取'], ['新纪录', '炫耀']],
  ])('tells how it was %s', async (_, more, words, others) => {
    const { game } = await settle(more)
    await game.run(3)
    for (const word of words) expect(game.seen()).toContain(word)
    for (const word of others) expect(game.seen()).not.toContain(word)
  })

  test('never consoles a winner', async () => {
    const { game } = await settle({ level: 20 })
    expect(game.seen()).toContain('大获全胜') // the numbers still roll
  })

  test.each<[string, object, boolean]>([
    ['without rewards', { rewards: [], raw: ended }, false],
    ['of the dragon', {}, true],
  ])('%s is closed by a tap anywhere, once', async (_, more, isDragon) => {
    const { game, curtain, home } = await settle(more, isDragon)
    await game.run(3)
    for (let i = 0; i < 3; i++) {
      game.press(375, 900)
      game.lift()
      await game.run(0.05)
    }
    expect([curtain.mock.calls.length, home.backToHome.mock.calls]).toEqual([1, [[ended, null]]])
  })

  test('a video multiplies what the service has multiplied, and counts until it has', async () => {
    const { game, tap, body, asked, answers, home } = await settle()
    const videos = vi.spyOn(gb.SDKHelper, 'playVideoAd')
    vi.spyOn(gb.Database.vip, 'getSettleVipTimes').mockReturnValue(2)
    await game.run(3)
    await tap(body('Video'), 4)
    await game.run(2) // it is refused
    expect(game.seen()).toContain('5')
    const answer = { info: { tzjq: null } }
    answers['fight_stage_ad_get_multi'] = answer
    await tap(body('Video'), 4)
    await tap(body('Claim')) // it is gone
    await game.run(2)
    expect([asked.length, videos.mock.calls.length]).toEqual([2, 1])
    expect(game.seen()).toEqual(expect.arrayContaining(['10', '点击屏幕继续']))
    game.tap({ x: 375, y: 900 })
    await game.run(0.1)
    expect(home.backToHome.mock.calls).toEqual([[ended, answer]])
  })

  test("a second tap doesn't keep away what a late answer has multiplied", async () => {
    const { game, tap, body, answers, home } = await settle()
    const answer = { info: { tzjq: null } }
    answers['fight_stage_ad_get_multi'] = () => kv.util.delay(12).then(() => answer)
    await game.run(3)
    await tap(body('Video'))
    await game.run(11)
    await tap(body('Video'))
    await game.run(3)
    game.tap({ x: 375, y: 900 })
    await game.run(0.1)
    expect(home.backToHome.mock.calls).toEqual([[ended, answer]])
  })

  test.each([
    ['the last one', { tz_cnt: 5 }, true],
    ['the last one, told again', {}, true],
    ['one that another has followed', { tz_cnt: 4 }, false],
  ])('can be multiplied if it is of %s', async (_, info, offered) => {
    const { game, node } = await playOffers()
    gb.memory.refresh({ tz_cnt: 5 })
    const { settlement } = modeOf(FightType.barrier)
    void settlement!.show({ ...result(), wave: 14, add_exp: 10, info }, { killedByDragon: false })
    await game.run(4)
    const shows = ['Buttons', 'CloseEvent'].map(part => node(`SettleView/Content/${part}`).active)
    expect(shows).toEqual([offered, !offered])
  })

  test('of a fight that was given up at home leads back there, without a curtain', async () => {
    const { game, tap, body, curtain, home, answers } = await settle({ raw: { chapter: 2 } })
    Object.assign(home, { atHome: true })
    vi.spyOn(gb.EventHub.instance, 'tryRun').mockReturnValue()
    answers['fight_stage_ad_get_multi'] = { info: { tzjq: null } }
    answers['get_my_info'] = { gold: 1234 }
    await game.run(3)
    await tap(body('Video'))
    await game.run(2)
    for (let i = 0; i < 2; i++) game.tap({ x: 375, y: 900 })
    await game.run(0.1)
    expect([curtain.mock.calls.length, home.show.mock.calls.length, gb.memory.gold]).toEqual([0, 1, 1234])
  })
})
