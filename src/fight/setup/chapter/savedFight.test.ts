/*
 * Checks what is kept of a fight between two levels: the saved record and the sealed payload that
 * goes with it. The first test saves, clears the field, changes the password and sees which parts
 * can still be recovered; the second looks at how a fallen hero is recorded.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { takeTotals } from '#fight/modes/chapter/plan'
import { HitParam } from '#fight/runtime/combat/hits'
import { PosType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { COIN_FACTOR, EXP_FACTOR } from '#shared/fight'
import { level, playRules, wave } from '../../../../tests/whole/chapterRules'

afterEach(() => vi.restoreAllMocks())

test('the state between two levels, and the proof of it', async () => {
  const { fight, rules, hero } = await playRules([level([wave(), wave()]), level()])
  kv.encypt.setPassword('a')
  hero.attribute.updateHp(300, false)
  hero.posType = PosType.Back // alone in the back row; his place in the tables counts
  fight.addCoin(10)
  rules.selectRelics(['35'])
  const saved = rules.saveCurrentConfig()
  expect(saved).toMatchObject({
    chapter: { chapter: 1, level: 1 },
    coin: 10,
    heroes: { back: [], lord: [{ id: '01' }] },
  })
  // Filed under front by the hero table, although `posType` says otherwise.
  expect(saved.heroes.front).toMatchObject([{ id: '02', alive: true, attribute: { hp: 300, level: 0 } }])
  const payload = JSON.parse(kv.encypt.decrypt(rules.generatePayload()))
  expect(payload).toMatchObject({
    coin: 10 * COIN_FACTOR,
    relics: [{ id: '35', owner: '' }],
    heroes: [{ id: '01' }, { id: '02' }],
  })
  // Both waves bring the same monster, so it is listed once.
  expect(payload.enemies).toMatchObject([{ id: '01', monster: true, boss: false, maxHp: 10 }])

  // at the end nobody stands there any more
  fight.clearRosters()
  // The heroes now come out of the payload sealed just before.
  expect(JSON.parse(kv.encypt.decrypt(rules.generatePayload(true))).heroes).toEqual(payload.heroes)

  // with the next log-in comes another password
  const record = { ...saved, exp: 2, payload: fight.config.payload! }
  kv.encypt.setPassword('b')
  takeTotals(record)
  expect([fight.dynamic1, fight.dynamic2]).toEqual([10 * COIN_FACTOR, 2 * EXP_FACTOR])
  // The old payload no longer opens, and the list stays empty rather than stopping the fight.
  expect(JSON.parse(kv.encypt.decrypt(rules.generatePayload(true))).heroes).toEqual([])
})

test('a hero who is about to rise again is not saved as fallen', async () => {
  const { rules, hero } = await playRules()
  const saved = () => rules.saveCurrentConfig().heroes.front[0]
  hero.attribute.level = 1
  hero.onDead(null, new HitParam())
  // The star is already paid: level 1 has become 0, with full hit points.
  expect(saved()).toMatchObject({ alive: true, attribute: { hp: 1000, level: 0 } })
  hero.revive()
  hero.waitingAutoRevive = false
  // At level 0 no star is left to pay, so this death is final.
  hero.onDead(null, new HitParam())
  expect(saved()).toMatchObject({ alive: false })
})
