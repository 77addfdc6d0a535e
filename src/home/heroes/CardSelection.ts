import { type Node, register } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { ShowType } from '#game/formation/FormationCard'
import { gb } from '#game/gb'
import { Busy, letSee } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import type { SelectionHero } from '#shared/commands/heroes'
import { Card } from './Card'

interface CardSelectionArgs {
  cnt: number // cards that he gets
  onSelect(hero: SelectionHero): void
  coverClickable?: boolean // he may leave it for later
}

/** The player chooses whose cards he gets. Opened by `selectHeroCard`, which answers for it if he doesn't. */
export class CardSelection extends PopupBase<CardSelectionArgs> {
  private list!: VirtualList
  private heroes: SelectionHero[] = []
  private readonly choosing = new Busy()

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/List', VirtualList)
    this.list.init({ onRender: (node, i) => this.drawHero(node, this.heroes[i]!) })
  }

  protected override async draw(): Promise<void> {
    this.coverCloses = !!this.args.coverClickable
    this.getChildComponent('Content/Header/Reward/Cnt', LocalizeLabel).setFormatString(this.args.cnt)
    const heroes = await gb.Protocol.tzjqGetSelectionHeroes()
    if (!this.isValid || this.dying) return
    if (!heroes?.length) {
      this.kill()
      return
    }
    this.heroes = heroes
    this.list.refresh(heroes.length)
    void this.choosing.run(letSee) // they come late, perhaps just as the player taps again
  }

  private drawHero(node: Node, hero: SelectionHero): void {
    const { id, cnt, skin, level } = hero
    const info = { id, cnt, skin, level, skins: [] }
    void node.first(Card)!.show({ showType: ShowType.CHOOSE, info, selected: false })
    onTap(node, () => this.choose(hero), { busy: this.choosing })
  }

  /** Cards for a hero at the top would be lost, unless all are there. */
  private choose(hero: SelectionHero): void {
    if (hero.max && this.heroes.some(({ max }) => !max)) {
      void gb.UIHelper.showToast(kv.localization.getText('xzkq_full_level'))
      return
    }
    void this.hide()
    this.args.onSelect(hero)
  }
}
register({ CardSelection })
