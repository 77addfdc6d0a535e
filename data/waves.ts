// Who comes in a chapter, when, and what that yields.
import type { Level, Wave } from './columns'
import { chapterExp, chapterGold, chapterGrow, LEVELS, range, round2 } from './growth'

/** Each chapter takes one of each role, in turn. A flower pot heals and never strikes, so it is no boss. */
export const cast = {
  grunt: ['01', '08', '11', '15', '19'],
  runner: ['02', '09', '12', '16', '20', '23'],
  flyer: ['03', '07', '13'],
  shooter: ['04', '06', '10', '14', '17', '21', '24', '26', '28'],
  brute: ['05', '18', '22', '25', '27', '29', '30', '31'],
  boss: ['05', '18', '25', '27', '29', '30', '31'],
  great: ['32', '33', '34', '35', '36', '37'], // ends the chapter
}
const followers = ['grunt', 'runner', 'flyer', 'shooter'] as const

const BONUS = 8
const DECISION = 13
const isBoss = (level: number) => level % 5 === 0

type Band = Pick<Wave, 'time' | 'monster' | 'amount'> & { kind: 'normal' | 'elite' | 'boss' }

/** The monsters of one level. They come in bands of one kind. */
export function bands(chapter: number, level: number): Band[] {
  const who = (role: keyof typeof cast) => cast[role][(chapter - 1) % cast[role].length]!
  const band = (time: number, role: keyof typeof cast, amount: number, kind: Band['kind'] = 'normal') => ({
    time,
    monster: who(role),
    amount: Math.round(amount),
    kind,
  })
  if (level === BONUS || level === DECISION) return []
  // the very first level teaches: few at a time, and long enough for the guides
  if (chapter === 1 && level === 1) return [0, 3000, 6000].map(time => band(time, 'grunt', 3))
  // the second one hurts: the lord is to show how he heals
  if (chapter === 1 && level === 2)
    return [band(0, 'grunt', 5), band(1500, 'brute', 2, 'elite'), band(5000, 'grunt', 4)]
  const amount = 3 + 0.2 * level
  return [
    band(0, 'grunt', amount),
    isBoss(level)
      ? band(1000, level === LEVELS ? 'great' : 'boss', 1, 'boss')
      : band(1000, followers[level % 4]!, 0.8 * amount),
    ...(level > 10 ? [band(2000, 'brute', amount / 3, 'elite')] : []),
  ]
}

export const yields = {
  normal: { water: 0.4, energy: 2, share: 1 },
  elite: { water: 0.8, energy: 4, share: 2 },
  boss: { water: 2, energy: 10, share: 20 },
}

/** What one share of a chapter's gold and experience is worth. */
export function shares(chapter: number, elite = yields.elite.share) {
  const all = range(LEVELS).flatMap(level => bands(chapter, level))
  const total = all.reduce((sum, b) => sum + b.amount * (b.kind === 'elite' ? elite : yields[b.kind].share), 0)
  return { gold: chapterGold(chapter) / total, exp: chapterExp(chapter) / total }
}

const isKey = (level: number) => level % 5 === 4 && level < 15

export const wave = ({ kind, ...band }: Band, level: number): Wave => ({
  ...band,
  is_boss: kind === 'boss' ? 1 : 0,
  burst: kind === 'boss' ? 1 : 0,
  key: isKey(level) ? 1 : 0,
  x_coordinate: kind === 'boss' ? [-1, 1] : [-9, 9],
  y_coordinate: kind === 'boss' ? [0, 0] : [0, 2],
})

/** A wave that says by itself what each monster yields. */
export function richWave(chapter: number, band: Band, level: number): Wave {
  const { water, energy, share } = yields[band.kind]
  const { gold, exp } = shares(chapter)
  return { ...wave(band, level), water, energy, gold: round2(gold * share), exp: round2(exp * share) }
}

/** Cards drop only of grades that the player has met by then. */
const grades = (chapter: number) => (chapter < 3 ? 2 : chapter < 8 ? 3 : 4)

export function levelRow(chapter: number, level: number): Level {
  const on = (...levels: number[]) => (levels.includes(level) ? 1 : 0)
  const grade = (level - 1) % grades(chapter)
  const cards = chapter < 8 || grade === 3 ? 2 : 1 // later chapters are won more often; who comes late has to catch up
  const fights = level !== BONUS && level !== DECISION
  return {
    level,
    type: level === BONUS ? 3 : level === DECISION ? 2 : 1,
    coefficient: chapterGrow(chapter) * (1 + 0.05 * (level - 1)),
    boss: isBoss(level) ? 1 : 0,
    key: isKey(level) ? 1 : 0,
    barrier_item: fights ? [['item', `${1101 + grade}`, cards, 0.5, 2]] : [],
    relic: on(1, 2, 5, 7, 10, 12, 15, 17),
    ad_relic: on(6, 11),
    turnplate: on(5, 10),
  }
}
