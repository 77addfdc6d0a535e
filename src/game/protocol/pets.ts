import { command } from './command'

const tellsLoss = true

export const petDowngrade = command('pet_downgrade', ['uid', 'is_level'], { tellsLoss })
export const petEvolution = command('pet_evolution', ['uid', 'materials'], { tellsLoss })
export const petQuickEvolution = command('pet_quick_evolution', [], { tellsLoss })
export const petRemoveBright = command('pet_remove_bright')
export const petRemoveRed = command('pet_remove_red', ['uid'])
export const petSetToBattle = command('pet_set_to_battle', ['uid', 'pos'], { tellsLoss })
export const petUnuse = command('pet_unuse', ['uid'], { tellsLoss })
export const petUpgrade = command('pet_upgrade', ['uid', 'is_max'], { tellsLoss })
