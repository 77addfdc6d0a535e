import { rowsOf } from './lookups'
import { holds } from './ranks'

class ArenaRewards {
  constructor(readonly name: 'arena_rewards_daily' | 'arena_rewards_season') {}
  getRowByIndex(i: number) {
    return rowsOf(this.name)[i]
  }
  /** Here ranks count from 0. Beyond the last range the first one's rewards are shown. */
  getRewards(rank: number) {
    const rows = rowsOf(this.name)
    return (rows.find(holds(rank + 1)) ?? rows[0]!).rewards
  }
}

export class tb_arena_rewards_daily extends ArenaRewards {
  constructor() {
    super('arena_rewards_daily')
  }
}

export class tb_arena_rewards_season extends ArenaRewards {
  constructor() {
    super('arena_rewards_season')
  }
}
