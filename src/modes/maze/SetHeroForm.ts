import { register } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { FormationEditor, type FormEditorArgs } from '#game/formation/FormationEditor'
import type { MazeDetail } from '#shared/commands/maze'

export type MazeHero = MazeDetail['hero_states'][number]

declare module '#game/ui/openPopup' {
  interface Popups {
    SetHeroForm: [args: FormEditorArgs<MazeHero>]
  }
}

/** The four who walk through the maze. */
export class SetHeroForm extends FormationEditor<MazeHero, FormEditorArgs<MazeHero>> {
  private changing: Promise<unknown> = Promise.resolve()

  protected override get source(): FormEditorArgs<MazeHero> {
    return {
      ...this.args,
      aSetForm: (id, place) => {
        const change = this.args.aSetForm(id, place)
        this.changing = change
        return change
      },
    }
  }

  /** The fight takes over the formation now: by then the last change must have been answered. */
  override onDestroy(): void {
    void this.changing.then(() => kv.event.emit(EventId.MAZE_CLOSE_FORM))
  }
}
register({ SetHeroForm })
