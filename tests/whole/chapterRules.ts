import { vi } from 'vitest'
import { entities } from '#fight/runtime/Entity'
import { EntityType, PosType } from '#fight/runtime/enums'
import type { FightSetup, LevelPlan, WavePlan } from '#fight/runtime/types'
import { FightLogic } from '#fight/setup/FightLogic'
import '#fight/setup/Phantasm'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { HeroState } from '#shared/player'
import { playFight } from './fight'
import { Stander, stand } from './fighter'

/** Monsters that only stand; nobody else uses this key here. */
class Dummy extends Stander {}
entities({ longWang: Dummy })

export const wave = (time = 0, amount = 1, more: Partial<WavePlan> = {}): WavePlan => ({
  time,
  amount,
  burst: 0,
  xCoordinate: [-4, 4],
  zCoordinate: [0, 0],
  key: false,
  items: [],
  monster: { id: '01', entity: 'longWang', attribute: { maxHp: 10 }, water: 0 },
  ...more,
})

export const level = (waves: WavePlan[] = [], more: Partial<LevelPlan> = {}): LevelPlan => ({
  level: 1,
  type: 1,
  boss: 0,
  key: 0,
  relic: 0,
  ad_relic: 0,
  turnplate: 0,
  barrier_item: [],
  coefficient: 1,
  waves,
  models: [],
  audios: [],
  monsterToClear: [],
  totalMonsters: waves.reduce((sum, { amount }) => sum + amount, 0),
  hasDragon: false,
  ...more,
})

/**
 * The rules of a chapter on a bare field: some levels, a lord and a hero who only stand. Offers get no view, unless
 * `views` has one.
 */
export async function playRules(levels: LevelPlan[] = [level([wave()]), level()], setup: Partial<FightSetup> = {}) {
  const stage = await playFight({ chapter: { chapter: 1, level: 0, levels }, ...setup }, FightLogic)
  const { fight } = stage
  gb.memory.refresh({
    tz_cnt: 1,
    tujian: { entry: true, list: [{ id: '01', state: 1 }], gj_ids: ['01'] },
    hero: {
      list: [{ id: '02', level: 1, skin: 0 }],
      groups: [['02', '', '', '']],
      cur_group: 0,
    } as unknown as HeroState,
  })
  const views: Record<string, (...given: any[]) => unknown> = {}
  const opened: string[] = []
  vi.spyOn(kv.ui, 'show').mockImplementation(async (_parent, _path, name: any, ...given) => {
    opened.push(name)
    return views[name] ? (views[name](...given) ?? {}) : null
  })
  const sent: string[] = []
  vi.spyOn(kv.network, 'wsCall').mockImplementation(async name => {
    sent.push(name)
    return null
  })
  vi.spyOn(kv, 'error').mockReturnValue()
  const lord = stand(EntityType.Player, { id: '01', posType: PosType.Lord })
  const hero = stand(EntityType.Player, { id: '02', posType: PosType.Front, cost: [1, 2, 3, 4, 5] })
  await stage.game.run(fight.introTime + 0.3)
  return { ...stage, rules: fight.logic, lord, hero, views, opened, sent }
}
