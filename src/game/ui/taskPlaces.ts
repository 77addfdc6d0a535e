import type { PageActivity } from '#activities/PageActivity'
import { kv } from '#framework/kv'
import { ActivityID, TabIndex } from '#game/constants'

/** Where something is done: a tab of home, and on the activity page a row. Without a tab it is done where the player is. */
interface Place {
  tab?: TabIndex
  activity?: ActivityID
}

const at = (tab: TabIndex, ...types: number[]) => types.map((type): [number, Place] => [type, { tab }])
const row = (activity: ActivityID, ...types: number[]) =>
  types.map((type): [number, Place] => [type, { tab: TabIndex.ACTIVITY, activity }])

/** Of the challenge pass, by the task's type. The others are done where the player is. */
export const passTasks = new Map([
  ...at(TabIndex.SHOP, 2, 10),
  ...at(TabIndex.ACTIVITY, 3, 13, 14, 15),
  ...at(TabIndex.PET, 16),
])

/** By the achievement's type. */
export const achievements = new Map([
  ...at(TabIndex.JUNSHI, 1, 4),
  ...at(TabIndex.HERO, 2, 3),
  ...at(TabIndex.SHOP, 5, 6, 13, 14, 15, 16, 17, 21),
  ...at(TabIndex.CHALLENGE, 10),
  ...at(TabIndex.PET, 19),
  ...row(ActivityID.SJSL, 7),
  ...row(ActivityID.MGTX, 8, 9),
  ...row(ActivityID.ARENA, 11, 12),
  ...row(ActivityID.WARPATH, 18),
  [20, {}],
])

export async function goTo({ tab, activity }: Place): Promise<void> {
  const { home } = kv.custom
  if (!home || tab === undefined) return
  await home.selectTab(tab)
  if (activity) home.getPageByIndex<PageActivity>(tab)?.ensureResidentVisibleById(activity)
}
