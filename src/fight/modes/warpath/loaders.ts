/*
 * Says what the warpath loads: one loader opens the field, the other serves the change to a new
 * level. Models and sounds are worked out from the set-up at each call, so a level's plan has to
 * be in `chapter.calculatedLevel` before the second one is asked, or its enemies are left out.
 */
import { FightType } from '#fight/runtime/enums'
import type { FightSetup } from '#fight/runtime/types'
import { type Loader, soundsWithPets, whole, withPets } from '#fight/setup/loading/Loader'
import { clearPool } from '#fight/setup/loading/pools'
import { interpreJunshi, interpreSoulModels } from '#fight/setup/plan/preloads'
import { gb } from '#game/gb'

export const warpathSouls = () => interpreSoulModels(gb.memory.getJunshiSouls())
const audios = ({ heroes, chapter, player }: FightSetup) =>
  soundsWithPets(player.pets, heroes.audios, chapter.calculatedLevel?.audios)

/** The field with the heroes on it. */
export const warpathCamp: Loader = {
  name: '征战之路',
  weights: whole,
  cover: 'panel',
  free: setup => clearPool(FightType.warpath, setup, warpathCamp.models(setup)),
  view: 'FightWarPathView',
  background: () => gb.Database.fight_config.getWarpathBg(),
  // The list of pets is empty here, so their models wait for the next loader, while `audios`
  // already includes their sounds.
  models: ({ heroes }) => withPets([], heroes.models),
  audios,
}

/** Those whom they fight, and what both may need. */
export const nextWarpathLevel: Loader = {
  name: '征战过场',
  weights: { model: 0.7, instantiate: 0.2, audio: 0.1 },
  cover: 'cutScene',
  free: setup => clearPool(FightType.warpath, setup, nextWarpathLevel.models(setup)),
  models: ({ heroes, chapter, player }) =>
    withPets(player.pets, heroes.models, chapter.calculatedLevel?.models, interpreJunshi(), warpathSouls()),
  audios,
}
