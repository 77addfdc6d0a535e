/*
 * Casts skill objects in a running fight and compares the harm that standing foes take. cast
 * spawns an object from a skill array and a radius; suffer then runs the game and notes each loss
 * of hp, foe by foe. Harm shows as a hundredfold of the multiple, so 2.5 gives 250. Stage and
 * owner are made anew before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { EntityType } from '#fight/runtime/enums'
import { hGridToMeter, hGridToSpeed } from '#fight/runtime/field/grid'
import type { EntityArgs } from '#fight/runtime/types'
import { KvAudioSource } from '#framework/audio/KvAudioSource'
import { kv } from '#framework/kv'
import { playFight } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'
import './GuanYinpingBlackHole'
import './SanZangHand'
import './SiMaYiSword'
import './XuShuStone'
import './ZhouYuSkill'
import './ZhouYuSkill02'
import './ZhuBaJieSkill02'
import './ZhuGeLiangStone'

const { Player, Enemy, PlayerBullet } = EntityType
const BODY = 0.5 // m

let stage: Awaited<ReturnType<typeof playFight>>
let owner: Stander
beforeEach(async () => {
  stage = await playFight()
  owner = stand(Player)
})

/**
 * more is spread last, so a test can replace any default, such as the angle of 180.
 */
const cast = (key: EntityKey, skill: number[], radius: number, more: EntityArgs) =>
  fight.spawnEntity(key, {
    type: PlayerBullet,
    owner,
    skill,
    radius,
    colliders: Collider.getBulletColliderConfig(radius),
    angle: 180,
    attackTypes: [1],
    ...more,
  })

/** What each of them suffers within some seconds, blow by blow: the moments in ms and the harm. */
async function suffer(seconds: number, ...fighters: Stander[]) {
  const blows = fighters.map(() => [] as [at: number, harm: number][])
  const begin = stage.sync.getCurrentTimeInMS()
  const lives = fighters.map(({ attribute }) => attribute.hp)
  await stage.game.until(() => {
    const now = stage.sync.getCurrentTimeInMS() - begin
    fighters.forEach(({ attribute }, i) => {
      // Harm is the loss since the last look, so two blows between looks would count as one.
      if (attribute.hp !== lives[i]) blows[i]!.push([now, lives[i]! - attribute.hp])
      lives[i] = attribute.hp
    })
    return now >= seconds * 1000
  }, 3 * seconds)
  return blows
}

const harms = (blows: [at: number, harm: number][]) => blows.map(([, harm]) => harm)

test('a stone from the sky hits its spot after a second', async () => {
  const radius = hGridToMeter(4)
  // The far foe's centre lies BODY beyond the rim of the circle, where the blow must not reach.
  const [near, far] = [stand(Enemy, { z: -5 }), stand(Enemy, { z: -5 - radius - BODY })]
  cast('zhuGeLiangStone', [10, 2, 4, 2], radius, { z: -5, centerRadius: 2 })
  const [blows, none] = await suffer(2, near, far)
  // Precision -2 allows less than 50 ms either way around 1056. The harm comes from skill[3], a
  // multiple of 2.
  expect(blows).toEqual([[expect.closeTo(1056, -2), 200]])
  expect(none).toEqual([])
})

test('a fight that speeds up brings its stone down at once, and moves it no more', async () => {
  const effects = 'Fight/Effects/Hero/ZhuGeLiang/ZhuGeLiangStone'
  const fallen = cast('zhuGeLiangStone', [10, 2, 4, 2], 2, { z: -5, centerRadius: 2, prefab: effects })
  await stage.game.run(0.3)
  const picture = fallen.visual!
  // About 700 ms of the fall are left, some 233 ms at this speed, while the tween was timed for
  // the old one. So the clock has to land the stone.
  fight.speed = 3
  await stage.game.until(() => !fallen.isAlive(), 0.5)
  const bursts = fight.presentation.fightArea.children.filter(({ name }) => name === 'ZhuGeLiangStoneExp')
  expect([bursts.length, picture.y]).toEqual([1, 0])
  // Lasts past the end of the tween as first timed: one that still ran would move the parked
  // picture.
  await stage.game.run(0.5)
  expect(picture.y).toBe(-10000) // it waits for the next one
})

