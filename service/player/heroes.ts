import type { HeroEntry, PlayerInfo } from '#shared/player'
import { messages } from '../messages'
import { refuse } from '../Refusal'

export const LORD = '01'

/** Level 0: some cards, but not the hero. */
export function newHero(id: string, level: number): HeroEntry {
  return { id, cnt: 0, level, skin: 0, skins: [{ skin: 0, ad: 0, got: 1 }] }
}

interface Owner {
  me: PlayerInfo
}
export const ownHeroes = ({ me }: Owner) => me.hero.list.filter(({ level }) => level > 0)
export const ownHero = (owner: Owner, id: string) => ownHeroes(owner).find(hero => hero.id === id)

/** Into a formation, −1 into its first free place. A hero who stands there already changes places. */
export function place(owner: Owner, places: string[], id: string, index: number): number {
  if (id === LORD || !ownHero(owner, id)) refuse(messages.notOwned)
  const to = index < 0 ? places.indexOf('') : index
  if (to < 0) refuse(messages.groupFull)
  const from = places.indexOf(id)
  if (from >= 0) places[from] = places[to]!
  places[to] = id
  return to
}
