import type { Source } from '../columns'

const ranks: [begin: number, end: number, score: number][] = [
  [1, 3, 300],
  [4, 10, 180],
  [11, 100, 90],
]

export default {
  mowang: [
    { id: '1', name_cn: '熔岩魔王', words_cn: '烤泥人，外焦里嫩！', models: ['monster_32'], monster: '32', bg: '5' },
    { id: '2', name_cn: '铁甲魔王', words_cn: '谁说我胖？站出来！', models: ['monster_33'], monster: '33', bg: '3' },
  ],
  mowang_config: [{ id: '1', damage: 20000, acc_damage: 20000, level: 10, acc_atk: 0.1, acc_critical: 0.1 }],
  mowang_reward: ['1', '2'].flatMap(id =>
    ranks.map(([begin_rank, end_rank, score]) => ({ id, begin_rank, end_rank, score })),
  ),
} satisfies Source
