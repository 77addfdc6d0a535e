import { EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { EventBase } from './EventBase'

/** The calendar opens by itself once a day. */
export class ev_Checkin extends EventBase {
  override getType(): EventManagerType {
    return EventManagerType.CHECKIN
  }
  override canExecute(): boolean {
    return (gb.memory.checkinData?.pop || this.isUnheard) && this.isAtChapter()
  }

  override async execute(): Promise<boolean> {
    return (await this.openOnce('Checkin', gb.Protocol.checkinMarkPoped)) && !gb.memory.checkinData.pop
  }
}
