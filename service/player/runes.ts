import { type Call, pick } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'

/** Runes whose grade allows another level. */
export function growing({ me, tables }: Call) {
  const top = tables.common('rune_max_levels')
  return me.junshi.runes.filter(({ id, level }) => level < top[tables.row('rune', id, 0)?.grade ?? 0]!)
}

export const pickRune = (call: Call) => pick(call, growing(call)).id

/** From level 0 to 1 the player gets a new rune. */
export function raiseRune(call: Call, id: string, levels = 1): number {
  const { junshi } = call.me
  const rune = junshi.runes.find(each => each.id === id) ?? refuse(messages.badRequest)
  const top = call.tables.common('rune_max_levels')[call.tables.row('rune', id, 0)?.grade ?? 0]!
  if (!rune.level && !junshi.fwhd.includes(id)) junshi.fwhd.push(id)
  rune.level = Math.min(top, rune.level + levels)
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
