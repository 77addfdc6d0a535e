import { command } from './command'

const tellsLoss = true
const claim = { tellsLoss, once: true }

export const checkinGetReward = command('checkin_get_reward', ['is_double', 'hero_id'], {
  missing: { hero_id: '' },
  ...claim,
})
export const checkinAdGetAgain = command('checkin_ad_get_again', ['day', 'hero_id'], {
  missing: { hero_id: '' },
  ...claim,
})
export const checkinMarkPoped = command('checkin_mark_poped')
export const setCheckinFirstOpen = command('set_checkin_first_open')
export const getCrlbRewards = command('get_crlb_rewards', [], claim)
export const setCrlbPop = command('set_crlb_pop')
export const activityRemoveBright = command('hd_del_bright')
export const activityRemoveEnterRed = command('hd_del_enter_red', ['id'])
export const activityRemoveExchangeRed = command('hd_del_exchange_red')
export const xrcjGetReward = command('xrcj_get_reward', ['id', 'is_ad'], claim)
export const xrcjQueryCurrent = command('xrcj_query_current', [], { tellsLoss })
export const getAchieveData = command('achieve_get_data', [], { tellsLoss })
export const getAchieveReward = command('achieve_get_reward', ['id'], claim)
export const getShareChapterRewards = command('get_share_chapter_rewards', ['chapter'], claim)
export const getShareHeroRewards = command('get_share_hero_rewards', ['hero_id'], claim)
export const getSharePetRewards = command('get_share_pet_rewards', ['id'], claim)
export const friendGetInviteReward = command('friend_get_invite_reward', ['id', 'hero_id'], claim)
export const friendQueryInvites = command('friend_query_invites', [], { tellsLoss })
