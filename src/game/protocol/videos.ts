import { command, merge } from './command'

export const incAdCnt = command('inc_ad_cnt', ['reason', 'param'], { after: merge })
export const getAdDoubleRewards = command('get_ad_double_rewards', ['rewards', 'times', 'reason', 'param'], {
  tellsLoss: true,
})
export const useIgnoreAd = command('use_ignore_ad')
export const updateAdConfig = command('update_ad_config', ['uid'])
