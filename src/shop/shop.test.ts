import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { clock, type Node, ProgressBar } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type { ServerReply } from '#shared/commands'
import type { Player } from '../../service/Player'
import { playHome } from '../../tests/whole/home'
import { EggSlot } from './EggSlot'
import type { PageShop } from './PageShop'
import { shownValue } from './privilege'
import './Tehui'
import './Vip'
import './VipBuy'
import './VipResult'

afterEach(() => void vi.restoreAllMocks())

let game: Awaited<ReturnType<typeof playHome>>
const begin = async (settings = {}, more = {}) => {
  game = await playHome({ settings: { tester: true, payments: true, ...settings }, ...more })
}
const vip = (level: number) => (player: Player) => void (player.info.misc.vip.level = level)
const at = (path: string): Node => kv.ui.popup.find(path)!

describe('the shop page', () => {
  const content = (path: string): Node => game.home.node.find(`Middle/PageShop/List/view/content/${path}`)!
  const open = async (change: (player: Player) => unknown = () => {}) => {
    await game.alter(change)
    await game.home.selectTab(TabIndex.SHOP)
    await game.run(0.5)
    return game.home.getPageByIndex<PageShop>(TabIndex.SHOP)!
  }
  /** Taps where that is now, whatever comes to lie there. */
  const fingerOn = (node: Node) => {
    const { x, y } = node.worldPos
    return async () => {
      game.press(x, y)
      game.lift()
      await game.run(0.2)
    }
  }
  const shown = (node: Node) => node.children.filter(({ active }) => active).map(({ name }) => name)

  test.each([
    ['a free one first', { free: 1, hammer: 3, video: 2 }, 'Free'],
    ['then with a hammer', { free: 0, hammer: 3, video: 2 }, 'Hammer'],
    ['then for a video', { free: 0, hammer: 0, video: 2 }, 'AdOne'],
    ['else for diamonds', { free: 0, hammer: 0, video: 0 }, 'One'],
  ])('has eggs: %s', async (_, { free, hammer, video }, button) => {
    await begin()
    await open(({ info, srv }) => {
      info.shop.hammer = hammer
      srv.today['freeEgg'] = 1 - free
      srv.today['videoEgg'] = 2 - video
    })
    const egg = content('Pet').children[0]!.find('Egg')!
    const buttons = ['Free', 'Hammer', 'AdOne', 'One', 'Ten', 'FreeTime']
    const expected = [button, 'Ten', ...(button === 'One' ? ['FreeTime'] : [])]
    expect(
      shown(egg)
        .filter(name => buttons.includes(name))
        .toSorted(),
    ).toEqual(expected.toSorted())
  })

  test('sells the eggs of the new period as soon as it has begun', async () => {
    let ahead = 0
    await begin({}, { now: () => clock.wall() + ahead })
    await open(({ info, srv }) => {
      info.shop.hammer = 0
      Object.assign(srv.today, { freeEgg: 1, videoEgg: 2 })
    })
    const [usual, changing] = content('Pet').all(EggSlot)
    const kind = gb.memory.shopData!.egg_category
    ahead = (gb.memory.shopData!.egg_time_1 - kv.main.getServerTimeS()) * 1000
    kv.main.syncServerTime(clock.wall() + ahead)
    const buys = vi.spyOn(gb.Protocol, 'shopBuyEgg')
    await game.touch(changing!.button('One'))
    expect([buys.mock.calls.length, gb.memory.shopData!.egg_category === kind]).toEqual([0, false])
    const look = changing!.node.first(MultiStateNode)!
    expect([usual!.button('Free').active, look.state]).toEqual([true, gb.memory.shopData!.egg_category])
  })

  test('sells ten eggs once to an impatient finger, and ten more after a while', async () => {
    await begin()
    await open(({ info }) => void (info.diamond = 5000))
    const ten = content('Pet').first(EggSlot)!.button('Ten')
    const { x, y, w, h } = ten.worldRect()
    const buys = vi.spyOn(gb.Protocol, 'shopBuyEgg')
    for (let i = 0; i < 6; i++) {
      game.press(x + w / 2, y + h / 2)
      game.lift()
      await game.run(0.3)
    }
    expect([buys.mock.calls.length, game.popups()]).toEqual([1, []])
    await game.run(0.5)
    await game.touch(ten)
    expect(buys).toHaveBeenCalledTimes(2)
  })

  test('a finger that taps on through a box spends one pass for it, and another after a while', async () => {
    await begin()
    await open(({ info }) => void (info.mgg = 3))
    const card = content('Box/Cards').children[0]!
    const tap = fingerOn(card)
    await tap()
    await game.until(() => game.popups().includes('OpenRewardBox'), 1)
    while (game.popups().length) await tap()
    for (let i = 0; i < 4; i++) await tap()
    expect(gb.memory.mgg).toBe(2)
    await game.run(0.5)
    await game.touch(card)
    expect(gb.memory.mgg).toBe(1)
  })

  test('a finger that taps on through a box bought for diamonds is asked about no other that lies there', async () => {
    await begin({ payments: false })
    await open(({ info }) => void (info.diamond = 5000))
    void game.home.onClickGold()
    await game.run(1)
    await game.touch(content('Box/Cards').children[1]!)
    const tap = fingerOn(at('BuyConfirm/Content/Buttons/Buy')) // the next box lies below
    await tap()
    await game.until(() => game.popups().includes('OpenRewardBox'), 1)
    while (game.popups().includes('OpenRewardBox')) await tap()
    for (let i = 0; i < 4; i++) await tap()
    expect(game.popups()).toEqual([])
    await game.run(0.5)
    await tap()
    expect(game.popups()).toEqual(['BuyConfirm'])
  })

  const eggButton = (name: 'One' | 'Ten') => content('Pet').first(EggSlot)!.button(name)
  test.each([
    ['an egg', () => eggButton('One'), () => content('Free/Cards/Goods')],
    ['a box', () => content('Box/Cards/Goods'), () => eggButton('Ten')],
  ])('a finger that taps %s away buys nothing that lies there, but may after a while', async (_, first, next) => {
    await begin()
    await open(({ info, srv }) => {
      Object.assign(info, { mgg: 3, diamond: 5000 })
      info.shop.hammer = 0
      Object.assign(srv.today, { freeEgg: 1, videoEgg: 2 })
    })
    await game.touch(first())
    await game.until(() => game.popups().length, 1)
    const tap = fingerOn(next())
    while (game.popups().length) await tap()
    const sent = [vi.spyOn(gb.Protocol, 'useIgnoreAd'), vi.spyOn(gb.Protocol, 'shopBuyEgg')]
    const paid = () => sent.reduce((sum, { mock }) => sum + mock.calls.length, 0)
    for (let i = 0; i < 4; i++) await tap()
    expect(paid()).toBe(0)
    await game.run(0.5)
    await tap()
    expect(paid()).toBe(1)
  })

  test('sells one thing at a time to an impatient finger on a slow line', async () => {
    await begin({ payments: false })
    await open(({ info }) => void (info.diamond = 5000))
    void game.home.onClickGold()
    await game.run(1)
    await game.touch(content('Gold/Cards').children[1]!)
    game.service.meddle = () => kv.util.delay(1.5) as unknown as Promise<ServerReply>
    const { x, y } = at('BuyConfirm/Content/Buttons/Buy').worldPos // a box for diamonds lies below
    const buys = vi.spyOn(gb.Protocol, 'shopBuy')
    for (let i = 0; i < 3; i++) {
      game.press(x, y)
      game.lift()
      await game.run(0.6)
    }
    expect([buys.mock.calls.length, game.popups()]).toEqual([1, ['RewardResult']])
  })

  test('sells nothing for money where none can be paid, and no eggs before there are pets', async () => {
    await begin({ payments: false })
    gb.memory.refresh({ pet: { ...gb.memory.pet!, entry: false } })
    await game.home.selectTab(TabIndex.SHOP)
    expect(shown(content(''))).toEqual(['Free', 'Box', 'Gold'])
  })

  test.each([
    ['Free', 2, '今天的次数用完了，提升VIP可以多领几次'],
    ['Free', 10, '今天的次数用完了，明天再来吧'],
    ['Box', 2, '今天的次数用完了，明天再来吧'],
  ])('%s: no more today at VIP %i', async (section, level, told) => {
    await begin()
    await open(player => {
      vip(level)(player)
      Object.assign(player.srv.today, { free_diamond: 99, tzbx: 99 })
    })
    await game.touch(content(`${section}/Cards`).children[0]!)
    expect(game.seen()).toContain(told)
  })

  test('gold has a ribbon for each number of hours', async () => {
    await begin()
    await open()
    const ribbons = content('Gold/Cards').children.map(card => card.find('Encome')!.get(MultiStateNode)!.state)
    expect(ribbons).toEqual([0, 1, 2])
  })

  test('scrolls to the gold when the player lacks some', async () => {
    await begin()
    await game.touch('TopAttr/Gold/Button')
    const beyond = () => {
      const { y: awning } = game.home.node.find('Middle/PageShop/Awning')!.worldRect()
      const sign = content('Gold/Header').worldRect()
      return Math.abs(sign.y + sign.h - awning)
    }
    expect(beyond()).toBeLessThan(20)
    game.resize(750, 1250) // as browsers do that hide their address line
    await game.run(0.5)
    expect(beyond()).toBeLessThan(20)
  })

  test('offers the first purchase of a pack once', async () => {
    await begin()
    await game.alter(({ info }) => void (info.shop.buy_cnts = { 102: 1 }))
    await open()
    const packs = content('Diamond/Cards').children.map(pack => pack.find('First')!.active)
    expect(packs).toEqual([true, false, true, true, true, true])
  })
})

