// Challenge modes: arena, demon king, bounty, maze, warpath and pass.
import { gb } from '#game/gb'
import type { Ask } from '#shared/commands'
import { command, merge } from './command'

export const arenaEnterMain = command('arena_enter_main')
export const arenaGetOpponents = command('arena_get_opponents')
export const arenaLookOther = command('arena_look_other', ['opponent_id', 'with_rank'], {
  missing: { with_rank: false },
})
export const arenaGetMyRank = command('arena_get_my_rank')
export const arenaGetLookRank = command('arena_get_look_rank')
export const arenaGetRecords = command('arena_get_records', ['clear_red'], { missing: { clear_red: true } })
export const arenaGetRecordShareURL = command('arena_get_share_record_url', ['id'])
export const arenaRevenge = command('arena_revenge', ['id'])
export const arenaBeginFight = command('arena_begin_fight', ['opponent_id'])
export const arenaEndFight = command('arena_end_fight', ['fight_id', 'win', 'payload'])
export const arenaSetAttackForm = command('arena_set_attack_form', ['id', 'index'])
export const arenaSetDefendForm = command('arena_set_defend_form', ['id', 'index'])
export const arenaGetRewardInfo = command('arena_get_reward_info')
export const arenaGetRewards = command('arena_get_rewards', ['is_season'])

/** One command; the type says which mode gets faster. */
const speedUp = (type: 1 | 2 | 3) =>
  command('set_speed_up', (speed_up: boolean) => ({ type, speed_up }), { after: merge })
export const setMowangSpeedUp = speedUp(1)
export const setWarpathSpeedUp = speedUp(2)
export const setArenaSpeedUp = speedUp(3)

export const mowangChallenge = command('mowang_challenge')
export const mowangSettle = command('mowang_settle', ['damage', 'payload'])
export const mowangGetPoint = command('mowang_ad_get_point', ['uid'])
export const mowangGetRankList = command('mowang_get_rank')
export const mwjsGetReward = command('mwjs_get_reward')

export const sjslBegin = command('sjsl_begin', [], { reply: 'whole' }) // code 2: too soon
export const sjslAdRand = command('sjsl_ad_rand')
export const sjslSettle = command('sjsl_settle', ['progress'])
export const sjslAdGetMulti = command('sjsl_ad_get_multi')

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

export const warpathEnterBattle = command('warpath_enter_battle', [], {
  after: ({ monsters }) => void Object.assign(gb.warpathLogic, { monsters }),
})
export const warpathBeginFight = command('warpath_begin_fight', [], {
  after: ({ monsters, fight_id: fightId }) => void Object.assign(gb.warpathLogic, { monsters, fightId }),
})
export const warpathEndFight = command('warpath_end_fight', ['id', 'win', 'payload'])
export const warpathSweep = command('warpath_sweep')
export const warpathGetRankList = command('warpath_get_rank_list')
export const warpathGetShopData = command('warpath_get_shop_data')
export const warpathRefreshShop = command('warpath_refresh_shop')
export const warpathShopBuy = command('warpath_shop_buy', ['id', 'pet_id'], { missing: { pet_id: '' } })

export const tzjqViewTabTask = command('tzjq_view_tab_task')
export const tzjqAdUnlockTask = command('tzjq_ad_unlock_task', ['uid', 'is_daily'])
export const tzjqAdUpLevel = command('tzjq_ad_up_level')
export const tzjqGetReward = command('tzjq_get_reward', ['level', 'is_high', 'hero_id'])
export const tzjqUnlockReward = command('tzjq_ad_unlock_reward', ['level'])
export const tzjqGetSelectionHeroes = command('tzjq_get_selection_heroes')
