/*
 * Sends two poisonous balls at foes within reach, one from each arm, at 800 and 867 ms. Each throw
 * looks for its own target at that moment, so the second one may find other foes than the first,
 * or none. The puddle is apart from this skill: it comes with a foe's death by poison, whether the
 * pet is resting or not.
 */
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { entities } from '#fight/runtime/Entity'
import { EntityType, TargetType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { kv } from '#framework/kv'
import type { _FighterBase } from '../_FighterBase'
import { hittable } from '../shared/hittable'
import { launch } from '../shared/shots'
import { RestingPet } from './kinds'
import { leaveGround } from './leaveGround'

/**
 * Points of the model, which getWorldFirePoint scales: at showScale 3 the first arm throws from
 * 2.04 m above the ground, the second from 2.202 m.
 */
const arms = [
  { y: 0.68, z: 0 },
  { y: 0.734, z: -0.026 },
]

/** Throws a ball of thorns with each arm. Whoever dies of their poison leaves a puddle. */
class XianRenZhang extends RestingPet {
  protected override readonly luck = 1

  protected override appear(): boolean {
    return this.createInFrontOfEnemy()
  }
  protected override doSkill(): void {
    this.calculateAttr()
    // The arms throw to opposite sides. A pet of the enemy faces the other way, so its two sides
    // are swapped.
    const isPlayer = this.type === EntityType.PlayerPet
    this.makeAttack(
      [
        [300, () => this.gather('HuaXianZi/HuaXianZiGlow')],
        [800, () => this.throwThorns(0, isPlayer)],
        [867, () => this.throwThorns(1, !isPlayer)],
      ],
      1135,
    )
  }

  private throwThorns(arm: 0 | 1, toTheRight: boolean): void {
    // Read by position: place 2 is the reach, 3 the radius of the burst, both in grids, and 8 the
    // speed.
    const [, , reach, grids, , , , , speed] = this.skill1Attr as number[]
    const target = this.chooseTarget(hGridToMeter(reach!), toTheRight)
    if (!target) return
    const radius = hGridToMeter(grids!)
    launch(this, 'xianRenZhangBullet', radius / 2.5, {
      prefab: 'Fight/Effects/Monster/DuZhiZhu/DuZhiZhuBullet',
      ...this.getWorldFirePoint(arms[arm]!),
      targetPos: target.getFoot(),
      speed,
      expRadius: radius,
      skill: this.skill1Attr!,
      skill2: this.skill3Attr,
      attackTypes: this.skill1TargetType,
      damageAtY: true,
    })
    this.audioByKey('atk', 2)
  }
  /** Anybody on that side, if there is somebody. */
  private chooseTarget(radius: number, toTheRight: boolean): _FighterBase | undefined {
    const circle = { ...this.showPos, radius }
    const all = [TargetType.Ground, TargetType.Air]
    const near = hittable(this.type, all, body => CollisionHelper.isSphereCollider(circle, body))
    // The > is worked out before the ===, so this keeps foes whose being right of the pet equals
    // toTheRight. One at exactly the same x counts as left.
    const there = near.filter(({ x }) => x > this.showPos.x === toTheRight)
    return kv.util.arrayChoice(there.length ? there : near)
  }

  override onEntityPoisonToDead(fighter: _FighterBase): void {
    if (leaveGround(this, 'poisonArea', fighter)) this.audioByKey('ult', 2)
  }
}
entities({ xianRenZhang: XianRenZhang })
