import { UIBase } from '#framework/ui/UIBase'

/** A view that is hidden when it closes, not destroyed. Each show draws it anew. */
export abstract class KeptView<Args = void> extends UIBase {
  args!: Args

  protected abstract draw(): unknown

  override async show(args: Args): Promise<this> {
    this.args = args
    await this.checkInit()
    await this.draw()
    return this
  }

  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }
}
