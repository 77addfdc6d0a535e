import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { NewbieFlag } from '#game/constants'
import { gb } from '#game/gb'

interface HostButton {
  show(): void
  hide(): void
}

/** The host's own button to its club. It lies over the page, so it has to go whenever something covers home. */
export class GameClub {
  private button: HostButton | null = null

  constructor(private readonly place: Node) {}

  renew(): void {
    if (!kv.util.isWxMini()) return
    if (!this.place.isValid || !this.isFree()) {
      this.button?.hide()
      return
    }
    if (this.button) this.button.show()
    else this.button = this.create()
  }

  private create(): HostButton | null {
    const style = kv.util.getMiniProgramArea(this.place)
    return kv.util.getMiniEnv()?.createGameClubButton?.({ icon: 'light', style }) ?? null
  }

  private isFree(): boolean {
    const { memory, MiscHelper, NewbieHelper } = gb
    return (
      this.place.activeInTree &&
      memory.canShowGameClub() &&
      !kv.custom.showingLoading &&
      !!NewbieHelper.withNewbieFlag(NewbieFlag.CHALLENGE_2) &&
      !memory.menuShowing &&
      !MiscHelper.isSettleViewShowing() &&
      !MiscHelper.isPopupShowing()
    )
  }
}
