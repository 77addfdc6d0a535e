import { register } from '#engine'
import { MazeViewType } from '#game/constants'
import { MazeView, type MazeViewArgs } from './MazeView'

declare module '#game/ui/openPopup' {
  interface Popups {
    MazeViewRelic: [args: MazeViewArgs]
  }
}

/** The cauldron in which relics are brewed. What is in it shows on another popup, `MazeSelectRelic`. */
export class MazeViewRelic extends MazeView {
  protected override readonly useButtons = []

  protected override draw(): void {
    if (this.args.type === MazeViewType.Use) throw new Error('bad show type of MazeViewRelic')
    super.draw()
  }
  protected override use(): void {}

  protected override async goTo(): Promise<void> {
    if (this.dying) return
    void this.hide(false)
    await super.goTo()
  }
}
register({ MazeViewRelic })
