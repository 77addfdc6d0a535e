import type { Row, Source } from '../columns'
import { chapterGold, range } from '../growth'
import { bands } from '../waves'

type Reward = Row<'payments'>['rewards'][0]
const reward = (type: Reward['type'], cnt: number, id = ''): Reward => ({ type, id, cnt })

const WARPATH = 120
/** Four levels are as long as a chapter is strong; they take the bands of its later levels. */
const warpathBands = (level: number) => bands(1 + ((level - 1) % 20), [11, 14, 17, 20][(level - 1) % 4]!)

export default {
  warpath: range(0, WARPATH).map(level => ({
    level,
    coefficient: level ? 1.0466 ** (level - 1) : 1,
    reward: level
      ? [
          reward('warpath_coin', 10 + level),
          reward('gold', Math.round(chapterGold(Math.ceil(level / 4)) / 40)),
          reward('item', 10 + Math.round(level / 3), `${2101 + (level % 4)}`), // the pets live on it
        ]
      : [],
    first_rewards: level % 5 || !level ? [] : [reward('diamond', 20), reward('xinghun', 25)],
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
  // more than twice what the shelf holds: each change brings others alone
  warpath_shop: (
    [
      ['1', reward('item', 1, '2401'), 2000, 1, 1, 30],
      ['2', reward('item', 1, '2301'), 200, 5, 0, 0],
      ['3', reward('item', 1, '1201'), 80, 3, 0, 0],
      ['4', reward('item', 1, '1202'), 200, 1, 0, 5],
      ['5', reward('item', 1, '1203'), 500, 1, 0, 20],
      ['6', reward('item', 5, '1102'), 120, 3, 0, 0],
      ['7', reward('item', 5, '1103'), 300, 3, 0, 10],
      ['8', reward('item', 2, '1104'), 400, 2, 0, 25],
      ['9', reward('item', 1, '1002'), 100, 0, 0, 0],
      ['10', reward('jingshi', 30), 100, 0, 0, 0],
      ['11', reward('xinghun', 25), 150, 5, 0, 15],
      ['12', reward('item', 1, '2901'), 150, 3, 0, 5],
      ['13', reward('item', 40, '2101'), 100, 3, 0, 10],
      ['14', reward('item', 40, '2102'), 100, 3, 0, 10],
      ['15', reward('item', 40, '2103'), 100, 3, 0, 10],
      ['16', reward('item', 40, '2104'), 100, 3, 0, 10],
      ['17', reward('item', 5, '1101'), 60, 3, 0, 0],
      ['18', reward('item', 1, '1001'), 80, 3, 0, 0],
      ['19', reward('item', 3, '1401'), 80, 3, 0, 0],
      ['20', reward('diamond', 20), 150, 2, 0, 5],
    ] as const
  ).map(([id, what, coin, limit_cnt, limit_forever, unlock_level]) => ({
    id,
    reward: what,
    coin,
    limit_cnt,
    limit_forever,
    unlock_level,
  })),
} satisfies Source
