import { gb } from '#game/gb'
import type { PassState, PassTask } from '#shared/player'

/** How far a task of the challenge pass has come. */
export interface TzjqTaskChange {
  type: 0 | 1 // daily, of the season
  uid: string
  id: string
  from: number
  to: number
  finish: number // 0: not yet
}

/** What has moved between two records, the nearest to its end first. */
export function changedTasks(before?: PassState | null, after?: PassState | null): TzjqTaskChange[] {
  if (!before || !after) return []
  const counts = new Map([...before.daily_tasks, ...before.season_tasks].map(({ uid, cnt }) => [uid, cnt]))
  const moved = (tasks: PassTask[], type: 0 | 1) =>
    tasks.flatMap(({ uid, id, cnt, lock, open, next, state }): TzjqTaskChange[] => {
      const from = counts.get(uid) ?? 0
      return lock || open || next || cnt <= from ? [] : [{ type, uid, id, from, to: cnt, finish: state }]
    })
  const share = ({ id, to }: TzjqTaskChange) => to / gb.Database.tzjq_task.need(id).require
  return [...moved(after.daily_tasks, 0), ...moved(after.season_tasks, 1)].sort((a, b) => share(b) - share(a))
}
