import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { Label, type Node, ScrollView } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { showRewards } from '#game/ui/rewards'
import { playInterface } from '../../../tests/whole/interface'
import type { Dialog, DialogArgs } from './Dialog'
import type { RewardResultArgs } from './RewardResult'

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
})
afterEach(() => void vi.restoreAllMocks())

describe('a toast', () => {
  test('can be read for its time, then fades and is gone', async () => {
    const shown = gb.UIHelper.showToast('你好', 1.5)
    await game.run(0.35 + 1.4)
    expect(game.seen()).toEqual(['你好'])
    expect(game.node('Canvas/Alert/Toast/Bg').opacity).toBe(255)
    await game.run(0.2)
    await shown
    await game.run(0.35)
    expect(game.open(kv.ui.alert)).toEqual([])
  })

  test('gives way to the next one, however close they come', async () => {
    void gb.UIHelper.showToast('一', 0.1)
    void gb.UIHelper.showToast('二')
    await game.run(0.5)
    expect(game.seen()).toEqual(['二'])
    expect(game.node('Canvas/Alert/Toast/Bg').opacity).toBe(255)
    void gb.UIHelper.showToast('三')
    void gb.UIHelper.showToast('')
    await game.run(1.6)
    expect(game.seen()).toEqual(['三'])
    await game.run(0.6)
    expect(game.open(kv.ui.alert)).toEqual([])
  })
})

test('a view that does not load is told in a toast', async () => {
  game.broken('Home/Popup/Dialog')
  void kv.ui.show(kv.ui.popup, 'Home/Popup/Dialog', 'Dialog')
  await game.run(0.5)
  expect(game.seen()).toEqual(['没能加载好，请看看网络，再点一次'])
})

describe('a dialog', () => {
  const said: string[] = []
  const ask = async (args: DialogArgs) => {
    said.length = 0
    await gb.UIHelper.showDialog({
      buttons: [{ text: '不' }, { text: '好', style: 2 }],
      onButton: index => void said.push(`button ${index}`),
      onClose: () => void said.push('beside'),
      ...args,
    })
    await game.run(0.4)
  }
  const choice = (i: number) => game.node('Canvas/Popup/Dialog').get<Dialog>('Dialog')!.btnLayouter.getItemNode(i)!
  const beside = { x: 375, y: 100 }

  test.each<[string, DialogArgs, (game: any) => unknown, string[], stays: boolean]>([
    ['a button', {}, () => game.tap(choice(0)), ['button 0'], false],
    ['a button, five times', {}, () => game.hammer(choice(1)), ['button 1'], false],
    ['beside it', {}, () => game.tap(beside), ['beside'], false],
    ['beside it, where that is no answer', { disableBgClose: true }, () => game.tap(beside), [], true],
    ['beside it, and the caller keeps it', { dontClose: true }, () => game.tap(beside), ['beside'], true],
  ])('answers a tap: %s', async (_, args, tap, answers, stays) => {
    await ask(args)
    await tap(game)
    await game.run(0.5)
    expect(said).toEqual(answers)
    expect(game.open()).toEqual(stays ? ['Dialog'] : [])
  })

  test('stays when the button that opened it was tapped twice', async () => {
    void gb.UIHelper.showDialog({ buttons: [{ text: '好' }] })
    await game.run(0.1)
    game.tap(beside)
    await game.run(0.5)
    expect(game.open()).toEqual(['Dialog'])
  })

  test('is replaced by the next, which may be opened by its own answer', async () => {
    await ask({ title: '一', onButton: () => void gb.UIHelper.showDialog({ title: '二' }) })
    game.tap(choice(0))
    await game.run(0.8)
    expect(game.seen()).toEqual(['二'])
    expect(game.open()).toEqual(['Dialog'])
  })

  test('takes its words from the text table, with values in them, unless it has its own', async () => {
    const buttons = [
      { textId: 'dlg_btn_confirm' },
      { text: '60', diamond: true },
      { text: '看', ad: true, diamond: true },
    ]
    await ask({ titleId: 'dinghao_title', descId: 'common_unlock_tips', descFormats: [3, 5], buttons })
    expect(game.seen()).toEqual(['换地方玩啦', '通过第3章第5波后开放', '确定', '60', '看'])
    expect(choice(2).find('Ad')!.activeInTree).toBe(true)
    await ask({ title: '标题', titleId: 'dinghao_title', desc: '正文', descFormats: [1], buttons: [{}] })
    expect(game.seen().filter(Boolean)).toEqual(['标题', '正文'])
  })
})

