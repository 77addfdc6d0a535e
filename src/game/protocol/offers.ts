import { command } from './command'

export const getSpinInfo = command('fight_get_spin_info', ['is_ad'], { missing: { is_ad: false } })
export const openSpin = command('fight_open_spin', ['is_ad'], { missing: { is_ad: false }, tellsLoss: true })
export const selelctSpinHero = command('fight_select_spin_hero', ['hero_id']) // spelt so everywhere
export const getTreasureInfo = command('fight_get_treasure_info')
export const openTreasure = command('fight_open_treasure', ['pos'], { tellsLoss: true })
export const adAddTreasureKey = command('fight_ad_add_box_key', [], { tellsLoss: true })
