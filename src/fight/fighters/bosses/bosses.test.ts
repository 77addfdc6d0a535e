/*
 * Lets the bosses attack standing heroes in a running fight and checks when each hero is hurt and
 * by how much. call sends a boss whose order of attacks is given by the test, and suffer watches
 * the heroes' lives through the next attack. The later groups cover the order itself, skills that
 * are broken off, and the guard that turns harm back.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Buff } from '#fight/runtime/combat/Buff'
import { Damage, HitParam } from '#fight/runtime/combat/hits'
import type { BossKey } from '#fight/runtime/entityKeys'
import { BuffType, DamageType, EntityType, FightType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import '#logic'
import { playFight } from '../../../../tests/whole/fight'
import { type Stander, send, stand } from '../../../../tests/whole/fighter'
import type { GreatBoss } from './GreatBoss'

const { Player } = EntityType
type Place = [x: number, z: number]

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

const heroes = (...places: Place[]) => places.map(([x, z]) => stand(Player, { x, z }))

/** One who stands at the top of the lane and knows only these attacks. */
async function call(entity: BossKey, order: number[], more: EntityArgs = {}): Promise<GreatBoss & Record<string, any>> {
  const boss = send<GreatBoss>(entity, { z: -9, boss: true, ...more, attribute: { attackSpeed: 9000 } })
  // Set after sending, because the boss fills its order from the table when it is created.
  boss.execOrder = order
  boss.attackRange = 20
  // The fire points hang on the figure; without it blows would start from the boss's own place.
  await stage.game.until(() => boss.visual, 1)
  return boss
}

/** What each suffers from the attack that comes next: when (ms since it began) and how much. */
async function suffer(boss: GreatBoss, ...victims: Stander[]): Promise<[at: number, harm: number][][]> {
  // Times count from the first frame in which the attack is seen, so call this before the attack
  // begins.
  await stage.game.until(() => boss.attacking, 2)
  const begin = stage.sync.getCurrentTimeInMS()
  const blows = victims.map(() => [] as [number, number][])
  const lives = victims.map(({ attribute }) => attribute.hp)
  await stage.game.until(() => {
    const now = stage.sync.getCurrentTimeInMS() - begin
    victims.forEach(({ attribute }, i) => {
      // Compared with the frame before, so blows that land in one frame add up to a single entry.
      const harm = Math.round(lives[i]! - attribute.hp)
      if (harm) blows[i]!.push([now, harm])
      lives[i] = attribute.hp
    })
    // Watching goes on for 6 s even after the last expected blow, so that a surplus one is
    // noticed.
    return now > 6000
  }, 8)
  return blows
}

/** A step runs with the first turn that finds it due. */
const turn = (ms: number) => 66 * Math.ceil(ms / 66)

// Times are those of the steps or of a shot's arrival, before they are rounded to turns. An empty
// list is a demand too: that hero must come away unhurt.
test.each<[BossKey, entry: number, ...blows: [at: number, harm: number][][]]>([
  // entry of its order, then what one in front of it suffers, one beside, and one far ahead
  ['huoLong', 0, [[440, 100]], [], []],
  ['huoLong', 1, [[267, 150]], [[267, 150]], []],
  ['huoLong', 2, [[300, 60]], [], [[1000, 60]]],
  ['dongZhuo', 0, [[440, 100]], [], []],
  [
    'dongZhuo',
    1,
    [
      [766, 100],
      [2167, 240],
    ],
    [[766, 100]],
    [[2550, 80]],
  ],
  [
    'dongZhuo',
    2,
    [
      [2300, 60],
      [2600, 60],
      [2900, 60],
      [3200, 60],
    ],
    [],
    [],
  ],
  ['shenHaiJuRen', 0, [[440, 100]], [], []],
  ['shenHaiJuRen', 1, [[1000, 150]], [], []],
  ['shenHaiJuRen', 2, [[1110, 150]], [], [[1380, 150]]],
  ['naJia', 0, [[590, 100]], [], []],
  ['naJia', 1, [[1584, 150]], [[1584, 150]], []],
  ['xingMoWuShi', 0, [[440, 100]], [], []],
  ['xingMoWuShi', 1, [], [], []],
  ['xingMoWuShi', 2, [[2600, 150]], [[2600, 150]], []],
  ['chaLi', 0, [[440, 100]], [], []],
  ['chaLi', 2, [[2000, 100]], [[2000, 100]], []],
])('%s, attack %d', async (entity, entry, ...blows) => {
  // In the order of the lists above. From the boss at z −9 they are 2.5 m, about 3.6 m and 8 m
  // away.
  const victims = heroes([0, -6.5], [3, -7], [0, -1])
  const boss = await call(entity, [entry])
  const due = blows.map(list => list.map(([at, harm]) => [turn(at), harm]))
  expect(await suffer(boss, ...victims)).toEqual(due)
  expect([...boss.effects.keys()]).toEqual([]) // omens, trails and flames are gone
})

