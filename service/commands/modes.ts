import type { Commands } from '../commands'
import { asks, flag, oneOf } from '../schema'

/** Where each mode keeps its choice. */
const CHOICES = { 1: 'mwjs', 2: 'zzzljs', 3: 'jjcjs' } as const

export const commands: Commands = {
  set_speed_up: asks({ type: oneOf(1, 2, 3), speed_up: flag }, ({ me, tables }, { type, speed_up }) => {
    // a video speeds up one fight alone
    me.misc[CHOICES[type]] = speed_up && !!tables.row('vip', me.misc.vip.level)!.unlock_accelerate
  }),
}
