import { command } from './command'

export const tzjqViewTabTask = command('tzjq_view_tab_task')
export const tzjqAdUnlockTask = command('tzjq_ad_unlock_task', ['uid', 'is_daily'], { tellsLoss: true })
export const tzjqAdUpLevel = command('tzjq_ad_up_level', [], { tellsLoss: true })
export const tzjqGetReward = command('tzjq_get_reward', ['level', 'is_high', 'hero_id'], {
  tellsLoss: true,
  once: true,
})
export const tzjqUnlockReward = command('tzjq_ad_unlock_reward', ['level'], { tellsLoss: true, once: true })