test('balls fly off to all sides, and each passes through everybody', async () => {
  // Two stand one behind the other in front, one at the side and one behind the boss. The second
  // in front is hurt only if the first doesn't stop the ball.
  const victims = heroes([0, -6], [0, -4], [4, -9], [0, -12])
  const boss = await call('chaLi', [1])
  const blows = await suffer(boss, ...victims)
  expect(blows.map(list => list.length > 0)).toEqual([true, true, true, true])
})

test('the flood comes down in one volley more than told, and only within its circle', async () => {
  const [inside, outside] = heroes([0, -3], [-7, 5])
  const boss = await call('naJia', [2])
  const spawn = vi.spyOn(stage.fight, 'spawnEntity')
  // aim asks the boss for its crowd, so replacing that on the instance pins the circle to the
  // first hero; the other stands more than 10 m away.
  Object.assign(boss, { crowd: () => ({ x: 0, y: 0, z: -3 }) })
  const [blows, none] = await suffer(boss, inside!, outside!)
  const drops = spawn.mock.calls.filter(([key]) => key === 'naJiaSmallBall')
  // Four volleys of four drops. How often the hero is struck depends on chance, so only the fact
  // is checked.
  expect([drops.length, blows!.length > 0, none]).toEqual([4 * 4, true, []])
})

test('a fire of one pulse ends, too', async () => {
  const [victim] = heroes([0, -6.5])
  const boss = await call('dongZhuo', [2])
  // The same attack above strikes four times, 300 ms apart. With this row only the first blow, at
  // 2300, may remain, and the fire must still be cleared away.
  boss.skillAttr = () => [12, 60, 300, 1, 0.6]
  const blows = await suffer(boss, victim!)
  expect([blows, boss.effects.size]).toEqual([[[[turn(2300), 60]]], 0])
})

test('a blow that was long in coming is as strong as when it began', async () => {
  const [victim] = heroes([0, -6.5])
  const boss = await call('xingMoWuShi', [2], { immuneStun: false })
  await stage.game.until(() => boss.attacking, 2)
  await stage.game.run(0.2)
  // Comes 0.2 s into the skill: after the strength was noted at step 0, but well before the blow
  // at 2600 ms.
  boss.attackUp(new Buff({ type: BuffType.AttackUp, value: 5, duration: 9000 }))
  await stage.game.run(3)
  // 1000 less the 150 that the star does without any buff.
  expect(victim!.attribute.hp).toBe(850)
})

describe('the order of its attacks', () => {
  const kinds = async (boss: GreatBoss, count: number) => {
    const seen: number[] = []
    const { makeAttack } = boss
    for (let i = 0; i < count; i++) {
      // Called directly with a bare timeline, so attacks are only chosen and no time has to pass.
      makeAttack.call(boss, { execTimes: [], doneTime: 1, ratio: 1 }, 0)
      seen.push(boss.attackCallbacks[0]?.type ?? 0)
    }
    return seen
  }
  // The order is 0, 0, 1, 0, 2. After three attacks a new level starts again at the first, whereas
  // the maze goes on with the fourth: 0, 2, and then round to the front.
  test.each([
    // a level that ends begins it anew, but not in the maze
    [FightType.barrier, [0, 0, 1], [0, 0, 1, 0, 2, 0]],
    [FightType.migong, [0, 0, 1], [0, 2, 0, 0, 1, 0]],
  ])('in fight %d', async (type, before, after) => {
    const boss = await call('huoLong', [0, 0, 1, 0, 2])
    stage.fight.type = type
    expect(await kinds(boss, before.length)).toEqual(before)
    boss.onLevelFinished()
    expect(await kinds(boss, after.length)).toEqual(after)
  })

  test('comes from the table', () => {
    expect(send<GreatBoss>('naJia').execOrder).toEqual([0, 1, 0, 2])
  })

  // The orders without a 0, and the empty one, matter most: even they must yield a normal attack.
  test.each([[[1, 0, 2]], [[1, 2]], [[]]])('at home %j has only normal attacks', async order => {
    const [victim] = heroes([0, -6.5])
    stage.fight.type = FightType.home
    const boss = await call('huoLong', order)
    await stage.game.until(() => boss.attacking, 2)
    expect(boss.attackCallbacks.map(({ type }) => type)).toEqual([0])
    expect(victim!.isAlive()).toBe(true)
  })
})

