import { type Animation, assets, Component, make, type Node, Particles, type Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { EffectCycleType, EffectSimulationType } from '#game/constants/effects'
import { _EffectParam } from './_EffectParam'
import { _EffectSize } from './_EffectSize'
import { _EffUtil } from './_EffUtil'
import { join, leave } from './audience'
import { follow } from './follow'

/**
 * What effects and slashes share: one node of a pool plays one record after another, at any size, and goes back.
 * A prefab names in `bodies` what grows with it besides its particles, and goes when it ends.
 */
export abstract class _Playback extends Component {
  bodies: Node[] = []

  onRecycle: (() => void) | null = null
  recycled = false
  param: _EffectParam | null = null
  particles: Particles[] = []
  highNodes: Node[] = [] // weak phones do without
  positionNodes: Node[] = []
  scaleNodes: Node[] = []
  animation: Animation | null = null
  inited = false // it has played at least once, other than for warming up
  pause = false
  elapse = 0 // s
  duration = 0
  stopDuration = 0 // when it ends by itself; −1 for never
  settleSize = -1 // at which its node is now
  lastPerformanceSetting = -1

  abstract onPause(): void
  abstract onResume(): void
  abstract onSpeedChanged(): void
  abstract onFightEnd(): void
  abstract doExecute(warm?: boolean): void
  abstract getDuration(): number
  /** Finds its parts: once for all records to come. */
  protected abstract lookUp(param: _EffectParam): void

  protected begin(param: _EffectParam, onRecycle: (() => void) | null): void {
    const { node } = this
    this.param = param
    if (param.pos) node.pos = param.pos
    if (param.rot) node.rot = param.rot
    if (param.scale) Object.assign(node, { scaleX: param.scale.x, scaleY: param.scale.y, scaleZ: param.scale.z })
    node.active = true
    this.onRecycle = onRecycle
    this.recycled = this.pause = false
    this.elapse = 0
    if (!this.inited) this.lookUp(param)
    this.inited = true
    join(this)
  }

  /** So that the first real one finds shaders and particles ready. */
  warm(param: _EffectParam, done: (() => void) | null): void {
    this.param = param
    this.lookUp(param)
    this.doExecute(true)
    done?.()
    _EffectSize.inst.defaultSize.set(param.prefab, null)
  }
  recycleWarm(): void {
    silence(this.particles)
  }
  recycleParam(): void {
    if (this.param) _EffectParam.put(this.param)
  }

  protected leave(): void {
    leave(this)
  }
  protected handBack(): void {
    this.recycleParam()
    kv.pool.put(this.node)
  }

  // ── its time ──

  /** How much faster it goes than drawn. */
  protected pace(): number {
    return this.param!.simulation === EffectSimulationType.ByFightSpeed ? fightSpeed() : 1
  }
  protected planEnd(): void {
    const { cycle, duration } = this.param!
    this.duration = this.getDuration()
    if (cycle === EffectCycleType.Once) this.stopDuration = this.duration
    else this.stopDuration = cycle === EffectCycleType.Loop ? -1 : duration
  }
  /** True when it is over. */
  protected tick(dt: number): boolean {
    this.elapse += dt * (this.param!.ignoreSimulationNodes.length ? 1 : this.pace())
    return this.elapse >= this.stopDuration
  }

  protected play(particles: readonly Particles[]): void {
    const loops = this.param!.cycle !== EffectCycleType.Once
    for (const particle of particles) {
      if (loops) particle.loop = true
      particle.play()
    }
    this.animation?.play()
  }

  // ── its size ──

  /** What was hidden then has yet to take the present size. */
  protected showHighNodes(warm: boolean): void {
    const { performance } = kv.config
    if (performance !== this.lastPerformanceSetting) this.settleSize = -1
    this.lastPerformanceSetting = performance
    for (const node of this.highNodes) node.active = warm || performance !== Performance.Low
  }

  /** Sees to it that the store knows the prefab as it was drawn: this very node may have had other sizes before. */
  protected remember(particles: readonly Particles[], save: (particle: Particles) => void): void {
    const { prefab } = this.param!
    const store = _EffectSize.inst
    if (store.defaultSize.get(prefab)) return
    const drawn = assets.get('prefab', prefab)
    const top = drawn ? make(drawn) : this.node
    const names = new Set(particles.filter(isSeen).map(({ node }) => node.name))
    store.ensure(prefab)
    for (const particle of top.all(Particles)) if (names.has(particle.node.name)) save(particle)
    const same = (node: Node) => kv.util.getChildByName(top, node.name) ?? node
    for (const node of this.positionNodes) if (node.activeInTree) store.savePosition(prefab, same(node))
    for (const node of this.scaleNodes) if (node.activeInTree) store.saveScale(prefab, same(node))
    if (drawn) top.destroy()
  }
  protected resizeNodes(size: number): void {
    const store = _EffectSize.inst
    const record = store.defaultSize.get(this.param!.prefab)
    for (const node of this.positionNodes) store.setPosition(node, record, size)
    for (const node of this.scaleNodes) store.setScale(node, record, size)
  }

  // ── its place ──

  updateOffset(offset: Vec3): void {
    if (this.param) this.param.offset = offset
  }
  protected keepUp(): void {
    const { target, targetEntity, offset } = this.param!
    if (this.param!.follow) follow(this.node, target, targetEntity, offset)
  }
}

export const isSeen = ({ node }: Particles): boolean => node.activeInTree

/** The maze plays effects outside of fights, too. */
export const fightSpeed = (): number => fight?.speed ?? 1

export function silence(particles: readonly Particles[]): void {
  for (const particle of particles) {
    particle.stop()
    particle.clear()
  }
}

/** Seconds until the last particle of these has gone, when they are born only once. */
export function lifeOf(particles: readonly Particles[]): number {
  let longest = 0
  for (const { duration, startDelay, startLifetime } of particles)
    longest = Math.max(longest, duration + _EffUtil.getMaxValue(startDelay) + _EffUtil.getMaxValue(startLifetime))
  return longest
}
