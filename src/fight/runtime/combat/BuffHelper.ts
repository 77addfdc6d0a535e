/*
 * Works out how buffs of one type combine on a fighter and which effect shows each type. A new
 * buff can be merged into an older one or gathered with its releaser's other ticking grounds, and
 * a list of buffs is reduced to one strength. What is kept here is a set of tables built once at
 * load; the lists and areas belong to the caller and are changed in place.
 */
import { BuffType } from '../enums'
import type { Buff } from './Buff'
import { BuffArea } from './BuffArea'

// in the order of their icons above the fighter
const head = [
  BuffType.ShieldBreak,
  BuffType.AttackSpeedUp,
  BuffType.AttackSpeedDown,
  BuffType.AttackUp,
  BuffType.AttackAndSpeedUp,
  BuffType.Stun,
  BuffType.Curse,
]
const body = [BuffType.Burn, BuffType.Poison, BuffType.Bleed, BuffType.Freeze, BuffType.Lightning]

const good = new Set([
  BuffType.AttackAndSpeedUp,
  BuffType.AttackSpeedUp,
  BuffType.AttackUp,
  BuffType.AttackAndCriticalUp,
  BuffType.Heal,
])

/** What different releasers give of these adds up. Of all others the strongest counts. */
const adding = new Set([
  BuffType.AttackUp,
  BuffType.ShieldBreak,
  BuffType.AttackAndCriticalUp,
  BuffType.AttackSpeedUp,
  BuffType.AttackAndSpeedUp,
  BuffType.AttackSpeedDown,
  BuffType.Lightning,
  BuffType.Curse,
])

type Effect = readonly [prefab: string, component: string]
const effects = new Map(
  [...head, ...body].map((type): [BuffType, Effect] => {
    // The combined buff has its own prefab but shares the component `AttackSpeedUpEffect`. Member
    // names of the enum go into both strings, so renaming a member changes them.
    const moves = type === BuffType.AttackAndSpeedUp ? BuffType.AttackSpeedUp : type
    return [type, [`Fight/Effects/Buff/${BuffType[type]}`, `${BuffType[moves]}Effect`]]
  }),
)

/** How the buffs of a type go together, and how they show. */
export const BuffHelper = {
  // The first entry's type decides for the whole list, so all entries must share it; an empty list
  // gives 0. With 0.1 and 0.3 from one releaser and 0.2 from another, an adding type yields 0.3 +
  // 0.2 = 0.5, any other 0.3.
  getBuffValue(list: readonly Buff[], second = false): number {
    const type = list[0]?.type
    if (type === undefined) return 0
    if (!adding.has(type)) return strongest(list, second)
    let sum = 0
    for (let i = 0; i < list.length; i++) {
      const { releaserId } = list[i]!
      // Counts a releaser at its first entry only, or its strongest buff would be added once per
      // entry.
      if (firstOf(list, releaserId) === i) sum += strongest(list, second, releaserId)
    }
    return sum
  },

  /** Whether an older buff has taken the new one in. It keeps the greater strength and lasts as long as the new one. */
  checkSameBuff(list: readonly Buff[], buff: Buff): boolean {
    // A match on the releaser entity does not look at the type, so the list must hold one type.
    // Freeze and stun match whoever gave them.
    const same = list.find(
      old => old.releaserEntityId === buff.releaserEntityId || (holds(old) && old.type === buff.type),
    )
    if (!same) return false
    same.value = Math.max(same.value, buff.value)
    same.secValue = Math.max(same.secValue, buff.secValue)
    same.postMultiple = Math.max(same.postMultiple, buff.postMultiple)
    // Overwrites even a longer rest: 5000 ms left and a new 2000 leave 2000. Elapsed time and tick
    // count stay, so ticks keep their rhythm.
    same.updateDuration(buff.duration)
    same.updateLayer(buff.layer)
    return true
  },

  addBuffToBuffArea(areas: BuffArea[], buff: Buff): void {
    let area = areas.find(a => a.releaserEntityId === buff.releaserEntityId)
    if (!area) areas.push((area = new BuffArea(buff.releaserEntityId)))
    area.addBuff(buff)
  },
  removeBuffFromArea(areas: BuffArea[], buff: Buff): void {
    const at = areas.findIndex(a => a.releaserEntityId === buff.releaserEntityId)
    areas[at]?.removeBuff(buff)
    // An emptied area goes with its tick counters, so the releaser's next ground starts a new
    // count. With no area found, `at` is −1 and nothing happens.
    if (areas[at]?.buffs.length === 0) areas.splice(at, 1)
  },

  getBuffEffect: (type: BuffType): Effect | null => effects.get(type) ?? null,
  getHeadBuffTypes: (): readonly BuffType[] => head,
  getBodyBuffTypes: (): readonly BuffType[] => body,
  nonEffectBuff: (type: BuffType): boolean => type === BuffType.Slow || type === BuffType.Heal,
  isBuff: (type: BuffType): boolean => good.has(type),
  isDebuff: (type: BuffType): boolean => !good.has(type),
}

/** Nobody is frozen or stunned twice. */
const holds = ({ type }: Buff) => type === BuffType.Freeze || type === BuffType.Stun

function firstOf(list: readonly Buff[], releaserId: string): number {
  let at = 0
  // Ends because the id was taken from this same list.
  while (list[at]!.releaserId !== releaserId) at++
  return at
}

function strongest(list: readonly Buff[], second: boolean, releaserId?: string): number {
  // Lets negative strengths through; at least one entry must match, or −Infinity comes out.
  let value = Number.NEGATIVE_INFINITY
  for (let i = 0; i < list.length; i++) {
    const buff = list[i]!
    if (releaserId === undefined || buff.releaserId === releaserId)
      value = Math.max(value, second ? buff.secValue : buff.value)
  }
  return value
}
