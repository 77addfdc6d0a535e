import { command } from './command'

export const mowangChallenge = command('mowang_challenge', ['unfought'], { tellsLoss: true })
export const mowangSettle = command('mowang_settle', ['damage', 'payload'])
export const mowangGetPoint = command('mowang_ad_get_point', ['uid'], { tellsLoss: true })
export const mowangGetRankList = command('mowang_get_rank', [], { tellsLoss: true })
export const mwjsGetReward = command('mwjs_get_reward', [], { tellsLoss: true })
