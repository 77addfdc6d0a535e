import { command, deed } from './command'

export const petDowngrade = deed('pet_downgrade', ['uid', 'is_level'])
export const petEvolution = deed('pet_evolution', ['uid', 'materials'])
export const petQuickEvolution = deed('pet_quick_evolution')
export const petRemoveBright = command('pet_remove_bright')
export const petRemoveRed = command('pet_remove_red', ['uid'])
export const petSetToBattle = deed('pet_set_to_battle', ['uid', 'pos'])
export const petUnuse = deed('pet_unuse', ['uid'])
export const petUpgrade = deed('pet_upgrade', ['uid', 'is_max'])
