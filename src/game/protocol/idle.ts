import { command } from './command'

export const guajiCalcRewards = command('guaji_calc_rewards', [], { tellsLoss: true })
export const guajiGetRewards = command('guaji_get_rewards', ['is_double'], { tellsLoss: true, once: true })
export const queryFastGuaji = command('guaji_query_fast', [], { tellsLoss: true })
export const getFastGuajiRewards = command('guaji_get_fast_rewards', ['is_diamond'], { tellsLoss: true, once: true })
