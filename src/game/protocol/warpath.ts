import { gb } from '#game/gb'
import { command } from './command'

export const warpathEnterBattle = command('warpath_enter_battle', [], {
  tellsLoss: true,
  after: ({ monsters }) => void Object.assign(gb.warpathLogic!, { monsters }),
})
export const warpathBeginFight = command('warpath_begin_fight', [], {
  tellsLoss: true,
  after: ({ monsters, fight_id: fightId }) => void Object.assign(gb.warpathLogic!, { monsters, fightId }),
})
export const warpathEndFight = command('warpath_end_fight', ['id', 'win', 'payload'])
export const warpathSweep = command('warpath_sweep', [], { tellsLoss: true })
export const warpathGetRankList = command('warpath_get_rank_list', [], { tellsLoss: true })
export const warpathGetShopData = command('warpath_get_shop_data', [], { tellsLoss: true })
export const warpathRefreshShop = command('warpath_refresh_shop', [], { tellsLoss: true, once: true })
export const warpathShopBuy = command('warpath_shop_buy', ['id', 'pet_id'], {
  missing: { pet_id: '' },
  tellsLoss: true,
  once: true,
})
