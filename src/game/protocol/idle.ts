import { deed, query } from './command'

export const guajiCalcRewards = query('guaji_calc_rewards')
export const guajiGetRewards = deed('guaji_get_rewards', ['is_double'])
export const queryFastGuaji = query('guaji_query_fast')
export const getFastGuajiRewards = deed('guaji_get_fast_rewards', ['is_diamond'])
