// Stamina, shop, payments, videos, activities, subscriptions, invitations and mail.
import { command, merge } from './command'

export const getTiliCnts = command('get_tili_cnts')
export const lackAdTili = command('lack_ad_tili')
export const lackBuyTili = command('lack_buy_tili')
export const lackArenaTicket = command('lack_get_arena_ticket', ['ad', 'uid'])

export const shopBuy = command('shop_buy', ['id'])
export const shopBuyEgg = command('shop_buy_egg', ['id', 'type'])
export const shopRemoveBright = command('shop_del_bright')
export const payCreateOrder = command('pay_create_order', ['pay_way', 'goods_id', 'param'], { reply: 'whole' })
export const payClientNotify = command('pay_client_notify', ['order_id', 'data'], { reply: 'whole' })
export const fuliAdBuy = command('fuli_ad_buy', ['id', 'hero_id', 'pet_id'])
export const fuliGetDetail = command('fuli_get_detail')
export const fuliView = command('fuli_view')

export const incAdCnt = command('inc_ad_cnt', ['reason', 'param'], { after: merge })
export const getAdDoubleRewards = command('get_ad_double_rewards', ['rewards', 'times', 'reason', 'param'])
export const useIgnoreAd = command('use_ignore_ad')
export const updateAdConfig = command('update_ad_config', ['uid'])

export const checkinGetReward = command('checkin_get_reward', ['is_double', 'hero_id'], { missing: { hero_id: '' } })
export const checkinAdGetAgain = command('checkin_ad_get_again', ['day', 'hero_id'], { missing: { hero_id: '' } })
export const checkinMarkPoped = command('checkin_mark_poped')
export const setCheckinFirstOpen = command('set_checkin_first_open')
export const getCrlbRewards = command('get_crlb_rewards')
export const setCrlbPop = command('set_crlb_pop')
export const activityRemoveBright = command('hd_del_bright')
export const activityRemoveEnterRed = command('hd_del_enter_red', ['id'])
export const activityRemoveExchangeRed = command('hd_del_exchange_red')
export const xrcjGetReward = command('xrcj_get_reward', ['id', 'is_ad'])
export const xrcjQueryCurrent = command('xrcj_query_current')
export const getAchieveData = command('achieve_get_data')
export const getAchieveReward = command('achieve_get_reward', ['id'])

export const doSubscribe = command('do_subscribe', ['tmpl_ids'])
export const doSubscribeRank = command('do_subscribe_rank')
export const updateSubscribe = command('up_subscribe', ['tmpl_ids'])
export const getShareChapterRewards = command('get_share_chapter_rewards', ['chapter'])
export const getShareHeroRewards = command('get_share_hero_rewards', ['hero_id'])
export const getSharePetRewards = command('get_share_pet_rewards', ['id'])
export const friendGetInviteReward = command('friend_get_invite_reward', ['id', 'hero_id'])
export const friendQueryInvites = command('friend_query_invites')

export const mailGetReward = command('mail_get_reward', ['uid', 'hero_id', 'pet_id'], { missing: { pet_id: '' } })
export const mailOpenOne = command('mail_open_one')
export const cdkExchange = command('cdk_exchange', ['code', 'hero_id', 'pet_id'], {
  missing: { hero_id: '', pet_id: '' },
})
export const jfdhExchange = command('jfdh_exchange', ['id'])
export const jfdhRefresh = command('jfdh_refresh')
