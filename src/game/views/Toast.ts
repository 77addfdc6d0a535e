import { Label, type Node, register, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'

const FADE = 0.3 // seconds

/** A short message that goes away by itself. */
export class Toast extends UIBase {
  private label!: Label

  override async init(): Promise<void> {
    this.label = this.getChildComponent('Bg/Label', Label)
  }

  /** Settles when it begins to fade, or shows something else. */
  override async show(text: string, seconds = 3): Promise<void> {
    const mine = latest(this)
    await this.checkInit()
    if (!mine()) return
    const bg = this.findChild('Bg')!
    this.label.text = text
    await kv.ui.simpleAnimate(bg, true)
    await tween(bg).wait(seconds).start().done
    if (mine()) void this.fade(bg, mine)
  }

  private async fade(bg: Node, mine: () => boolean): Promise<void> {
    await tween(bg).to(FADE, { opacity: 1 }).start().done
    if (mine()) await this.hide()
  }

  override async hide(): Promise<void> {
    this.kill()
  }
}
register({ Toast })
