/*
 * Makes a level plan out of bare waves. The models and sounds follow from the monsters in them,
 * and whatever a chapter level has beyond that is set to zero, empty or false.
 */
import { calculateMonsterToLoad } from '#fight/modes/chapter/levels'
import type { LevelPlan, PreloadEntry, WavePlan } from '#fight/runtime/types'
import { gb } from '#game/gb'
import { joinAudios, joinModels } from './preloads'

/** A level beside the chapters: only waves, and what they need. */
export function planWaves(level: number, waves: WavePlan[]): LevelPlan {
  const { model, monster } = gb.Database
  const byModel = new Map<string, WavePlan[]>()
  for (const wave of waves) {
    const id = monster.getModel(wave.monster.id!)!
    // Grouped by model, not by monster, so that `calculateMonsterToLoad` sees together all the
    // waves that draw on the same prefabs.
    byModel.set(id, [...(byModel.get(id) ?? []), wave])
  }
  const models: PreloadEntry[] = []
  const audios: string[] = []
  for (const [id, spawns] of byModel) {
    joinModels(models, model.getPreload(id), calculateMonsterToLoad(spawns))
    joinAudios(audios, model.getAudio(id))
  }
  // `waves` is passed on as it came, so the caller has to supply it in order of time. Waves of 5,
  // 5 and 1 make 11 `totalMonsters`.
  return {
    level,
    waves,
    models,
    audios,
    totalMonsters: waves.reduce((sum, { amount }) => sum + amount, 0),
    coefficient: 1,
    type: 1,
    boss: 0,
    key: 0,
    relic: 0,
    ad_relic: 0,
    turnplate: 0,
    barrier_item: [],
    monsterToClear: [],
    hasDragon: false,
  }
}

/** What all such waves have in common. */
export const plainWave = { burst: 0, key: false, items: [] } satisfies Partial<WavePlan>
