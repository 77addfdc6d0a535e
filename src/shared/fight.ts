// What a chapter fight leaves behind: the saved record, and the enciphered result.
import type { Named } from './commands/Command'
import type { PetEntry } from './player'

export interface SavedHero {
  id: string
  alive: boolean
  skin?: number
  soulStatus?: Record<string, unknown>
  attribute: { hp: number; energy: number; level: number }
}

export interface SavedItem {
  type: string
  id: string
  cnt: number
}

/** "fight_data" of the chapter commands. */
export interface SavedFight extends Named {
  heroes: { front: SavedHero[]; back: SavedHero[]; lord: SavedHero[] }
  coin: number
  exp: number
  water: number
  chapter: { chapter: number; level: number } // level: index of the next one
  speedUp: { active: boolean; speed: number }
  treasure: { remain: number; keys: number; closed: boolean }
  items: SavedItem[]
  decision: number
  revive: number
  task_data: {
    max_stars: Record<string, number>
    kill_monster: number
    use_hero_skill: number
    use_junshi_skill: number
  }
  six_ears: { times: number; heroId: string }
  player: { pets: (PetEntry & { petStatus?: Record<string, unknown> })[] }
  payload?: string
  relics?: FightPayload['relics']
  levelUpTimes?: number
}

/** What `payload` holds once deciphered. Coin and experience are totals times their factor: a checksum, not a secret. */
export interface FightPayload {
  coin: number
  exp: number
  relics: { id: string; owner: string }[]
  heroes: Record<string, unknown>[]
  enemies: Record<string, unknown>[]
}

/** Both sides of the channel must hold the same three values. */
export const payloadKey = 'kvfp' // stands before the log-in's password
export const COIN_FACTOR = 1.37
export const EXP_FACTOR = 2.13
