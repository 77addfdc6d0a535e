import { EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { openPopup } from '#game/ui/openPopup'
import { EventBase } from './EventBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    Cirilibao: [args: { onClose?(): void }]
  }
}

/** Tells a new player, after some fights, of the gift that waits tomorrow. */
export class ev_Cirilibao extends EventBase {
  override getType(): EventManagerType {
    return EventManagerType.CIRILIBAO
  }
  override canExecute(): boolean {
    const { isPopupShowing, isSettleViewShowing } = gb.MiscHelper
    return isDue() && this.isAtChapter() && !isPopupShowing() && !isSettleViewShowing() && this.hasPopup('Cirilibao')
  }

  override async execute(): Promise<boolean> {
    const answer = await gb.Protocol.setCrlbPop()
    if (!answer) return false
    gb.memory.refresh(answer.info)
    await gone(await openPopup('Cirilibao', {}))
    return !isDue()
  }
}

function isDue(): boolean {
  const gift = gb.memory.misc?.crlb
  return !!gift && !gift.got && !gift.pop && gift.et > 0 && gift.tz >= gb.Database.common.getCrlbTzCnt()
}
