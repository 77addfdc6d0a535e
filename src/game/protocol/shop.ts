import { command } from './command'

export const getTiliCnts = command('get_tili_cnts')
export const lackAdTili = command('lack_ad_tili', [], { tellsLoss: true })
export const lackBuyTili = command('lack_buy_tili', [], { tellsLoss: true, once: true })
export const lackArenaTicket = command('lack_get_arena_ticket', ['ad', 'uid'], { tellsLoss: true })
export const shopBuy = command('shop_buy', ['id'], { tellsLoss: true })
export const shopBuyEgg = command('shop_buy_egg', ['id', 'type'], { tellsLoss: true })
export const shopRemoveBright = command('shop_del_bright')
export const payCreateOrder = command('pay_create_order', ['pay_way', 'goods_id', 'param'], { reply: 'whole' })
export const payClientNotify = command('pay_client_notify', ['order_id', 'data'], { reply: 'whole' })
export const fuliAdBuy = command('fuli_ad_buy', ['id', 'hero_id', 'pet_id'], { tellsLoss: true })
export const fuliGetDetail = command('fuli_get_detail', [], { tellsLoss: true })
export const fuliView = command('fuli_view')
