import { command, deed, query } from './command'

export const checkinGetReward = deed('checkin_get_reward', ['is_double', 'hero_id'], {
  missing: { hero_id: '' },
})
export const checkinAdGetAgain = deed('checkin_ad_get_again', ['day', 'hero_id'], {
  missing: { hero_id: '' },
})
export const checkinMarkPoped = command('checkin_mark_poped')
export const setCheckinFirstOpen = command('set_checkin_first_open')
export const getCrlbRewards = deed('get_crlb_rewards')
export const setCrlbPop = command('set_crlb_pop')
export const activityRemoveBright = command('hd_del_bright')
export const activityRemoveEnterRed = command('hd_del_enter_red', ['id'])
export const activityRemoveExchangeRed = command('hd_del_exchange_red')
export const xrcjGetReward = deed('xrcj_get_reward', ['id', 'is_ad'])
export const xrcjQueryCurrent = query('xrcj_query_current')
export const getAchieveData = query('achieve_get_data')
export const getAchieveReward = deed('achieve_get_reward', ['id'])
export const getShareChapterRewards = deed('get_share_chapter_rewards', ['chapter'])
export const getShareHeroRewards = deed('get_share_hero_rewards', ['hero_id'])
export const getSharePetRewards = deed('get_share_pet_rewards', ['id'])
export const friendGetInviteReward = deed('friend_get_invite_reward', ['id', 'hero_id'])
export const friendQueryInvites = query('friend_query_invites')