describe('VIP', () => {
  beforeEach(() => begin())

  test('shows each level, and sells the top one', async () => {
    await game.alter(player => {
      vip(3)(player)
      Object.assign(player.info, { login_days: 3, ad_cnt: 80 })
    })
    void openPopup('Vip')
    await game.run(0.5)
    const bars = () => ['Login', 'Ad'].map(name => at(`Vip/Header/${name}/Bar`).get(ProgressBar)!.value)
    expect(game.seen()).toEqual(expect.arrayContaining(['VIP 3 专属特权', '3/6', '80/45']))
    expect(bars()).toEqual([0.5, 1])
    await game.touch(at('Vip/Header/Next'))
    expect(game.seen()).toEqual(expect.arrayContaining(['VIP 4 专属特权', '3/8', '80/80']))
    await game.touch(at('Vip/Foot/Buy'))
    await game.touch(at('VipBuy/Content/Banner/Button'), 2)
    expect([game.popups(), gb.memory.vipLevel, at('Vip/Foot/Buy').active]).toEqual([['Vip'], 10, false])
    expect(game.seen()).toContain('VIP 10 专属特权')
  })

  test.each([
    // type, value, before → shown
    [0, 4, 3, '<color=#56e600>4</color> <color=#feda24>(+1)</color>'],
    [0, 4, undefined, '<color=#56e600>4</color>'],
    [1, 0, 0, false],
    [2, 1, 0, false],
    [2, 2, 1, true],
    [3, 0.125, 0.1, '<color=#56e600>12.5%</color> <color=#feda24>(+2.5%)</color>'],
  ])('a privilege of type %i reads %d after %s', (type, value, before, text) => {
    expect(shownValue(type, value, before)).toBe(text)
  })

  test('a new level is announced, and goes after a moment only', async () => {
    void kv.ui.show(kv.ui.loading, 'Home/Popup/VipResult', 'VipResult', { fromLevel: 2, toLevel: 4 })
    await game.run(0.3)
    const result = () => kv.ui.loading.find('VipResult')
    await game.touch(result()!.find('Cover')!, 0.1)
    expect(result()).toBeTruthy()
    await game.run(0.3)
    await game.touch(result()!.find('Cover')!)
    expect(result()).toBeNull()
  })
})

describe('limited offers', () => {
  beforeEach(() => begin())
  const offer = (nth: number) => at('Tehui/List/view/content').children[nth]!

  test('what asks for a hero or a pet is paid after the choice', async () => {
    const paid = vi.spyOn(gb.SDKHelper, 'purchase')
    void openPopup('Tehui')
    await game.run(1)
    await game.touch(offer(1))
    expect([game.popups(), paid.mock.calls]).toEqual([['Tehui', 'CardSelection'], []])
    await game.play(() => game.popups().includes('RewardResult'))
    expect(paid.mock.calls).toEqual([['501', { type: 'fuli', hero_id: expect.stringMatching(/\d/), pet_id: '' }]])
    await game.play(() => !game.popups().includes('RewardResult'))
    expect(game.seen()).not.toContain('招贤礼包')
  })

  test('closes when its list doesn’t come', async () => {
    game.service.meddle = command => (command === 'fuli_get_detail' ? { code: 1, msg: '等一下' } : undefined)
    void openPopup('Tehui')
    await game.run(1)
    expect([game.popups(), game.seen().includes('等一下')]).toEqual([[], true])
  })
})
