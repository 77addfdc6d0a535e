// What a player meets whose line stands still or breaks in the middle of a fight.
import { afterEach, expect, test, vi } from 'vitest'
import { AdReason } from '#app/telemetry/AdReason'
import { storage } from '#engine'
import { countVideo } from '#fight/ui/offers/countVideo'
import { kv } from '#framework/kv'
import { startAnew } from '#game/connection/Push'
import { gb } from '#game/gb'
import { loseAnswer } from './badLine'
import { playHome } from './home'
import { playGame } from './start'

afterEach(() => void vi.restoreAllMocks())

test('a pause whose file never comes says so, and the fight goes on', async () => {
  const game = await playHome()
  kv.res.release('Fight/UI/Views/PauseView', 'prefab')
  game.late('Fight/UI/Views/PauseView', 1000)
  await game.touch(game.CHALLENGE, 3)
  const isWaiting = () => kv.ui.getShowingByAny().includes('PauseView')
  await game.play(isWaiting, { givesUp: true })
  await game.run(2)
  expect(game.seen()).toContain('网络有点慢，正在加载……')
  await game.run(10)
  expect([gb.Fight.inst.fighting, gb.Fight.inst.pausing]).toEqual([true, false])
  expect(game.seen()).toContain('没能加载好，请看看网络，再点一次')
})

/** Plays the first level, and gives up in the second. */
async function playToEnd() {
  const game = await playHome()
  await game.touch(game.CHALLENGE, 3)
  await game.play(() => gb.Fight.inst.config.chapter.level === 1 && gb.Fight.inst.enemies.length)
  const button = (i: number) => kv.ui.popup.find('Dialog/Content/Buttons')!.children[i]!
  return { ...game, button }
}
const settles = () => kv.ui.getShowingByAny().includes('SettleView')

test('a line that is down for minutes at the end of a fight loses nothing, and the player is asked again', async () => {
  const game = await playToEnd()
  game.service.down = true
  game.service.cut()
  void gb.Fight.inst.end()
  for (const seconds of [120, 7]) {
    await game.run(seconds)
    expect([game.popups(), game.seen().includes('战果还没送到')]).toEqual([['Dialog'], true])
    await game.touch(game.button(1))
    expect(game.popups()).toEqual([])
  }
  await game.run(7)
  game.service.down = false
  await game.run(3)
  expect([game.popups(), settles()]).toEqual([[], true])
})

test('a result without rewards can be left', async () => {
  const game = await playToEnd()
  const data = { info: {}, chapter: 1, wave: 1, exp: 0, add_exp: 0, new: false, rank: 5 }
  game.service.meddle = command => (command === 'fight_stage_end' ? { code: 0, msg: '', data } : undefined)
  void gb.Fight.inst.end()
  await game.run(3)
  expect(settles()).toBe(true)
  await game.play(() => game.home.atHome, {}, 10)
})

test('a result that is refused once is sent again', async () => {
  const game = await playToEnd()
  let times = 0
  game.service.meddle = command => (command === 'fight_stage_end' && !times++ ? { code: 1, msg: '请稍候' } : undefined)
  void gb.Fight.inst.end()
  await game.run(3)
  expect(settles()).toBe(true)
})

/** The line breaks with the fight's end, and the player doesn't wait for it. */
async function leaveOffline({ service, run, touch, button }: Awaited<ReturnType<typeof playToEnd>>, seconds: number) {
  service.down = true
  service.cut()
  void gb.Fight.inst.end()
  await run(7)
  await touch(button(0), seconds)
}

test('a result that the player leaves behind is shown at home once the line is back', async () => {
  const game = await playToEnd()
  const { service } = game
  await leaveOffline(game, 5)
  expect([game.home.atHome, settles(), game.popups()]).toEqual([true, false, []])
  await game.run(100)
  service.down = false
  await game.until(settles, 5)
  await game.play(() => !settles(), {}, 20)
  expect([game.home.atHome, gb.memory.wave]).toEqual([true, 1])
})

test('a result goes out before the next fight that the player begins while the line is still away', async () => {
  const game = await playToEnd()
  const { service } = game
  await leaveOffline(game, 45)
  await game.touch(game.CHALLENGE, 5)
  service.down = false
  await game.run(5)
  const { info, srv } = (await service.players.find(gb.memory.playerId))!
  expect([info.wave, info.tz_cnt, !!srv.fight, Object.keys(srv.ended)]).toEqual([1, 1, true, ['chapter']])
})

test('a result that is refused again and again leads home, and is tried once more after the next log-in', async () => {
  const game = await playToEnd()
  const { service } = game
  service.meddle = command => (command === 'fight_stage_end' ? { code: 1, msg: '服务器正在维护' } : undefined)
  void gb.Fight.inst.end()
  await game.run(8)
  expect([game.home.atHome, settles()]).toEqual([true, false])
  service.meddle = undefined
  void startAnew()
  await game.until(settles, 10)
})

test('a result that waits when the player has to log in anew is sent then, and shown once', async () => {
  const game = await playToEnd()
  const { service } = game
  service.down = true
  service.cut()
  void gb.Fight.inst.end()
  await game.run(3)
  const sent: string[] = []
  service.meddle = command => {
    sent.push(command)
    return command === 'reconnect' ? { code: 1, msg: '' } : undefined
  }
  service.down = false
  await game.until(settles, 10)
  await game.play(() => !settles(), {}, 20)
  await game.run(5)
  expect([sent.filter(command => command === 'fight_stage_end').length, settles(), gb.memory.wave]).toEqual([
    1,
    false,
    1,
  ])
})

