import { beforeEach, expect, test } from 'vitest'
import { entities } from '#fight/runtime/Entity'
import { FightType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { HeroState } from '#shared/player'
import { playFight } from '../../../../tests/whole/fight'
import { Stander } from '../../../../tests/whole/fighter'
import { FightHomeLogic } from './FightHomeLogic'

entities({ longWang: Stander, huangGai: Stander, xuShu: Stander, guanyinping: Stander, lvBu: Stander })

const points = [100, 250, 500, 650].map((x, i) => ({ x, y: 900 + 50 * i, z: 0 }))
const form = (...ids: string[]) =>
  gb.memory.refresh({
    hero: { list: ids.map(id => ({ id, level: 1, skin: 0 })), groups: [ids], cur_group: 0 } as unknown as HeroState,
  })
const monster = (id: string) => ({ id, entity: 'longWang' as const, attribute: { maxHp: 1 }, hitsToDie: 2 })

/** Behind a chapter tab. */
class AtHome extends FightHomeLogic {
  override init(): void {
    Object.assign(kv.custom, { pageChallenge: { getHeroAnchors: () => points, getMonsterAnchors: () => points } })
    form()
  }
}

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight({ type: FightType.home, calculatedMonsters: ['01', '02', '03'].map(monster) }, AtHome)
})

test('monsters come one a second, in turn, while there is room', async () => {
  const { game, fight } = stage
  const ids = () => fight.enemies.map(enemy => enemy.arguments.id).join(' ')
  while (fight.enemies.length < 4) await game.run(0.1)
  expect(ids()).toBe('01 02 03 01')
  await game.run(20)
  expect(fight.enemies).toHaveLength(10)
  void fight.enemies[0]!.kill()
  fight.removeEnemy(fight.enemies[0]!)
  await game.run(1.6)
  expect(fight.enemies).toHaveLength(10)
})

test('another formation takes the field, the same one stays', async () => {
  const { game, fight } = stage
  const places = () => fight.players.map(({ arguments: { id }, x }) => [id, Math.round(x)])
  form('02', '04')
  fight.logic.updateHomeFightHeroes()
  const [first] = fight.players
  expect(places()).toEqual([
    ['02', -5],
    ['04', -2],
  ])
  form('04', '02')
  fight.logic.updateHomeFightHeroes()
  expect(fight.players[0]).toBe(first)
  form('04')
  fight.logic.updateHomeFightHeroes()
  expect(places()).toEqual([['04', -5]])
  form('03', '02')
  fight.logic.updateHomeFightHeroes()
  expect(places()).toEqual([
    ['02', -5],
    ['03', -2],
  ])
  expect(first!.isAlive()).toBe(false)
  form()
  fight.logic.updateHomeFightHeroes()
  expect(places()).toEqual([])
  await game.run(0.1) // their pictures are on the way
})

test('a hero whose skin has been changed comes in the new one', async () => {
  const { game, fight } = stage
  form('15')
  fight.logic.updateHomeFightHeroes()
  gb.memory.findHeroInfo('15')!.skin = 1
  fight.logic.updateHomeFightHeroes()
  expect(fight.players.map(({ arguments: { skin } }) => skin)).toEqual([1])
  await game.run(0.1)
})
