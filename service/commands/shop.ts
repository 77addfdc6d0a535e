import type { RewardEntry } from '#shared/reward'
import type { Call } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import type { Order } from '../Player'
import { leftToday, useToday } from '../player/days'
import { EGGS, hatch } from '../player/eggs'
import { contentOfGoods, GetWay, perDay } from '../player/goods'
import type { Choice } from '../player/items'
import { offerOf, openOffers } from '../player/limitedOffers'
import { openPaidTrack } from '../player/pass'
import { count } from '../player/progressCounts'
import { countVideo, spend } from '../player/purse'
import { type Grant, grant } from '../player/rewards'
import { growInPack, hasRoomForPack } from '../player/runes'
import { refuse } from '../Refusal'
import { asks, flag, free, idOf, maybe, oneOf, text } from '../schema'

const ORDERS = 20 // that are kept
const TEN = 10
const SHOP_EGG = 13 // the announcement of the eggs
/** Goods that do more than their rewards tell. */
const effects: Record<string, (call: Call) => void> = {
  201: openPaidTrack,
  401: ({ me, tables }) => void (me.misc.vip.level = tables.rows('vip').at(-1)!.level),
}
const choice = { hero_id: maybe(idOf('hero'), ''), pet_id: maybe(idOf('pet'), '') }

export const commands: Commands = {
  get_tili_cnts: call => ({ cnt: leftToday(call, 'tili_buy_cnt') }),
  lack_buy_tili(call) {
    spend(call, 'diamond', call.tables.common('tili_lack_diamond_price'))
    return topUp(call)
  },
  lack_ad_tili(call) {
    useToday(call, 'tili_buy_cnt')
    countVideo(call)
    return topUp(call)
  },
  lack_get_arena_ticket: asks({ ad: flag, uid: maybe(text()) }, (call, { ad }) => {
    const arena = call.me.activity.list.find(({ id }) => id === 'arena')!
    if (arena.lock) refuse(messages.locked)
    if (!arena.left_buy) refuse(messages.noneToday)
    if (ad) countVideo(call)
    else spend(call, 'diamond', call.tables.common('ticket_diamond_price'))
    arena.left_buy--
    arena.ticket = (arena.ticket ?? 0) + call.tables.common('ticket_add_cnt')
  }),

  shop_buy: asks({ id: idOf('shop') }, (call, { id }) => {
    if (!call.me.shop.entry) refuse(messages.locked)
    const goods = call.tables.row('shop', id)!
    const column = perDay[id as unknown as keyof typeof perDay]
    if (goods.get_way === GetWay.Diamonds && goods.diamond_price) spend(call, 'diamond', goods.diamond_price)
    else if (goods.get_way === GetWay.Video && column) {
      useToday(call, column)
      countVideo(call)
    } else refuse(messages.badRequest) // eggs and payments have ways of their own
    count(call, 'purchases')
    return { info: call.changes, ...grant(call, [contentOfGoods(goods)]) }
  }),
  shop_buy_egg: asks({ id: oneOf(...EGGS), type: oneOf(1, 2, 3, 4, 5) }, (call, { id, type }) => {
    const { me, changes } = call
    if (!me.pet.entry) refuse(messages.locked)
    const slot = id === EGGS[0] ? 0 : 1
    payEgg(call, id, type)
    count(call, 'purchases')
    if (!me.misc.unlock_sys.includes(SHOP_EGG)) me.misc.unlock_sys.push(SHOP_EGG)
    const { rewards, indices } = hatch(call, slot, type === 4 ? TEN : 1)
    return { info: changes, category: slot && me.shop.egg_category, rewards, new_model_data: { indices } }
  }),
  shop_del_bright: ({ me }) => void (me.shop.bright = false),

  // `param` says what the player chose for a limited offer
  pay_create_order: asks(
    { goods_id: idOf('payments'), pay_way: oneOf('kv_test'), param: free() },
    (call, { goods_id, param }) => {
      const { srv, settings, tables } = call
      if (!settings.payments) refuse(messages.noPayments)
      if (goods_id === tables.common('rune_gifts')[0] && !hasRoomForPack(call)) refuse(messages.fullLevel)
      const order: Order = { id: String(++srv.uids), goods: goods_id }
      const { type, hero_id = '', pet_id = '' } = (param ?? {}) as Choice & { type?: string }
      if (type === 'fuli') {
        order.choice = {
          hero_id: tables.row('hero', hero_id) ? hero_id : '',
          pet_id: tables.row('pet', pet_id) ? pet_id : '',
        }
        offerOf(call, order.choice, ({ pay_id }) => pay_id === goods_id)
      }
      srv.orders = [...srv.orders, order].slice(-ORDERS)
      return { order_id: order.id }
    },
  ),
  // no money is taken
  pay_client_notify: asks({ order_id: text(), data: maybe(free()) }, (call, { order_id }) => {
    const { srv, changes: info } = call
    const order = srv.orders.find(({ id }) => id === order_id) ?? refuse(messages.badRequest)
    srv.orders = srv.orders.filter(each => each !== order)
    const { rewards, boxes } = deliver(call, order)
    const detail = order.choice && { list: openOffers(call) }
    return { info, rewards, param: { ...(boxes.length && { boxes }), ...(detail && { detail }) } }
  }),

  fuli_get_detail: call => ({ list: openOffers(call) }),
  fuli_view: ({ srv }) => void (srv.offers.seen = true),
  fuli_ad_buy: asks({ id: idOf('fuli'), ...choice }, (call, { id, ...choice }) => {
    const offer = offerOf(call, choice, each => each.id === id && !!each.free)
    call.srv.offers.taken.push(id)
    countVideo(call)
    return {
      info: call.changes,
      rewards: grant(call, offer.rewards, choice).rewards,
      detail: { list: openOffers(call) },
    }
  }),
}

