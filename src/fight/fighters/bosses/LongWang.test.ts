/*
 * Plays the dragon's whole visit in a running fight: waking, roar, talk, both skills, a second
 * round and his leaving. The speech boxes are replaced by say, which notes the text in said and
 * keeps its continuation in tap, so a test decides when the talk goes on. come puts him on the
 * field; meet also answers the three opening lines, after which his first round has begun.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { EntityType, PosType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import '#logic'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { send, stand } from '../../../../tests/whole/fighter'
import type { LongWang } from './LongWang'

/** The meeting holds everybody. */
class Rules extends QuietRules {
  override isLogicPause(): boolean {
    return this.waitForDragon
  }
}

let stage: Awaited<ReturnType<typeof playFight>>
let said: string[]
let tap: () => void
beforeEach(async () => {
  stage = await playFight({}, Rules)
  said = []
  const say = async (text: string, next: () => void) => {
    said.push(text)
    tap = next
    return {}
  }
  gb.NewbieHelper = {
    ...gb.NewbieHelper,
    showNewbieText: say,
    updateNewbieContent: (text: string, _model: string, _side: number, next: () => void) => say(text, next),
    hideNewbie: async () => {},
  } as never
})

const hero = (posType: PosType, z: number, more: EntityArgs = {}) => stand(EntityType.Player, { posType, z, ...more })
const words = (...numbers: number[]) => numbers.map(n => kv.localization.getText(`longwang_text_0${n}`))

async function come(): Promise<LongWang> {
  const dragon = send<LongWang>('longWang', { z: -9, boss: true })
  await stage.game.until(() => dragon.visual, 1)
  return dragon
}
/** He wakes, and all has been said. */
async function meet(): Promise<LongWang> {
  const dragon = await come()
  for (const line of [1, 2, 3]) {
    await stage.game.until(() => said.length === line, 4)
    tap()
  }
  return dragon
}

test.each([
  // row → metres at which he wakes
  [PosType.Front, 5],
  [PosType.Back, 10],
  [PosType.Lord, 12],
])('he wakes when row %d is %d m away', async (row, way) => {
  // In the front row the hero starts at z −3.9, which is 5.1 m from the dragon at −9. The step of
  // 0.1 leaves exactly 5 m, and the limit itself already wakes him.
  const one = hero(row, -9 + way + 0.1)
  const dragon = await come()
  await stage.game.run(0.3)
  expect(dragon.roared).toBe(false)
  one.z -= 0.1
  await stage.game.run(0.1)
  expect([dragon.roared, stage.fight.logic.waitForDragon]).toEqual([true, true])
})

test('nobody can touch him before he has roared; then they talk, and go on', async () => {
  hero(PosType.Front, -5)
  const dragon = await come()
  await stage.game.run(1)
  expect([dragon.isInvincible(), said]).toEqual([true, []])
  await stage.game.until(() => said.length, 3)
  expect([dragon.isInvincible(), stage.fight.logic.waitForDragon]).toEqual([false, true])
  // No frame passes between these taps, so each answer must open the next box at once.
  for (const _ of [1, 2, 3]) tap()
  expect([said, stage.fight.logic.waitForDragon]).toEqual([words(1, 2, 3), false])
})

test.each([1, 3])('his tail comes at the same moment at speed %d, and the waterspouts after it', async speed => {
  const victim = hero(PosType.Front, -5, { attribute: { maxHp: 1e5 } })
  await meet()
  stage.fight.speed = speed
  const begin = kv.main.getClientTime()
  const moments: number[] = []
  let { hp } = victim.attribute
  await stage.game.until(() => {
    if (victim.attribute.hp !== hp) moments.push((kv.main.getClientTime() - begin) / 1000)
    hp = victim.attribute.hp
    return moments.length === 2
  }, 12)
  // Within 0.05 s at either speed, because he counts seconds of the screen and not of the fight.
  expect(moments[0]).toBeCloseTo(2.9, 1)
  expect(moments[1]).toBeGreaterThan(9)
  expect(stage.fight.logic.waitForDragon).toBe(false)
})

test('whoever outlasts him fights him again', async () => {
  const dragon = await meet()
  // The first round began inside meet, before this spy. The one call counted is therefore the next
  // round, which onSkill02 sets going when its waterspouts are over.
  const begins = vi.spyOn(dragon, 'startAction')
  await stage.game.run(17)
  expect(begins).toHaveBeenCalledTimes(1)
})

describe('when the lord has fallen', () => {
  test('he speaks once, leaves, and then the fight is lost', async () => {
    const dragon = await meet()
    const onFail = vi.spyOn(stage.fight.logic, 'onFail').mockReturnValue()
    const strikes = vi.spyOn(dragon, 'onSkill01')
    said = []
    dragon.onLevelFinished()
    dragon.onLevelFinished()
    await stage.game.run(0.8)
    tap()
    await stage.game.run(0.9)
    // After 0.9 s of the fade, quadIn has covered 0.81 of the way, which leaves an opacity of
    // about 48 of 255.
    expect([said, dragon.visual!.opacity < 100]).toEqual([words(4), true])
    await stage.game.run(1)
    tap()
    expect(onFail).not.toHaveBeenCalled()
    tap()
    expect([said, onFail.mock.calls, strikes.mock.calls]).toEqual([words(4, 5, 6), [[true]], []])
  })

  test('nothing of it reaches the next fight', async () => {
    const dragon = await meet()
    said = []
    dragon.onLevelFinished()
    // His last words are still waiting out their 0.75 s in the fight's scope, and clearing the
    // fight must drop them.
    stage.fight.clear()
    await stage.game.run(6)
    expect(said).toEqual([])
  })
})
