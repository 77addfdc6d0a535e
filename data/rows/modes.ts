// Demon king, bounty, warpath and arena.
import type { BountyWave, Row, Source } from '../columns'
import { chapterGold, range } from '../growth'
import { bands } from '../waves'

type Reward = Row<'payments'>['rewards'][0]
const reward = (type: Reward['type'], cnt: number, id = ''): Reward => ({ type, id, cnt })

const ranks: [begin: number, end: number, score: number][] = [
  [1, 3, 100],
  [4, 10, 60],
  [11, 100, 30],
]

// a place, and those up to the next entry's
const places = [1, 2, 3, 4, 5, 6, 8, 10, 20, 50, 101]
const prizes = [200, 150, 120, 100, 90, 80, 70, 60, 50, 20]
const arena = (times: number) =>
  prizes.map((cnt, i) => ({
    begin_rank: places[i]!,
    end_rank: places[i + 1]! - 1,
    rewards: [reward('diamond', cnt * times), ...(i < 3 ? [reward('item', 3 - i, '1002')] : [])],
  }))

// three minutes; who comes is drawn among the monsters that the player has met
const runners: BountyWave['monster'] = ['01', '02', '08', '11', '12', '15', '16']
const others: BountyWave['monster'] = ['03', '04', '05', '06', '07', '10', '13', '14']
const bounty = range(0, 35).map((i): BountyWave => {
  const boss = i % 9 === 8
  return {
    time: 5000 * i,
    monster: boss ? ['05', '27'] : i % 2 ? others : runners,
    amount: boss ? 1 : 4 + Math.floor(i / 6),
    is_boss: boss ? 1 : 0,
    burst: boss ? 1 : 0,
    key: 0,
    x_coordinate: boss ? [-1, 1] : [-9, 9],
    y_coordinate: [0, 2],
    level: Math.floor(i / 4),
    team: Math.floor(i / 3),
  }
})

const WARPATH = 120
/** Four levels are as long as a chapter is strong; they take the bands of its later levels. */
const warpathBands = (level: number) => bands(1 + ((level - 1) % 20), [11, 14, 17, 20][(level - 1) % 4]!)

export default {
  mowang: [
    { id: '1', name_cn: '熔岩魔王', words_cn: '烤泥人，外焦里嫩！', models: ['monster_32'], monster: '32', bg: '5' },
    { id: '2', name_cn: '铁甲魔王', words_cn: '谁说我胖？站出来！', models: ['monster_33'], monster: '33', bg: '3' },
  ],
  mowang_config: [{ id: '1', damage: 20000, acc_damage: 20000, level: 10, acc_atk: 0.1, acc_critical: 0.1 }],
  mowang_reward: ['1', '2'].flatMap(id =>
    ranks.map(([begin_rank, end_rank, score]) => ({ id, begin_rank, end_rank, score })),
  ),
  shangjin: [
    {
      level: 1,
      hp_coefficient: 1,
      atk_coefficient: 1,
      def_coefficient: 1,
      cri_coefficient: 1,
      atk_speed_coefficient: 1,
    },
  ],
  shangjin_1: bounty,
  warpath: range(0, WARPATH).map(level => ({
    level,
    coefficient: level ? 1.0466 ** (level - 1) : 1,
    reward: level
      ? [reward('warpath_coin', 10 + level), reward('gold', Math.round(chapterGold(Math.ceil(level / 4)) / 40))]
      : [],
    first_rewards: level % 5 || !level ? [] : [reward('diamond', 20)],
    enemy: level ? warpathBands(level).map((band, i) => ({ id: `${level}_${i + 1}`, monster: band.monster })) : [],
  })),
  warpath_monsters: range(WARPATH).flatMap(level =>
    warpathBands(level).map(({ time, amount, kind }, i) => ({
      id: `${level}_${i + 1}`,
      time,
      amount,
      x_coordinate: [-9, 9] as [number, number],
      y_coordinate: [0, 2] as [number, number],
      is_boss: kind === 'boss' ? (1 as const) : (0 as const),
    })),
  ),
  warpath_shop: (
    [
      [reward('item', 1, '2301'), 200, 5, 0, 1],
      [reward('item', 1, '2401'), 2000, 1, 1, 30],
      [reward('item', 20, '2101'), 100, 3, 0, 1],
      [reward('item', 20, '2102'), 100, 3, 0, 1],
      [reward('item', 20, '2103'), 100, 3, 0, 1],
      [reward('item', 20, '2104'), 100, 3, 0, 1],
      [reward('item', 1, '2901'), 150, 3, 0, 5],
      [reward('gold', 5000), 80, 0, 0, 1],
      [reward('item', 10, '1701'), 400, 2, 0, 10],
    ] as const
  ).map(([what, coin, limit_cnt, limit_forever, unlock_level], i) => ({
    id: `${i + 1}`,
    reward: what,
    coin,
    limit_cnt,
    limit_forever,
    unlock_level,
  })),
  arena_rewards_daily: arena(1),
  arena_rewards_season: arena(5),
} satisfies Source
