import type { HeroEntry } from '#shared/player'

export const LORD = '01'

/** Level 0: some cards, but not the hero. */
export function newHero(id: string, level: number): HeroEntry {
  return { id, cnt: 0, level, skin: 0, skins: [{ skin: 0, ad: 0, got: 1 }] }
}
