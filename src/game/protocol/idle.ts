import { command } from './command'

export const guajiCalcRewards = command('guaji_calc_rewards')
export const guajiGetRewards = command('guaji_get_rewards', ['is_double'])
export const queryFastGuaji = command('guaji_query_fast')
export const getFastGuajiRewards = command('guaji_get_fast_rewards', ['is_diamond'])
