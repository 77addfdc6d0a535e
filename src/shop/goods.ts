// What the sections of the shop page sell, what stands on each card, and what a video for it is reported as.
import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Row } from '../../data/columns'

export type Goods = Row<'shop'>

/** Texts by the part of the card that shows them. Parts without one hide. */
export type Words = Partial<Record<'Name' | 'Desc' | 'Cnt' | 'Encome' | 'Chaozhi' | 'Changxiao' | 'First', string>>

interface Videos {
  branch: Behavior
  reason(id: string): AdReason
  /** Column of the VIP table with the times a day. */
  perDay(id: string): 'free_diamond' | 'free_skill_piece' | 'tzbx' | 'free_gold'
  /** Told when none is left today. */
  noneLeft(): string
}
export interface Section {
  type: 'Free' | 'Box' | 'Gold' | 'Diamond' | 'Mgg'
  videos?: Videos // without them it is paid with money
  words(goods: Goods): Words
}

const text = (id: string, ...values: unknown[]) => kv.localization.getText(id, null, ...values)
const noneToday = () => 'lack_remain_cnt'
const isDiamond = (id: string) => id === gb.Database.shop.ItemID.FreeDiamond

/** Its place among those that sell the gold of some idle hours; −1 for others. */
export function incomeLook(id: string): number {
  const { Gold8, Gold24, Gold72 } = gb.Database.shop.ItemID
  const all: string[] = [Gold8, Gold24, Gold72]
  return all.indexOf(id)
}

const [WORTH, POPULAR] = [1, 2]
const corner = ({ corner }: Goods): Words => ({
  ...(corner === WORTH && { Chaozhi: text('shop_worth') }),
  ...(corner === POPULAR && { Changxiao: text('shop_popular') }),
})

const pack = (goods: Goods): Words => {
  const [reward] = gb.Database.payments.need(goods.pay_id!).rewards
  return { Cnt: kv.util.numberWithCommas(reward!.cnt), ...corner(goods) }
}

export const sections = {
  Free: {
    type: 'Free',
    videos: {
      branch: Behavior.SHOP_FREE,
      reason: id => (isDiamond(id) ? AdReason.SHOP_FREE : AdReason.SHOP_FREE_2),
      perDay: id => (isDiamond(id) ? 'free_diamond' : 'free_skill_piece'),
      noneLeft: () => (gb.MiscHelper.isMaxVipLevel() ? 'shop_ad_lack_cnt' : 'shop_ad_lack_vip'),
    },
    words: ({ id, data = [] }) => ({
      Desc: text(isDiamond(id) ? 'shop_free_desc_crystal' : 'shop_free_desc_skill', ...data.slice(0, 2)),
    }),
  },
  Box: {
    type: 'Box',
    videos: {
      branch: Behavior.SHOP_BOX,
      reason: () => AdReason.SHOP_BOX,
      perDay: () => 'tzbx',
      noneLeft: noneToday,
    },
    words: ({ id, data = [], get_way }) => ({
      Name: gb.Database.shop.getName(id),
      ...(get_way !== gb.Database.shop.GetWay.Ad && { Desc: kv.util.format(gb.Database.shop.getDesc(id), `${data}`) }),
    }),
  },
  Gold: {
    type: 'Gold',
    videos: {
      branch: Behavior.SHOP_GOLD,
      reason: () => AdReason.SHOP_GOLD,
      perDay: () => 'free_gold',
      noneLeft: noneToday,
    },
    words: goods => ({
      Cnt: gb.MiscHelper.formatNumberSize(gb.memory.shopData!.gold[goods.id] ?? 0),
      ...(incomeLook(goods.id) >= 0 && { Encome: text('shop_income', ...(goods.data ?? [])) }),
      ...(goods.corner === WORTH && corner(goods)),
    }),
  },
  IgnoreAd: { type: 'Mgg', words: pack },
  Diamond: {
    type: 'Diamond',
    words(goods) {
      const id = goods.pay_id!
      const [first] = gb.Database.payments.need(id).first_rewards
      const isFirst = !gb.memory.shopData!.buy_cnts[id]
      return { ...pack(goods), ...(first && isFirst && { First: `+${first.cnt}` }) }
    },
  },
} satisfies Record<string, Section>
export type SectionName = keyof typeof sections
