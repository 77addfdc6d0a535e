import { MazeCellType } from '#game/constants/maze'
import type { MazeCell, MazeMonster } from '#shared/commands/maze'
import type { Tables } from '../Tables'

/** Stones side by side in each row between the first and the boss. */
const ROWS = [2, 3, 2, 3, 2, 3, 2]
const SKIES = 4
const { Empty, Monster, EliteMonster, Boss, Jingli, Relic, Key, Shop, SoulRuins, Spring } = MazeCellType
/** What lies on a floor besides its first monsters and its boss, in any order. */
const CONTENT = [
  ...[Monster, Monster, Monster, Monster, Monster, EliteMonster, EliteMonster],
  ...[Relic, Relic, Key, Key, Jingli, Shop, SoulRuins, Spring, Empty],
]

const ELITE = 2 // type in the monster table
const PRACTICE = '18' // a post, which leads nobody
const DRAGON = '38' // too long for a stone
const BROAD = 0.5 // m, radius of those who need the last stone for themselves
const WEAK = 20 // attack of those who heal; nobody could beat a whole team of them alone
/** How strong a monster is among those of its floor. */
const STRENGTH = { [Monster]: 1.4, [EliteMonster]: 1.4, [Boss]: 1.2 }
const GROWTH = 0.1 // of all, with each floor

export interface Floor {
  tile: string
  map: MazeCell[][]
}

/** The same for the same seed and floor. `session` makes the names of its monsters unique. */
export function buildFloor(tables: Tables, seed: number, level: number, session: string): Floor {
  const random = seeded(seed + level * 7919)
  const below = (count: number) => Math.floor(random() * count)
  const pick = <T>(list: readonly T[]) => list[below(list.length)]!
  const content = shuffled([...CONTENT], below)
  const small = tables.rows('monster').filter(({ type, migong_atk }) => type !== ELITE && migong_atk > WEAK)
  const [near, far] = [0, 1].map(row => small.filter(({ pos_type }) => pos_type === row))
  const large = tables.rows('monster').filter(({ type, id }) => type === ELITE && id !== PRACTICE && id !== DRAGON)
  const fitting = large.filter(({ model }) => tables.row('model', model)!.radius < BROAD)

  const monster = (id: string, uid: string, r: number): MazeMonster => ({ uid, id, hpp: 1, mpp: 0, r, rot: 0 })
  /** Two rows of at most two: more don't fit on a stone. */
  const team = (type: MazeCellType, row: number, col: number): MazeMonster[] => {
    const leaders = type === Monster ? near! : type === Boss ? large : fitting
    const [strikes, shoots] = [pick(leaders).id, pick(far!).id]
    const ids = type === Monster ? [strikes, strikes, ...Array(1 + below(2)).fill(shoots)] : [strikes, shoots, shoots]
    const r = STRENGTH[type as keyof typeof STRENGTH] * (1 + GROWTH * (level - 1))
    return ids.map((id, i) => monster(id, `${session}-${level}-${row}-${col}-${i}`, r))
  }
  const cell = (type: MazeCellType, row: number, col: number): MazeCell => {
    const isGuarded = type === Monster || type === EliteMonster || type === Boss
    return { s: 0, c: type, g: true, ...(isGuarded && { m: team(type, row, col) }) }
  }

  const rows = ROWS.map((count, i) =>
    Array.from({ length: count }, (_, col) => cell(i || col ? content.pop()! : Monster, i + 1, col)),
  )
  const map: MazeCell[][] = [[{ s: 2, c: Empty }], ...rows, [cell(Boss, ROWS.length + 1, 0)]]
  return { tile: `${((level - 1) % SKIES) + 1}`, map }
}

function shuffled<T>(list: T[], below: (count: number) => number): T[] {
  for (let i = list.length - 1; i > 0; i--) {
    const j = below(i + 1)
    ;[list[i], list[j]] = [list[j]!, list[i]!]
  }
  return list
}

/** From 0 to below 1. */
function seeded(seed: number): () => number {
  let state = seed >>> 0
  return () => {
    state = (state + 0x6d2b79f5) >>> 0
    let t = Math.imul(state ^ (state >>> 15), state | 1)
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61)
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32
  }
}
