import { isAtHome } from '#app/atHome'
import { clock } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { single } from '#game/singles'

const SENT = 3000 // ms until a request counts as lost
const ANSWERED = 500 // ms until the same timer may ask again

/** A timer of the player's record that the service moves on. */
class CronTask {
  ms = 0 // not looked at before. The steady clock tells: the service's may have been ahead for a moment

  constructor(
    private readonly event: EventId | null,
    readonly canUpdate: (now: number) => boolean, // server's seconds
    private readonly note = '',
  ) {}

  async doUpdate(): Promise<void> {
    if (this.note) kv.debug(this.note)
    const info = await gb.Protocol.getMyInfo()
    if (!info) return
    gb.memory.refresh(info)
    if (this.event) kv.event.emit(this.event)
    this.ms = clock.now() + ANSWERED
  }
}

/** Looks at home for what has run out: stamina, activities, medals, the day, a kind of egg. The service then tells how things stand. */
export class Crons {
  static get Instance(): Crons {
    return single(Crons)
  }

  private readonly tasks = [
    new CronTask(EventId.UPDATE_TILI_CD, now => {
      const { tiliBeginTime: begin } = gb.memory
      return begin > 0 && now >= begin + gb.Database.common.getValue('tili_recover_time')
    }),
    new CronTask(
      EventId.UPDATE_ACTIVITY,
      now => {
        const { entry, list } = gb.memory.activityData
        return entry && !!list?.some(({ lock, t }) => !lock && t > 0 && now >= t)
      },
      'do update activity',
    ),
    new CronTask(EventId.UPDATE_TZ_MEDAL, now => {
      const { tzMedalBeginTime: begin } = gb.memory
      return begin > 0 && now >= begin + gb.Database.common.getTzMedalRecover()[0]
    }),
    // the first egg is free again with each new day, and a newcomer has nothing else that ends then
    new CronTask(null, now => {
      const { egg_time_0 = 0, egg_time_1 = 0 } = gb.memory.shopData ?? {}
      return [egg_time_0, egg_time_1].some(end => end > 0 && now >= end)
    }),
  ]

  /** Every frame. */
  onUpdate(): void {
    if (!isAtHome()) return
    const now = clock.now()
    for (const task of this.tasks) {
      if (now < task.ms || !task.canUpdate(kv.main.getServerTimeMs() / 1000)) continue
      task.ms = now + SENT
      void task.doUpdate()
    }
  }
}
