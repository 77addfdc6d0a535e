import { command, deed, query } from './command'

export const getTiliCnts = command('get_tili_cnts')
export const lackAdTili = deed('lack_ad_tili')
export const lackBuyTili = deed('lack_buy_tili')
export const lackArenaTicket = deed('lack_get_arena_ticket', ['ad', 'uid'])
export const shopBuy = deed('shop_buy', ['id'])
export const shopBuyEgg = deed('shop_buy_egg', ['id', 'type'])
export const shopRemoveBright = command('shop_del_bright')
export const payCreateOrder = deed('pay_create_order', ['pay_way', 'goods_id', 'param'], { reply: 'whole' })
export const payClientNotify = deed('pay_client_notify', ['order_id', 'data'], { reply: 'whole' })
export const fuliAdBuy = deed('fuli_ad_buy', ['id', 'hero_id', 'pet_id'])
export const fuliGetDetail = query('fuli_get_detail')
export const fuliView = command('fuli_view')
