import { Label, register, tween } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'

const FADE = 0.3 // seconds

/** A short message that goes away by itself. */
export class Toast extends UIBase {
  private label!: Label

  override async init(): Promise<void> {
    this.label = this.getChildComponent('Bg/Label', Label)
  }

  /** Settles when it begins to fade. */
  override async show(text: string, seconds = 3): Promise<void> {
    await this.checkInit()
    if (!this.isValid) return
    const bg = this.findChild('Bg')!
    this.label.text = text
    await kv.ui.simpleAnimate(bg, true)
    await tween(bg).wait(seconds).start().done
    void this.fade()
  }

  private async fade(): Promise<void> {
    if (await tween(this.findChild('Bg')!).to(FADE, { opacity: 1 }).start().done) await this.hide()
  }

  override async hide(): Promise<void> {
    this.kill()
  }
}
register({ Toast })
