import { Animation, type Clip, type Node, type Particles, register, stopTweens, tween } from '#engine'
import type { RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants/effects'
import type { _EffectParam } from './_EffectParam'
import { _EffectSize } from './_EffectSize'
import { _EffUtil } from './_EffUtil'
import { _Playback, isSeen, lifeOf, silence } from './_Playback'
import { moveOutside } from './follow'

const LATE = 0.05 // s

/** A clip of one of its nodes that begins some time after the effect. */
interface Detail {
  delay: number // s
  animation: Animation
  name: string
  node: string
  executed: boolean
}

/** Plays whatever glows, bursts and burns: particles, the clip of the root, and bodies that come and go with it. */
export class _Effect extends _Playback implements RunningEffect {
  lingers = 0 // s in which its bodies fade at the end

  stopped = false
  objectNodes: Node[] = []
  detailAnimations: Detail[] = []
  animationelapse = 0 // s
  settleSecondSize = -1
  private isOwned = false
  private fading: Promise<void> | null = null

  /** `isOwned`: the node belongs to an entity, who stops the effect and hands the node back. */
  execute(param: _EffectParam, onRecycle: (() => void) | null, isOwned = false): void {
    this.stopped = false
    this.animationelapse = 0
    this.isOwned = isOwned
    this.fading = null
    this.begin(param, onRecycle)
    this.calculateDetailAnimations()
    this.onSpeedChanged()
    this.doExecute()
  }

  protected lookUp({ positionNodes, scaleNodes, objectNodes }: _EffectParam): void {
    const { node, bodies } = this
    const named = (names: string[]) => _EffUtil.getNodesByNames(node, names)
    this.particles = _EffUtil.getParticles(node)
    this.highNodes = _EffUtil.getHighPerformanceNodes(node)
    this.positionNodes = named(positionNodes)
    this.scaleNodes = [...new Set([...named(scaleNodes), ...bodies])]
    this.objectNodes = [...new Set([...named(objectNodes), ...bodies])]
    this.animation = node.get(Animation)
  }

  calculateDetailAnimations(): void {
    this.detailAnimations = []
    for (const { delay, node, name } of this.param!.detailAnimations) {
      const animation = kv.util.getChildByName(this.node, node)?.get(Animation)
      if (animation) this.detailAnimations.push({ delay, animation, name, node, executed: false })
    }
  }

  /** Everything but its clocks; those who play in a way of their own begin here. */
  doExecute(warm = false): void {
    const param = this.param!
    this.showBodies()
    this.showHighNodes(warm)
    if (!warm) this.applySize(param.size, param.secondSize)
    this.planEnd()
    if (!param.custom?.delay) {
      this.play(this.particles)
      return
    }
    kv.main.scheduleOnce(() => {
      if (this.param === param && !this.recycled && !this.stopped) this.play(this.particles)
    }, LATE)
  }

  getDuration(): number {
    const { instantStopNodes, stopAnimation } = this.param!
    const counted = this.particles.filter(p => isSeen(p) && !instantStopNodes.includes(p.node.name))
    const clip = (stopAnimation && this.animation?.state(stopAnimation)) || this.animation?.state()
    const details = this.detailAnimations.map(({ animation, name, delay }) => delay + lengthOf(animation.clips[name]))
    return Math.max(lifeOf(counted), clip?.length ?? 0, ...details)
  }

  // ── its clocks ──

  override update(dt: number): void {
    if (!this.inited || this.pause || this.recycled || this.stopped || this.stopDuration === -1) return
    if (this.detailAnimations.length) this.executeDetailAnimation(dt)
    if (this.tick(dt)) void this.recycle()
  }
  executeDetailAnimation(dt: number): void {
    this.animationelapse += dt * this.pace()
    for (const detail of this.detailAnimations) {
      if (detail.executed || detail.delay > this.animationelapse) continue
      detail.executed = true
      detail.animation.play(detail.name)
    }
  }

  onSpeedChanged(): void {
    if (!this.inited) return
    const { custom, ignoreSimulationNodes } = this.param!
    const base = custom?.speedRatio ?? 1
    const detailBase = custom?.detailAnimationSpeed ?? base
    const pace = this.pace()
    const paceOf = (name: string) => (ignoreSimulationNodes.includes(name) ? 1 : pace)
    for (const particle of this.particles) particle.simulationSpeed = base * paceOf(particle.node.name)
    setSpeed(this.animation, undefined, base * pace)
    for (const { animation, name, node } of this.detailAnimations) setSpeed(animation, name, detailBase * paceOf(node))
  }

  onPause(): void {
    this.pause = true
    if (!this.inited || this.param!.custom?.noPause) return
    for (const particle of this.particles) particle.simulationSpeed = 0
    this.animation?.pause()
    for (const { animation } of this.detailAnimations) animation.pause()
  }
  onResume(): void {
    this.pause = false
    if (!this.inited || this.param!.custom?.noPause) return
    this.onSpeedChanged()
    this.animation?.resume()
    for (const { animation } of this.detailAnimations) animation.resume()
  }

  private showBodies(): void {
    for (const node of this.objectNodes) {
      node.active = true
      if (!this.lingers) continue
      stopTweens(node)
      node.opacity = 255
    }
  }
  private hideBodies(): void {
    for (const node of this.objectNodes)
      if (this.lingers && this.bodies.includes(node)) tween(node).to(this.lingers, { opacity: 0 }).start()
      else node.active = false
  }

  // ── its size ──

  applySize(size: number, secondSize: number): void {
    if (size === this.settleSize && secondSize === this.settleSecondSize) return
    this.saveSize(this.param!.prefab)
    this.setSize(size, secondSize)
    this.settleSize = size
    this.settleSecondSize = secondSize
  }
  saveSize(key: string): void {
    this.remember(this.particles, particle => this.saveParticle(key, particle))
  }
  protected saveParticle(key: string, particle: Particles): void {
    const { fixedSpeedNodes, fixPositionNodes } = this.param!
    const { name } = particle.node
    const store = _EffectSize.inst
    store.saveSizeAuto(key, particle)
    store.saveShapeAuto(key, particle)
    if (!fixedSpeedNodes.includes(name)) {
      store.saveSpeedAuto(key, particle)
      store.saveGravityAuto(key, particle)
    }
    if (!fixPositionNodes.includes(name)) store.savePosition(key, particle.node)
  }
  setSize(size: number, secondSize: number): void {
    const { prefab, secondSizeNodes } = this.param!
    const store = _EffectSize.inst
    for (const particle of this.particles)
      if (isSeen(particle))
        store.setSize(prefab, particle, secondSizeNodes.includes(particle.node.name) ? secondSize : size)
    this.resizeNodes(size)
  }

  // ── its end ──

  /** Lets it fade, and keeps the node. */
  stop(): Promise<void> {
    this.fading ??= this.fade()
    return this.fading
  }
  private async fade(): Promise<void> {
    const { instantStopNodes, speedUpToStop, stopAnimation } = this.param!
    this.stopped = true
    this.leave()
    this.hideBodies()
    silence(this.particles.filter(({ node }) => instantStopNodes.includes(node.name)))
    for (const particle of this.particles) {
      particle.loop = false
      particle.simulationSpeed = speedUpToStop * this.pace()
    }
    if (stopAnimation) this.animation?.play(stopAnimation)
    await kv.util.delay(this.duration)
    silence(this.particles)
  }

  /** Ends it and hands the node back; what loops goes on for `delay` seconds and fades. */
  async recycle(delay = 0): Promise<void> {
    if (!this.inited || this.recycled) return
    this.recycled = true
    this.leave()
    this.onRecycle?.()
    if (this.param!.cycle !== EffectCycleType.Once) {
      await kv.util.delay(delay)
      await this.stop()
    }
    if (!this.isOwned) this.goBack()
  }
  stopAndRecycle(): void {
    void this.recycle()
  }

  onFightEnd(): void {
    if (!this.inited || this.recycled) return
    this.leave()
    for (const node of this.objectNodes) node.active = false
    silence(this.particles)
    this.fading = Promise.resolve()
    this.recycled = true
    if (!this.isOwned) this.goBack()
    this.onRecycle?.()
  }
  private goBack(): void {
    moveOutside(this.node)
    this.handBack()
  }

  override lateUpdate(): void {
    if (!this.inited || this.recycled) return
    const { followRot, target } = this.param!
    this.keepUp()
    if (followRot && target?.isValid) this.node.rot = target.worldRot
  }
}
register({ _Effect })

const lengthOf = (clip: Clip | undefined) => clip?.length ?? 0

function setSpeed(animation: Animation | null, clip: string | undefined, speed: number): void {
  const state = animation?.state(clip)
  if (state) state.speed = speed
}
