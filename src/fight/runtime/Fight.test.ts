/*
 * Checks the frame loop of `Fight`: turns, early ends, pauses, timed events, speed reports and
 * yields. Each test starts from a fresh fight and moves it by calling `update` with seconds, so
 * its clock advances only by what is passed in.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import '#fight/modes/arena/mode'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playFight, QuietRules } from '../../../tests/whole/fight'
import { FightType } from './enums'

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

test('the rules move once a turn, however short the frames are', () => {
  const { fight } = stage
  const update = vi.spyOn(fight.logic, 'update')
  // Several calls see the same frame number, and `_recentlyTurnFrame` lets only the first of them
  // move the rules. 330 ms are 15 steps of 22 ms, hence 5 turns of three steps.
  for (let i = 0; i < 66; i++) fight.update(0.005)
  expect(update).toHaveBeenCalledTimes(5) // 330 ms
})

test('rules that end the fight end its frame', () => {
  const { fight, sync } = stage
  const onUpdate = vi.spyOn(fight.view!, 'onUpdate')
  // `scope.over` is checked right after the rules, so neither view, frame count nor clock moves.
  fight.logic.update = () => void fight.end(false, true, false)
  fight.update(0.022)
  expect([onUpdate.mock.calls.length, sync.getCurrentFrame(), fight.elapseTime]).toEqual([0, 0, 0])
})

describe('a pause', () => {
  test('with an end is over in the frame that uses it up; the fight moves in the next one', () => {
    const { fight } = stage
    const heard: string[] = []
    for (const event of ['onPause', 'onResume']) kv.event.on(event, () => heard.push(event))
    fight.pauseForTime(0.35)
    // 0.35 − 0.2 leaves 0.15; the second 0.2 brings it to −0.05 and resumes. The surplus 0.05 s
    // isn't given to the fight, so its clock still reads 0.
    for (let i = 0; i < 2; i++) fight.update(0.2)
    expect([fight.pausing, fight.elapseTime, heard]).toEqual([false, 0, ['onPause', 'onResume']])
    fight.update(0.2)
    expect(fight.elapseTime).toBe(0.2)
  })

  test('holds what is due on the level’s clock', () => {
    const { fight } = stage
    const action = vi.fn(() => fight.addTimeEvent(0, action))
    fight.addTimeEvent(0.1, action)
    fight.pause()
    fight.update(1)
    expect(action).not.toHaveBeenCalled()
    fight.resume()
    // The clock reaches 0.15, past 0.1. The action then adds an event due at 0.15, which the next
    // update passes at 0.16.
    fight.update(0.15)
    expect(action).toHaveBeenCalledTimes(1) // what it adds has to wait for the next frame
    fight.update(0.01)
    expect(action).toHaveBeenCalledTimes(2)
  })
})

test.each([
  [FightType.barrier, []],
  [FightType.arena, [{ type: 3, speed_up: false }]],
])('a speed change in a fight of type %d reports %j', async (type, reports) => {
  const { fight } = stage
  const call = vi.spyOn(kv.network, 'wsCall').mockResolvedValue(null)
  // Setting the type drops the cached mode, so `changeSpeed` asks the one under test.
  fight.type = type
  fight.changeSpeed(1)
  expect(call.mock.calls.map(([, ask]) => ask)).toEqual(reports)
  expect(fight.config.speedUp.speed).toBe(1)
})

test('relics and runes raise what a fight yields; the shadow totals follow', async () => {
  class Rich extends QuietRules {
    /**
     * Two relics at 0.1 each turn 10 coins into 12; the rune's 0.5 turns 10 experience into 15.
     */
    override getRelicCount = (id: string) => (id === '110' ? 2 : 0)
  }
  const { fight } = await playFight({}, Rich)
  vi.spyOn(gb.Database.relic, 'getAttr').mockReturnValue(0.1 as never)
  vi.spyOn(gb.memory, 'getAllRuneAttrs').mockReturnValue({ 17: 0.5 })
  fight.addCoin(10)
  fight.addExp(10)
  expect([fight.config.coin, fight.config.exp]).toEqual([12, 15])
  expect(fight.dynamic1 / 12).toBeCloseTo(1.37)
  expect(fight.dynamic2 / 15).toBeCloseTo(2.13)
})
