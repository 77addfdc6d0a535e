import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import type { _FighterBase } from '../_FighterBase'
import type { _PetBase } from './_PetBase'

/**
 * What a pet keeps in mind between levels and in the saved fight, and what its icon shows. Each pet has the fields that
 * it needs.
 */
export type PetStatus = {
  cding?: boolean // it rests
  cd?: number // ms left, at the end below 0
  cdMax?: number
  disabled?: boolean // it has done its work for this fight
  count?: number
  countMax?: number // the icon shows a count only with this
  attr?: { maxHp?: number; atk?: number } // shares that it adds to its side
  dynamicAttrs?: number[] // its own strength: maxHp, atk, def, critical, criticalDmg
}

export interface PetEvent {
  type: number
  uid: string
  petStatus: PetStatus
}

/** The set-up holds the same record, for fighters, icons and the saved fight. */
export function publish({ type, arguments: { uid = '' }, petStatus }: _PetBase): void {
  fight.logic.setPetStatus(type, uid, petStatus)
}
export function tell(pet: _PetBase, event: EventId): void {
  publish(pet)
  kv.event.emit(event, pet.getEventArgs())
}

export function enterCD(pet: _PetBase, ms: number): void {
  Object.assign(pet.petStatus, { cding: true, cd: ms, cdMax: ms })
  tell(pet, EventId.PET_CD_UPDATED)
}
/** A turn has passed. */
export function coolDown(pet: _PetBase): void {
  const status = pet.petStatus
  if (!status.cding) return
  status.cd! -= turnMs()
  status.cding = status.cd! > 0
  kv.event.emit(EventId.PET_CD_UPDATED, pet.getEventArgs())
}
export function setDisable(pet: _PetBase): void {
  pet.petStatus.disabled = true
  tell(pet, EventId.PET_DISABLED_UPDATED)
}
export function setCount(pet: _PetBase, count: number): void {
  pet.petStatus.count = Math.min(count, pet.petStatus.countMax!)
  tell(pet, EventId.PET_COUNT_UPDATED)
}
/** The whole side feels it at once: who can have more life has it. */
export function setAttr(pet: _PetBase, side: readonly _FighterBase[], attr: PetStatus['attr']): void {
  pet.petStatus.attr = attr
  tell(pet, EventId.PET_ATTR_UPDATED)
  for (const fighter of side) {
    const { attribute } = fighter
    const before = attribute.maxHp
    attribute.calculate()
    if (attribute.maxHp > before) fighter.heal(attribute.maxHp - before)
  }
}
