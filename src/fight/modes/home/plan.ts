import { FightType } from '#fight/runtime/enums'
import type { EntityArgs, FightSetup, PreloadEntry, SetupSide } from '#fight/runtime/types'
import { blankSetup } from '#fight/setup/plan/blankSetup'
import { LORD, planSide } from '#fight/setup/plan/heroes'
import { monsterArgs } from '#fight/setup/plan/monsters'
import { joinModels } from '#fight/setup/plan/preloads'
import { gb } from '#game/gb'
import type { FightHero } from '#game/state/Memory'

/** The set-up of the idle fight, or a text that says why there is none. */
export function planHome(): FightSetup | string {
  const known = gb.memory.getFightHeroes()
  if (!known.length) return '英雄为空'
  const monsters = gb.memory.getGuajiMonsterIds() ?? []
  if (!monsters.length) return '怪物为空'

  const heroes = planHeroes(known)
  joinModels(heroes.models, gb.Database.fight_config.getPreloadHome())
  return {
    type: FightType.home,
    heroes,
    monsters,
    calculatedMonsters: monsters.map(idleMonster),
    monsterModels: idleModels(),
    ...blankSetup(),
  }
}

/** A monster of the idle fight. It falls after a number of hits, however hard they are. */
function idleMonster(id: string): EntityArgs {
  const { monster } = gb.Database
  return {
    ...monsterArgs(id),
    targetLord: false,
    water: 0,
    energy: 0,
    coin: 0,
    exp: 0,
    attribute: {
      hp: 1,
      maxHp: 1,
      atk: 1,
      def: 1,
      critical: 0,
      criticalDmg: 0,
      attackSpeed: monster.getAttackSpeed(id),
    },
    hitsToDie: monster.getHitsToDie(id),
  }
}

/** The heroes of the idle fight. They don't walk, and use no skills. */
export const planHeroes = (known: readonly FightHero[]): SetupSide =>
  planSide([LORD, ...known.map(({ id }) => id)], known, { standing: true, preload: 'preload_home' })

const AT_ONCE = 3 // of each idle monster

export function idleModels(): PreloadEntry[] {
  const { model, monster } = gb.Database
  const models: PreloadEntry[] = []
  for (const id of gb.memory.getGuajiMonsterIds())
    joinModels(models, model.getPreloadHome(monster.getModel(id)!), AT_ONCE)
  return models
}
