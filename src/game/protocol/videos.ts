import { command, deed, merge } from './command'

export const incAdCnt = command('inc_ad_cnt', ['reason', 'param'], { after: merge })
export const getAdDoubleRewards = deed('get_ad_double_rewards', ['rewards', 'times', 'reason', 'param'])
export const useIgnoreAd = deed('use_ignore_ad')
export const updateAdConfig = command('update_ad_config', ['uid'])
