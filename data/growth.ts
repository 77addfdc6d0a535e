// How everything grows. Strength on both sides rises by fixed factors, so that every chapter plays like the first.

/** A hero's or the lord's base values at a level. */
export const grow = (level: number) => 1.1 ** (level - 1)
/**
 * Strength of each chapter's monsters, by played fights. The third is the first that heroes who never grew lose. Then
 * every fourth asks for a day's growth, or two, and the three after it for little more.
 */
const strengths = [
  ...[1, 1.5, 2, 2.7, 3.7, 3.8, 4.5],
  ...[6.2, 7.6, 8.4, 9.6],
  ...[15, 17, 17.5, 21],
  ...[22, 27, 27, 32],
  ...[42, 45, 47, 48],
  60,
]
export const chapterGrow = (chapter: number) => strengths[chapter - 1]!

/** Prices of a hero's next level. Both rise fast: a newcomer catches up, and neither gold nor cards pile up. */
export const levelGold = (level: number) => Math.round(50 * 1.2 ** (level - 1))
export const levelCards = (level: number) => Math.round(2 * 1.12 ** (level - 1))
/** Books of a lord's skill: few are found. */
export const levelBooks = (level: number) => 2 + Math.floor((level / 6) ** 2)
/** The advisor's experience from a level to the next. */
export const levelExp = (level: number) => Math.round(100 * 1.2 ** (level - 1))

/**
 * What all monsters of a chapter yield: two levels for four heroes, and two for the lord, in the first one. Prices rise
 * faster, by 1.44 a chapter: later ones take more and more wins, or all would be over in two days.
 */
export const yieldGrow = (chapter: number) => 1.13 ** (chapter - 1)
export const chapterGold = (chapter: number) => 440 * yieldGrow(chapter)
export const chapterExp = (chapter: number) => 220 * yieldGrow(chapter)

export const LEVELS = 20 // of each chapter
export const CHAPTERS = 24
export const OWN_TABLES = 20 // chapters that have tables of their own
export const MAX_HERO = 70
export const MAX_LORD = 60

/** 1 to n, or from a to b. */
export const range = (a: number, b?: number) =>
  Array.from({ length: b === undefined ? a : b - a + 1 }, (_, i) => (b === undefined ? 1 : a) + i)
export const round2 = (n: number) => Math.round(n * 100) / 100
