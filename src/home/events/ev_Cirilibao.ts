import { EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { EventBase } from './EventBase'

/** Tells a new player, after some fights, of the gift that waits tomorrow. */
export class ev_Cirilibao extends EventBase {
  override getType(): EventManagerType {
    return EventManagerType.CIRILIBAO
  }
  override canExecute(): boolean {
    return isDue(this.isUnheard) && this.isAtChapter() && !gb.MiscHelper.isPopupShowing()
  }

  override async execute(): Promise<boolean> {
    return (await this.openOnce('Cirilibao', gb.Protocol.setCrlbPop)) && !isDue()
  }
}

function isDue(again = false): boolean {
  const gift = gb.memory.misc?.crlb
  return !!gift && !gift.got && (again || !gift.pop) && gift.et > 0 && gift.tz >= gb.Database.common.getCrlbTzCnt()
}
