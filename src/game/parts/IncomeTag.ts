import { Component, Label, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { ItemID, ItemType } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from './RewardEntry'

const looks: string[] = [ItemID.GJ_GOLD_8, ItemID.GJ_GOLD_24, ItemID.GJ_GOLD_72]

/** Stands on goods that are the gold of so many idle hours. `Ware` of the kit carries it. */
export class IncomeTag extends Component {
  show({ type, id }: Pick<RewardEntry, 'type' | 'id'>): void {
    const { node } = this
    const { item } = gb.Database
    node.active = type === 'item' && item.getType(id) === ItemType.GUAJI_GOLD
    if (!node.active) return
    node.get(MultiStateNode)!.setState(Math.max(0, looks.indexOf(id)))
    node.find('Label')!.get(Label)!.text = item.getName(id)
  }
}
register({ IncomeTag })
