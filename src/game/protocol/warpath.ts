import { gb } from '#game/gb'
import { deed, query } from './command'

export const warpathEnterBattle = query('warpath_enter_battle', [], {
  after: ({ monsters }) => void Object.assign(gb.warpathLogic, { monsters }),
})
export const warpathBeginFight = deed.brief('warpath_begin_fight', [], {
  after: ({ monsters, fight_id: fightId }) => void Object.assign(gb.warpathLogic, { monsters, fightId }),
})
export const warpathEndFight = deed.endless('warpath_end_fight', ['id', 'win', 'payload'])
export const warpathSweep = deed('warpath_sweep')
export const warpathGetRankList = query('warpath_get_rank_list')
export const warpathGetShopData = query('warpath_get_shop_data')
export const warpathRefreshShop = deed('warpath_refresh_shop')
export const warpathShopBuy = deed('warpath_shop_buy', ['id', 'pet_id'], { missing: { pet_id: '' } })
