// What no table holds: what lies in boxes and on the wheel, and how far other players have come.
import type { RewardEntry, RewardKind } from '#shared/reward'

/** A prize before it is rolled. Amounts of "idle" prizes are minutes of idle income. */
export interface Prize {
  weight: number
  type: RewardKind
  id?: string
  cnt?: readonly [from: number, to: number]
  idle?: number
  grade?: 0 | 1 | 2 | 3 // cards of some hero of this grade
}

const gold = (weight: number, idle: number): Prize => ({ weight, type: 'gold', idle })
const cards = (weight: number, grade: 0 | 1 | 2 | 3, from: number, to: number): Prize => ({
  weight,
  type: 'hero_card',
  grade,
  cnt: [from, to],
})
const diamonds = (weight: number, from: number, to: number): Prize => ({ weight, type: 'diamond', cnt: [from, to] })
const item = (weight: number, id: string, cnt = 1): Prize => ({ weight, type: 'item', id, cnt: [cnt, cnt] })

interface Box {
  row: string // of the table that explains its cards to the player
  gold: number // minutes of idle income
  /** How often somebody steps out whom the player doesn't have yet, up to this grade. */
  hero?: { chance: number; grade: number; brings?: true } // also with the first cards of a grade that nobody has
}
export const boxes: Record<string, Box> = {
  1001: { row: '1', gold: 120 },
  1002: { row: '2', gold: 360, hero: { chance: 0.2, grade: 2 } },
  1003: { row: '3', gold: 720, hero: { chance: 0.4, grade: 3, brings: true } },
}

/** The wheel's eight places; what stands on each is rolled when it is shown. */
export const wheel: Prize[] = [
  gold(20, 30),
  cards(18, 0, 2, 4),
  diamonds(10, 5, 10),
  item(6, '1001'),
  gold(12, 90),
  cards(10, 1, 1, 3),
  { weight: 16, type: 'skill', id: '1', cnt: [2, 5] },
  item(8, '1701', 3),
]
export const WHEEL_VIDEOS = 2 // turns for a video, after the free one

/** The nine boxes of a treasure: one holds the grand prize, the others draw from the list. */
export const treasure = {
  grand: [item(1, '1002'), diamonds(1, 50, 80)],
  plain: [gold(4, 60), cards(3, 0, 2, 5), cards(1, 1, 1, 3), diamonds(2, 5, 15), item(1, '1001')],
  boxes: 9,
  keys: 3,
}

/** Heroes who come as presents for chapters, in this order. */
export const passHeroes = ['07', '11', '08', '06', '17', '18', '13']
/** Those who step out of boxes. The next day's gift brings somebody who is in neither list. */
export const boxHeroes = ['09', '10', '14', '15', '16', '19', '20', '21', '22', '23']
/** What a hero who is owned already is worth in cards. */
export const HERO_CARDS = 10

/** For each advisor level. */
export const levelUpPresent: RewardEntry[] = [
  { type: 'diamond', id: '', cnt: 10 },
  { type: 'gold', id: '', cnt: 100 },
]

/** Without a unit the client would hide everything that a video pays for. */
export const adSettings = { video: [{ uid: 'kvdev', platform: 'preview', unitId: '', appSid: '' }], duration: 30 }

/** Per cent of the players who have passed fewer waves in all. */
export const playersBeaten = (waves: number) => Math.round(99 * (1 - 1 / (1 + waves / 12)))
