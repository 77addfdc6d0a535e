import { choice, deed, outcome, start } from './command'

export const sjslBegin = start('sjsl_begin', ['unfought'], { reply: 'whole' }) // code 2: too soon
export const sjslAdRand = choice('sjsl_ad_rand')
export const sjslSettle = outcome('sjsl_settle', ['progress', 'fight_id'])
export const sjslAdGetMulti = deed('sjsl_ad_get_multi')
