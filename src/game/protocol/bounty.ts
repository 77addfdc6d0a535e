import { deed } from './command'

export const sjslBegin = deed.brief('sjsl_begin', ['unfought'], { reply: 'whole' }) // code 2: too soon
export const sjslAdRand = deed.endless.each('sjsl_ad_rand')
export const sjslSettle = deed.endless('sjsl_settle', ['progress', 'fight_id'])
export const sjslAdGetMulti = deed('sjsl_ad_get_multi')
