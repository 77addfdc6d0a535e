/*
 * Offers the species of the rarity that an item stands for, drawn at the item's grade, and reports
 * one choice. A tap records the id in `chosen` and hides the popup; `closed` passes on what was
 * recorded, so `onSelect` gets null when the popup closes without a choice.
 */
import { type Node, register } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from '#game/parts/PetCard'
import { PopupBase } from '#game/ui/PopupBase'

interface PetSelectionArgs {
  itemId: string // says which pets, and of what grade
  onSelect(species: string | null): void
  coverClickable?: boolean // he may leave it for later
}

/** The player chooses which pet he gets. Opened by `selectPet`. */
export class PetSelection extends PopupBase<PetSelectionArgs> {
  private list!: VirtualList
  private species: string[] = []
  private chosen: string | null = null

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/List', VirtualList)
    this.list.init({ onRender: (node, i) => this.drawPet(node, this.species[i]!) })
  }

  protected override draw(): void {
    const { itemId, coverClickable = false } = this.args
    this.coverCloses = coverClickable
    this.part('CloseHint').active = coverClickable
    const { item, pet } = gb.Database
    // An item without a rarity of its own falls back to rarity 1, as `drawPet` falls back to grade
    // 1.
    this.species = pet.findRowsByRarity(item.getPetRarity(itemId) ?? 1).map(({ id }) => id)
    this.list.refresh(this.species.length)
  }

  private drawPet(node: Node, id: string): void {
    const grade = gb.Database.item.getPetGrade(this.args.itemId) ?? 1
    const onClick = () => this.choose(id)
    void node.get(PetCard)!.show({ type: PetCardType.PET, id, grade, subGrade: 0, level: 1, onClick })
  }

  private choose(id: string): void {
    gb.AudioHelper.playTap()
    this.chosen = id
    void this.hide()
  }
  protected override closed(): void {
    this.args.onSelect(this.chosen)
  }
}
register({ PetSelection })
