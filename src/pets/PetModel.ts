import { register, Sprite, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { PetLogic } from '#game/pets/PetLogic'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onTap } from '#game/ui/onTap'
import { drawPetMarks } from './petMarks'

interface PetModelArgs {
  uid: string // '' for a free place
  index: number
  onChoose(index: number): void // a tap while the place is offered
  onOpen(uid: string): void // any other tap
}

const MODEL = { scale: 125, eulerAngles: { x: 8, y: -18, z: 0 } }

/** A place in battle: a pet on its drum, or a bare one. VIP levels open the outer ones. */
export class PetModel extends UIBase {
  args!: PetModelArgs
  private offered = false

  override async init(): Promise<void> {
    onTap(this.node, () => this.onClick(), { zoom: 0, silent: true })
  }

  override async show(args: PetModelArgs): Promise<void> {
    this.args = args
    await this.checkInit()
    const pet = args.uid ? PetLogic.instance.getPetByUid(args.uid) : null
    this.part('Unlock').active = !!pet
    this.part('Lock').active = !pet
    const figure = this.getChildComponent('Unlock/Model', ModelSlot)
    if (!pet) {
      figure.clear()
      const vip = opensAt(args.index)
      this.part('Lock/Icon').active = vip > 0
      this.write('Lock/Value', vip ? kv.localization.getText('pet_unlock_vip', null, vip) : '')
      return
    }
    const { pet: species } = gb.Database
    void figure.show({ modelId: species.getModel(pet.id), ...MODEL })
    drawPetMarks(this.part('Unlock'), pet)
    this.getChildComponent('Unlock/Drum', Sprite).frame = `Textures/Home/Pet/Drum/${pet.grade}`
    this.write('Unlock/Level', pet.level)
    this.part('Unlock/Arrow').active = PetLogic.instance.canUpgrade(pet)
  }

  /** Where a pet flies that is to stand here. */
  getFlyingWorld(): Vec3 {
    return this.part('Lock').worldPos
  }

  /** Offers the place, if it is open. */
  showBigArrow(): void {
    this.offer(!!this.args.uid || !opensAt(this.args.index))
  }
  hideBigArrow(): void {
    this.offer(false)
  }
  private offer(on: boolean): void {
    this.offered = on
    this.part('BigArrow').active = on
  }

  private onClick(): void {
    const { uid, index, onOpen, onChoose } = this.args
    if (this.offered) onChoose(index)
    else onOpen(uid)
  }
}
register({ PetModel })

/** The VIP level that opens a place; 0 when it is open. */
function opensAt(index: number): number {
  const { vip } = gb.Database
  const open = vip.getPetSlotCnt(gb.memory.vipLevel)
  if (index === 0 && open < 1) return vip.getPet2Level()
  if (index === 2 && open < 2) return vip.getPet3Level()
  return 0
}
