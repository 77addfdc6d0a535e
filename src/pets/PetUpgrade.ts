/*
 * Shows what a pet gains by rising from one level to another. `draw` fills in name, model and
 * marks, and returns the attributes at both levels to `UpgradeResult`.
 */
import { register } from '#engine'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { Attrs } from '#game/parts/AttrRows'
import { PetLogic } from '#game/pets/PetLogic'
import { ModelSlot } from '#game/ui/ModelSlot'
import { UpgradeResult } from '#game/ui/UpgradeResult'
import { drawPetMarks } from './petMarks'

interface PetUpgradeArgs {
  uid: string
  fromLevel: number
  toLevel: number
}
declare module '#game/ui/openPopup' {
  interface Popups {
    PetUpgrade: [args: PetUpgradeArgs]
  }
}

const MODEL = { scale: 210, eulerAngles: { x: 8, y: -20, z: 0 } }

/** A pet has risen. */
export class PetUpgrade extends UpgradeResult<PetUpgradeArgs> {
  protected override readonly closeEvent = EventId.CLOSE_PET_UPGRADE

  protected override draw(): [Attrs, Attrs] {
    const { uid, fromLevel, toLevel } = this.args
    // The pet must still be in the player's record. Only its species and grade are read from
    // there; both levels come from the arguments, so the current level plays no part.
    const { id, grade, subGrade } = PetLogic.instance.getPetByUid(uid)!
    const { pet } = gb.Database
    this.write('Name', pet.getName(id))
    void this.getChildComponent('Model', ModelSlot).show({ modelId: pet.getModel(id), ...MODEL })
    drawPetMarks(this.node, { id, grade, subGrade })
    const at = (level: number) => gb.DBHelper.getPetAttrs(id, level, grade, subGrade)
    return [at(fromLevel), at(toLevel)]
  }
}
register({ PetUpgrade })
