import { Button, type Node } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { ModelSlot } from './ModelSlot'
import { onCover } from './onTap'

/**
 * A box over the screen. "Content" pops in, a tap on "Cover" closes it, and then it is destroyed.
 *
 *   export class BuyConfirm extends PopupBase<{ id: string; onClose?(): void }> {
 *     protected override popsOut = false
 *     protected override draw() { … }
 *     protected override closed() {
 *       this.args.onClose?.()
 *     }
 *   }
 */
export abstract class PopupBase<Args = void> extends UIBase {
  args!: Args

  protected popsIn = true
  protected popsOut = true
  protected coverCloses = true
  protected coverSounds = true

  private leaving: Promise<void> | null = null
  private filled = false

  /** Fills the nodes. It runs on each show, before the first frame; what it awaits appears later. */
  protected abstract draw(): unknown
  /** Runs when "Content" has popped in. */
  protected opened(): void {}
  /** Runs once, after `hide`: call the opener back here. It doesn't run when something else destroys the popup. */
  protected closed(): void {}

  /** Only when it is drawn: news that come before are in it. */
  override hasInited(): boolean {
    return this.filled && super.hasInited()
  }

  protected get content(): Node {
    return this.findChild('Content')!
  }

  override async show(args: Args): Promise<this> {
    this.args = args
    await this.checkInit()
    const drawn = this.draw()
    this.filled = true
    const cover = this.findChild('Cover')
    if (cover && this.coverCloses) onCover(cover, () => this.hide(), { silent: !this.coverSounds })
    void this.open()
    await drawn
    return this
  }

  private async open(): Promise<void> {
    if (this.popsIn) await kv.ui.simpleAnimate(this.content, true)
    if (this.isValid && !this.dying) this.opened()
  }

  /** Closes the popup, whose buttons do nothing from now on. Another call waits for the same end. */
  override async hide(animated = this.popsOut): Promise<void> {
    if (this.isValid) this.leaving ??= this.leave(animated)
    await this.leaving
  }

  private async leave(animated: boolean): Promise<void> {
    this.markDying()
    this.enableButtons(false)
    if (animated) await kv.ui.simpleAnimate(this.content, false)
    for (const slot of this.node.all(ModelSlot)) slot.clear()
    this.kill()
    this.closed()
  }

  enableButtons(on: boolean): void {
    for (const button of this.node.all(Button)) button.interactable = on
  }
}
