import { kv } from '#framework/kv'
import type { PetEntry } from '#shared/player'
import { gone } from './gone'

/** Presents pets that have just come. Settles when the player has seen them, and at once when there are none. */
export async function revealPets(petDatas: readonly PetEntry[]): Promise<void> {
  if (petDatas.length)
    await gone(await kv.ui.show(kv.ui.popup, 'Home/Popup/UnlockNewPet', 'UnlockNewPet', { petDatas }))
}
