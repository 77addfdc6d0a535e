/*
 * Puts evolution marks on a pet card. The marks are worked out from the card's arguments and the
 * player's present pets and set first; only then does the inherited `drawAll` draw the card
 * itself.
 */
import { register } from '#engine'
import { EvoStatus, PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from '#game/parts/PetCard'
import { PetLogic } from '#game/pets/PetLogic'

/** In the list of an evolution: whether it is chosen, could be, or never will be. */
export class PetEvoCard extends PetCard {
  protected override drawAll(): Promise<void> {
    this.drawMarks()
    return super.drawAll()
  }

  private drawMarks(): void {
    const { type, uid = '', id, grade = 1, subGrade = 0, evo = EvoStatus.EMPTY } = this.args
    const { pet, pet_evo_rule } = gb.Database
    const logic = PetLogic.instance
    const isPet = type === PetCardType.PET
    const isMax = isPet && pet_evo_rule.isMaxGrade(grade, subGrade, pet.getRarity(id))
    // Only pets can carry InBattle, Red or Max. Red also needs the EMPTY status, so it is gone
    // from cards that have been given another one.
    const marks = {
      InBattle: isPet && logic.getPetsInBattle().includes(uid),
      Red: isPet && evo === EvoStatus.EMPTY && logic.getPetsCanEvo().includes(uid),
      Check: evo === EvoStatus.SELECTED,
      Lock: evo === EvoStatus.UNSELECTABLE,
      Max: isMax,
    }
    for (const [name, on] of Object.entries(marks)) this.part(`Button/${name}`).active = on
    this.dim(isMax || marks.Check || marks.Lock, 'Check', 'Lock', 'Max')
  }
}
register({ PetEvoCard })
