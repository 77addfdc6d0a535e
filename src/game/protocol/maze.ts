import type { Ask } from '#shared/commands'
import { command } from './command'

// the maze reads the codes itself: 102 asks for energy, others show their text
export const mazeGetDetail = command('maze_get_detail')
export const mazeClickCell = command('maze_click_cell', ['row', 'col'], { reply: 'whole' })
export const mazeSelectCell = command('maze_select_cell', ['row', 'col'], { reply: 'whole' })
export const mazeEndFight = command('maze_end_fight', (result: Ask<'maze_end_fight'>) => result)
export const mazeNextLevel = command('maze_next_level')
export const mazeSetFormHero = command('maze_set_form_hero', ['id', 'index'])
export const mazeBuyJingli = command('maze_buy_jingli', ['is_ad'])
export const mazeDoRevive = command('maze_do_revive', ['is_ad'])
export const mazeSelectRelic = command('maze_select_relic', ['row', 'col', 'index'], { reply: 'whole' })
export const mazeRefreshRelic = command('maze_refresh_relic', ['row', 'col'])
export const mazeUseSpring = command('maze_use_spring', ['row', 'col'], { reply: 'whole' })
export const mazeUseSoulRuins = command('maze_use_soul_ruins', ['row', 'col'], { reply: 'whole' })
export const mazeDropShop = command('maze_drop_shop', ['row', 'col'], { reply: 'whole' })
export const mazeBuyItem = command('maze_buy_item', ['row', 'col', 'index'])
export const mazeOpenBox = command('maze_open_box', ['index'])
export const mazeResetBox = command('maze_reset_box')
export const mazeAdGetBoxKey = command('maze_ad_get_box_key')
