import type { Node } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { Choosing } from './Choosing'
import { FormationCard, ShowType } from './FormationCard'
import { FormationScroll } from './FormationScroll'
import { ModelRow } from './ModelRow'

/** Where a formation comes from and how it is changed. */
export interface FormEditorArgs<Hero extends { id: string }> {
  titleID: string
  onGetFormHeroes(): (Hero | null)[] // by place; null and whatever is missing at the end are free
  onGetLibHeroes(): Hero[]
  /** True when the service has taken the change. The place is −1 for the next free one. */
  aSetForm(heroId: string, place: number): Promise<boolean>
}

const PLACES = 4
const NONE = -1
const NEXT = -1 // the next free place

/**
 * A screen on which four places are filled from a library. Its cards are `FormationCard`s, which are given the hero's
 * record. `FormEditor` of the kit lays it out.
 *
 *   export class SetHeroForm extends FormationEditor<MazeHero, FormEditorArgs<MazeHero>> {
 *     protected override get source() { return this.args }
 *   }
 */
export abstract class FormationEditor<Hero extends { id: string }, Args> extends UIBase {
  args!: Args
  curSelect = NONE // of the library
  protected formInfos: (Hero | null)[] = []
  protected libInfos: Hero[] = []
  protected scroll!: FormationScroll
  private choosing!: Choosing
  private models: ModelRow | null = null
  private readonly placing = new Busy()

  protected abstract get source(): FormEditorArgs<Hero>

  get settingId(): string {
    return this.choosing.heroId
  }

  override async init(): Promise<void> {
    const scroll = new FormationScroll(this)
    this.scroll = scroll
    this.choosing = new Choosing(scroll, cardOf, () => this.unselect())
    const stage = scroll.view.content!.find('Top/Models')?.get(Layouter)
    if (stage) this.models = new ModelRow(stage, place => this.formInfos[place]?.id)
    scroll.places.init({ onRender: (node, i) => this.drawPlace(node, i) })
    scroll.library.init({ onRender: (node, i) => this.drawLib(node, i) })
    onTap(this.part('Foot/Back'), () => this.hide())
    kv.ui.setButtonHandlerByNode(this.part('ScrollView/view'), () => this.choosing.isOn || this.unselect(), null, 0)
  }

  override async show(args: Args): Promise<this> {
    this.args = args
    await this.checkInit()
    this.drawAll()
    return this
  }
  override async hide(): Promise<void> {
    this.kill()
  }

  // ── drawing ──

  /** On show and after each change. */
  protected drawAll(): void {
    const { source, scroll } = this
    const title = this.scroll.view.content!.find('Top/Title/Label')?.get(LocalizeLabel)
    if (title) title.configId = source.titleID
    this.formInfos = source.onGetFormHeroes()
    this.libInfos = source.onGetLibHeroes()
    this.curSelect = NONE
    this.models?.show(true)
    scroll.places.refresh(PLACES)
    scroll.library.refresh(this.libInfos.length)
    scroll.fit()
  }

  private drawPlace(node: Node, place: number): void {
    const hero = this.formInfos[place]
    const onClick = () => this.onTapPlace(place)
    const args = hero ? { ...hero, type: ShowType.FORM, onClick } : { id: '', type: ShowType.EMPTY, onClick }
    void cardOf(node).show(args)
  }
  private drawLib(node: Node, index: number): void {
    const hero = this.libInfos[index]!
    void cardOf(node).show({
      ...hero,
      type: ShowType.LIB,
      selected: index === this.curSelect,
      onClick: () => this.select(index),
      onUse: () => this.placing.run(() => this.use(hero, node)),
    })
  }

  // ── the library ──

  private select(index: number): void {
    this.unselect()
    this.curSelect = index
    this.scroll.library.renderByIndex(index)
    const node = this.scroll.library.getItemNode(index)!
    node.index = -1 // its button lies over its neighbours
    this.scroll.scrollTo(node)
  }
  private unselect(): void {
    const index = this.curSelect
    this.curSelect = NONE
    if (index >= 0) this.scroll.library.renderByIndex(index)
  }

  /** Null when all are taken. */
  private freePlace(): number | null {
    if (this.formInfos.length < PLACES) return NEXT
    const place = this.formInfos.indexOf(null)
    return place < 0 ? null : place
  }

  private async use(hero: Hero, card: Node): Promise<void> {
    const place = this.freePlace()
    if (place === null) {
      gb.AudioHelper.playEffect('replace_card')
      this.choosing.begin(hero.id, card, held => cardOf(held).show({ ...hero, type: ShowType.CHOOSE }))
      return
    }
    if (!(await this.source.aSetForm(hero.id, place)) || !this.isValid) return
    this.drawAll()
    void this.scroll.scrollToTop()
  }

  // ── the formation ──

  private onTapPlace(place: number): void {
    if (this.choosing.isOn) void this.placing.run(() => this.replace(place))
    else this.unselect()
  }

  /** Refused, the hero goes on waiting. */
  private async replace(place: number): Promise<void> {
    if (!(await this.source.aSetForm(this.settingId, place)) || !this.isValid) return
    // else the player has turned away meanwhile
    if (this.choosing.isOn) {
      gb.AudioHelper.playEffect('switch_swipe')
      await this.choosing.land(place)
    }
    if (this.isValid) this.drawAll()
  }
}

const cardOf = (node: Node): FormationCard => node.get(FormationCard)!
