import { type Node, Toggle } from '#engine'
import { kv } from '#framework/kv'
import type { UIBase } from '#framework/ui/UIBase'
import { SubIDIndex } from '#game/constants'
import { gb } from '#game/gb'
import { MiniSettingWrapper } from '#game/helpers/misc/hostSettings'

interface HostTouch {
  changedTouches: { clientX: number; clientY: number }[] // pixels
}

const kinds = { checkin: SubIDIndex.CHECKIN, crlb: SubIDIndex.CRLB }

/**
 * Lets a mini-game's host remind the player of a gift. "Content/Subscribe/Toggle" says whether he wants that; the host
 * is asked when he leaves the popup, since it listens only inside a touch event of its own.
 */
export class Reminder {
  setting = new MiniSettingWrapper()
  private stopListening: (() => void) | null = null

  constructor(
    private readonly popup: UIBase,
    private readonly kind: keyof typeof kinds,
    private readonly redraw: () => void,
  ) {}

  private get template(): string {
    return gb.MiscHelper.getSubscribeTempIds()[kinds[this.kind]]!
  }
  private get toggle(): Toggle {
    return this.popup.getChildComponent('Content/Subscribe/Toggle', Toggle)
  }
  private get isPopupOpen(): boolean {
    return this.popup.isValid && !this.popup.dying
  }
  get isSubscribed(): boolean {
    return this.setting.isOneTimeMsgSubed(this.template)
  }
  /** Then a tap beside the panel is the host's to hear, too. */
  get isListening(): boolean {
    return !!this.stopListening
  }

  /** What the player allows the host. */
  load(): void {
    gb.MiscHelper.getMiniSetting(setting => {
      if (!this.isPopupOpen) return
      this.setting = setting
      this.redraw()
    })
  }

  show(on: boolean): void {
    this.popup.part('Content/Subscribe').active = on
    if (on) this.toggle.setQuietly(true)
  }

  /** Taps on the panel count only on `button`. */
  listen(on: boolean, button?: Node): void {
    this.stopListening?.()
    this.stopListening = null
    const env = on ? kv.util.getMiniEnv() : null
    if (!env?.onTouchEnd) return
    const heard = (touch: HostTouch) => this.touched(touch, button)
    env.onTouchEnd(heard)
    this.stopListening = () => env.offTouchEnd?.(heard)
  }

  private touched({ changedTouches: [touch] }: HostTouch, button?: Node): void {
    if (!touch || !this.isPopupOpen || kv.ui.getShowingByNode(kv.ui.popup).includes('Dialog')) return
    if (isOn(this.popup.part('Content/NoMiniTouch'), touch) && !(button && isOn(button, touch))) return
    gb.AudioHelper.playTap()
    if (!this.toggle.node.activeInTree || !this.toggle.on) this.close()
    else if (this.setting.shouldSubOpenSetting(this.template)) this.openSettings()
    else this.subscribe()
  }
  private close(): void {
    if (this.isPopupOpen) void this.popup.hide()
  }

  private openSettings(): void {
    const { getText } = kv.localization
    gb.MiscHelper.doMiniOpenSetting({
      title: getText(`dlg_setting_${this.kind}_title`),
      desc: getText(`dlg_setting_${this.kind}_desc`, null, gb.MiscHelper.getMiniPlatformName()),
      callback: code => {
        if (code === 0 && this.isPopupOpen) this.redraw()
        else this.close()
      },
    })
  }

  private subscribe(): void {
    const { template } = this
    const callback = (code: number, answer: Record<string, string> | null) => {
      this.close()
      if (code === 0 && gb.MiscHelper.isSubscribed(answer, template)) void report(template)
    }
    gb.MiscHelper.doMiniSubscribe({ ids: [template], callback })
  }
}

async function report(template: string): Promise<void> {
  const answer = await gb.Protocol.doSubscribe([template])
  if (answer) gb.memory.refresh(answer.info, true)
}

function isOn(node: Node, { clientX, clientY }: HostTouch['changedTouches'][0]): boolean {
  const { left, top, width, height } = kv.util.getMiniProgramArea(node)
  return clientX >= left && clientX <= left + width && clientY >= top && clientY <= top + height
}
