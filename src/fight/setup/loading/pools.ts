import { firstModels } from '#fight/modes/chapter/levels'
import { modeOf } from '#fight/modes/FightMode'
import { idleModels, planHeroes } from '#fight/modes/home/plan'
import { FightType } from '#fight/runtime/enums'
import type { FightSetup, PreloadEntry } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { interprePetModels, joinModels } from '../plan/preloads'

const SETTLES = 0.1 // s

/** Keeps what the next fight of that kind and the one at home will need, and frees everything else. */
export async function clearPool(
  type: FightType,
  setup: FightSetup | null,
  more: readonly PreloadEntry[] = [],
): Promise<void> {
  const keep = joinModels(keepList(type, setup), more)
  kv.debug('需保留的对象', keep)
  kv.pool.clearPartcially(keep)
  await kv.util.delay(SETTLES)
}

/** What no later level needs, but for the idle fight at home, unless memory is short. */
export function clearModels(paths: readonly string[]): void {
  const atHome = kv.util.isLowMemory() ? [] : idleModels().map(({ name }) => name)
  for (const path of paths) if (!atHome.includes(path)) kv.pool.removePool(gb.MiscHelper.getRealAssetName(path))
}

function keepList(type: FightType, setup: FightSetup | null): PreloadEntry[] {
  const hasRoom = !kv.util.isLowMemory()
  const { idle, walked, dealt, keeps } = modeOf(type)
  const homeWaits = (walked || dealt) && !hasRoom
  const keep = homeWaits ? [] : planHeroes(gb.memory.getFightHeroes()).models
  const most = (models: PreloadEntry[]) => joinModels(keep, models, 1, true)
  if (type === FightType.barrier || (idle && hasRoom)) joinModels(keep, firstModels(gb.memory.getReachChapter()))
  if (idle || hasRoom) most(idleModels())
  most(keeps?.() ?? [])
  if (idle || !setup) return keep
  const [adding, shared] = interprePetModels(setup.player.pets)
  joinModels(keep, adding)
  return most(shared)
}
