import { TabIndex } from '#game/constants'

/** Home's tab where a task of the challenge pass is done, by its type. The others are done where the player is. */
export const passTaskTabs: Partial<Record<number, TabIndex>> = {
  2: TabIndex.SHOP,
  10: TabIndex.SHOP,
  3: TabIndex.ACTIVITY,
  13: TabIndex.ACTIVITY,
  14: TabIndex.ACTIVITY,
  15: TabIndex.ACTIVITY,
  16: TabIndex.PET,
}
