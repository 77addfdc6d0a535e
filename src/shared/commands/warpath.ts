import type { PetEntry } from '../player'
import type { Command, Granted, GrantedBoxes, Info, Nothing } from './Command'

export interface WarpathMonster {
  id: string
  monster: string
}

export interface WarpathRank {
  rank: number
  nick: string
  avatar: string
  frame: string
  score: number
}

export interface WarpathGoods {
  id: string
  remain_cnt: number // 0: sold out
  calc: number // above 0 it takes the place of the table's count
  unlock: boolean
}

export interface WarpathShopData {
  list: WarpathGoods[]
}

export interface WarpathCommands {
  warpath_enter_battle: Command<Nothing, { level: number; monsters: WarpathMonster[] }>
  warpath_begin_fight: Command<Nothing, Info & { monsters: WarpathMonster[]; fight_id: string }>
  warpath_end_fight: Command<
    { id: string; win: boolean; payload: string },
    Granted & { new_model_data: { datas: PetEntry[] } }
  >
  warpath_sweep: Command<Nothing, Granted & { new_model_data: { datas: PetEntry[] }; to_level: number }>
  warpath_get_rank_list: Command<Nothing, { list: WarpathRank[]; me: WarpathRank }>
  warpath_get_shop_data: Command<Nothing, WarpathShopData>
  warpath_refresh_shop: Command<Nothing, Info>
  warpath_shop_buy: Command<
    { id: string; pet_id?: string },
    GrantedBoxes & { shop_info: WarpathShopData; new_model_data: { datas: PetEntry[] } }
  >
}
