import { beforeEach, expect, test } from 'vitest'
import { aimOfHeading } from '#fight/runtime/angles'
import { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { EntityType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { playFight } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'
import type { _StraightBullet } from './_StraightBullet'
import './plain'

let stage: Awaited<ReturnType<typeof playFight>>
let owner: Stander
beforeEach(async () => {
  stage = await playFight()
  owner = stand(EntityType.Player)
})

/** Shot by the owner straight down the lane: 10 grid units a second are 0.31 m a turn. */
const shoot = (more: EntityArgs = {}, key: EntityKey = 'kuangShuBullet') =>
  fight.spawnEntity<_StraightBullet>(key, {
    type: EntityType.PlayerBullet,
    owner,
    dir: aimOfHeading(180),
    y: 0.75,
    speed: 10,
    radius: 0.2,
    colliders: Collider.getBulletColliderConfig(0.2),
    ...more,
  })
const foe = (z: number, more: EntityArgs = {}) => stand(EntityType.Enemy, { z, ...more })
const hurt = (...fighters: Stander[]) => fighters.map(({ attribute }) => attribute.hp < 1000)

test.each<[string, z: number[], bullet: EntityArgs, struck: boolean[]]>([
  ['the first in its way', [-2, -5], {}, [true, false]],
  ['all in its way, when it passes through', [-2, -3, -5], { penetrate: true }, [true, true, true]],
  ['whoever stands before the muzzle, at once', [-0.5], { speed: 0 }, [true]],
  ['one whom it leaps over within a turn', [-5], { speed: 300 }, [true]],
  ['nobody beyond the end of its time', [-4], { duration: 500 }, [false]],
])('strikes %s', async (_, places, more, struck) => {
  const foes = places.map(z => foe(z))
  shoot(more)
  await stage.game.run(3)
  expect(hurt(...foes)).toEqual(struck)
})
