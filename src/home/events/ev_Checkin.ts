import { EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { openPopup } from '#game/ui/openPopup'
import { EventBase } from './EventBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    Checkin: [args: { onClose?(): void }]
  }
}

/** The calendar opens by itself once a day. */
export class ev_Checkin extends EventBase {
  override getType(): EventManagerType {
    return EventManagerType.CHECKIN
  }
  override canExecute(): boolean {
    const isDue = gb.memory.checkinData?.pop && !gb.MiscHelper.isSettleViewShowing()
    return !!isDue && this.isAtChapter() && this.hasPopup('Checkin')
  }

  override async execute(): Promise<boolean> {
    const answer = await gb.Protocol.checkinMarkPoped()
    if (!answer) return false
    gb.memory.refresh(answer.info)
    await gone(await openPopup('Checkin', {}))
    return !gb.memory.checkinData.pop
  }
}
