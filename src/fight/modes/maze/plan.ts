import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import type { EntityArgs, FightSetup, PetInFight, RelicEntry, SetupSide } from '#fight/runtime/types'
import { blankSetup } from '#fight/setup/plan/blankSetup'
import { planSide } from '#fight/setup/plan/heroes'
import { monsterArgs } from '#fight/setup/plan/monsters'
import { joinAudios, joinModels } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { ModelInfo } from '#modes/maze/types'

/** The set-up of a whole floor: the heroes on their cell, and all monsters in sight on theirs. */
export function planMaze(
  heroes: readonly ModelInfo[],
  monsters: readonly ModelInfo[],
  relics: readonly { id: string; owner?: string }[],
): FightSetup {
  const { monster, model, fight_config } = gb.Database
  const side = planMazeHeroes(heroes)
  joinModels(side.models, fight_config.getPreload())
  const models = monsters.map(({ id }) => monster.need(id).model)
  const monsterModels = models.reduce<FightSetup['heroes']['models']>(
    (list, id) => joinModels(list, model.getPreloadHome(id) ?? []),
    [],
  )
  return {
    ...blankSetup(),
    type: FightType.migong,
    heroes: side,
    relics: relics.map(({ id, owner = '' }): RelicEntry => ({ id, owner })),
    player: { pets: petsForMaze() },
    calculatedMonsters: monsters.map(planMazeMonster),
    monsterModels,
    monsterAudios: models.reduce<string[]>((list, id) => joinAudios(list, model.getAudio(id)), []),
  }
}

/** The heroes, with the wounds, the energy and the souls that they bring from other cells. */
export function planMazeHeroes(units: readonly ModelInfo[]): SetupSide {
  const unitOf = (id: string) => units.find(unit => unit.id === id)!
  const ids = units.map(({ id }) => id)
  const side = planSide(ids, gb.memory.getAvailableHeroes(), {}, id => unitOf(id).skin)
  for (const hero of [...side.front, ...side.back]) {
    const info = unitOf(hero.id)
    const soulStatus = kv.util.deepCopy(info.soulStatus)
    Object.assign(hero, { uid: info.uid, alive: !info.isDead(), info, soulStatus, notIntro: true })
    hero.attribute.energy = info.mpp
  }
  fight.usingHero = ids
  return side
}

function petsForMaze(): PetInFight[] {
  const known = gb.mazeLogic.getPetStatus()
  const pets: PetInFight[] = kv.util.deepCopy(gb.petLogic.getFightPets())
  for (const pet of pets) if (known[pet.uid]) pet.petStatus = kv.util.deepCopy(known[pet.uid])
  return pets
}

const SMALL = { model: 'monster_11_1', prefab: 'Fight/Entity/MoGuXiao', entity: 'moGuXiao' } as const

/** A monster of the maze. Its floor and its cell say how strong it is. */
export function planMazeMonster(unit: ModelInfo): EntityArgs {
  const { monster, model, fight_config, entity_skill } = gb.Database
  const { id, uid, rot } = unit
  const boss = unit.isBoss()
  const ratio = unit.getAttrRatio()
  const { migong_hp, migong_atk, migong_def, migong_critical, attack_speed } = monster.need(id)
  const args: EntityArgs = {
    ...monsterArgs(id, boss),
    uid,
    info: unit,
    angle: rot,
    targetLord: false,
    water: 0,
    energy: fight_config.getMigongEnergy(),
    coin: 0,
    exp: 0,
    attribute: {
      hp: -1, // the share that it has left
      maxHp: migong_hp * ratio * (boss ? monster.getBossHpCoefficient(id) : 1),
      atk: migong_atk * ratio * (boss ? monster.getBossAtkCoefficient(id) : 1),
      def: migong_def * ratio,
      critical: migong_critical * ratio,
      criticalDmg: 2,
      attackSpeed: attack_speed,
    },
  }
  // what had come out of a big mushroom is a small one
  if (!unit.summon || args.entity !== 'moGuDa') return args
  const { radius, scale } = model.need(SMALL.model)
  const { prefab, entity } = SMALL
  const [, share] = entity_skill.getAttr(args.skills![0]!)! // of its life
  const attribute = { ...args.attribute, maxHp: share! * args.attribute!.maxHp! }
  return { ...args, attribute, prefab, entity, radius, scale: scale * (boss ? monster.getBossScale(id) : 1) }
}
