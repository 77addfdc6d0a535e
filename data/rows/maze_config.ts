import type { Source } from '../columns'

export default {
  maze_config: {
    look_ahead_row: 3,
    hero_front_y: 20,
    hero_middle_y: -15,
    hero_back_y: -50,
    monster_front_y: -50,
    monster_middle_y: -20,
    monster_back_y: 10,
    cell_jingli_cnt: 3, // a floor takes 8
    recover_jingli_cnt: 5,
    recover_jingli_limit: 30,
    buy_add_jingli: 30,
    buy_jingli_diamond: 50,
    revive_diamond: 50,
  },
} satisfies Source
