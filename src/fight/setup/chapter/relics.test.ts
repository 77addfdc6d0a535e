/*
 * Tests relics on a small stage with one lord and one hero: which are offered, who becomes a god,
 * and what happens to hit points, water, stars and effects when some are taken. The tests go
 * through the rules object, so that its methods call each other as in a fight, and then read the
 * held relics and the fighters' attributes.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { EntityType, PosType } from '#fight/runtime/enums'
import { gb } from '#game/gb'
import { level, playRules } from '../../../../tests/whole/chapterRules'
import { stand } from '../../../../tests/whole/fighter'

let stage: Awaited<ReturnType<typeof playRules>>
// Taking a relic adds to the fight's own list, so every test needs a fresh stage.
beforeEach(async () => {
  stage = await playRules([level([], { type: 1 })])
})
afterEach(() => vi.restoreAllMocks())

/**
 * A function, since `stage` is replaced before each test.
 */
const held = () => stage.fight.config.relics

test('only what the player can use is offered, and no more of it than he may hold', () => {
  const { rules } = stage
  const { relic } = gb.Database
  const all = relic.getAll()
  const ofOthers = all.filter(({ type, hero_id }) => type === '1' && hero_id !== '02').map(({ id }) => id)
  const full = all.filter(({ type, pool, max }) => type === '4' && pool.includes(5) && max === 1).map(({ id }) => id)
  // Each of these may be held once, so a single entry already uses it up.
  held().push(...full.map(id => ({ id, owner: '' })))
  // Offers go by the fighters on the field; emptying the groups in memory must not take away the
  // relics of hero 02.
  gb.memory.heroData.groups = [['', '', '', '']] // changed since the fight began
  // The draw is random: 60 rounds of three make it very unlikely that a forbidden relic slips by
  // unseen.
  const offered = new Set(Array.from({ length: 60 }, () => rules.selectRelicsByType(5)).flat())
  expect([...ofOthers, ...full].filter(id => offered.has(id))).toEqual([])
  expect(offered).toContain(all.find(({ hero_id }) => hero_id === '02')!.id)
  // Pool 3 gives two: the heal package and one that is drawn.
  expect([1, 2, 3, 4, 5].map(pool => rules.selectRelicsByType(pool).length)).toEqual([3, 1, 2, 1, 3])
  expect(rules.selectRelicsByType(3)[0]).toBe(relic.healPackage)
})

test('who pays with hit points gets something else', () => {
  const sold = new Set(Array.from({ length: 60 }, () => stage.rules.selectRelicsByType(4)).flat())
  expect([...sold].map(id => Object.keys(gb.Database.relic.getAttr(id)))).not.toContainEqual(['maxHp'])
})

test('more hit points leave everybody his share of them', () => {
  const { rules, hero, lord } = stage
  // 500 of 1000 is a share of 0.5, so the new maximum of 1200 leaves 600; the lord was full and
  // stays full.
  hero.attribute.updateHp(500, false)
  rules.selectRelics(['36']) // +20 %
  expect([hero, lord].map(({ attribute }) => [attribute.hp, attribute.maxHp])).toEqual([
    [600, 1200],
    [1200, 1200],
  ])
})

describe('a god', () => {
  test('is drawn among the heroes, the living first; and nobody is one twice', () => {
    const { rules, hero, fight } = stage
    const fallen = stand(EntityType.Player, { id: '03', posType: PosType.Back })
    fallen.killLogic()
    // The third call finds no hero without the relic: it answers null and adds nothing to the held
    // ones.
    const gods = [1, 2, 3].map(() => rules.selectRelics(['101']))
    expect(gods).toEqual([hero, fallen, null])
    expect(held().map(({ owner }) => owner)).toEqual(['02', '03'])
    // The lord stands first among the players and is never drawn.
    expect(fight.players.map(player => rules.getGodRelicByHero(player.arguments.id!, player))).toEqual([
      false,
      true,
      true,
    ])
  })
  test('is told apart from an enemy with the same name', () => {
    const { rules } = stage
    rules.selectRelics(['101'])
    expect(rules.getGodRelicByHero('02', stand(EntityType.Enemy, { id: '02' }))).toBe(false)
  })
})

test('some work at once', () => {
  const { rules, hero, fight } = stage
  const { relic } = gb.Database
  const { water } = fight.config
  hero.attribute.updateHp(100, false)
  // The order matters: the level-up comes before the heal, so the hero must end above what the old
  // maximum of 1000 would give.
  rules.selectRelics([relic.addWater, relic.levelUp, relic.healPackage])
  expect(fight.config.water).toBe(water + relic.getAttr(relic.addWater))
  expect(hero.attribute.level).toBe(1)
  expect(hero.attribute.hp).toBeGreaterThan(100 + 1000 * relic.getAttr(relic.healPackage))
})

test('whoever takes several lights up once', () => {
  const { rules, fight } = stage
  const show = vi.spyOn(fight.presentation, 'showCommonEffectV2').mockReturnValue()
  // Three relics, two fighters, two effects: one for each fighter, not one for each relic.
  rules.selectRelics(['35', '36', '102'])
  expect(show.mock.calls.map(([param]) => param.prefab)).toEqual(Array(2).fill('Fight/Effects/Common/LevelUp'))
})
