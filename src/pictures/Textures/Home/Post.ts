import { bare, sign } from '../../draw/icon'
import { badge } from '../../draw/signs'

/** Where a hero stands: 0 in front, 1 behind. */
export default {
  0: bare(badge('#E8452F', sign('crossed-swords')), 72),
  1: bare(badge('#3E8BE0', sign('bow-arrow')), 72),
}
