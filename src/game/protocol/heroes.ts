import { command, merge } from './command'

export const addHeroToGroup = command('hero_add_to_group', ['id', 'group', 'group_index'], { tellsLoss: true })
export const setCurGroup = command('hero_set_cur_group', ['group'], { tellsLoss: true })
export const setCurSkin = command('hero_set_skin', ['id', 'skin'], { tellsLoss: true })
export const upgradeHero = command('hero_upgrade', ['id', 'is_max'], { tellsLoss: true, once: true })
export const watchSkinAd = command('hero_watch_skin_ad', ['id', 'skin'], { tellsLoss: true })
export const removeHeroCardRed = command('hero_del_card_red', ['id'], { after: merge })
export const heroGetPassGive = command('hero_get_pass_give')
export const tzjqGetSelectionHeroes = command('tzjq_get_selection_heroes', [], { tellsLoss: true })
