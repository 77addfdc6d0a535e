import type { PetEntry } from '../player'
import type { RewardEntry } from '../reward'
import type { Boxes, Command, Granted, GrantedBoxes, Info, Nothing } from './Command'

export interface SpecialOffer {
  id: string
  new: boolean
  end_time: number
}

export interface ShopCommands {
  get_tili_cnts: Command<Nothing, { cnt: number }>
  lack_buy_tili: Command<Nothing, Info & { cnt: number }>
  lack_ad_tili: Command<Nothing, Info & { cnt: number }>
  lack_get_arena_ticket: Command<{ ad: boolean; uid?: string }, Info>
  shop_buy: Command<{ id: string }, GrantedBoxes>
  shop_buy_egg: Command<
    { id: string; type: 1 | 2 | 3 | 4 | 5 }, // hammer, video, diamonds, diamonds for ten, free
    Info & {
      category: number
      rewards: (RewardEntry & { data?: PetEntry & { type: 0 } })[]
      new_model_data: { indices: number[] }
    }
  >
  shop_del_bright: Command<Nothing, Info>
  pay_create_order: Command<{ goods_id: string; pay_way: string; param?: unknown }, { order_id: string }>
  pay_client_notify: Command<
    { order_id: string; data?: unknown },
    Granted & { param: { detail?: { list: SpecialOffer[] } } & Partial<Boxes> }
  >
  fuli_get_detail: Command<Nothing, { list: SpecialOffer[] }>
  fuli_view: Command<Nothing, Info>
  fuli_ad_buy: Command<
    { id: string; hero_id?: string; pet_id?: string },
    Granted & { detail: { list: SpecialOffer[] } }
  >
}
