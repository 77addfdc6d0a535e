import { command, deed } from './command'

export const tzjqViewTabTask = command('tzjq_view_tab_task')
export const tzjqAdUnlockTask = deed('tzjq_ad_unlock_task', ['uid', 'is_daily'])
export const tzjqAdUpLevel = deed('tzjq_ad_up_level')
export const tzjqGetReward = deed('tzjq_get_reward', ['level', 'is_high', 'hero_id'])
export const tzjqUnlockReward = deed('tzjq_ad_unlock_reward', ['level'])