describe('the reward result', () => {
  const gold = { type: 'gold', id: '', cnt: 1500 } as const
  const view = () => game.node('Canvas/Popup/RewardResult')
  const amounts = () =>
    view()
      .all(Label)
      .filter(({ node }) => node.name === 'Amount' && node.activeInTree)
      .map(({ text }) => text)
  const double = () => view().find('Content/Bottom/Buttons/GetMulti')!
  const show = async (more: Partial<RewardResultArgs> = {}) => {
    const closed = vi.fn()
    const ended = showRewards({ rewards: [gold], closeCallback: closed, ...more }).then(() => closed('ended'))
    await game.run(0.3)
    return { closed, ended }
  }

  test('stays for half a second at least, then a tap closes it and calls back once', async () => {
    const { closed } = await show()
    await game.hammer(view())
    expect(closed).not.toHaveBeenCalled()
    await game.run(0.3)
    expect(game.seen()).toContain('点击屏幕继续')
    await game.hammer(view())
    expect(closed.mock.calls).toEqual([[], ['ended']])
    expect(game.open()).toEqual([])
  })

  test('nobody waits for one that has nothing to show', async () => {
    const { closed } = await show({ rewards: [] })
    expect(closed.mock.calls).toEqual([[], ['ended']])
    expect(await gb.UIHelper.showRewardResult({ rewards: [], closeCallback: () => closed('box') })).toBeNull()
    expect([game.open(), closed.mock.lastCall]).toEqual([[], ['box']])
  })

  test('nobody waits for one that can’t be shown, or for a box', async () => {
    for (const path of ['RewardResult', 'OpenRewardBox']) {
      kv.res.release(`Home/Popup/${path}`, 'prefab')
      game.broken(`Home/Popup/${path}`)
    }
    const closed = vi.fn()
    void gb.UIHelper.showRewardResult({ rewards: [gold], closeCallback: () => closed('rewards') })
    void gb.UIHelper.openRewardBox({ id: '1001', rewards: [gold] }, () => closed('box'))
    await game.run(0.5)
    expect(closed.mock.calls).toEqual([['rewards'], ['box']])
  })

  test('tells the multiplied amount of what is scrolled into view later, too', async () => {
    gb.SDKHelper = { ...gb.SDKHelper, playVideoAd: async () => true, isVideoAdReady: () => true }
    gb.Protocol = { ...gb.Protocol, getAdDoubleRewards: async () => ({}) } as never
    await show({ rewards: Array.from({ length: 60 }, () => gold), multi: true, multiTimes: 2 })
    await game.run(0.5)
    game.tap(double())
    await game.run(0.5)
    view().first(ScrollView)!.scrollTo(0, 5000)
    await game.run(0.5)
    expect(new Set(amounts())).toEqual(new Set(['3000']))
  })

  test('shows no video to a tap that comes just as it does', async () => {
    const playVideoAd = vi.fn(async () => false)
    gb.SDKHelper = { ...gb.SDKHelper, playVideoAd, isVideoAdReady: () => true }
    await show({ multi: true, multiTimes: 2 })
    game.tap(double())
    await game.run(0.5)
    expect(playVideoAd).not.toHaveBeenCalled()
    game.tap(double())
    await game.run(0.1)
    expect(playVideoAd).toHaveBeenCalledOnce()
  })

  test('a second one opens above the first', async () => {
    await show()
    await show({ rewards: [gold, gold] })
    await game.run(0.5)
    expect(game.open()).toHaveLength(2)
    game.tap({ x: 375, y: 100 })
    await game.run(0.1)
    expect(amounts()).toEqual(['1500'])
  })

  test.each<[string, video: boolean, answer: object | null, amount: string, offer: boolean, gold: number]>([
    ['the video is not seen to its end', false, {}, '1500', true, 12800],
    ['the service refuses', true, null, '1500', true, 12800],
    ['all goes well', true, { info: { gold: 14300 } }, '3000', false, 14300],
  ])('multiplies by a video once: %s', async (_, video, answer, amount, offer, gold) => {
    const play = vi.fn(async () => {
      await kv.util.delay(0.2)
      return video
    })
    const claim = vi.fn(async () => answer)
    gb.SDKHelper = { ...gb.SDKHelper, playVideoAd: play, isVideoAdReady: () => true }
    gb.Protocol = { ...gb.Protocol, getAdDoubleRewards: claim } as never
    await show({ multi: true, multiTimes: 2 })
    await game.run(0.3)
    expect(game.seen()).toContain('2倍领取')
    await game.hammer(double())
    await game.run(0.6)
    expect(play).toHaveBeenCalledTimes(1)
    expect(claim).toHaveBeenCalledTimes(video ? 1 : 0)
    expect([amounts(), double().activeInTree, gb.memory.gold]).toEqual([[amount], offer, gold])
  })

  test('its offer stays below the rewards when the window changes its size', async () => {
    kv.ui.popup.h = 1624
    await show({ multi: true })
    kv.ui.popup.h = 1334
    await game.run(0.1)
    const { y, h } = double().worldRect()
    expect(y + h).toBeLessThan(view().find('Content/RewardList')!.worldRect().y)
  })

  test('closed while the video plays, the player still gets what he watched it for', async () => {
    const play = async () => {
      await kv.util.delay(1)
      return true
    }
    gb.SDKHelper = { ...gb.SDKHelper, playVideoAd: play }
    gb.Protocol = { ...gb.Protocol, getAdDoubleRewards: async () => ({ info: { gold: 14300 } }) } as never
    const { closed } = await show({ multi: true, multiTimes: 2 })
    await game.run(0.3)
    game.tap(double())
    await game.run(0.1)
    game.tap({ x: 375, y: 100 })
    await game.run(1.2)
    expect(closed.mock.calls).toEqual([[], ['ended']])
    expect(gb.memory.gold).toBe(14300)
  })

  test('few rewards pop in, ten stand there at once; an incomplete last row stands in the middle', async () => {
    const cells = () =>
      view().first('VirtualList')! &&
      view()
        .all<any>('RewardCell')
        .map(({ node }: { node: Node }) => node)
    await show({ rewards: Array(6).fill(gold) })
    expect(cells()[0]!.find('Amount')!.opacity).toBeLessThan(255)
    const rect = (i: number) => cells()[i]!.worldPos.x
    expect(rect(4) + rect(5)).toBeCloseTo(rect(0) + rect(3))
    view().get<any>('RewardResult')!.hide()
    await show({ rewards: Array(10).fill(gold) })
    expect(cells()[0]!.find('Amount')!.opacity).toBe(255)
  })
})
