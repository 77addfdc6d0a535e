/*
 * Launches two kinds of lobbed shots at places, not at fighters. The normal one goes to where the
 * target will have walked by the time it lands. The ultimate runs in two steps: the first call
 * starts a glow and a sound on the channel, the second ends both and throws the moon at the row or
 * spot that holds the most targets.
 */
import type { Vec3 } from '#engine'
import { ahead } from '#fight/runtime/angles'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { kv } from '#framework/kv'
import { showAround } from '../base/around'
import { Hero } from '../shared/Hero'
import { launch } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/GuanYinPing/GuanYinping'
const LEAD = 250 // ms that a shot flies, about

/** Lobs shots that burst and slow down; she aims ahead of whoever walks. Her black moon swallows a whole row. */
export class GuanYinping extends Hero {
  override doNormalAttack(): void {
    if (!this.target || !this.firePoint.length) return
    const targetPos = this.whereItWillBe()
    // She turns before the shot is put together, because shot and muzzle flash both take her
    // angle.
    this.lookAtPos(targetPos)
    const from = this.getWorldFirePoint(0)
    launch(this, 'guanYinpingBullet', this.attackAoe / 3.5, {
      ...from,
      prefab: `${EFFECTS}BulletBlue`,
      targetPos,
      speed: this.bulletSpeed,
      angle: this.angle,
      expRadius: this.attackAoe,
      skill: this.skillAttr(0),
      damageAtY: true,
    })
    const rot = { x: 0, y: this.angle, z: 0 }
    showAround(this, `${EFFECTS}Muzzle`, { pos: from, rot, size: this.radius, target: this.firePoint[0]! })
    this.audioAttack()
  }

  private whereItWillBe(): Vec3 {
    const { x, y, z, angle, speed } = this.target!
    // The speed is per millisecond, so speed times LEAD is a distance. At 0.004 in a fight of
    // speed 2 that is 0.004 * 2 * 250 = 2 ahead. At speed 0 it is the target's own place. Only x
    // and z move; the height is kept.
    return { ...ahead({ x, z }, angle, speed * fight.speed * LEAD), y }
  }

  protected override ultimateTimes(): [number[], number] {
    const launched = this.skillAttr(1)[3]!
    // The throw comes at a moment set by the skill. If that is 1500, the steps fall at 300 and
    // 1500 and the ultimate ends at 3230.
    return [[300, launched], launched + 1730]
  }
  override skill2(ratio: number): void {
    this.switchAnim('Skill02Start', ratio)
  }
  override doSkillAttack2(index: number): void {
    if (index === 0) {
      this.switchAnim('Skill02Loop')
      // Without a second fire point the glow sits on her body, and later no moon follows.
      this.channel.glow(`${EFFECTS}Charge`, { target: this.firePoint[1] ?? this.visual })
      void this.channel.play('ult')
      return
    }
    this.switchAnim('Skill02End')
    this.channel.end()
    if (this.firePoint[1]) this.throwMoon()
  }

  private throwMoon(): void {
    const skill = this.skillAttr(1)
    const [range, reach, speed] = skill as [number, number, number]
    // Where the field is walked, both coordinates are searched for. Elsewhere x stays 0, the
    // middle of the lane, and only the row is chosen.
    const [x, z] = fight.mode.walked
      ? this.getXZCenterCoorWhichIncludeMostTargetAtMigong()
      : [0, this.getZCoorWhichIncludeMostTarget(hGridToMeter(range), hGridToMeter(reach))]
    const from = this.getWorldFirePoint(1)
    const targetPos = { x, y: hGridToMeter(2), z }
    launch(this, 'guanYinpingBulletBlack', 1, {
      ...from,
      prefab: `${EFFECTS}BulletBlack`,
      targetPos,
      speed,
      flyTime: kv.util.distance3D(from, targetPos) / hGridToMeter(speed), // s
      size: hGridToMeter(4),
      skill,
      attackTypes: this.skillLayers(1),
    })
    this.audioByKey('ult1')
  }
}
entities({ guanyinping: GuanYinping })
