/*
 * Lists, for one of two rarities at a time, the grades of an example pet with what each takes to
 * reach the next. Choosing a tab builds its rows if needed, redraws the virtual list and scrolls
 * to the top. The list's render callback reads the rows of `tabs.current`, so that must already be
 * the new tab when the list refreshes.
 */
import { register } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { PopupBase } from '#game/ui/PopupBase'
import { TabRow } from '#game/ui/TabRow'
import { type PetRule, PetRuleItem } from './PetRuleItem'
import { requiredCard } from './requiredCard'

declare module '#game/ui/openPopup' {
  interface Popups {
    PetEvoRule: []
  }
}

/** By tab. Any pet of the rarity would do as its example. */
const examples = [
  { rarity: 1, id: '13' },
  { rarity: 2, id: '16' },
]
const SCROLL = 0.3 // seconds

/** What pets need to evolve, from the first grade to the last. */
export class PetEvoRule extends PopupBase {
  private list!: VirtualList
  private tabs!: TabRow
  /**
   * One array for each entry of `examples`, filled on the first visit to its tab and kept.
   */
  private readonly rows = examples.map((): PetRule[] => [])

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/List', VirtualList)
    this.list.init({ onRender: (node, i) => node.get(PetRuleItem)!.show(this.rows[this.tabs.current]![i]!) })
    this.tabs = new TabRow([this.part('Content/Tabs/A'), this.part('Content/Tabs/S')], tab => this.drawTab(tab))
  }
  protected override draw(): void {
    this.tabs.choose(0)
  }

  private drawTab(tab: number): void {
    const { rarity, id } = examples[tab]!
    const rows = this.rows[tab]!
    if (!rows.length) rows.push(...rulesOf(rarity, id))
    this.list.refresh(rows.length)
    this.list.scrollView!.scrollTo(0, 0, SCROLL)
  }
}
register({ PetEvoRule })

function rulesOf(rarity: number, id: string): PetRule[] {
  const card = (grade: number, subGrade: number) => ({ type: PetCardType.PET, id, grade, subGrade })
  const rules = gb.Database.pet_evo_rule.getRulesByRarity(rarity)
  const steps = rules.map(({ pre_grade, pre_sub_grade, require }) => ({
    from: card(pre_grade, pre_sub_grade),
    materials: require.map(need => requiredCard(id, need)),
    last: false,
  }))
  // Each rule gives the grade it starts from, so the grade reached by the last one would be
  // missing. It is added as a closing row without materials: two rules make three rows, no rules
  // make none.
  const top = rules.at(-1)
  return top ? [...steps, { from: card(top.grade, top.sub_grade), materials: [], last: true }] : steps
}