test('after the very first fight home is tried again until it is there', async () => {
  const game = await playGame({ settings: { tutorial: true } })
  game.broken('Home/View/Home')
  void gb.Fight.inst.end()
  await game.until(settles, 5)
  for (let i = 0; i < 5; i++) {
    await game.run(2)
    if (settles()) game.tap({ x: 375, y: 900 })
  }
  expect([settles(), game.seen().includes('没能加载好，请看看网络，再点一次'), !!kv.custom.home]).toEqual([
    false,
    true,
    false,
  ])
  game.late('Home/View/Home', 0)
  await game.until(() => kv.custom.home?.atHome, 5)
})

test('the question about an interrupted fight leaves home free without a line, and comes back with it', async () => {
  const first = await playHome()
  await first.touch(first.CHALLENGE, 3)
  await first.play(() => gb.Fight.inst.config.chapter.level === 1)
  await first.run(1)
  const kept = storage.get('tovr')!
  const game = await playHome({ service: first.service, before: () => storage.set('tovr', kept) })
  const { service } = game
  for (const button of [1, 0]) {
    await game.until(() => game.popups().includes('Dialog'), 5)
    await game.run(1)
    service.meddle = command => (command === 'fight_stage_back' ? { code: 1, msg: '等一下' } : undefined)
    await game.touch(kv.ui.popup.find('Dialog/Content/Buttons')!.children[button]!, 1)
    // it is done, and nobody hears of it
    loseAnswer(service, 'fight_stage_back', () => {
      service.down = true
      service.cut()
    })
    await game.touch(kv.ui.popup.find('Dialog/Content/Buttons')!.children[button]!, 11)
    expect(game.popups()).toEqual([])
    Object.assign(service, { down: false, meddle: undefined })
  }
  await game.until(() => game.popups().includes('Dialog'), 5)
  await game.run(1)
  await game.touch(kv.ui.popup.find('Dialog/Content/Buttons')!.children[0]!, 2)
  expect([settles(), gb.memory.wave]).toEqual([true, 1])
})

test('a pass in place of a video brings what it was for also when the line breaks with it, and so does the next one', async () => {
  const game = await playToEnd()
  await game.alter(({ info }) => void (info.mgg = 2))
  gb.Fight.inst.logic.onLordDead()
  await game.run(2)
  const { service } = game
  loseAnswer(service, 'use_ignore_ad', () => {
    service.down = true
    service.cut()
  })
  await game.touch(kv.ui.view.find('ReviveView/Layout/Video')!, 13)
  expect(kv.ui.getShowingByAny()).not.toContain('ReviveView')
  expect(gb.Fight.inst.lord!.isAlive()).toBe(true)
  const next = gb.SDKHelper.playVideoAd(AdReason.RELIC_VIEW_REFRESH)
  service.down = false
  await game.run(3)
  expect([await next, gb.memory.mgg]).toEqual([true, 0])
})

test('every video counts that is watched while the line is away', async () => {
  const game = await playToEnd()
  const { ad_cnt } = (await game.service.players.find(gb.memory.playerId))!.info
  game.service.down = true
  game.service.cut()
  for (let i = 0; i < 3; i++) {
    void countVideo('refresh_relic')
    void gb.Protocol.sjslAdRand() // other cards for a bounty
  }
  await game.run(20)
  game.service.down = false
  await game.run(3)
  expect((await game.service.players.find(gb.memory.playerId))!.info.ad_cnt).toBe(ad_cnt + 6)
})

test('who pays for a revival with his last diamonds without a line is revived when it is back, or gives up', async () => {
  for (const [isSent, waits] of [
    [true, true],
    [false, true],
    [true, false],
  ]) {
    const game = await playToEnd()
    await game.alter(({ info }) => void (info.diamond = gb.Database.fight_config.getReviveDiamond()))
    gb.Fight.inst.logic.onLordDead()
    await game.run(2)
    const { service } = game
    const breaks = () => {
      service.down = true
      service.cut()
    }
    if (isSent) loseAnswer(service, 'fight_diamond_revive', breaks)
    else breaks()
    const button = (name: string) => kv.ui.view.find(`ReviveView/${name}`)!
    await game.touch(button('Layout/Diamond'), 100)
    if (!waits) await game.touch(button('Close'))
    service.down = false
    await game.run(3)
    expect([kv.ui.getShowingByAny().includes('ReviveView'), settles()]).toEqual([false, !waits])
    const { info } = (await service.players.find(gb.memory.playerId))!
    expect(info.diamond > 0).toBe(!waits) // paid back
  }
})

test('diamonds for a revival come back when a video has brought it before the line did', async () => {
  const game = await playToEnd()
  await game.alter(({ info }) => void (info.diamond = 100))
  gb.Fight.inst.logic.onLordDead()
  await game.run(2)
  const { service } = game
  loseAnswer(service, 'fight_diamond_revive', () => {
    service.down = true
    service.cut()
  })
  for (const button of ['Diamond', 'Video']) await game.touch(kv.ui.view.find(`ReviveView/Layout/${button}`)!, 20)
  expect(gb.Fight.inst.lord!.isAlive()).toBe(true)
  service.down = false
  await game.run(1)
  void gb.Fight.inst.end()
  await game.run(3)
  expect([settles(), gb.memory.diamond]).toEqual([true, 100])
})
