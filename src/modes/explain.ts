import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'

declare module '#game/ui/openPopup' {
  interface Popups {
    ActivityDesc: [args: { title: string; desc: string }]
  }
}

/** The rules of an activity. */
export function explain(activity: 'arena' | 'mwtz'): unknown {
  const { activity_all } = gb.Database
  return openPopup('ActivityDesc', { title: activity_all.getName(activity), desc: activity_all.getDesc(activity) })
}
