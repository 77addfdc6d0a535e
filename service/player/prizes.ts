import type { RewardBox, RewardEntry } from '#shared/reward'
import { type Call, draw, pick, pickWeighted } from '../Call'
import { boxes, boxHeroes, type Prize } from '../config'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { leftToday } from './days'

/** Makes a prize definite: an amount, and for cards a hero. */
export function rollPrize(call: Call, list: readonly Prize[]): RewardEntry {
  const { type, id = '', cnt = [1, 1], idle, grade } = pickWeighted(call, list)
  if (idle) return { type, id, cnt: Math.max(1, Math.round(idle * call.me.gj.gold_speed)) }
  return { type, id: grade === undefined ? id : ownedHero(call, grade), cnt: draw(call, ...cnt) }
}

export function rollBox(call: Call, id: string): RewardBox {
  const { row, gold, hero } = boxes[id] ?? refuse(messages.badRequest)
  const rewards = [rollPrize(call, [{ weight: 1, type: 'gold', idle: gold }])]
  if (hero && call.random() < hero.chance) {
    const waiting = missing(call, boxHeroes).filter(each => call.tables.row('hero', each)!.grade <= hero.grade)
    if (waiting.length) rewards.push({ type: 'hero', id: pick(call, waiting), cnt: 1 })
  }
  // of so many boxes, one holds these cards
  for (const [among, cnt, grade] of call.tables.row('box_reward', row)!.hero_rate) {
    if (call.random() * among < 1) rewards.push({ type: 'hero_card', id: ownedHero(call, grade), cnt })
  }
  return { id, rewards }
}

/** Those of the list whom the player neither has nor is about to get. */
export function missing({ me: { hero } }: Call, heroes: readonly string[]): string[] {
  return heroes.filter(id => !hero.pass_give.includes(id) && !hero.list.some(each => each.id === id && each.level > 0))
}

/** Some hero of the player's; of this grade, when there is one. */
export function ownedHero(call: Call, grade?: number): string {
  const owned = call.me.hero.list.filter(({ level }) => level > 0)
  const fitting = owned.filter(({ id }) => call.tables.row('hero', id)?.grade === grade)
  return pick(call, fitting.length ? fitting : owned).id
}

/** Treasures that may still be opened today. */
export const treasuresLeft = (call: Call) => leftToday(call, 'box_cnt')
