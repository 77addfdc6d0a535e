import type { Row, Source } from '../columns'

type Reward = Row<'payments'>['rewards'][0]
const reward = (type: Reward['type'], cnt: number, id = ''): Reward => ({ type, id, cnt })

// a place, and those up to the next entry's; nobody stands behind the last
const places = [1, 2, 3, 4, 5, 6, 8, 10, 20, 50, 1_000_000]
const prizes = [200, 150, 120, 100, 90, 80, 70, 60, 50, 20]
const CROWN = reward('frame', 1, '5')
/** Two prizes at most: a row of the screen has no room for more. */
const arena = (times: number, champion?: Reward) =>
  prizes.map((cnt, i) => ({
    begin_rank: places[i]!,
    end_rank: places[i + 1]! - 1,
    rewards: [reward('diamond', cnt * times), ...(i < 3 ? [(!i && champion) || reward('item', 3 - i, '1002')] : [])],
  }))

export default {
  arena_rewards_daily: arena(1),
  arena_rewards_season: arena(5, CROWN),
} satisfies Source
