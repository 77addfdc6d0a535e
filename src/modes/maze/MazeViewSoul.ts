import { register } from '#engine'
import type { MazePanel } from './MazePanel'
import { MazeView, type MazeViewArgs } from './MazeView'

declare module '#game/ui/openPopup' {
  interface Popups {
    MazeViewSoul: [args: MazeViewArgs]
  }
}

/** Ruins whose fire wakes a fallen hero, or else heals a wounded one. */
export class MazeViewSoul extends MazeView {
  protected override popsOut = false

  protected override use({ steps }: MazePanel, row: number, col: number): unknown {
    return steps.doUseSoulRuins(row, col)
  }
}
register({ MazeViewSoul })