test('a boulder crushes those on whom it falls, then burns all that it rolls over', async () => {
  const radius = hGridToMeter(4)
  const foes = [0, 2.5, 6].map(way => stand(Enemy, { z: -5 - way }))
  // 2.5 is the multiple of the landing, 0.6 that of each burn, and 300 the ms between burns.
  const skill = [20, 4, 2.5, 6, 12, 300, 0.6]
  cast('xuShuStone', skill, radius, { z: -5, speed: 6, duration: 2000 })
  const blows = await suffer(3, ...foes)
  expect(blows.map(harms)).toEqual([
    [250, 60, 60],
    [60, 60, 60, 60, 60],
    [60, 60],
  ])
  expect(blows[0]![0]![0]).toBeCloseTo(352, -2)
})

test('a boulder whose first blow ends the level is not heard any more', async () => {
  kv.audio.setEffectOn(true)
  const path = 'Audio/Fight/roll'
  owner.audioPath = () => path
  // With 1 hp the landing blow kills, and onDead ends the level from within that strike, after the
  // rolling sound has been started.
  const foe = stand(Enemy, { z: -5, attribute: { hp: 1 } })
  foe.onDead = () => fight.onLevelFinished()
  const boulder = cast('xuShuStone', [20, 4, 2.5, 6, 12, 300, 0.6], 1, { z: -5, speed: 6, duration: 2000 })
  await stage.game.until(() => !boulder.isAlive(), 1)
  await stage.game.run(0.1)
  const looping = kv.main.node.all(KvAudioSource).filter(({ playing, loop }) => playing && loop)
  expect(looping).toEqual([])
})

test('a black hole draws them in and bursts', async () => {
  const foes = [0.1, 2, 4.5].map(x => stand(Enemy, { x, z: -5 }))
  const reach = { outter: hGridToMeter(8), inner: hGridToMeter(3), force: hGridToSpeed(2) }
  cast('guanYinpingBlackHole', [], 1, { z: -5, duration: 2000, damage: 3, ...reach })
  // Their turn step is replaced by movement, which lets the pull change their x.
  for (const foe of foes) foe.onTurnFrame = () => foe.movement()
  const blows = await suffer(3, ...foes)
  expect(blows.map(harms)).toEqual([[300], [300], []])
  // This is 0.45 m; precision 0 below accepts whatever lies less than half a metre from it.
  const rim = 0.2 + BODY / 2
  expect(foes.map(({ x }) => x)).toEqual([0.1, expect.closeTo(rim, 0), 4.5])
  expect(foes.flatMap(({ drags }) => drags)).toEqual([])
})

test('a level that ends lets everybody go, unharmed', async () => {
  const foe = stand(Enemy, { x: 2 })
  cast('guanYinpingBlackHole', [], 1, { duration: 2000, damage: 3, outter: 4, inner: 3, force: 0.001 })
  await stage.game.run(1)
  // Shows that the hold was there; otherwise the empty list after the end would prove nothing.
  expect(foe.drags).toHaveLength(1)
  fight.onLevelFinished()
  expect(foe.drags).toEqual([])
  expect(await suffer(2, foe)).toEqual([[]])
})

// Each harm table has one list of blows per foe, nearest first. The whirl turns 180 degrees a
// second and hurts from 500 to 4000 ms, which makes 630 degrees: one whole round and part of a
// second, hence two blows on the foe in its path.
test.each<[string, EntityKey, skill: number[], radius: number, EntityArgs, harm: number[][]]>([
  // what those suffer who stand where it begins, 3 m and 6 m up the lane
  ['a golden hand', 'sanZangHand', [20, 6, 3], 2.8, {}, [[300], [300], []]],
  ['a sword, for one alone', 'siMaYiSword', [], 3, { damageDuration: 600, multiple: 2 }, [[200], [], []]],
  ['pillars that march away', 'zhouYuSkill', [4, 2.5, 3, 200, 0.6], 1.17, {}, [[60], [60], [60]]],
  [
    'a whirl, once a round',
    'zhouYuSkill02',
    [20, 4, 2.5, 500, 180, 4000, 0.6],
    1.17,
    { endRadius: 1.87, startAngle: 0, duration: 4000 },
    [[], [60, 60], []],
  ],
  [
    'a storm on its way',
    'zhuBaJieSkill02',
    [4, 24, 14, 300, 0.6],
    1.87,
    { introDuration: 264, totalDuration: 2714, speed: 14 },
    [
      [60, 60],
      [60, 60],
      [60, 60],
    ],
  ],
])('%s', async (_, key, skill, radius, more, harm) => {
  const foes = [0, 3, 6].map(way => stand(Enemy, { z: -way }))
  const object = cast(key, skill, radius, more)
  // Six seconds outlast the whirl, which needs 4000 ms and another 1000 to fade before it is
  // killed.
  const blows = await suffer(6, ...foes)
  expect(blows.map(harms)).toEqual(harm)
  expect(object.isAlive()).toBe(false)
})
