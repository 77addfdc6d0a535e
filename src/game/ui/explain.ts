import type { ActivityID } from '#game/constants'
import { gb } from '#game/gb'
import { openPopup } from './openPopup'

/** The rules of an activity. */
export function explain(activity: `${ActivityID}`): unknown {
  const { activity_all } = gb.Database
  return openPopup('ActivityDesc', { title: activity_all.getName(activity), desc: activity_all.getDesc(activity) })
}
