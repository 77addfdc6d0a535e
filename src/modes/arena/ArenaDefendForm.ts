import { register } from '#engine'
import { FormationEditor, type FormEditorArgs } from '#game/formation/FormationEditor'
import type { ArenaHero } from './heroesOf'

declare module '#game/ui/openPopup' {
  interface Popups {
    ArenaDefendForm: [args: FormEditorArgs<ArenaHero>]
  }
}

/** The four whom other players meet. */
export class ArenaDefendForm extends FormationEditor<ArenaHero, FormEditorArgs<ArenaHero>> {
  protected override get source(): FormEditorArgs<ArenaHero> {
    return this.args
  }
}
register({ ArenaDefendForm })
