import { gb } from '#game/gb'

const SMALL = 100

/** What a minute brings. Small rates keep a decimal: else the first chapters would all seem to bring the same. */
export const formatRate = (rate: number): string =>
  rate < SMALL ? String(Math.round(rate * 10) / 10) : gb.MiscHelper.formatNumberSize(rate)
