/*
 * Presents a list of pets one by one and closes after the last. `show` calls `next` for the first
 * pet and each tap calls it again; `animating` makes taps during an animation do nothing, so no
 * pet is skipped.
 */
import { register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import type { PetEntry } from '#shared/player'
import { NewPetAnimation } from './NewPetAnimation'

interface UnlockNewPetArgs {
  petDatas: PetEntry[]
  onClose?(): void
}

/** Pets that come from elsewhere than the shop, one after the other. Opened by `revealPets`. */
export class UnlockNewPet extends UIBase {
  private args!: UnlockNewPetArgs
  private index = -1
  private animating = false

  override async init(): Promise<void> {
    this.part('Bottom').active = false
    onTap(this.part('Next'), () => this.next(), { zoom: 0, silent: true })
  }

  override async show(args: UnlockNewPetArgs): Promise<this> {
    this.args = args
    await this.checkInit()
    this.next()
    return this
  }

  private next(): void {
    if (this.animating) return
    // The index starts at -1, so the first call reads entry 0. Past the end, or with an empty
    // list, there is no entry and the screen closes.
    const petData = this.args.petDatas[++this.index]
    if (!petData) {
      void this.hide()
      return
    }
    this.animating = true
    const bottom = this.part('Bottom')
    bottom.active = false
    this.getChildComponent('Shell/Eggs', MultiStateNode).setState(gb.Database.pet.getCategory(petData.id))
    void this.getChildComponent('NewPetAnimation', NewPetAnimation).show({
      petData,
      onAnimDone: () => void (this.animating = false),
      onShared: () => void (bottom.active = true),
    })
  }

  override async hide(): Promise<void> {
    // `markDying` comes before the kill, so a second call can't run `onClose` again.
    if (!this.isValid || this.dying) return
    this.markDying()
    this.kill()
    this.args.onClose?.()
  }
}
register({ UnlockNewPet })
