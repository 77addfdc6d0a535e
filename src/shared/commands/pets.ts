import type { PetEntry } from '../player'
import type { Command, Granted, Info, Nothing } from './Command'

export interface PetCommands {
  pet_set_to_battle: Command<{ uid: string; pos: number }, Info>
  pet_unuse: Command<{ uid: string }, Info>
  pet_upgrade: Command<{ uid: string; is_max: boolean }, Info & { from_level: number; to_level: number }>
  pet_downgrade: Command<{ uid: string; is_level: boolean }, Granted>
  pet_evolution: Command<{ uid: string; materials: { type: 0 | 1; uid: string }[] }, Granted> // 0 pet, 1 material
  pet_quick_evolution: Command<Nothing, Granted & { results: (PetEntry & { type: 0 })[] }>
  pet_remove_red: Command<{ uid: string }, Info>
  pet_remove_bright: Command<Nothing, Info>
}
