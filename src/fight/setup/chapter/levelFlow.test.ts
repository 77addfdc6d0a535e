import { afterEach, describe, expect, test, vi } from 'vitest'
import { HitParam } from '#fight/runtime/combat/hits'
import { EntityType } from '#fight/runtime/enums'
import type { PetInFight, SetupHero } from '#fight/runtime/types'
import { gb } from '#game/gb'
import { level, playRules, wave } from '../../../../tests/whole/chapterRules'
import { stand } from '../../../../tests/whole/fighter'

afterEach(() => vi.restoreAllMocks())

const falls = (fighter: { onDead(killer: null, param: HitParam): void }) => fighter.onDead(null, new HitParam())

const hero = (id: string, entity: string) => ({ id, entity, alive: true, attribute: { maxHp: 10 } })

test('a fight begins without the hero who can’t come, and without pets that don’t fight', async () => {
  const pet = { id: '1', uid: 'p', level: 1, grade: 3, subGrade: 0, pos: 0 }
  const front = [hero('03', 'nobody'), hero('04', 'longWang')] as unknown as SetupHero[]
  const heroes = { front, back: [], lord: [], models: [], audios: [] }
  const { game, fight } = await playRules([level()], { heroes, player: { pets: [pet as unknown as PetInFight] } })
  expect(fight.players.map(({ arguments: { id } }) => id)).toEqual(['04', '01', '02'])
  expect(game.errors()).toHaveLength(1)
})

test('an empty field is soon filled again', async () => {
  const { game, fight, rules } = await playRules([level([wave(), wave(60_000)])])
  falls(fight.enemies[0]!)
  await game.run(gb.Database.fight_config.getMaxEmptyTime() / 1000 + 0.3)
  expect([rules.allEnemySpawned, fight.enemies.length]).toEqual([true, 1])
})

test('a level without monsters ends by itself', async () => {
  const { game, fight, sent } = await playRules([level(), level()])
  await game.run(1)
  expect([fight.logic.autoMoving, sent]).toEqual([true, ['fight_stage_save']])
})

describe('the lord and the last enemy fall by one blow', () => {
  test.each([
    ['he first', true],
    ['the enemy first', false],
  ])('%s: nothing is won until he rises', async (_, isFirst) => {
    const { game, fight, rules, lord, opened, views } = await playRules([level([wave()])])
    views['ReviveView'] = () => {}
    const end = vi.spyOn(fight, 'end')
    const [last] = fight.enemies
    for (const fighter of isFirst ? [lord, last!] : [last!, lord]) falls(fighter)
    await game.run(5)
    expect([opened, end.mock.calls]).toEqual([['ReviveView'], []])
    rules.revive()
    rules.revive() // a second tap
    await game.run(2)
    expect([fight.config.revive, end.mock.calls]).toEqual([1, [[true, true]]])
  })
})

test('in a fight that goes on, a revival gives back all stars that a hero ever had, and one more', async () => {
  const heroes = {
    front: [hero('04', 'longWang')] as unknown as SetupHero[],
    back: [],
    lord: [],
    models: [],
    audios: [],
  }
  const task_data = { max_stars: { '04': 3 }, kill_monster: 0, use_hero_skill: 0, use_junshi_skill: 0 }
  const { fight, rules, lord } = await playRules([level([wave()])], { heroes, task_data })
  falls(lord)
  rules.revive()
  expect(fight.getPlayerByID('04')!.attribute.level).toBe(4)
})

test('without a view to revive him, the level is lost', async () => {
  const { game, fight, lord, opened } = await playRules()
  const end = vi.spyOn(fight, 'end').mockResolvedValue()
  falls(lord)
  await game.run(2)
  expect([opened, end.mock.calls]).toEqual([['ReviveView'], [[false, true, true, false]]])
})

test('the level waits for the show of every boss, and for the key that the last one drops', async () => {
  const { game, fight, rules } = await playRules([level([wave()])])
  const end = vi.spyOn(fight, 'end').mockResolvedValue()
  rules.setBoss()
  rules.setBoss()
  falls(fight.enemies[0]!)
  rules.setBossEffectDone()
  await game.run(3)
  fight.config.treasure.keys = 2
  rules.gotKey({ x: 0, y: 0, z: 0 })
  rules.setBossEffectDone()
  await game.run(3)
  expect(end).not.toHaveBeenCalled()
  rules.onTreasureClose()
  expect([end.mock.calls, fight.config.treasure]).toEqual([[[true, true]], { remain: 0, keys: 3, closed: true }])
})

test('a treasure that never opens holds nobody up for long, an open one does', async () => {
  const { game, fight, rules, lord } = await playRules()
  fight.config.treasure.keys = 2
  rules.gotKey({ x: 0, y: 0, z: 0 })
  falls(lord)
  fight.pause()
  await game.run(30)
  expect(rules.waitingForTreasureOpen).toBe(true)
  fight.resume()
  await game.run(18)
  expect(fight.fighting).toBe(false)
})

describe('the next level can’t be loaded', () => {
  const failing = async () => {
    const stage = await playRules([level(), level()])
    const load = vi.spyOn(gb.FightLoading.inst, 'doLoadUpcomingLevel').mockResolvedValue('加载模型出错')
    const end = vi.spyOn(stage.fight, 'end').mockResolvedValue()
    return { ...stage, load, end }
  }
  test('the player tries again, and leaves with what he has', async () => {
    const { game, views, load, end } = await failing()
    const choices = [1, 0]
    views['Dialog'] = ({ onButton }) => onButton(choices.shift())
    await game.run(6)
    expect([load.mock.calls.length, end.mock.calls]).toEqual([2, [[false, true, true, false]]])
  })
  test('he can’t even be asked: the fight ends', async () => {
    const { game, end } = await failing()
    await game.run(6)
    expect(end).toHaveBeenCalledOnce()
  })
})

test('offers of a fight that is over change nothing, and close with it', async () => {
  const { game, fight, views, opened } = await playRules([level([wave()], { relic: 1 }), level()])
  let answer = (_: string[]) => {}
  views['RelicView'] = (_, done) => {
    answer = done
  }
  falls(fight.enemies[0]!)
  await game.run(1)
  expect(opened).toEqual(['RelicView'])
  fight.endForDingHao()
  answer(['35'])
  await game.run(6)
  expect([fight.config.relics, fight.logic.openViews.size]).toEqual([[], 0])
})

test('a fight that was ended while its last question was on the way does not end the next one', async () => {
  const { game, fight, lord, views } = await playRules([level([wave(0, 1)])])
  let show = () => {}
  views['ReviveView'] = () => new Promise<void>(resolve => void (show = resolve))
  falls(lord)
  await game.run(1)
  fight.endForDingHao()
  fight.init(fight.config, fight.view)
  fight.begin()
  show()
  await game.run(0.1)
  expect(fight.fighting).toBe(true)
})

test('a full field stops the clock of the waves', async () => {
  const { game, fight, rules } = await playRules([level([wave(), wave(5000)])])
  const limit = gb.Database.fight_config.getMonsterLimit()
  while (fight.enemies.length < limit) stand(EntityType.Enemy)
  const time = rules.elapseTime
  await game.run(6)
  expect([rules.elapseTime, rules.wave]).toEqual([time, 1])
  falls(fight.enemies[0]!)
  await game.run(6)
  expect(rules.wave).toBe(2)
})
