import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'

const order = ['gold', 'diamond', 'exp', 'tili', 'jingshi', 'xinghun', 'score', 'ticket', 'medal', 'item']
order.push('skill', 'rune', 'hero_card', 'hero', 'pet')
const rank = (type: string) => Math.max(0, order.indexOf(type)) // what isn't listed stands with gold

/** Puts the list itself in order: money first, the best last, and the better of two alike before the other. */
export const sortRewards = (rewards: RewardEntry[]) => rewards.sort(compare)

function compare(a: RewardEntry, b: RewardEntry): number {
  if (a.type !== b.type) return rank(a.type) - rank(b.type)
  const { hero, pet } = gb.Database
  if (a.type === 'hero' || a.type === 'hero_card') return hero.getGrade(b.id) - hero.getGrade(a.id) || b.cnt - a.cnt
  if (a.type !== 'pet') return 0
  return pet.getRarity(b.id) - pet.getRarity(a.id) || (a.data && b.data ? better(a.data, b.data) : 0)
}

type Pet = NonNullable<RewardEntry['data']>
const better = (a: Pet, b: Pet) => more(a.grade, b.grade) || more(a.subGrade, b.subGrade) || more(a.level, b.level)
const more = (a = 0, b = 0) => b - a
