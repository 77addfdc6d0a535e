import type { FightSetup, LevelPlan, PreloadEntry } from '#fight/runtime/types'
import { gb } from '#game/gb'
import { interprePetAudios, interprePetModels, joinModels } from '../plan/preloads'
import type { Weights } from './Load'

/** What is loaded for a fight, and what the player sees meanwhile. */
export interface Loader {
  name: string // for the log
  weights: Weights // whatever has one must be there before the fight begins
  cover?: 'panel' | 'cutScene'
  /** Makes room first. */
  free?(setup: FightSetup, level?: LevelPlan): void | Promise<void>
  view?: string // class and last part of the path
  layer?: 'popup' // of the view; else the one for views
  background?(setup: FightSetup): string
  models(setup: FightSetup, level?: LevelPlan): PreloadEntry[]
  audios?(setup: FightSetup, level?: LevelPlan): string[]
}

/** For a fight with a screen and a battlefield of its own. */
export const whole: Weights = { fightView: 0.1, bg: 0.05, model: 0.5, instantiate: 0.25, audio: 0.1 }

type Pets = FightSetup['player']['pets']

/** All lists together, with what the pets need. */
export function withPets(pets: Pets, ...lists: (readonly PreloadEntry[] | undefined)[]): PreloadEntry[] {
  const [adding, shared] = interprePetModels(pets)
  const models: PreloadEntry[] = []
  for (const list of [...lists, adding]) joinModels(models, list)
  return joinModels(models, shared, 1, true)
}

/** The sounds of the fighters, of their pets, and those of every fight. */
export const soundsWithPets = (pets: Pets, ...lists: (readonly string[] | undefined)[]): string[] =>
  interprePetAudios(pets, [...lists.flatMap(list => list ?? []), ...gb.Database.fight_config.getPreloadAudio()])
