import { single } from '#game/singles'

/** What screens and fights ask about the player's pets. */
export class PetLogic {
  static get instance(): PetLogic {
    return single(PetLogic)
  }
}
