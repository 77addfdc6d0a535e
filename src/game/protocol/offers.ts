import { deed } from './command'

// a wheel waits for the line as long as the player does; the next one may be asked for meanwhile
export const getSpinInfo = deed.endless.each('fight_get_spin_info', ['is_ad'], { missing: { is_ad: false } })
export const openSpin = deed.endless('fight_open_spin', ['is_ad'], { missing: { is_ad: false } })
export const selelctSpinHero = deed.endless('fight_select_spin_hero', ['hero_id']) // spelt so everywhere

export const getTreasureInfo = deed('fight_get_treasure_info')
export const openTreasure = deed('fight_open_treasure', ['pos'])
export const adAddTreasureKey = deed('fight_ad_add_box_key')
