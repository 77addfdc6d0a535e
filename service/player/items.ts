import { ItemID, ItemType } from '#game/constants/rewards'
import type { RewardEntry } from '#shared/reward'
import type { Row } from '../../data/columns'
import { type Call, draw, pick } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { ownHero, ownHeroes } from './heroes'
import { ownedHero } from './prizes'

/** What the player chose for an item that asks for it, as requests name it. */
export interface Choice {
  hero_id?: string
  pet_id?: string
}

/** Hours of idle income in an item. */
const HOURS: Record<string, number> = { [ItemID.GJ_GOLD_8]: 8, [ItemID.GJ_GOLD_24]: 24, [ItemID.GJ_GOLD_72]: 72 }
const USUAL_HOURS = 8
const LEADERS = 4 // heroes who fight in the maze

type Item = Row<'item'>
type Opener = (call: Call, item: RewardEntry, row: Item, choice: Choice) => RewardEntry[]

const cards = (id: string, { cnt }: RewardEntry): RewardEntry[] => [{ type: 'hero_card', id, cnt }]
const skill = (id: string, { cnt }: RewardEntry): RewardEntry[] => [{ type: 'skill', id, cnt }]
const pet = (id: string, { pet_grade = 1 }: Item, cnt = 1): RewardEntry => ({
  type: 'pet',
  id,
  cnt,
  grade: pet_grade,
  sub_grade: 0,
  level: 1,
})

const openers: { [T in ItemType]?: Opener } = {
  [ItemType.RAND_GRADE_HERO]: (call, item, { grade }) => cardsOfGrade(call, item, grade),
  [ItemType.OWN_HERO_CARD]: (call, item) => cards(ownedHero(call), item),
  [ItemType.MG_TOP4_HERO]: (call, item) => {
    const strongest = ownHeroes(call).sort((a, b) => b.level - a.level)
    return cards(pick(call, strongest.slice(0, LEADERS)).id, item)
  },
  [ItemType.MG_MAX_GRADE_HERO]: (call, item) => {
    const gradeOf = (id: string) => call.tables.row('hero', id)?.grade ?? 0
    return cards(ownedHero(call, Math.max(...ownHeroes(call).map(({ id }) => gradeOf(id)))), item)
  },
  [ItemType.SELECTION_CARD]: (call, item, _row, { hero_id = '' }) =>
    cards(ownHero(call, hero_id)?.id ?? refuse(messages.notOwned), item),

  [ItemType.GUAJI_GOLD]: (call, item) => [{ type: 'gold', id: '', cnt: item.cnt * idleGold(call, item.id) }],
  [ItemType.GUAJI_EXP]: ({ me }, { cnt }) => [
    { type: 'exp', id: '', cnt: cnt * Math.max(1, Math.round(USUAL_HOURS * 60 * me.gj.exp_speed)) },
  ],
  [ItemType.SKILL]: ({ me }, item) => skill(me.junshi.cur_skill || '1', item),
  [ItemType.RAND_SKILL_PIECE]: (call, item) =>
    skill(
      pick(
        call,
        call.me.junshi.skills.filter(({ level }) => level > 0),
      ).id,
      item,
    ),
  [ItemType.FRAME]: ({ srv, tables }) => {
    const next = tables.rows('head_frame').find(({ id, is_ad }) => !is_ad && !srv.frames.includes(id))
    return [{ type: 'frame', id: next?.id ?? srv.frames[0]!, cnt: 1 }]
  },

  // no two pets are alike: each is drawn
  [ItemType.RANDOM_PET]: (call, { cnt }, row) =>
    Array.from({ length: cnt }, () => pet(pick(call, speciesOf(call, row)), row)),
  [ItemType.SELECT_PET]: (call, { cnt }, row, { pet_id }) => [
    pet(speciesOf(call, row).find(id => id === pet_id) ?? refuse(messages.choosePet), row, cnt),
  ],
}

/** What an item turns into when it is granted; null when it stays what it is. */
export function contentOf(call: Call, item: RewardEntry, choice: Choice): RewardEntry[] | null {
  const row = call.tables.row('item', item.id)
  return (row && openers[row.type]?.(call, item, row, choice)) ?? null
}

/** Gold that the item stands for today. */
export const idleGold = ({ me }: Call, item: string) =>
  Math.max(1, Math.round((HOURS[item] ?? USUAL_HOURS) * 60 * me.gj.gold_speed))

/** Which kinds of pet an item can be. */
export function speciesOf({ tables }: Call, { rarity, category }: Pick<Item, 'rarity' | 'category'>): string[] {
  const fits = (pet: Row<'pet'>) => (!rarity || pet.rarity === rarity) && (!category || pet.category === category)
  return tables.rows('pet').flatMap(each => (fits(each) ? each.id : []))
}

/** Whether the player has a say in what the item becomes. */
export function asksFor(call: Call, { type, id }: RewardEntry): 'hero' | 'pet' | null {
  const kind = type === 'item' ? call.tables.row('item', id)?.type : undefined
  return kind === ItemType.SELECTION_CARD ? 'hero' : kind === ItemType.SELECT_PET ? 'pet' : null
}

/** They go to the heroes of that grade who fight, in equal shares; without any to one who doesn't. */
function cardsOfGrade(call: Call, item: RewardEntry, grade?: number): RewardEntry[] {
  const { groups, cur_group } = call.me.hero
  const fighting = groups[cur_group]!.filter(id => call.tables.row('hero', id)?.grade === grade)
  if (!fighting.length) return cards(ownedHero(call, grade), item)
  const first = draw(call, 0, fighting.length - 1) // has no more than the others
  const share = (i: number) => Math.floor((item.cnt + ((i + first) % fighting.length)) / fighting.length)
  return fighting.flatMap((id, i) => (share(i) ? cards(id, { ...item, cnt: share(i) }) : []))
}
