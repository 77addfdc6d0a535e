import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { EntityType, FightType } from '#fight/runtime/enums'
import { gb } from '#game/gb'
import { level, playRules, wave } from '../../../../tests/whole/chapterRules'
import { stand } from '../../../../tests/whole/fighter'

let stage: Awaited<ReturnType<typeof playRules>>
beforeEach(async () => {
  stage = await playRules([level([wave(0, 1, { time: 1e9 })]), level()], { water: 20 })
  stage.fight.config.water = 20
})
afterEach(() => vi.restoreAllMocks())

const hold = (...ids: string[]) => stage.fight.config.relics.push(...ids.map(id => ({ id, owner: '' })))
const there = { x: 0, y: 0, z: -5 }

test('some water more for every so much, and none for that', () => {
  const { rules, fight } = stage
  const { extraWater } = gb.Database.relic // 1 for every 10
  hold(extraWater, extraWater)
  for (const amount of [9, 16]) rules.addWater(amount)
  expect([fight.config.water, rules.waterCounter]).toEqual([20 + 25 + 4, 5])
})

test.each([
  // stars, on their way, fallen → cost
  [0, 0, false, 1],
  [2, 1, false, 4],
  [2, 0, true, 2],
  [0, 0, true, 1],
  [5, 1, false, 5],
])('with %d stars, %d on the way, fallen %s, a card costs %d', (stars, onTheWay, fallen, cost) => {
  const { rules, fight, hero } = stage
  hero.attribute.level = stars
  vi.spyOn(rules, 'getPhantasmDeltaLevel').mockReturnValue(onTheWay)
  if (fallen) hero.killLogic()
  rules.createHeroPhantasm('02', there)
  expect(fight.config.water).toBe(20 - cost)
})

describe('with the relic, two stars come at once', () => {
  const levels = () => stage.fight.phantasms.map(phantasm => phantasm.arguments.levelDelta)
  beforeEach(() => hold(gb.Database.relic.extraLevelUp)) // chances 0.1, 0.2, 0.3, 0.5, 1
  test('the likelier the longer it took', () => {
    const { rules, fight, game } = stage
    game.dice(0.1, 0.2, 0.29)
    for (let i = 0; i < 3; i++) rules.createHeroPhantasm('02', there)
    expect([levels(), fight.config.levelUpTimes]).toEqual([[1, 1, 2], 0])
  })
  test('but not to raise the fallen', () => {
    const { rules, hero, game } = stage
    hero.killLogic()
    game.dice(0, 0)
    for (let i = 0; i < 2; i++) rules.createHeroPhantasm('02', there)
    expect(levels()).toEqual([1, 2])
  })
})

describe('a phantom', () => {
  const send = () => {
    stage.rules.createHeroPhantasm('02', { x: 0, y: 0, z: -6 })
    return stage.fight.phantasms[0]!
  }
  beforeEach(() => {
    stage.hero.arguments.speed = 10
  })
  test('waits, walks to its hero and gives him a star', async () => {
    const { game, hero, fight } = stage
    const phantasm = send()
    await game.run(0.4)
    expect(phantasm.z).toBe(-6)
    await game.run(0.4)
    expect([phantasm.z > -6, hero.attribute.level]).toEqual([true, 0])
    await game.run(1)
    expect([hero.attribute.level, fight.phantasms]).toEqual([1, []])
  })
  test('raises a fallen one where it stands', async () => {
    const { game, hero } = stage
    hero.killLogic()
    send()
    await game.run(0.8)
    expect([hero.isAlive(), hero.z, hero.attribute.level]).toEqual([true, -6, 0])
  })
  test.each([
    ['on its way', 0.7],
    ['that still waits', 0.1],
  ])('%s arrives at once when the level is over', async (_, seconds) => {
    const { game, hero, rules } = stage
    send()
    await game.run(seconds)
    rules.levelFinishing = true
    await game.run(0.1)
    expect(hero.attribute.level).toBe(1)
  })
  test('goes with a hero who is gone', async () => {
    const { game, fight } = stage
    send().target = null
    await game.run(0.1)
    expect(fight.phantasms).toEqual([])
  })
})

test('the lord’s skill costs less with a relic, and nothing in other fights', () => {
  const { rules, fight } = stage
  const { junshi_skill, relic } = gb.Database
  gb.memory.junshiData.skills = [{ id: '1', level: 1, cnt: 0 }]
  const spawn = vi.spyOn(fight, 'spawnEntity').mockReturnValue(stand(EntityType.PlayerBullet) as never)
  hold(relic.reduceWaterForLordSkill, relic.reduceWaterForLordSkill)
  rules.spawnLordSkill('1', there)
  const cost = junshi_skill.getCost('1') - relic.getAttr(relic.reduceWaterForLordSkill)
  expect([rules.getSkillCost('1'), fight.config.water]).toEqual([cost, 20 - cost])
  fight.type = FightType.migong
  rules.spawnLordSkill('1', there)
  rules.spawnLordSkill('3', there) // not learned
  expect([spawn.mock.calls.length, fight.config.water]).toEqual([2, 20 - cost])
})
