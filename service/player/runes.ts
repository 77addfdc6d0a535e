import type { RewardEntry } from '#shared/reward'
import { type Call, pick } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'

const topOf = ({ tables }: Call, id: string) => tables.common('rune_max_levels')[tables.row('rune', id, 0)?.grade ?? 0]!

/** Runes whose grade allows another level. */
export const growing = (call: Call) => call.me.junshi.runes.filter(({ id, level }) => level < topOf(call, id))

/** Whether the pack of rune levels can still bring all of them. */
export function hasRoomForPack(call: Call): boolean {
  const pack = call.tables.row('payments', call.tables.common('rune_gifts')[0]!)
  if (!pack) return false
  return growing(call).reduce((sum, { id, level }) => sum + topOf(call, id) - level, 0) >= pack.rewards.length
}

/** One level of a pack: it goes to another rune when this one is full. */
export function growInPack(call: Call, id: string): RewardEntry {
  const open = growing(call)
  const grown = open.some(rune => rune.id === id) || !open.length ? id : pickRune(call)
  raiseRune(call, grown)
  return { type: 'rune', id: grown, cnt: 1 }
}

export const pickRune = (call: Call) => pick(call, growing(call)).id

/** From level 0 to 1 the player gets a new rune. */
export function raiseRune(call: Call, id: string, levels = 1): number {
  const { junshi } = call.me
  const rune = junshi.runes.find(each => each.id === id) ?? refuse(messages.badRequest)
  if (!rune.level && !junshi.fwhd.includes(id)) junshi.fwhd.push(id)
  rune.level = Math.min(topOf(call, id), rune.level + levels)
  return rune.level
}

/** The price rises with the number of upgrades. */
export function runePrice({ me, tables }: Call): number {
  const steps = tables.common('rune_upgrade_cost')
  const count = me.junshi.rune_up_cnt
  return (steps.find(([from, to]) => from <= count && count <= to) ?? steps.at(-1)!)[2]
}

/** How much more of something the player's runes bring, as a share. */
export function runeShare({ me, tables }: Call, attribute: string): number {
  let share = 0
  for (const { id, level, star } of me.junshi.runes) {
    if (!level) continue
    for (const [raised, value] of tables.row('rune', id, star)?.star_attrs ?? [])
      if (raised === attribute) share += value
    // so much for each level: "0.002*等级"
    for (const [raised, formula] of tables.row('rune', id, 0)?.level_attrs ?? [])
      if (raised === attribute) share += Number.parseFloat(formula) * level
  }
  return share
}
