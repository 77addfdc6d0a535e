import { gb } from '#game/gb'

const SMALL = 100

/** What a minute brings. Small rates keep their decimals: else the first chapters would seem to bring the same. */
export const formatRate = (rate: number): string =>
  rate < SMALL ? String(Math.round(rate * 100) / 100) : gb.MiscHelper.formatNumberSize(rate)
