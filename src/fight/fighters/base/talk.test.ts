/*
 * Tests the talk that stops the fight, driven through a fighter created as the six-eared copy. The
 * first test swaps the guide helper for a stub that collects texts and tap callbacks, so the test
 * itself plays the finger. The others use the stage's own helper and check that the pause ends
 * when the guide can't open or is taken away.
 */
import { beforeEach, expect, test } from 'vitest'
import { EntityType } from '#fight/runtime/enums'
import { gb } from '#game/gb'
import { playFight } from '../../../../tests/whole/fight'
import { put } from '../../../../tests/whole/fighter'
import { _FighterBase } from '../_FighterBase'

let stage: Awaited<ReturnType<typeof playFight>>
let copy: _FighterBase
beforeEach(async () => {
  stage = await playFight()
  copy = put(new _FighterBase(), EntityType.Enemy, { isSixEar: true, id: '03' })
})

test('the heroes talk while the fight stands still; each line takes one tap', async () => {
  const said: string[] = []
  const taps: (() => void)[] = []
  const told: number[] = []
  const say = (text: string, tap: () => void) => {
    said.push(text)
    taps.push(tap)
    // The result must be truthy: converse takes a falsy one as a guide that didn't open and closes
    // the talk at once.
    return Promise.resolve({})
  }
  gb.NewbieHelper = {
    ...gb.NewbieHelper,
    showNewbieAt3DPos: (_at: unknown, _hole: unknown, text: string, _m: string, _s: number, next: () => void) =>
      say(text, next),
    updateNewbieContent: (text: string, _m: string, _s: number, next: () => void) => say(text, next),
    hideNewbie: () => Promise.resolve(said.push('hidden')),
  } as never
  gb.MiscHelper = { ...gb.MiscHelper, markUnlockSysPoped: (kind: number) => told.push(kind) } as never

  copy.showSixEarInGuide()
  await Promise.resolve()
  taps[0]!()
  taps[0]!() // a finger that trembles
  expect([said.length, stage.fight.pausing]).toEqual([2, true])
  taps[1]!()
  taps[2]!()
  // Four entries are three spoken lines and the 'hidden' that closing the talk adds.
  expect([said.length, said[0]!.includes('徐庶'), said.at(-1)]).toEqual([4, true, 'hidden'])
  expect([stage.fight.pausing, told]).toEqual([false, [8]])
})

test('when nobody can speak, the fight goes on', async () => {
  stage.game.broken('Home/Popup/Newbie')
  copy.showSixEarInGuide()
  await stage.game.run(0.1)
  expect(stage.fight.pausing).toBe(false)
})

test('when something else takes the guide away, the fight goes on', async () => {
  copy.showSixEarInGuide()
  await stage.game.run(0.1)
  expect(stage.fight.pausing).toBe(true)
  // No tap has come, so lines are left and the callback given to afterNewbie ends the talk.
  void gb.NewbieHelper.hideNewbie()
  await stage.game.run(0.1)
  expect(stage.fight.pausing).toBe(false)
})
