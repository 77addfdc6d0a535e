import { fight } from '#fight/runtime/current'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { _FighterBase } from '../_FighterBase'
import { launch } from '../shared/shots'
import type { _PetBase } from './_PetBase'

const prefabs = { fireArea: 'Fight/Effects/Area/FireArea', poisonArea: 'Fight/Effects/Area/PoisonArea' }

/** The fifth skill of some: where a foe has fallen the ground is bad for a while. False: it isn't. */
export function leaveGround(pet: _PetBase, key: keyof typeof prefabs, fallen: _FighterBase): boolean {
  if (!pet.skill5Attr || pet.isSameSide(fallen) || fight.logic.isLogicPause(true, pet)) return false
  const [grids, interval, duration, multiple, attackTypes] = pet.skill5Attr as [number, number, number, number, any]
  pet.calculateAttr()
  launch(pet, key, hGridToMeter(grids), {
    prefab: prefabs[key],
    x: fallen.x,
    y: 0,
    z: fallen.z,
    speed: 0,
    interval,
    duration,
    multiple,
    attackTypes,
    attackType: AttackType.Pet as any,
  })
  return true
}
