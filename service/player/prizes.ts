import type { RewardBox, RewardEntry } from '#shared/reward'
import { type Call, draw, pick, pickWeighted } from '../Call'
import { boxes, boxHeroes, type Prize, treasure } from '../config'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { leftToday } from './days'
import { ownHero, ownHeroes } from './heroes'
import { isLucky } from './luck'

/** Makes a prize definite: an amount, and for cards a hero. */
export function rollPrize(call: Call, list: readonly Prize[]): RewardEntry {
  const { type, id = '', cnt = [1, 1], idle, grade } = pickWeighted(call, list)
  if (idle) return { type, id, cnt: Math.max(1, Math.round(idle * call.me.gj.gold_speed)) }
  return { type, id: grade === undefined ? id : ownedHero(call, grade), cnt: draw(call, ...cnt) }
}

/** What lies in each box of a treasure. `final` is the place of the grand prize. */
export function rollTreasure(call: Call): { rewards: RewardEntry[]; final: number } {
  const final = draw(call, 0, treasure.boxes - 1)
  const roll = (i: number) => rollPrize(call, i === final ? treasure.grand : treasure.plain)
  return { rewards: Array.from({ length: treasure.boxes }, (_, i) => roll(i)), final }
}

export function rollBox(call: Call, id: string): RewardBox {
  const { row, gold, hero } = boxes[id] ?? refuse(messages.badRequest)
  const rewards = [rollPrize(call, [{ weight: 1, type: 'gold', idle: gold }])]
  const waiting = hero ? missing(call, boxHeroes) : []
  const stepOut = (from: readonly string[]): string => {
    const who = pick(call, from)
    rewards.push({ type: 'hero', id: who, cnt: 1 })
    return who
  }
  // one of so many boxes holds these cards, the last at the latest
  const left = (call.srv.boxes ??= {})
  for (const [within, cnt, grade] of call.tables.row('box_reward', row)!.hero_rate) {
    if (!isLucky(call, left, `${id} ${grade}`, { chance: 1 / within, within })) continue
    const owners = hero?.brings && !hasGrade(call, grade) ? waiting.filter(each => gradeOf(call, each) === grade) : []
    rewards.push({ type: 'hero_card', id: owners.length ? stepOut(owners) : ownedHero(call, grade), cnt })
  }
  const strangers = waiting.filter(each => gradeOf(call, each) <= hero!.grade)
  const isHeroOut = rewards.some(({ type }) => type === 'hero')
  if (strangers.length && !isHeroOut && call.random() < hero!.chance) stepOut(strangers)
  return { id, rewards }
}

const gradeOf = ({ tables }: Call, hero: string) => tables.row('hero', hero)?.grade ?? 0
/** Else cards of this grade go to others. */
export const hasGrade = (call: Call, grade: number): boolean =>
  ownHeroes(call).some(({ id }) => gradeOf(call, id) === grade)

/** Those of the list whom the player neither has nor is about to get. */
export const missing = (call: Call, heroes: readonly string[]): string[] =>
  heroes.filter(id => !call.me.hero.pass_give.includes(id) && !ownHero(call, id))

/** Some hero of the player's; of this grade, when there is one. */
export function ownedHero(call: Call, grade?: number): string {
  const owned = ownHeroes(call)
  const fitting = owned.filter(({ id }) => call.tables.row('hero', id)?.grade === grade)
  return pick(call, fitting.length ? fitting : owned).id
}

/** Treasures that may still be opened today. */
export const treasuresLeft = (call: Call) => leftToday(call, 'box_cnt')
