import { gb } from '#game/gb'
import type { RewardEntry } from './RewardEntry'

const [PLAIN, BLUE, PURPLE, ORANGE, RED] = [0, 1, 2, 3, 4] as const

const grades: Partial<Record<RewardEntry['type'], number>> = {
  gold: ORANGE,
  diamond: RED,
  exp: BLUE,
  jingshi: PURPLE,
  xinghun: BLUE,
  medal: BLUE,
  skill: PURPLE,
  score: ORANGE,
  warpath_coin: ORANGE,
  frame: ORANGE,
}
/** Green has no frame of its own. */
const petGrades = [PLAIN, PLAIN, BLUE, BLUE, PURPLE, ORANGE, RED]

/** The grade whose frame a reward has. */
export function rewardGrade({ type, id, data, grade }: RewardEntry): number {
  const { hero, item } = gb.Database
  if (type === 'hero' || type === 'hero_card') return hero.getGrade(id) + BLUE
  if (type === 'pet') return petGrades[data?.grade ?? grade ?? 1] ?? RED
  if (type !== 'item') return grades[type] ?? PLAIN
  const itemGrade = item.getGrade(id)
  return itemGrade === undefined || itemGrade === null ? ORANGE : itemGrade + BLUE
}
