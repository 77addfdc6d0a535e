import { command, deed, merge } from './command'

/** A fight's end waits for it: diamonds for a revival are given back when a video has brought it. */
export const incAdCnt = deed.endless.each('inc_ad_cnt', ['reason', 'param'], { after: merge })
export const getAdDoubleRewards = deed('get_ad_double_rewards', ['rewards', 'times', 'reason', 'param'])
export const useIgnoreAd = deed.each('use_ignore_ad') // another offer takes another pass
export const updateAdConfig = command('update_ad_config', ['uid'])
