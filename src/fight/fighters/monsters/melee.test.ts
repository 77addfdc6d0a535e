/*
 * Tests melee monsters in a running fight that is built anew for each test. One test calls a
 * single blow directly to look at its side effect; the other lets a hero fight three monsters over
 * time and checks life, coins, energy and what he does afterwards.
 */
import { beforeEach, expect, test } from 'vitest'
import { BuffType, EntityType, PosType } from '#fight/runtime/enums'
import { modelArgs } from '#fight/setup/plan/heroes'
import { playFight } from '../../../../tests/whole/fight'
import { send, stand } from '../../../../tests/whole/fighter'
import '../heroes/HuangGai'
import './melee'

const { Player } = EntityType

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

test('the little ghost slows also whom it misses', () => {
  // Nine away from the ghost, so the blow falls short: life stays at 1000 while the slow still
  // arrives.
  const hero = stand(Player, { z: 9 })
  const ghost = send('xiaoYouLing')
  ghost.target = hero
  ghost.doNormalAttack(0)
  const [slow] = hero.buffs.get(BuffType.Slow)!
  expect([hero.attribute.hp, slow!.value, slow!.duration]).toEqual([1000, ...ghost.skillAttr(0)])
})

test('a hero holds the lane against three, and his life tells of it', async () => {
  const strong = { maxHp: 1000, atk: 60, def: 8, critical: 4, attackSpeed: 1100 }
  const weak = { maxHp: 100, atk: 30, def: 6, critical: 2, attackSpeed: 1400 }
  const lane = { id: '02', type: Player, posType: PosType.Front, speed: 8, angle: 180, z: -8 }
  const hero = stage.fight.spawnEntity<any>('huangGai', {
    ...modelArgs('hero_02'),
    prefab: '',
    ...lane,
    attribute: strong,
  })
  // They stand at x -1, 0 and 1 and at z -22, -24 and -26, so they reach the hero one after
  // another.
  for (const [i, entity] of (['xiaoKuLou', 'huoLang', 'moYing'] as const).entries())
    send(entity, { x: i - 1, z: -22 - 2 * i, coin: 5, energy: 10, attribute: { ...weak } })
  await stage.game.until(() => !stage.fight.enemies.length, 20)
  expect(hero.attribute.hp).toBeGreaterThan(500)
  expect(hero.attribute.hp).toBeLessThan(1000)
  // Three times 5 coins make 15. The three carry 30 energy together, so more than 30 shows that he
  // gains some in another way too.
  expect([stage.fight.config.coin, hero.attribute.energy > 30]).toEqual([15, true])
  await stage.game.run(1)
  expect([hero.target, hero.currentAnim, hero.speed > 0]).toEqual([null, '', true]) // on along the lane
})
