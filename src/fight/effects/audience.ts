import { Events } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { single } from '#game/singles'

/** What an effect does when the fight changes its pace. Most status visuals only hear of its end. */
export interface Listener {
  onPause?(): void
  onResume?(): void
  onSpeedChanged?(): void
  onFightEnd(): void
}

/** All effects that play. One ear hears for them: a volley starts dozens at once. */
class Audience {
  private readonly all = new Set<Listener>()

  join(listener: Listener): void {
    if (!this.all.size) {
      kv.event.on(Events.onPause, () => this.tell('onPause'), this)
      kv.event.on(Events.onResume, () => this.tell('onResume'), this)
      kv.event.on(Events.onSpeedChanged, () => this.tell('onSpeedChanged'), this)
      kv.event.on(Events.onFightEnd, () => this.tell('onFightEnd'), this)
    }
    this.all.add(listener)
  }
  leave(listener: Listener): void {
    if (this.all.delete(listener) && !this.all.size) kv.event.targetOff(this)
  }
  private tell(what: keyof Listener): void {
    for (const listener of [...this.all]) if (this.all.has(listener)) listener[what]?.()
  }
}

export const join = (listener: Listener): void => single(Audience).join(listener)
export const leave = (listener: Listener): void => single(Audience).leave(listener)
