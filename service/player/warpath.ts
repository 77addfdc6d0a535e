import type { WarpathGoods } from '#shared/commands/warpath'
import type { ActivityBrief, Sec } from '#shared/player'
import { ItemType } from '../../src/game/constants/rewards'
import { everybody } from '../bots'
import type { Call } from '../Call'
import { turnTo } from './days'
import { idleGold } from './items'
import { hasGrade } from './prizes'

/** What a player has on the warpath, from his first period on. */
export interface WarpathState {
  best: number // highest level that was ever passed
  ways: { end: Sec; level: number }[] // how far other periods had come, kept for a clock that was wrong
  fight?: { id: string; level: number; day: number }
  shelf: string[] // goods on sale
  bought: Record<string, number> // of these, until they change
  boughtForGood: Record<string, number> // of goods whose limit never ends
}

const SHELF = 9 // goods

export const briefOf = ({ me }: Call): ActivityBrief => me.activity.list.find(({ id }) => id === 'warpath')!

export function warpathOf(call: Call): WarpathState {
  call.srv.warpath ??= { best: 0, ways: [], shelf: drawShelf(call), bought: {}, boughtForGood: {} }
  return call.srv.warpath
}

export const lastLevel = ({ tables }: Call): number => tables.rows('warpath').at(-1)?.level ?? 1

/** Up to here a sweep passes everything. */
export const sweepsTo = (call: Call): number =>
  Math.floor((warpathOf(call).best * call.tables.common('warpath_sweep_to')) / 100)

/** Each period begins at the first level, with other goods. It runs before `t` changes to `end`. */
export function changeWay(call: Call, end: Sec): void {
  const brief = briefOf(call)
  const state = warpathOf(call)
  const [known, ways] = turnTo(end, { end: brief.t, level: brief.level ?? 1 }, state.ways)
  state.ways = ways
  brief.level = known?.level ?? 1
  changeGoods(call)
}

/** What the player sees of it. */
export function renewWarpath(call: Call): void {
  const brief = briefOf(call)
  const { best } = warpathOf(call)
  brief.level ??= 1
  brief.coin ??= 0
  brief.remain_pass = brief.remain
  brief.sweep = brief.level <= sweepsTo(call)
  brief.first = brief.level > best && !!call.tables.row('warpath', brief.level)?.first_rewards.length
}

// ── the shop ──

export function changeGoods(call: Call): void {
  const state = warpathOf(call)
  state.shelf = drawShelf(call, state.shelf)
  state.bought = {}
}

/** What lasts is always there, and nothing else that was there `before`. The table's order stays. */
function drawShelf(call: Call, before: readonly string[] = []): string[] {
  const { tables, random } = call
  const rows = tables.rows('warpath_shop').filter(({ reward }) => {
    const grade = tables.row('item', reward.id)?.grade // of cards
    return grade === undefined || hasGrade(call, grade)
  })
  const others = rows.filter(({ id, limit_forever }) => !limit_forever && !before.includes(id))
  while (others.length && others.length + rows.filter(each => each.limit_forever).length > SHELF)
    others.splice(Math.floor(random() * others.length), 1)
  return rows.flatMap(each => (each.limit_forever || others.includes(each) ? each.id : []))
}

const WITHOUT_LIMIT = 999

export function goodsOf(call: Call): WarpathGoods[] {
  const { best, shelf, bought, boughtForGood } = warpathOf(call)
  return shelf.flatMap(id => {
    const row = call.tables.row('warpath_shop', id)
    if (!row) return [] // an older table had it
    const { reward, limit_cnt, limit_forever, unlock_level } = row
    const left = limit_cnt - ((limit_forever ? boughtForGood : bought)[id] ?? 0)
    const isGold = reward.type === 'item' && call.tables.row('item', reward.id)?.type === ItemType.GUAJI_GOLD
    return {
      id,
      remain_cnt: limit_cnt ? Math.max(0, left) : WITHOUT_LIMIT,
      calc: isGold ? reward.cnt * idleGold(call, reward.id) : 0,
      unlock: best >= unlock_level,
    }
  })
}

// ── the ranking ──

/** Who has come farthest, from the first place on; only those who have passed a level. */
export function wayfarers(call: Call) {
  return everybody(call)
    .flatMap(each => (each.warpath ? { ...each, score: each.warpath } : []))
    .sort((a, b) => b.score - a.score)
}
