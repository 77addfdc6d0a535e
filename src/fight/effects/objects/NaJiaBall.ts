/*
 * A ball that rises, hangs and falls, and strikes around itself on reaching the ground. Its height
 * is worked out from the elapsed time alone and not added up turn by turn, so no error gathers.
 * The blow and the end follow in the turn in which the fall is complete.
 */
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { EffectSimulationType } from '#game/constants/effects'
import { burst } from '../play'
import { _SkillObject } from './_SkillObject'

const RISES = 3 // m
const FALLS = 198 // ms

/** A ball of water rises over the crowd, hangs there, and comes down. */
class NaJiaBall extends _SkillObject {
  override look = { quick: ['GlowAB', 'Glow', 'GlowCenter', 'GlowOuter', 'Sphere'], place: [] }
  private startY = 0

  protected override showing() {
    return { ...super.showing(), simulation: EffectSimulationType.ByFightSpeed }
  }
  override interpretArgs(): void {
    super.interpretArgs()
    this.startY = this.y
  }

  protected act(): void {
    const { upDuration, downTime } = this.arguments as { upDuration: number; downTime: number }
    const top = this.startY + RISES
    const risen = Math.min(1, this.elapse / upDuration) * RISES
    // The fall covers the start height as well, so a fully risen ball ends at 0. From startY 1 the
    // top is 4; 99 ms after downTime half is gone and y is 2.
    const fallen = Math.min(1, Math.max(0, (this.elapse - downTime) / FALLS)) * top
    const y = this.startY + risen - fallen
    // Must come before y is overwritten, as it is the step from the old height to the new one.
    this.delta.y = y - this.y
    this.y = y
    if (this.elapse >= downTime + FALLS) this.doExplode()
  }
  doExplode(): void {
    const [, , grids, multiple] = this.skill
    const radius = hGridToMeter(grids!)
    burst('Fight/Effects/Monster/NaJia/NaJiaBallExp', { x: this.x, y: 0, z: this.z }, 2 * radius, {
      component: 'XuShuStoneExp',
    })
    fight.presentation.shakeCamera()
    this.strike(AttackType.Skill1, { radius, multiple, force: HitParam.mediumForce })
    void this.kill()
    this.owner?.audioByKey('atk2', 2)
  }
}
entities({ naJiaBall: NaJiaBall })
