import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import type { EntityArgs, FightSetup } from '#fight/runtime/types'
import { blankSetup } from '#fight/setup/plan/blankSetup'
import { LORD, planSide } from '#fight/setup/plan/heroes'
import { monsterArgs } from '#fight/setup/plan/monsters'
import { interpreJunshi, interpreJunshiSkill, joinAudios, joinModels } from '#fight/setup/plan/preloads'
import { rememberedSpeed } from '#fight/setup/plan/speed'
import { kv } from '#framework/kv'
import { RuneAttr } from '#game/constants'
import { gb } from '#game/gb'

const OF_EACH = 5 // of what his model needs

/** The set-up of a fight with the present demon king. Null when the player's formation is empty. */
export function planDemonKing(): FightSetup | null {
  const { memory, petLogic, Database } = gb
  const known = memory.getFightHeroes()
  if (!known.length) return null
  const ids = [LORD, ...known.map(({ id }) => id)]
  const heroes = planSide(ids, known)
  for (const models of [Database.fight_config.getPreload(), interpreJunshiSkill(), interpreJunshi()])
    joinModels(heroes.models, models)
  const monster = Database.mowang.getMonsterId(memory.getCurMowangId()!)
  const model = Database.monster.getModel(monster)!
  fight.usingHero = ids
  return {
    ...blankSetup(),
    type: FightType.mowang,
    heroes,
    water: memory.getAllRuneAttrs()[RuneAttr.InitWater] ?? 0,
    speedUp: rememberedSpeed(memory.isMowangSpeedUp()),
    player: { pets: kv.util.deepCopy(petLogic.getFightPets()) },
    monster,
    monsterCalculated: demonKing(monster),
    monsterModels: joinModels([], Database.model.getPreload(model), OF_EACH),
    monsterAudios: joinAudios([], Database.model.getAudio(model)),
  }
}

/** The demon king can't die. He grows with his own level, not with the player's. */
function demonKing(id: string): EntityArgs {
  const { monster, mowang, hero_level } = gb.Database
  const grown = hero_level.getRow(mowang.getBaseLevel())!.acc_grow
  const { migong_atk, migong_def, migong_critical, attack_speed } = monster.need(id)
  return {
    ...monsterArgs(id, true),
    mowang: true,
    targetLord: false,
    water: 0,
    energy: 0,
    coin: 0,
    exp: 0,
    immuneForce: monster.getMoWangImmuneForce(id),
    immuneDrag: monster.getMoWangImmuneDrag(id),
    immuneSlow: monster.getMoWangImmuneSlow(id),
    immuneFreeze: monster.getMoWangImmuneFreeze(id),
    immuneStun: monster.getMoWangImmuneStun(id),
    attribute: {
      hp: Number.MAX_SAFE_INTEGER,
      maxHp: Number.MAX_SAFE_INTEGER,
      atk: migong_atk * grown,
      def: migong_def * grown,
      critical: migong_critical * grown,
      criticalDmg: 2,
      attackSpeed: attack_speed,
    },
  }
}
