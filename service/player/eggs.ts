import type { PetEntry } from '#shared/player'
import type { RewardEntry } from '#shared/reward'
import { type Call, pick } from '../Call'
import { beginOf, dayOf, periodEnd, periodOf } from './days'
import { speciesOf } from './items'
import { isLucky } from './luck'
import { grant } from './rewards'

/** The usual egg, and the one whose kind changes. */
export const EGGS = ['15', '16'] as const
const VIDEOS = 2 // eggs a day
const RARE = 10 // one of so many eggs holds a rare pet at the latest
const DAYS = 3 // that the second egg stays of one kind
const KINDS = 4
const [USUAL_PET, RARE_PET] = [1, 2] as const // rarity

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
    const category = slot ? shop.egg_category : 0
    const isRare = isLucky(call, shop, `egg_rare_${slot}`, { chance: rareShare(call, category), within: RARE })
    const id = pick(call, speciesOf(call, { rarity: isRare ? RARE_PET : USUAL_PET, category: category as 0 }))
    if (!pet.got.includes(id)) hatched.indices.push(i)
    const grade = pet.got.length ? 1 : 2 // the very first comes with a skill: it helps as soon as it stands in its place
    const [reward] = grant(call, [{ type: 'pet', id, cnt: 1, grade, sub_grade: 0, level: 1 }]).rewards
    hatched.rewards.push({ ...reward!, data: { ...pet.pets.at(-1)!, type: 0 } })
  }
  return hatched
}

/** As the popup of the rates tells it. */
function rareShare({ tables }: Call, category: number): number {
  const isRare = (item: string) => tables.row('item', item)!.rarity === RARE_PET
  return tables.rows('pet_egg_rate').find(row => row.category === category && isRare(row.item_id))?.rate ?? 0
}
