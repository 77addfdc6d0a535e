import { gb } from '#game/gb'
import { command } from './command'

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
