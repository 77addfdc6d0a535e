import { register } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { HeroFace } from '#game/parts/HeroFace'
import { shake } from '#game/ui/shake'

export enum ShowType {
  EMPTY = 0, // a free place of the formation
  FORM = 1, // a hero of the formation
  LIB = 2, // one of the library
  CHOOSE = 3, // held up while the player chooses a place
}

export interface FormationCardArgs {
  type: ShowType
  id: string // of the hero; empty for a free place
  selected?: boolean // of the library: it shows its button
  level?: number // else the player's own hero tells
  skin?: number
  onClick?: ((card: any) => unknown) | null
  onUse?: ((card: any) => unknown) | null
}

const SELECTED = 1.03 // scale

/**
 * A card of a `FormationEditor`. `FormationCard` of the kit lays it out.
 *
 *   export class FormCard extends FormationCard<FormCardArgs> {
 *     protected override drawHero() { super.drawHero(); … }  // the bars
 *   }
 */
export class FormationCard<Args extends FormationCardArgs = FormationCardArgs> extends UIBase {
  args!: Args

  getHeroId(): string {
    return this.args.id
  }
  isEmpty(): boolean {
    return this.args.type === ShowType.EMPTY
  }
  protected answersTaps(): boolean {
    return this.args.type === ShowType.FORM || this.args.type === ShowType.LIB
  }

  override async show(args: Args): Promise<void> {
    this.args = args
    const { selected = false, type } = args
    const isEmpty = this.isEmpty()
    const canUse = selected && type === ShowType.LIB
    this.part('Empty').active = isEmpty
    this.part('Highlight').active = selected
    this.part('Content').active = !isEmpty
    this.part('Use').active = canUse
    this.node.scale = selected ? SELECTED : 1
    if (this.answersTaps()) kv.ui.setButtonHandlerByNode(this.node, () => this.tapped('click_card', 'onClick'), null, 0)
    else kv.ui.removeButtonHandlerByNode(this.node)
    if (canUse) kv.ui.setButtonHandlerByNode(this.part('Use'), () => this.tapped('click_card_btn', 'onUse'))
    if (!isEmpty) this.drawHero()
  }
  private tapped(sound: string, name: 'onClick' | 'onUse'): void {
    gb.AudioHelper.playEffect(sound)
    this.args[name]?.(this)
  }

  protected drawHero(): void {
    const { id } = this.args
    const own = gb.memory.ensureGetHeroInfo(id)
    const { level = own.level, skin = own.skin } = this.args
    this.getChildComponent('Content', HeroFace).show(id, skin)
    this.write('Content/Level', level)
  }

  shake(on: boolean): void {
    shake(this.node, on && !this.isEmpty())
  }
}
register({ FormationCard })
