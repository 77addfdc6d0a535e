import { deed, query } from './command'

export const mowangChallenge = deed.brief('mowang_challenge', ['unfought'], { reply: 'whole' })
export const mowangSettle = deed.endless('mowang_settle', ['damage', 'payload', 'fight_id'])
export const mowangGetPoint = deed('mowang_ad_get_point', ['uid'])
export const mowangGetRankList = query('mowang_get_rank')
export const mwjsGetReward = deed('mwjs_get_reward')
