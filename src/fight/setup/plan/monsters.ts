/*
 * Turns monster rows into spawn arguments. `chapterMonster` joins three parts for a wave: identity
 * and body, what the death yields, and strength scaled by the level's coefficient. The result
 * serves as a template for all monsters of that wave, so it holds no position.
 */
import type { EntityArgs, StartAttribute } from '#fight/runtime/types'
import { gb } from '#game/gb'
import type { Level, Wave } from '../../../../data/columns'
import { modelArgs } from './heroes'

/** Who it is, and its body. A boss is larger, and immune to what its row names. */
export function monsterArgs(id: string, boss = false) {
  const { monster } = gb.Database
  const { entity, model, speed } = monster.need(id)
  const body = modelArgs(model)
  // `scale` has to follow the spread of `body` to replace it. For a monster that is no boss, the
  // immunities are false without a look at its row.
  return {
    id,
    entity,
    speed,
    angle: 0,
    boss,
    ...body,
    scale: boss ? body.scale * monster.getBossScale(id) : body.scale,
    immuneForce: boss && monster.getImmuneForce(id),
    immuneDrag: boss && monster.getImmuneDrag(id),
    immuneSlow: boss && monster.getImmuneSlow(id),
    immuneFreeze: boss && monster.getImmuneFreeze(id),
    immuneStun: boss && monster.getImmuneStun(id),
  } satisfies EntityArgs
}

/** A monster of a chapter's wave. */
export function chapterMonster(chapter: number, { level, coefficient }: Level, wave: Wave): EntityArgs {
  const { monster } = gb.Database
  const { monster: id } = wave
  const boss = wave.is_boss === 1
  // A coefficient of 0 or none at all counts as 1, so the monster keeps the strength of its row.
  return {
    ...monsterArgs(id, boss),
    targetLord: monster.getTargetLord(id),
    ...yieldOf(chapter, level, wave),
    attribute: strengthOfMonster(id, boss, coefficient || 1),
  }
}

/** By the monster's row, so many times. */
export function strengthOfMonster(id: string, boss: boolean, harder: number): StartAttribute {
  const { monster } = gb.Database
  const { hp, atk, def, critical, attack_speed } = monster.need(id)
  // A boss with 200 hp, a `harder` of 1.5 and a boss coefficient of 3 gets 900. Only hp and attack
  // have such a boss factor; critical damage and attack speed aren't even scaled by `harder`.
  const maxHp = hp * harder * (boss ? monster.getBossHpCoefficient(id) : 1)
  return {
    hp: maxHp,
    maxHp,
    atk: atk * harder * (boss ? monster.getBossAtkCoefficient(id) : 1),
    def: def * harder,
    critical: critical * harder,
    criticalDmg: monster.getCriticalDmg(id),
    attackSpeed: attack_speed,
  }
}

/** What its death brings. Late chapters say it once for a whole level. */
function yieldOf(chapter: number, level: number, { monster: id, is_boss, ...own }: Wave) {
  const { chapter: table } = gb.Database
  // Before `dynamicChapter` the wave's own columns count, with 0 for those left empty. From that
  // chapter on they are ignored in favour of the table's functions.
  if (chapter < table.dynamicChapter)
    return { water: own.water ?? 0, energy: own.energy ?? 0, coin: own.gold ?? 0, exp: own.exp ?? 0 }
  const boss = is_boss === 1
  return {
    water: table.getDynamicWater(chapter, level),
    energy: table.getDynamicEnergy(chapter, level, id, boss),
    coin: table.getDynamicGold(chapter, level, boss),
    exp: table.getDynamicExp(chapter, level, boss),
  }
}