function topUp(call: Call) {
  call.me.tili += call.tables.common('tili_lack_give') // above the limit, too
  return { info: call.changes, cnt: leftToday(call, 'tili_buy_cnt') }
}

/** 1 hammer, 2 video, 3 diamonds, 4 diamonds for ten, 5 free; the second egg knows diamonds alone. */
function payEgg(call: Call, id: string, type: 1 | 2 | 3 | 4 | 5): void {
  const { shop } = call.me
  const { diamond_1 = 0, diamond_10 = 0 } = call.tables.row('shop', id)!
  const useOf = (what: string) => void (call.srv.today[what] = (call.srv.today[what] ?? 0) + 1)
  if (type === 3) spend(call, 'diamond', diamond_1)
  else if (type === 4) spend(call, 'diamond', diamond_10)
  else if (id !== EGGS[0]) refuse(messages.badRequest)
  else if (type === 1) {
    if (!shop.hammer) refuse(messages.lackHammers)
    shop.hammer--
  } else if (type === 2) {
    if (!shop.ad_egg) refuse(messages.noneToday)
    useOf('videoEgg')
    countVideo(call)
  } else {
    if (!shop.free_egg) refuse(messages.noneToday)
    useOf('freeEgg')
  }
}

function deliver(call: Call, { goods, choice }: Order): Grant {
  const { me, srv, tables } = call
  const { rewards, first_rewards } = tables.row('payments', goods)!
  const bought = me.shop.buy_cnts[goods] ?? 0
  me.shop.buy_cnts[goods] = bought + 1
  let all: readonly RewardEntry[] = bought ? rewards : [...rewards, ...first_rewards]
  if (choice) {
    const offer = offerOf(call, choice, ({ pay_id }) => pay_id === goods)
    srv.offers.taken.push(offer.id)
    all = offer.rewards
  }
  const isRune = ({ type }: RewardEntry) => type === 'rune'
  // these have no icon, but the advisor's page shows how each of them grows
  const runes = all.filter(isRune).map(({ id }) => growInPack(call, id))
  const granted = grant(
    call,
    all.filter(reward => !isRune(reward)),
    choice,
  )
  effects[goods]?.(call)
  return { ...granted, rewards: [...runes, ...granted.rewards] }
}
