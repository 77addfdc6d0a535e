import { register } from '#engine'
import { EvoStatus } from '#game/constants'
import { PetCard } from '#game/parts/PetCard'

/** What an evolution takes and gives. It is dim until its place is filled. */
export class PetMaterialCard extends PetCard {
  protected override drawAll(): Promise<void> {
    this.dim(this.args.evo !== EvoStatus.SELECTED, 'Rect')
    return super.drawAll()
  }
}
register({ PetMaterialCard })
