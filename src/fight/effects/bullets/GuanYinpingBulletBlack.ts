/*
 * Flies as a moon and, when its damage() runs, stops and spawns a black hole on the ground below.
 * The moon does no harm itself: it hands its owner, target types and skill numbers to the hole,
 * along with itself.
 */
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { hGridToMeter, hGridToSpeed } from '#fight/runtime/field/grid'
import { EffectSimulationType } from '#game/constants/effects'
import { _StraightLockBullet } from './_StraightLockBullet'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    size?: number
    flyTime?: number // s
  }
}

/** Her black moon. It flies to its place, opens a hole below and hangs there until this bursts. */
class GuanYinpingBulletBlack extends _StraightLockBullet {
  private isOpen = false

  protected override showing() {
    const size = this.arguments.size!
    return { ...super.showing(), size, simulation: EffectSimulationType.ByFightSpeed }
  }
  override onVisualCreated(): void {
    super.onVisualCreated()
    // The picture may arrive after the hole has opened, so the right half is chosen from isOpen
    // here too.
    this.turnVisual()
  }
  private turnVisual(): void {
    const [path, end] = [this.visual?.find('Path'), this.visual?.find('End')]
    if (path) path.active = !this.isOpen
    if (end) end.active = this.isOpen
  }

  override damage(): void {
    // Without speed it hangs where it is; it is not killed here.
    this.speed = 0
    // Taken by position: 1 is the outer reach, 4 the pull, 5 the duration, 6 the inner radius and
    // 7 the damage multiple.
    const [, reach, , , pull, duration, core, multiple] = this.arguments.skill as number[]
    fight.spawnEntity('guanYinpingBlackHole', {
      type: this.type,
      prefab: 'Fight/Effects/Hero/GuanYinPing/GuanYinpingBlackHole',
      x: this.x,
      y: 0,
      z: this.z,
      duration,
      outter: hGridToMeter(reach!),
      inner: hGridToMeter(core!),
      force: hGridToSpeed(pull!),
      damage: multiple,
      owner: this.arguments.owner,
      attackTypes: this.arguments.attackTypes,
      bullet: this,
    })
    this.isOpen = true
    this.turnVisual()
  }
}
entities({ guanYinpingBulletBlack: GuanYinpingBulletBlack })
