import { MazeViewType } from '#game/constants'
import { Busy, letSee } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { currentPanel } from './currentPanel'
import type { MazePanel } from './MazePanel'

export interface MazeViewArgs {
  row: number
  col: number
  type: MazeViewType
}

/** A place of the maze from close by: to look at, to go to, or to use once it was chosen. */
export abstract class MazeView<Args extends MazeViewArgs = MazeViewArgs> extends PopupBase<Args> {
  protected override coverSounds = false

  /** Whatever the heroes do here, the map carries out. */
  protected abstract use(panel: MazePanel, row: number, col: number): unknown
  protected readonly useButtons: readonly string[] = ['Use']

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Content/OK'), () => this.hide())
    onTap(this.part('Content/GoTo'), () => this.goTo(), { busy })
    const [use] = this.useButtons
    if (use) onTap(this.part(`Content/${use}`), () => this.close(), { busy })
  }

  protected override draw(): void {
    const { type } = this.args
    this.part('Content/OK').active = type === MazeViewType.Info
    this.part('Content/GoTo').active = type === MazeViewType.GoTo
    for (const name of this.useButtons) this.part(`Content/${name}`).active = type === MazeViewType.Use
  }

  /** Taken as the next place, the same popup shows again, to be used. Refused, it stays as it is. */
  protected async goTo(): Promise<void> {
    await currentPanel()?.steps.doSelectCell(this.args.row, this.args.col)
    letSee() // other buttons lie there now
  }
  private close(): void {
    if (this.dying) return // a second finger was down already
    const { row, col } = this.args
    const panel = currentPanel()
    void this.hide()
    if (panel) void this.use(panel, row, col)
  }
}
