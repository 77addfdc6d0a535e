import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import type { EntityArgs } from '#fight/runtime/types'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'

// Monsters that go on in others: who splits, who lays an egg, who hatches.

/** Another that is all that its parent was, with a body and so much life of its own. */
export function bear(
  parent: _FighterBase,
  entity: EntityKey,
  [model, prefab]: [model: string, prefab: string],
  maxHp: number,
  { isSummoned, ...more }: EntityArgs & { isSummoned: boolean },
): void {
  const { x, y, z, angle, arguments: args } = parent
  const { radius, colliders } = gb.Database.model.need(model)
  const attribute = { ...args.attribute, maxHp, hp: maxHp }
  const child: EntityArgs = { ...args, entity, prefab, attribute, radius, colliders, x, y, z, angle, ...more }
  if (fight.mode.walked) {
    const info = gb.mazeApi.createClientModelInfo(args.uid!, isSummoned)
    Object.assign(child, { uid: info.uid, info })
    fight.addMazeEnemies(info.uid)
  }
  fight.spawnEntity(entity, child)
  fight.logic.addSummonEnemy()
}

/** Leaves without a death of its own: nobody has killed it, and all that it had is its children's. */
export function giveWay(parent: _FighterBase, counted: boolean): void {
  parent.attacking = false
  parent.idle()
  parent.removeBuffs()
  parent.removeBuffAreas()
  parent.removeAllShields()
  parent.hideChargeEffect()
  parent.recycleEffects()
  if (parent.arguments.boss) {
    parent.boosExploded = true // no show either
    fight.logic.setBossEffectDone()
  }
  void parent.kill()
  fight.removeEnemy(parent, counted)
}
