import { command } from './command'

export const mowangChallenge = command('mowang_challenge')
export const mowangSettle = command('mowang_settle', ['damage', 'payload'])
export const mowangGetPoint = command('mowang_ad_get_point', ['uid'])
export const mowangGetRankList = command('mowang_get_rank')
export const mwjsGetReward = command('mwjs_get_reward')
