import { command } from './command'

export const sjslBegin = command('sjsl_begin', ['unfought'], { reply: 'whole', tellsLoss: true }) // code 2: too soon
export const sjslAdRand = command('sjsl_ad_rand')
export const sjslSettle = command('sjsl_settle', ['progress'])
export const sjslAdGetMulti = command('sjsl_ad_get_multi', [], { tellsLoss: true })
