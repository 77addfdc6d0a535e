import type { PetEntry } from '#shared/player'
import type { RewardEntry } from '#shared/reward'
import { type Call, pick } from '../Call'
import { beginOf, dayOf, periodEnd, periodOf } from './days'
import { speciesOf } from './items'
import { grant } from './rewards'

/** The usual egg, and the one whose kind changes. */
export const EGGS = ['15', '16'] as const
const VIDEOS = 2 // eggs a day
const RARE = 10 // one of so many eggs holds a rare pet at the latest
const DAYS = 3 // that the second egg stays of one kind
const KINDS = 4
const RARE_PET = 2 // rarity

export function renewEggs({ me: { shop, pet }, srv, now, tables }: Call): void {
  const today = (what: string) => srv.today[what] ?? 0
  shop.free_egg = pet.entry && !today('freeEgg') ? 1 : 0
  shop.ad_egg = Math.max(0, VIDEOS - today('videoEgg'))
  shop.egg_time_0 = beginOf(dayOf(now, tables) + 1, tables)
  shop.egg_time_1 = periodEnd(now, DAYS, tables)
  shop.egg_category = 1 + (periodOf(now, DAYS, tables) % KINDS)
  shop.egg_rare_0 ||= RARE
  shop.egg_rare_1 ||= RARE
  shop.red_map[EGGS[0]] = shop.free_egg
}

export interface Hatched {
  rewards: (RewardEntry & { data: PetEntry & { type: 0 } })[]
  indices: number[] // those of a species that the player never had
}

export function hatch(call: Call, slot: 0 | 1, eggs: number): Hatched {
  const { pet, shop } = call.me
  const hatched: Hatched = { rewards: [], indices: [] }
  for (let i = 0; i < eggs; i++) {
    const isDue = --shop[`egg_rare_${slot}`] <= 0
    const { id, isRare } = draw(call, slot ? shop.egg_category : 0, isDue)
    if (isRare) shop[`egg_rare_${slot}`] = RARE
    if (!pet.got.includes(id)) hatched.indices.push(i)
    const [reward] = grant(call, [{ type: 'pet', id, cnt: 1, grade: 1, sub_grade: 0, level: 1 }]).rewards
    hatched.rewards.push({ ...reward!, data: { ...pet.pets.at(-1)!, type: 0 } })
  }
  return hatched
}

function draw(call: Call, category: number, isDue: boolean): { id: string; isRare: boolean } {
  const all = call.tables.rows('pet_egg_rate').filter(row => row.category === category)
  const rows = all.map(({ item_id, rate }) => ({ rate, rarity: call.tables.row('item', item_id)!.rarity }))
  const rare = rows.filter(({ rarity }) => rarity === RARE_PET)
  const drawn = isDue && rare.length ? rare : rows
  let left = call.random() * drawn.reduce((sum, { rate }) => sum + rate, 0)
  const { rarity } = drawn.find(({ rate }) => (left -= rate) < 0) ?? drawn.at(-1)!
  const id = pick(call, speciesOf(call, { rarity, category: category as 0 }))
  return { id, isRare: rarity === RARE_PET }
}
