import { command } from './command'

const deed = { tellsLoss: true, once: true }

export const petDowngrade = command('pet_downgrade', ['uid', 'is_level'], deed)
export const petEvolution = command('pet_evolution', ['uid', 'materials'], deed)
export const petQuickEvolution = command('pet_quick_evolution', [], deed)
export const petRemoveBright = command('pet_remove_bright')
export const petRemoveRed = command('pet_remove_red', ['uid'])
export const petSetToBattle = command('pet_set_to_battle', ['uid', 'pos'], deed)
export const petUnuse = command('pet_unuse', ['uid'], deed)
export const petUpgrade = command('pet_upgrade', ['uid', 'is_max'], deed)
