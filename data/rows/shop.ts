import { ItemID } from '../../src/game/constants/rewards'
import type { Row, Source } from '../columns'
import { pictures } from './items'

type Goods = Row<'shop'>
type Reward = Row<'payments'>['rewards'][0]

const FREE = 1
const VIDEO = 2
const DIAMONDS = 3
const PAYMENT = 4

const goods = (
  id: string,
  type: Goods['type'],
  get_way: Goods['get_way'],
  name_cn: string,
  icon: string,
  more: Partial<Goods> = {},
): Goods => ({ id, type, get_way, bg: 0, icon: pictures + icon, name_cn, desc_cn: '', ...more })

const diamonds = (cnt: number): Reward => ({ type: 'diamond', id: '', cnt })
const packs: [id: string, cnt: number, dollars: string, corner?: 1 | 2][] = [
  ['101', 60, '0.99'],
  ['102', 300, '4.99', 2],
  ['103', 980, '14.99'],
  ['104', 1980, '29.99', 1], // most for a dollar
  ['105', 3280, '49.99'],
  ['106', 6480, '99.99'],
]
const passes: [id: string, cnt: number, dollars: string, corner?: 1 | 2][] = [
  ['111', 10, '0.99'],
  ['112', 60, '4.99', 2],
  ['113', 200, '14.99', 1],
]

const runes: Reward[] = ['6', '7', '8', '9', '10', '11', '12', '13', '14', '15'].map(id => ({
  type: 'rune',
  id,
  cnt: 1,
}))

const payment = (id: string, dollars: string, rewards: Reward[], more: Partial<Row<'payments'>> = {}) => ({
  id,
  rewards,
  first_rewards: [],
  price_rmb: `¥${Math.round(Number(dollars) * 6 + 0.06)}`,
  price_dollar: `$${dollars}`,
  ...more,
})

export default {
  shop: [
    goods('1', 1, VIDEO, '每日灵玉', 'gem_1', { data: [20] }),
    goods('2', 1, VIDEO, '每日技能书', 'skill_piece_1', { data: [2] }),
    goods('3', 2, VIDEO, '挑战宝箱', 'box_0', { item_id: '1001' }),
    goods('4', 2, DIAMONDS, '英雄宝箱', 'box_1', {
      item_id: '1002',
      diamond_price: 180,
      desc_cn: '{0}张英雄卡',
      data: [18],
      bg: 1,
    }),
    goods('5', 2, DIAMONDS, '传说宝箱', 'box_2', {
      item_id: '1003',
      diamond_price: 480,
      desc_cn: '必得{0}张传说英雄卡',
      data: [6],
      bg: 2,
    }),
    goods('6', 3, VIDEO, '8小时金币', 'hours_8', { item_id: '1201', data: [8] }),
    goods('7', 3, DIAMONDS, '24小时金币', 'hours_24', { item_id: '1202', diamond_price: 80, data: [24] }),
    goods('8', 3, DIAMONDS, '72小时金币', 'hours_72', { item_id: '1203', diamond_price: 200, data: [72], corner: 1 }),
    goods('15', 5, FREE, '普通灵蛋', 'egg_0', { diamond_1: 60, diamond_10: 540 }),
    goods('16', 5, DIAMONDS, '本期灵蛋', 'egg_1', { diamond_1: 120, diamond_10: 1080 }),
    ...packs.map(([pay, , , corner], i) =>
      goods(`${21 + i}`, 4, PAYMENT, '灵玉', `gem_${Math.min(2, Math.floor(i / 2))}`, { pay_id: pay, corner }),
    ),
    ...passes.map(([pay, , , corner], i) =>
      goods(`${31 + i}`, 6, PAYMENT, '免广告券', 'pass_ad', { pay_id: pay, corner }),
    ),
  ],
  payments: [
    ...packs.map(([id, cnt, dollars]) => payment(id, dollars, [diamonds(cnt)], { first_rewards: [diamonds(cnt)] })),
    ...passes.map(([id, cnt, dollars]) => payment(id, dollars, [{ type: 'item', id: '3101', cnt }])),
    payment('201', '4.99', [diamonds(300)]), // the challenge pass
    payment('301', '4.99', runes, { data: runes.length }), // the banner shows how each of them grows
    payment('302', '0.99', [{ type: 'jingshi', id: '', cnt: 80 }]),
    payment('401', '29.99', [diamonds(1000)]), // the top VIP level
    payment('501', '0.99', [diamonds(60)]),
    payment('502', '4.99', [diamonds(300)]),
  ],
  fuli: [
    {
      id: '1',
      free: 1,
      title_cn: '小试身手',
      reward_1: diamonds(20),
      image_1: `${pictures}gem_1`,
      name_1_cn: '灵玉',
      chaozhi: 0,
    },
    {
      id: '2',
      free: 0,
      title_cn: '招贤礼包',
      reward_1: { type: 'item', id: '1701', cnt: 20 },
      reward_2: diamonds(60),
      image_1: `${pictures}card_any`,
      image_2: `${pictures}gem_1`,
      name_1_cn: '自选英雄卡',
      name_2_cn: '灵玉',
      chaozhi: 4, // by what the shop asks for the same
      pay_id: '501',
    },
    {
      id: '3',
      free: 0,
      title_cn: '灵宠礼包',
      reward_1: { type: 'item', id: '2401', cnt: 1 },
      reward_2: { type: 'item', id: ItemID.EGG_HAMMER, cnt: 10 },
      reward_3: diamonds(300),
      image_1: `${pictures}egg_0`,
      image_2: `${pictures}hammer`,
      image_3: `${pictures}gem_1`,
      name_1_cn: '自选S级灵宠',
      name_2_cn: '破壳锤',
      name_3_cn: '灵玉',
      chaozhi: 4,
      pay_id: '502',
    },
  ],
} satisfies Source
