import { receive } from '#game/ui/rewards'
import type { Answer } from '#shared/commands'

/** Boxes show what was in them; only without any there is a list of rewards. */
export const gain = ({ info, boxes, rewards }: Answer<'checkin_get_reward'>): Promise<void> =>
  receive(boxes?.length ? { info, boxes } : { info, rewards })
