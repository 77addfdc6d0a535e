import type { Call } from '../Call'
import type { CommandRows } from '../commands'
import { messages } from '../messages'
import { openPaidTrack } from '../player/pass'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { free, idOf, maybe, oneOf, text } from '../schema'

const ORDERS = 20 // that are kept
/** Goods that do more than their rewards tell. */
const effects: Record<string, (call: Call) => void> = {
  201: openPaidTrack,
  401: ({ me, tables }) => void (me.misc.vip.level = tables.rows('vip').at(-1)!.level),
}

export const commands: CommandRows = {
  shop_del_bright: { ask: {}, does: ({ me }) => void (me.shop.bright = false) },

  pay_create_order: {
    ask: { goods_id: idOf('payments'), pay_way: oneOf('kv_test'), param: free() },
    does({ srv, settings }, { goods_id }) {
      if (!settings.payments) refuse(messages.noPayments)
      const order = { id: String(++srv.uids), goods: goods_id }
      srv.orders = [...srv.orders, order].slice(-ORDERS)
      return { order_id: order.id }
    },
  },
  // no money is taken; whoever asks twice gets the same answer, and nothing more
  pay_client_notify: {
    ask: { order_id: text(), data: maybe(free()) },
    does(call, { order_id }) {
      const { srv, tables } = call
      const order = srv.orders.find(({ id }) => id === order_id) ?? refuse(messages.badRequest)
      if (!order.granted) {
        const goods = tables.row('payments', order.goods)!
        const again = `bought ${order.goods}`
        order.granted = grant(call, srv.once[again] ? goods.rewards : [...goods.rewards, ...goods.first_rewards])
        srv.once[again] = true
        effects[order.goods]?.(call)
      }
      const { rewards, boxes } = order.granted
      return { info: call.changes, rewards, param: boxes.length ? { boxes } : {} }
    },
  },
}
