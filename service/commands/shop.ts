import type { CommandRows } from '../commands'
import { adSettings } from '../config'
import { spend } from '../player/purse'
import { text } from '../schema'

export const commands: CommandRows = {
  shop_del_bright: { ask: {}, does: ({ me }) => void (me.shop.bright = false) },
  // a pass in place of a video
  use_ignore_ad: { ask: {}, does: call => spend(call, 'mgg', 1) },
  update_ad_config: { ask: { uid: text() }, does: () => ({ ad: adSettings }) },
}
