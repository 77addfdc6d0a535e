import type { BountyWave, Source } from '../columns'
import { range } from '../growth'
import { cast } from '../waves'

// three minutes; who comes is drawn among the monsters that the player has met
const runners = [...cast.grunt, ...cast.runner]
const others = [...cast.flyer, ...cast.shooter]
const bounty = range(0, 35).map((i): BountyWave => {
  const boss = i % 9 === 8
  const team = Math.floor(i / 3)
  return {
    time: 5000 * i,
    monster: boss ? cast.boss : team % 2 ? others : runners,
    amount: boss ? 1 : 4 + Math.floor(i / 6),
    is_boss: boss ? 1 : 0,
    burst: boss ? 1 : 0,
    key: 0,
    x_coordinate: boss ? [-1, 1] : [-9, 9],
    y_coordinate: [0, 2],
    level: Math.floor(i / 4),
    team: boss ? 100 + i : team, // he comes by himself
  }
})

export default {
  shangjin: [
    {
      level: 1,
      hp_coefficient: 0.7, // everybody loses heroes, and a good choice holds out to the end
      atk_coefficient: 0.7,
      def_coefficient: 1,
      cri_coefficient: 1,
      atk_speed_coefficient: 1,
    },
  ],
  shangjin_1: bounty,
} satisfies Source
