import type { RewardEntry } from '#shared/reward'
import type { Row } from '../../data/columns'
import type { Call } from '../Call'
import { leftToday } from './days'
import { renewEggs } from './eggs'
import { idleGold } from './items'

type Goods = Row<'shop'>
enum GoodsType {
  Free = 1,
  Box = 2,
  Gold = 3,
}
export enum GetWay {
  Free = 1,
  Video = 2,
  Diamonds = 3,
  Payment = 4,
}

/** How often a day a video pays for it, by column of the VIP table. */
export const perDay = { 1: 'free_diamond', 2: 'free_skill_piece', 3: 'tzbx', 6: 'free_gold' } as const
const DIAMONDS = '1'
const RANDOM_SKILL = '1401'

/** What the shop shows of the player's counts. */
export function renewShop(call: Call): void {
  const { shop } = call.me
  for (const [id, column] of Object.entries(perDay)) shop.cnts[id] = leftToday(call, column)
  for (const { id, type, item_id } of call.tables.rows('shop')) {
    if (type === GoodsType.Gold && item_id) shop.gold[id] = idleGold(call, item_id)
    if (type === GoodsType.Free) shop.red_map[id] = shop.entry && shop.cnts[id] ? 1 : 0
  }
  renewEggs(call)
}

/** What one purchase brings. */
export function contentOfGoods({ id, type, item_id = '', data = [] }: Goods): RewardEntry {
  if (type !== GoodsType.Free) return { type: 'item', id: item_id, cnt: 1 }
  const cnt = data[0] ?? 1
  return id === DIAMONDS ? { type: 'diamond', id: '', cnt } : { type: 'item', id: RANDOM_SKILL, cnt }
}
