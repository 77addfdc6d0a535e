import { failed } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import type { EventBase } from './EventBase'
import { makeEvents } from './index'

const heard = [
  EventId.BEFORE_PLAYER_DATA_CHANGE,
  EventId.AFTER_PLAYER_DATA_CHANGE,
  EventId.HOME_SHOWED,
  EventId.HOME_TAB_SHOWED,
  EventId.SNAP_JQ_TASK,
  EventId.SET_JQ_TASK_LOCK,
  EventId.SNAP_MEDAL,
  EventId.SET_MEDAL_LOCK,
  EventId.TRY_JQ_TASK_ANIM,
  EventId.GOTO_BATTLE,
  EventId.UPDATE_LAUNCH,
  EventId.BACK_HOME,
  EventId.ON_ARENA_FIGHT_BEGAN,
]
const NEXT = 0.001 // seconds between two events: a later frame
const REST = 5 // seconds until one that failed may try again

/** What happens by itself at home, one thing after another, the most important first. */
export class EventHub {
  static get instance(): EventHub {
    return single(EventHub)
  }

  readonly works: EventBase[] = makeEvents()
  running: EventBase | null = null
  private readonly resting = new Set<EventBase>()
  private readonly main = kv.main // its timers end with the page

  /** Once, before the first log-in. */
  onBorn(): void {
    const { BEFORE_UI_SHOW, AFTER_UI_HIDE } = kv.event
    for (const id of heard) kv.event.on(id, payload => this.onEvent(id, payload))
    for (const id of [BEFORE_UI_SHOW, AFTER_UI_HIDE]) {
      kv.event.on(id, payload => {
        gb.MiscHelper.renewGameClub()
        this.onEvent(id, payload)
      })
    }
    for (const event of this.works) event.onBorn()
  }

  /** At every game start. */
  onLogined(): void {
    for (const event of this.works) event.onLogined()
    this.tryRun()
  }

  onEvent(id: string, payload: unknown): void {
    for (const event of this.works) event.onEvent(id, payload)
    this.tryRun()
  }

  tryRun(): void {
    if (!this.running) void this.run()
  }

  getExecotor(): EventBase | null {
    return this.works.find(event => !this.resting.has(event) && event.canExecute()) ?? null
  }

  private async run(): Promise<void> {
    for (let event = this.getExecotor(); event; event = this.getExecotor()) {
      this.running = event
      if (!(await attempt(event))) this.rest(event)
      await new Promise<void>(resolve => this.main.scheduleOnce(resolve, NEXT))
      this.running = null
    }
  }

  /** Whatever keeps it from its end, the others go on, and nobody asks the service again each frame. */
  private rest(event: EventBase): void {
    this.resting.add(event)
    this.main.scheduleOnce(() => {
      this.resting.delete(event)
      this.tryRun()
    }, REST)
  }
}

async function attempt(event: EventBase): Promise<boolean> {
  try {
    return (await event.execute()) !== false
  } catch (error) {
    failed(error)
    return false
  }
}
