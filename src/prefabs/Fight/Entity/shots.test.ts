import { expect, test } from 'vitest'
import { Entity } from '#fight/runtime/Entity'
import { EntityType } from '#fight/runtime/enums'
import { modelArgs } from '#fight/setup/plan/heroes'
import '#logic'
import { prefabs } from '../../../../data/prefabs'
import { rows } from '../../../../data/tables'
import { playFight } from '../../../../tests/whole/fight'
import { keepShots, stand } from '../../../../tests/whole/fighter'

const { Player, Enemy } = EntityType
const fighters = [
  ...rows['monster']!.map(({ id, entity, model }) => ({ id, entity, model, type: Enemy })),
  ...rows['hero']!.map(({ id, entity, models }) => ({ id, entity, model: (models as string[])[0], type: Player })),
] as { id: string; entity: any; model: string; type: EntityType }[]

test('who shoots has a fire point, and a bullet that can be made and seen', async () => {
  const { fight, game } = await playFight()
  const spawn = fight.spawnEntity
  const faults: string[] = []
  for (const { entity, model, ...who } of fighters) {
    const body = modelArgs(model)
    if (!Entity.has(entity)) faults.push(`${entity} has no class`)
    if (!Entity.has(entity) || !body.bulletSpeed) continue
    fight.spawnEntity = spawn
    const attribute = { maxHp: 1000, atk: 100, attackSpeed: 1000 }
    const fighter = fight.spawnEntity<any>(entity, { ...body, ...who, attribute, z: -9, notIntro: true })
    await game.until(() => fighter.visual, 1)
    fighter.target = fighter.healTarget = stand(who.type === Player ? Enemy : Player, { z: -7 })
    const shots = keepShots()
    fighter.doNormalAttack(0)
    if (!shots.length)
      faults.push(`${entity} sends off nothing: ${body.prefab} has ${fighter.firePoint.length} fire points`)
    for (const { key, args } of shots) {
      if (!Entity.has(key)) faults.push(`${entity} shoots "${key}", which has no class in src/fight/effects/bullets/`)
      if (!prefabs.includes(args.prefab!))
        faults.push(`${entity} shoots ${args.prefab}, which is no prefab in src/prefabs/`)
    }
  }
  expect(faults).toEqual([])
})
