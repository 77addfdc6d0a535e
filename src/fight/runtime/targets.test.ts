import { beforeEach, describe, expect, test } from 'vitest'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { playFight, QuietRules } from '../../../tests/whole/fight'
import { entities } from './Entity'
import { NetSyncEntity } from './entity/NetSyncEntity'
import { CompareType, EntityType, FightType, PosType, SearchEntityType, SearchTargetType } from './enums'
import type { EntityArgs } from './types'

const { Player, PlayerClone, PlayerPet, Enemy, EnemyClone } = EntityType
const { All, Entity, Clone } = SearchEntityType

/** Files itself, as fighters do. */
class Fighter extends NetSyncEntity {
  override onPostEntityCreate(): void {
    stage.fight.addFighter(this)
  }
}
entities({ dan: Fighter })

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})
const add = (id: string, type: EntityType, more: EntityArgs = {}) =>
  stage.fight.spawnEntity<_FighterBase>('dan', { id, uid: id, type, attribute: { maxHp: 500 }, ...more })
const ids = (found: NetSyncEntity[]) => found.map(f => f.arguments.id).join('')

describe('who is found', () => {
  beforeEach(() => {
    add('p', Player)
    add('q', Player).killLogic()
    add('c', PlayerClone)
    add('x', PlayerPet)
    add('e', Enemy)
    add('f', EnemyClone)
  })

  test.each([
    [Player, All, SearchTargetType.Enemy, 'ef'],
    [PlayerClone, Entity, SearchTargetType.Ally, 'p'],
    [Enemy, All, SearchTargetType.Enemy, 'pc'],
    [EntityType.EnemyBullet, Clone, SearchTargetType.Enemy, 'c'],
  ])('asking as %d for %d of side %d: %s', (side, kind, relation, found) => {
    expect(ids(stage.fight.getAllTargets(side, kind, relation))).toBe(found)
  })
  test('corpses on demand', () => {
    const friends = stage.fight.getAllTargets(Player, Entity, SearchTargetType.Ally, false)
    expect(ids(friends)).toBe('pq')
  })
  test('the Six-Ears has no friend but itself', () => {
    const sixEar = add('6', Enemy, { isSixEar: true })
    expect(ids(stage.fight.getAllTargets(Enemy, All, SearchTargetType.Ally, true, sixEar))).toBe('6')
  })
  test('in the maze only monsters of the cell, but all clones', () => {
    const { fight } = stage
    fight.type = FightType.migong
    fight.addMazeEnemies('e')
    add('g', Enemy)
    const kinds = [All, Entity, Clone]
    expect(kinds.map(kind => ids(fight.getAllTargets(Player, kind)))).toEqual(['e', 'e', 'f'])
  })
})

test('the weakest: by share of hit points, or by hit points when nobody is hurt', () => {
  const { fight } = stage
  for (const [id, maxHp] of Object.entries({ a: 500, b: 300, c: 300 })) add(id, Player, { attribute: { maxHp } })
  expect(ids(fight.getWeakestTarget(Player, 2))).toBe('bc')
  fight.getPlayerByID('a')!.attribute.hp = 499
  expect(ids(fight.getWeakestTarget(Player, 2))).toBe('a')
})

test('rows are searched from the side’s own view', () => {
  const { fight } = stage
  for (const side of [Player, Enemy]) for (const z of [1, 2]) add(`${z}`, side, { z, posType: PosType.Front })
  const found = [Player, Enemy].flatMap(side =>
    [CompareType.Cloest, CompareType.Furthest].map(end => fight.getHeroByPosType(side, PosType.Front, end)!.z),
  )
  expect(found).toEqual([2, 1, 1, 2])
  expect([Player, Enemy].map(side => fight.getTopMostHero(side)!.z)).toEqual([1, 2])
})

test.each([
  [3, '', 'a'], // exactly there, and before the other
  [2.9, '', undefined],
  [9, 'ac', 'b'],
])('the closest within %d m, without "%s", is %s', (far, without, found) => {
  const candidates = [add('b', Enemy, { x: 4 }), add('a', Enemy, { z: 3 }), add('c', Enemy, { z: -3 })]
  const excluded = candidates.filter(c => without.includes(c.arguments.id!)).map(c => c.entityId)
  const closest = stage.fight.getClosestTarget({ x: 0, y: 0, z: 0 }, far, excluded, candidates)
  expect(closest?.arguments.id).toBe(found)
})

describe('the rules hear', () => {
  const heard: string[] = []
  class Listening extends QuietRules {
    override onEnemyDead = (counted = true) => void heard.push(counted ? 'kill' : 'change')
    override onAllEnemyDead = () => void heard.push('all enemies')
    override onLordDead = () => void heard.push('lord')
    override onAllPlayerDead = () => void heard.push('all heroes')
  }
  beforeEach(async () => {
    heard.length = 0
    stage = await playFight({}, Listening)
  })

  test('that all enemies are gone only after the last clone', () => {
    const [enemy, clone] = [add('e', Enemy), add('f', EnemyClone)]
    stage.fight.removeEnemy(enemy, false)
    stage.fight.removeEnemyClone(clone)
    expect(heard).toEqual(['change', 'kill', 'all enemies'])
  })
  test('of the lord first, and of the side when nobody will rise again', () => {
    const lord = add('01', Player, { posType: PosType.Lord })
    const hero = add('02', Player)
    hero.waitingAutoRevive = true
    for (const fallen of [hero, lord]) {
      fallen.killLogic()
      stage.fight.onPlayerLogicDead(fallen)
    }
    hero.waitingAutoRevive = false
    stage.fight.onPlayerLogicDead(hero)
    expect(heard).toEqual(['lord', 'all heroes'])
  })
})
