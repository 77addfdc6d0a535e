import { Component, type Node, register } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { PetCard } from '#game/parts/PetCard'
import type { PetCardArgs } from '#game/parts/PetCardArgs'

export interface PetRule {
  from: PetCardArgs
  materials: PetCardArgs[]
  last: boolean // it becomes nothing more
}

/** A pet, and what it takes to become the one below it. */
export class PetRuleItem extends Component {
  show({ from, materials, last }: PetRule): void {
    void this.node.find('PetCard')!.get(PetCard)!.show(from)
    this.node.find('Arrow')!.active = !last
    const list = this.node.find('Materials')!.get(Layouter)!
    list.init({ onRender: (node: Node, i) => void node.get(PetCard)!.show(materials[i]!) })
    list.refresh(materials.length)
  }
}
register({ PetRuleItem })
