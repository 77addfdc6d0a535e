import { kv } from '#framework/kv'
import { EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { EventBase } from './EventBase'

/** The service heard of a fight's result only when the player had left the fight, or the page. */
export class ev_LateResult extends EventBase {
  override getType(): EventManagerType {
    return EventManagerType.LATE_RESULT
  }
  override canExecute(): boolean {
    return gb.Results.isAnyLate() && this.isHomeInSight() && !gb.MiscHelper.isPopupShowing()
  }
  /** Nobody begins a fight while its view loads: that one would end with it. */
  override async execute(): Promise<void> {
    await kv.custom.home!.begin(gb.Results.showLate)
  }
}
