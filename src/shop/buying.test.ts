import { afterEach, expect, test, vi } from 'vitest'
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { openPopup } from '#game/ui/openPopup'
import type { Player } from '../../service/Player'
import { tapTwice, tryOnBadLine } from '../../tests/whole/badLine'
import { playHome } from '../../tests/whole/home'
import './BuyConfirm'
import './PageShop'
import './Tehui'
import './VipBuy'

afterEach(() => void vi.restoreAllMocks())

type Game = Awaited<ReturnType<typeof playHome>>

interface Purchase {
  open(game: Game): unknown
  button(): Node
  isAsked?: boolean // whether the player is sure
  command: string
  shows?: 'RewardResult' | 'OpenRewardBox'
  /** Changes with each purchase. */
  has(player: Player): number
}

const shop = (path: string) => kv.custom.home!.node.find(`Middle/PageShop/List/view/content/${path}`)!
const card = (section: string, nth: number) => () => shop(`${section}/Cards`).children[nth]!
const popup = (path: string) => () => kv.ui.popup.find(path)!
const top = (game: Game) => game.home.selectTab(TabIndex.SHOP)
const gold = (game: Game) => game.home.onClickGold()
const gems = (game: Game) => game.home.onClickDiamond()

const purchases: Record<string, Purchase> = {
  'the daily diamonds': {
    open: top,
    button: card('Free', 0),
    command: 'shop_buy',
    shows: 'RewardResult',
    has: ({ info }) => info.diamond,
  },
  'a box for a video': {
    open: top,
    button: card('Box', 0),
    command: 'shop_buy',
    shows: 'OpenRewardBox',
    has: ({ info }) => info.ad_cnt,
  },
  'a box for diamonds': {
    open: top,
    button: card('Box', 1),
    isAsked: true,
    shows: 'OpenRewardBox',
    command: 'shop_buy',
    has: ({ info }) => info.diamond,
  },
  'gold for a video': {
    open: gold,
    button: card('Gold', 0),
    command: 'shop_buy',
    shows: 'RewardResult',
    has: ({ info }) => info.gold,
  },
  'gold for diamonds': {
    open: gold,
    button: card('Gold', 2),
    isAsked: true,
    shows: 'RewardResult',
    command: 'shop_buy',
    has: ({ info }) => info.gold,
  },
  'video passes': {
    open: gold,
    button: card('IgnoreAd', 1),
    command: 'pay_create_order',
    shows: 'RewardResult',
    has: ({ info }) => info.mgg,
  },
  diamonds: {
    open: gems,
    button: card('Diamond', 5),
    command: 'pay_create_order',
    shows: 'RewardResult',
    has: ({ info }) => info.diamond,
  },
  'the free egg': {
    open: top,
    button: () => shop('Pet').children[0]!.find('Egg/Free')!,
    command: 'shop_buy_egg',
    has: ({ info }) => info.pet.pets.length,
  },
  'ten eggs': {
    open: top,
    button: () => shop('Pet').children[0]!.children[1]!.find('Ten')!,
    command: 'shop_buy_egg',
    has: ({ info }) => info.pet.pets.length,
  },
  'the top VIP level': {
    open: () => openPopup('VipBuy'),
    button: popup('VipBuy/Content/Banner/Button'),
    command: 'pay_create_order',
    has: ({ info }) => info.misc.vip.level,
  },
  'a limited offer': {
    open: () => openPopup('Tehui'),
    button: popup('Tehui/List/view/content/Offer'),
    command: 'fuli_ad_buy',
    shows: 'RewardResult',
    has: ({ info }) => info.diamond,
  },
}

test.each(Object.entries(purchases))(
  '%s: refused, then done by a service that died before it could answer',
  async (_, purchase) => {
    const game = await playHome({ settings: { tester: true, payments: true } })
    await game.alter(({ info }) => Object.assign(info, { gold: 0, diamond: 5000, ad_cnt: 0, misc: level(info, 2) }))
    void purchase.open(game)
    await game.run(1.5)
    await tryOnBadLine(game, {
      ...purchase,
      async act() {
        await tapTwice(game, purchase.button())
        if (purchase.isAsked) await tapTwice(game, kv.ui.popup.find('BuyConfirm/Content/Buttons/Buy')!)
      },
    })
    const { shows } = purchase
    if (!shows) return
    expect(game.popups()).toContain(shows)
    await game.play(() => !game.popups().includes(shows))
  },
)
const level = ({ misc }: Player['info'], level: number) => ({ ...misc, vip: { ...misc.vip, level } })
