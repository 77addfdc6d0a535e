import type { Ask } from '#shared/commands'
import { command, deed, visit } from './command'

// the maze reads the codes itself: 102 asks for energy, others show their text
const step = { reply: 'whole' } as const

export const mazeEnter = visit('maze_get_detail')
export const mazeClickCell = deed('maze_click_cell', ['row', 'col'], step)
export const mazeSelectCell = deed('maze_select_cell', ['row', 'col'], step)
export const mazeEndFight = deed.endless('maze_end_fight', (result: Ask<'maze_end_fight'>) => result)
export const mazeNextLevel = deed('maze_next_level')
export const mazeSetFormHero = deed('maze_set_form_hero', ['id', 'index'])
export const mazeBuyJingli = deed('maze_buy_jingli', ['is_ad'])
export const mazeDoRevive = deed('maze_do_revive', ['is_ad'])
export const mazeSelectRelic = deed('maze_select_relic', ['row', 'col', 'index'], step)
export const mazeRefreshRelic = deed('maze_refresh_relic', ['row', 'col'])
export const mazeUseSpring = deed('maze_use_spring', ['row', 'col'], step)
export const mazeUseSoulRuins = deed('maze_use_soul_ruins', ['row', 'col'], step)
export const mazeDropShop = deed('maze_drop_shop', ['row', 'col'], step)
export const mazeBuyItem = deed('maze_buy_item', ['row', 'col', 'index'])
export const mazeOpenBox = deed('maze_open_box', ['index'])
export const mazeResetBox = deed('maze_reset_box')
export const mazeAdGetBoxKey = deed('maze_ad_get_box_key')
export const mazeGetDetail = command('maze_get_detail')
