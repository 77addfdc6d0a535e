import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'
import type { Treasure } from '#shared/commands/offers'

export interface OpenableBox {
  reward: RewardEntry | null
  opened: boolean
}
/** A treasure as the player sees it. */
export interface BoxSelectionData {
  ultimate: RewardEntry
  remainTimes: number
  nextVip: number // −1 at the top
  keys: number
  boxes: OpenableBox[]
}

export const selectionOf = ({ final, remain, keys, open }: Treasure): BoxSelectionData => ({
  ultimate: final,
  remainTimes: remain,
  nextVip: gb.Database.vip.getNextVipLevel(gb.memory.vipLevel),
  keys,
  boxes: open.map(box => ({ reward: box?.rewards[0] ?? null, opened: !!box })),
})
