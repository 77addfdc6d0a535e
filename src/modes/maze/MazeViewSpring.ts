import { register } from '#engine'
import type { MazePanel } from './MazePanel'
import { MazeView, type MazeViewArgs } from './MazeView'

declare module '#game/ui/openPopup' {
  interface Popups {
    MazeViewSpring: [args: MazeViewArgs]
  }
}

/** A spring that heals the heroes of the formation. */
export class MazeViewSpring extends MazeView {
  protected override use({ steps }: MazePanel, row: number, col: number): unknown {
    return steps.doUseSpring(row, col)
  }
}
register({ MazeViewSpring })
