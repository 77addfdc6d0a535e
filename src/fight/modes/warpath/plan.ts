/*
 * Plans the warpath in two stages. `planWarpath` builds the player's side around a level without
 * waves; `planWarpathLevel` turns `gb.warpathLogic.monsters` into waves in order of time. The
 * `level` argument doesn't choose that list, it only sets the coefficient and the level of the
 * plan, so the list must already hold the monsters of that same level.
 */
import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import type { FightSetup, LevelPlan, WavePlan } from '#fight/runtime/types'
import { blankSetup } from '#fight/setup/plan/blankSetup'
import { LORD, planSide } from '#fight/setup/plan/heroes'
import { monsterArgs, strengthOfMonster } from '#fight/setup/plan/monsters'
import { joinModels } from '#fight/setup/plan/preloads'
import { rememberedSpeed } from '#fight/setup/plan/speed'
import { plainWave, planWaves } from '#fight/setup/plan/waves'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

/** The set-up of the warpath, still without enemies: they come with each level. Null when the formation is empty. */
export function planWarpath(level: number): FightSetup | null {
  const { memory, Database } = gb
  const known = memory.getFightHeroes()
  // Comes before `fight.usingHero` is written, so an empty formation leaves the earlier ids in
  // place.
  if (!known.length) return null
  const ids = [LORD, ...known.map(({ id }) => id)]
  const heroes = planSide(ids, known, { preload: 'preload_warpath' })
  joinModels(heroes.models, Database.fight_config.getPreloadWarpath())
  fight.usingHero = ids
  return {
    ...blankSetup(),
    type: FightType.warpath,
    heroes,
    speedUp: rememberedSpeed(memory.isWarpathSpeedUp()),
    chapter: { chapter: 'warpath', level, levels: [], calculatedLevel: planWaves(level, []) },
    player: { pets: petsForWarpath() },
  }
}

export const petsForWarpath = () => kv.util.deepCopy(gb.petLogic.getFightPets())

/** The waves of a level, made of the monsters that the service has sent. */
export function planWarpathLevel(level: number): LevelPlan {
  const { warpath, warpath_monsters, monster, fight_config } = gb.Database
  // A level without a coefficient counts as 1; a coefficient of 0 would stay 0.
  const harder = warpath.getCoefficient(level) ?? 1
  const waves = gb.warpathLogic.monsters.flatMap(({ id: row, monster: id }): WavePlan[] => {
    const wave = warpath_monsters.getRow(row)
    // An id without a row yields no wave, and the others still come.
    if (!wave) return []
    // The table's y is the depth of the field, hence z.
    const { time, amount, x_coordinate: xCoordinate, y_coordinate: zCoordinate } = wave
    const boss = wave.is_boss === 1
    const spawned = {
      ...monsterArgs(id, boss),
      targetLord: monster.getTargetLord(id),
      water: 0,
      energy: fight_config.getWarpathEnergy(id, boss),
      coin: 0,
      exp: 0,
      attribute: strengthOfMonster(id, boss, harder),
    }
    return [{ ...plainWave, time, amount, xCoordinate, zCoordinate, monster: spawned }]
  })
  // Sorts a copy. Equal times keep the order of the service: 5, 0, 5 becomes 0, 5, 5 with the same
  // 5 still ahead.
  return planWaves(
    level,
    waves.toSorted((a, b) => a.time - b.time),
  )
}
