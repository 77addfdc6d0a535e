import type { FightSetup } from '#fight/runtime/types'

/** What a fight has none of, unless its plan says so. */
export const blankSetup = (): Omit<FightSetup, 'type' | 'heroes'> => ({
  water: 0,
  coin: 0,
  exp: 0,
  chapter: { chapter: 0, level: 0, levels: [] },
  relics: [],
  levelUpTimes: 0,
  speedUp: { active: false, speed: 1 },
  treasure: { remain: 0, keys: 0, closed: false },
  items: [],
  decision: 0,
  revive: 0,
  six_ears: { times: 0, heroId: '' },
  player: { pets: [] },
})
