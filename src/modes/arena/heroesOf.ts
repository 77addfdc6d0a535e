import { gb } from '#game/gb'

/** A hero on a card of the arena. */
export interface ArenaHero {
  id: string
  level: number
  skin: number
}

/** The player's own, by place; null where none stands. */
export const placesOf = (ids: readonly string[]): (ArenaHero | null)[] =>
  ids.map(id => {
    const hero = gb.memory.findHeroInfo(id)
    return hero && { id, level: hero.level, skin: hero.skin }
  })

export const heroesOf = (ids: readonly string[]): ArenaHero[] => placesOf(ids).filter(hero => hero !== null)
