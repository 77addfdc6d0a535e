import { command, deed, merge } from './command'

export const addHeroToGroup = deed('hero_add_to_group', ['id', 'group', 'group_index'])
export const setCurGroup = deed.endless.each('hero_set_cur_group', ['group'])
export const setCurSkin = deed.endless.each('hero_set_skin', ['id', 'skin'])
export const upgradeHero = deed('hero_upgrade', ['id', 'is_max'])
export const watchSkinAd = deed('hero_watch_skin_ad', ['id', 'skin'])
export const removeHeroCardRed = command('hero_del_card_red', ['id'], { after: merge })
export const heroGetPassGive = deed('hero_get_pass_give')
export const tzjqGetSelectionHeroes = deed.brief('tzjq_get_selection_heroes') // who can't choose gets the cards for any hero