describe('who breaks a skill off', () => {
  const freeze = (boss: GreatBoss) => boss.freeze(new Buff({ type: BuffType.Freeze, duration: 500 }))
  // Lets the freeze take hold of a boss.
  const mortal = { immuneFreeze: false, immuneStun: false }

  // The last number is the seconds to wait, chosen so that the skill is under way: the queen has
  // let her first volley fall at 1870 ms, while the giant's omen is still filling.
  test.each<[BossKey, entry: number, after: number]>([
    ['dongZhuo', 2, 2.5],
    ['naJia', 2, 2.5],
    ['chaLi', 2, 1],
    ['shenHaiJuRen', 1, 0.5],
  ])('%s, attack %d', async (entity, entry, after) => {
    const [victim] = heroes([0, -6.5])
    const boss = await call(entity, [entry], mortal)
    await stage.game.until(() => boss.attacking, 2)
    await stage.game.run(after)
    // Makes sure there is something to clear, or the check after the freeze would prove nothing.
    expect(boss.effects.size).toBeGreaterThan(0)
    freeze(boss)
    // No frame runs after the freeze, so attack and effects have to end within the call itself.
    expect([boss.attacking, boss.effects.size]).toEqual([false, 0])
    await stage.game.run(1) // what still fell has landed
    const { hp } = victim!.attribute
    await stage.game.run(2)
    // Any further loss would come from a step that outlived the skill.
    expect([victim!.attribute.hp, boss.effects.size]).toEqual([hp, 0])
  })
})

describe('a guard', () => {
  const guard = async () => {
    const [attacker] = heroes([0, -6.5])
    const boss = await call('xingMoWuShi', [1], { immuneFreeze: false })
    // Returns with the guard just raised, so the hits that follow at once all meet it.
    await stage.game.until(() => boss['countering'], 2)
    return { attacker: attacker!, boss }
  }
  // Counts from a full life of 1000, which each fighter here starts with.
  const lost = (...fighters: { attribute: { hp: number } }[]) => fighters.map(({ attribute }) => 1000 - attribute.hp)

  test('turns half of a hit back, and the whole of what burns', async () => {
    const { attacker, boss } = await guard()
    boss.hit(new Damage(-301), DamageType.Melee, attacker, new HitParam())
    // Half of 301 is 150.5, rounded up.
    expect(lost(boss, attacker)).toEqual([0, 151])
    boss.buffHit(new Damage(-80), attacker, BuffType.Burn)
    // 151 and the whole 80 of the burn.
    expect(lost(boss, attacker)).toEqual([0, 231])
    // From here on nobody is left to take the harm: the attacker is dead, and the last tick has no
    // source. The boss must lose nothing all the same.
    attacker.killLogic()
    boss.hit(new Damage(-100), DamageType.Ranged, attacker, new HitParam())
    boss.buffHit(new Damage(-100), null)
    expect(lost(boss)).toEqual([0])
  })

  test('turns nothing back twice', async () => {
    const { boss } = await guard()
    const other = await call('xingMoWuShi', [1])
    // Raised by hand, so that both guards stand at the same moment.
    Object.assign(other, { countering: true })
    boss.hit(new Damage(-100), DamageType.Melee, other, new HitParam())
    // His own poison has nobody else to go to, and must vanish instead of coming back to him.
    boss.buffHit(new Damage(-80), boss, BuffType.Poison)
    expect(lost(boss, other)).toEqual([0, 0])
  })

  test.each<[string, (boss: GreatBoss) => void]>([
    ['frozen', boss => boss.freeze(new Buff({ type: BuffType.Freeze, duration: 500 }))],
    ['at the end of the level', boss => boss.onLevelFinished()],
  ])('falls when he is %s', async (_, end) => {
    const { attacker, boss } = await guard()
    // The hit follows in the same moment, so the guard must fall within this call and not a turn
    // later.
    end(boss)
    boss.hit(new Damage(-100), DamageType.Melee, attacker, new HitParam())
    // The full 100 reaches him, and nothing goes back.
    expect(lost(boss, attacker)).toEqual([100, 0])
  })
})
