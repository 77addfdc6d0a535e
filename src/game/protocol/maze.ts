import type { Ask } from '#shared/commands'
import { command } from './command'

const tellsLoss = true

// the maze reads the codes itself: 102 asks for energy, others show their text
const step = { reply: 'whole', tellsLoss } as const

export const mazeEnter = command('maze_get_detail', [], { tellsLoss })
export const mazeClickCell = command('maze_click_cell', ['row', 'col'], step)
export const mazeSelectCell = command('maze_select_cell', ['row', 'col'], step)
export const mazeEndFight = command('maze_end_fight', (result: Ask<'maze_end_fight'>) => result)
export const mazeNextLevel = command('maze_next_level', [], { tellsLoss })
export const mazeSetFormHero = command('maze_set_form_hero', ['id', 'index'], { tellsLoss })
export const mazeBuyJingli = command('maze_buy_jingli', ['is_ad'], { tellsLoss, once: true })
export const mazeDoRevive = command('maze_do_revive', ['is_ad'], { tellsLoss, once: true })
export const mazeSelectRelic = command('maze_select_relic', ['row', 'col', 'index'], step)
export const mazeRefreshRelic = command('maze_refresh_relic', ['row', 'col'], { tellsLoss })
export const mazeUseSpring = command('maze_use_spring', ['row', 'col'], step)
export const mazeUseSoulRuins = command('maze_use_soul_ruins', ['row', 'col'], step)
export const mazeDropShop = command('maze_drop_shop', ['row', 'col'], step)
export const mazeBuyItem = command('maze_buy_item', ['row', 'col', 'index'], { tellsLoss })
export const mazeOpenBox = command('maze_open_box', ['index'], { tellsLoss })
export const mazeResetBox = command('maze_reset_box', [], { tellsLoss })
export const mazeAdGetBoxKey = command('maze_ad_get_box_key', [], { tellsLoss })

// read again after a lost answer, of which the player has heard already
export const mazeGetDetail = command('maze_get_detail')
export const mazeGetContent = command('maze_select_cell', ['row', 'col'], { reply: 'whole' })
