import { Label, type Node, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { PopupBase } from '#game/ui/PopupBase'
import type { Row } from '../../data/columns'

interface PetEggRateArgs {
  category: number
}
declare module '#game/ui/openPopup' {
  interface Popups {
    PetEggRate: [args: PetEggRateArgs]
  }
}

/** What may hatch from an egg of the shop, and how likely. */
export class PetEggRate extends PopupBase<PetEggRateArgs> {
  private list!: Layouter
  private rows: Row<'pet_egg_rate'>[] = []

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/ScrollView/view/content', Layouter)
    this.list.init({ onRender: (node, i) => drawRate(node, this.rows[i]!) })
  }

  protected override draw(): void {
    const { category } = this.args
    this.getChildComponent('Content/Stage/Eggs', MultiStateNode).setState(category)
    this.rows = gb.Database.pet_egg_rate.getRowsByCategory(category)
    this.list.refresh(this.rows.length)
  }
}
register({ PetEggRate })

function drawRate(node: Node, { item_id: id, rate }: Row<'pet_egg_rate'>): void {
  const cell = node.find('RewardCell')!.get(RewardCell)!
  void cell.show({ type: 'item', id, cnt: 1 }).then(() => cell.isValid && (cell.amount.node.active = false))
  node.find('Name')!.get(Label)!.text = gb.Database.item.getName(id)
  node.find('Rate')!.get(Label)!.text = `${gb.MiscHelper.formatFloat(100 * rate)}%`
}
