import { expect, test } from 'vitest'
import { entities } from '#fight/runtime/Entity'
import { FightType } from '#fight/runtime/enums'
import type { LevelPlan } from '#fight/runtime/types'
import { gb } from '#game/gb'
import { playFight } from '../../../tests/whole/fight'
import { Stander } from '../../../tests/whole/fighter'
import { FightShangJinLogic } from './bounty/FightShangJinLogic'
import './bounty/mode'

entities({ longWang: Stander })

const wave = (time: number, amount: number) => ({
  time,
  amount,
  xCoordinate: [0, 0],
  zCoordinate: [0, 0],
  monster: { id: '01', entity: 'longWang', attribute: { maxHp: 1 } },
})

test('while the field is full no wave comes, and the clock goes at half its pace', async () => {
  const most = 20
  const waves = [wave(0, most), wave(3000, 1)]
  const calculatedLevel = { level: 1, waves } as unknown as LevelPlan
  const chapter = { chapter: 'shangjin', level: 1, levels: [], calculatedLevel }
  const { game, fight } = await playFight({ type: FightType.shangjin, chapter }, FightShangJinLogic)
  const rules = fight.logic as FightShangJinLogic
  await game.until(() => fight.enemies.length === most, 3)
  expect(gb.Database.fight_config.getShangJinMonsterLimit()).toBe(most)

  const pace = async () => {
    const before = rules.elapseTime
    await game.run(2)
    return (rules.elapseTime - before) / 2000
  }
  expect(await pace()).toBeCloseTo(1, 1)
  expect(fight.enemies).toHaveLength(most)
  fight.removeEnemy(fight.enemies[0]!)
  expect(await pace()).toBeGreaterThan(1.1)
  expect([fight.enemies.length, rules.allEnemySpawned]).toEqual([most, true])
})
