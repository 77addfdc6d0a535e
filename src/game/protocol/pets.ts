import { command } from './command'

export const petDowngrade = command('pet_downgrade', ['uid', 'is_level'])
export const petEvolution = command('pet_evolution', ['uid', 'materials'])
export const petQuickEvolution = command('pet_quick_evolution')
export const petRemoveBright = command('pet_remove_bright')
export const petRemoveRed = command('pet_remove_red', ['uid'])
export const petSetToBattle = command('pet_set_to_battle', ['uid', 'pos'])
export const petUnuse = command('pet_unuse', ['uid'])
export const petUpgrade = command('pet_upgrade', ['uid', 'is_max'])
