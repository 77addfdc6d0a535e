// Effects of heroes and monsters that grow, turn or begin in a way of their own.
import { Animation, type Node, type Particles, register, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { random } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { _Effect } from './_Effect'
import type { _EffectParam } from './_EffectParam'
import { _EffectSize, ValueType } from './_EffectSize'
import { _EffUtil } from './_EffUtil'

const anyTurn = () => 360 * random()
const turnedBy = (node: Node) => void (node.rot = { x: 0, y: 0, z: anyTurn() })

/** How far the fight camera looks down, in degrees. Null before the first fight. */
const pitch = (): number | null => fight?.camera?.camera.node.rotX ?? null

const CLOSER = 1 // m up and towards the player: bodies don't hide it, and its place on the screen is the same

/** What comes out of a mouth. It writes some of their values anew, each by a factor. */
abstract class Stretched extends _Effect {
  private readonly found = new Map<string, Particles | null>()

  override doExecute(warm = false): void {
    const turn = ((this.param!.rot?.y ?? 0) * Math.PI) / 180
    for (const { node } of this.particles) node.setPos(-Math.sin(turn) * CLOSER, CLOSER, Math.cos(turn) * CLOSER)
    super.doExecute(warm)
  }

  protected particle(name: string): Particles | null {
    let particle = this.found.get(name)
    if (particle === undefined) {
      particle = this.particles.find(({ node }) => node.name === name) ?? null
      this.found.set(name, particle)
    }
    return particle
  }
  protected each(names: readonly string[], change: (particle: Particles) => void): void {
    for (const name of names) {
      const particle = this.particle(name)
      if (particle) change(particle)
    }
  }
  protected stretch(names: readonly string[], property: 'startSizeX' | 'startSpeed', factor: number): void {
    const record = _EffectSize.inst.ensure(this.param!.prefab)
    this.each(names, particle => _EffectSize.inst.setBaseProperty(particle, record, property, factor))
  }
  protected open(names: readonly string[], property: 'angle' | 'arc', factor: number): void {
    const record = _EffectSize.inst.ensure(this.param!.prefab)
    this.each(names, particle => _EffectSize.inst.setModuleProperty(particle, record, 'shapeModule', property, factor))
  }
  /** The light on the ground, a metre long and wide as drawn. */
  protected light(length: number, width: number): void {
    const ground = this.node.find('Ground')
    if (ground) Object.assign(ground, { scaleX: width, scaleZ: length })
  }
}

/** Three heads spit: as thick as the monster, as long as its range. */
export class SanTouSheFire extends Stretched {
  override setSize(size: number, length: number): void {
    this.stretch(['Particle', 'Smoke', 'GlowAB', 'Glow'], 'startSizeX', size)
    this.stretch(['Particle', 'Smoke'], 'startSpeed', length / 6.5)
    this.light(length, size)
  }
}

/** How wide it is at its end. */
const opening = (reach: number, spread: number) => 2 * reach * Math.tan((spread * Math.PI) / 360)
const flames = ['Fire', 'Smoke', 'Sparkle-High', 'Sparkle01-High']

/** So many metres long, so many degrees wide. */
export class SunWuKongFire extends Stretched {
  override setSize(reach: number, spread: number): void {
    this.stretch(flames, 'startSpeed', reach / 7)
    this.open(flames, 'angle', spread / 40)
    this.light(reach, opening(reach, spread))
    const down = (Math.atan2(this.param!.pos?.y ?? 0, reach) * 180) / Math.PI // to the ground at its end
    this.each(flames, ({ node }) => {
      node.rotX = down
    })
  }
}
export class XiaoHuoLongFire extends Stretched {
  override setSize(reach: number, spread: number): void {
    const wide = ['Fire', 'Smoke', 'SmokeStay', 'Sparkle01-High']
    this.stretch(flames, 'startSpeed', reach / 15)
    this.open(wide, 'arc', spread / 120)
    this.light(reach, opening(reach, spread))
    this.each(wide, ({ node }) => {
      node.rot = { x: 90, y: -(180 - spread) / 2, z: 0 }
    })
  }
}

/** A whirlwind of that width and height. */
export class ZhuBaJieSkill02Effect extends _Effect {
  protected override saveParticle(key: string, particle: Particles): void {
    super.saveParticle(key, particle)
    _EffectSize.inst.saveVelocity(key, particle, ValueType.Constant)
  }
  override setSize(size: number, height: number): void {
    const store = _EffectSize.inst
    const record = store.ensure(this.param!.prefab)
    for (const particle of this.particles) {
      for (const axis of ['startSizeX', 'startSizeY', 'startSizeZ'] as const)
        store.setBaseProperty(particle, record, axis, size / 3.5)
      store.setModuleProperty(particle, record, 'velocityOvertimeModule', 'y', height / 5)
    }
  }
}
export class ZhouYuSkill02Effect extends _Effect {
  override setSize(size: number, secondSize: number): void {
    super.setSize(size / hGridToMeter(6), secondSize)
  }
}

/** A beam that shoots out to its length. It rolls towards the camera when it points aside. */
export class LvBuSkill02 extends _Effect {
  override applySize(width: number, length: number): void {
    super.applySize(width, length)
    const down = pitch()
    const beam = this.node.find('Beam')
    const impact = this.node.find('Impact')
    if (!this.param!.rot || down === null || !beam || !impact) return
    beam.rot = { x: 0, y: 0, z: down * rollAt(this.param!.rot.y) }
    Object.assign(beam, { scaleX: width, scaleY: 1, scaleZ: 0 })
    impact.setPos(0, 0, 0)
    tween(beam).to(0.2, { scaleZ: length }, 'quadOut').start()
    tween(impact).to(0.2, { z: length }, 'quadOut').start()
  }
}
/** −1 at a yaw of 90, 1 at 270, 0 up and down the lane, evenly in between. */
function rollAt(yaw: number): number {
  const turn = kv.util.clampAngle0To360(yaw)
  return turn <= 180 ? Math.abs(turn - 90) / 90 - 1 : 1 - Math.abs(turn - 270) / 90
}

/** A giant hand from above, never quite the same. */
export class SanZangHandEffect extends _Effect {
  override doExecute(warm = false): void {
    const groups = _EffUtil.getNodesByNames(this.node, ['Rotate', 'RotateAndPos'])
    const down = pitch()
    if (down !== null) {
      for (const group of groups) {
        group.rot = { x: down, y: 0, z: 0 }
        for (const child of group.children) if (child.children[0]) turnedBy(child.children[0])
      }
      const smoke = this.particles.find(({ node }) => node.path.endsWith('/Particle/Smoke'))
      if (smoke) smoke.startRotationX = _EffUtil.getRotation(down)
    }
    super.doExecute(warm)
  }
}

export class DongZhuoAttack extends _Effect {
  override doExecute(warm = false): void {
    for (const path of ['Scale/YuanZhu2', 'Scale/YuanZhu3']) {
      const crack = this.node.find(path)
      if (crack) turnedBy(crack)
    }
    super.doExecute(warm)
  }
}
export class XingMoWuShiAttack extends _Effect {
  override doExecute(warm = false): void {
    const stone = this.node.find('Stone')
    stone?.get(Animation)?.play()
    if (stone) stone.rot = { x: 0, y: anyTurn(), z: 0 }
    super.doExecute(warm)
  }
}

/** What lies broken on the ground is turned another way each time. */
export class XuShuStoneExp extends _Effect {
  override execute(param: _EffectParam, onRecycle: (() => void) | null, isOwned?: boolean): void {
    const turn = _EffUtil.getRotation(anyTurn())
    for (const particle of _EffUtil.getParticles(this.node))
      if (['CircleShatter', 'CircleShadow'].includes(particle.node.name)) particle.startRotationZ = turn
    super.execute(param, onRecycle, isOwned)
  }
}

// these have a name of their own, and no more
export class HuangGaiSkill02 extends _Effect {}
export class ZhuGeLiangBallExp extends _Effect {}

register({
  DongZhuoAttack,
  HuangGaiSkill02,
  LvBuSkill02,
  SanTouSheFire,
  SanZangHandEffect,
  SunWuKongFire,
  XiaoHuoLongFire,
  XingMoWuShiAttack,
  XuShuStoneExp,
  ZhouYuSkill02Effect,
  ZhuBaJieSkill02Effect,
  ZhuGeLiangBallExp,
})
