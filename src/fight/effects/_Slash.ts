/*
 * Plays a blade's swing from a pooled node: a tween turns `rotateNode` to zero while the clip and
 * the particles run, and a second set of particles goes off at the hit. `execute` prepares and
 * starts a playback, `update` counts its time, sets off the hit and ends it through `recycle`.
 * `recycled` and `pause` gate the frame methods, and `inited` keeps the fight's signals away from
 * a node that has not played. Parts are looked up on the first playback and kept for later ones.
 */
import { Animation, Mesh, type Node, type Particles, register, type Tween, tween } from '#engine'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants/effects'
import type { _EffectParam } from './_EffectParam'
import { _EffectSize } from './_EffectSize'
import { _EffUtil } from './_EffUtil'
import { _Playback, fightSpeed, isSeen, lifeOf, silence } from './_Playback'

/** The track of a blade: it swings from its angle to rest, and somewhere on the way it hits. */
export class _Slash extends _Playback {
  color = '#ffffff' // of the blade

  /**
   * Starts as true, unlike in the base class, so the frame methods do nothing until `begin` clears
   * it.
   */
  override recycled = true
  rotateNode: Node | null = null
  slashNode: Node | null = null
  particleNode: Node | null = null
  slash: Mesh | null = null // the blade
  animationDuration = 0 // s, of its clip as drawn
  animationSpeed = 1
  tween: Tween | null = null
  hit = false // in this playback
  hitAnimation: Animation | null = null
  hitParticles: Particles[] = []

  /**
   * The order matters: `begin` sets `param` and finds the parts, and `calculateAnimation` works
   * out `animationSpeed`, which the clip speed, the blade's `direction` and the planned end all
   * read afterwards.
   */
  execute(param: _EffectParam, onRecycle: (() => void) | null): void {
    this.hit = false
    this.begin(param, onRecycle)
    this.calculateAnimation()
    this.onSpeedChanged()
    this.doRotate()
    this.doExecute()
  }

  protected lookUp({ positionNodes, scaleNodes }: _EffectParam): void {
    const { node } = this
    this.particleNode = node.find('Particles')
    // Kept apart from `hitParticles`, so that `play` starts only these and the others wait for
    // `doHit`.
    this.particles = this.particleNode ? _EffUtil.getParticles(this.particleNode) : []
    this.highNodes = _EffUtil.getHighPerformanceNodes(node)
    this.positionNodes = _EffUtil.getNodesByNames(node, positionNodes)
    this.scaleNodes = _EffUtil.getNodesByNames(node, scaleNodes)
    this.rotateNode = node.find('Root/Rotate')
    this.slashNode = node.find('Root/Rotate/Slash')
    this.animation = node.get(Animation)
    this.slash = node.first(Mesh)
    this.slash?.set('mainColor', this.color)
    const hit = node.find('Hit')
    this.hitAnimation = hit?.get(Animation) ?? null
    this.hitParticles = hit ? _EffUtil.getParticles(hit) : []
  }

  // ── its swing ──

  calculateAnimation(): void {
    // Fits the clip to the swing: one of 1 s with a `slashDuration` of 0.4 s gets speed 2.5.
    // Without a clip the length stays 0 and the speed 1, which adds nothing in `getDuration`.
    const clip = this.animation?.state()
    if (!clip) return
    this.animationDuration = clip.length
    this.animationSpeed = clip.length / this.param!.slashDuration
  }

  doRotate(): void {
    const { direction, angle, custom } = this.param!
    const { slashNode, rotateNode } = this
    if (slashNode) {
      Object.assign(slashNode, { scaleX: direction, scaleY: 1, scaleZ: 1 })
      const inner = slashNode.children[0]
      if (inner && custom?.innerAngle) inner.rot = { x: 0, y: direction * custom.innerAngle, z: 0 }
    }
    for (const { node } of this.hitParticles) node.rot = { x: 0, y: 90 * direction, z: 0 }
    if (this.particleNode) this.particleNode.rot = { x: 0, y: 0, z: direction === -1 ? 0 : 180 }
    // One number carries both pace and side: speed 2.5 towards -1 is -2.5.
    this.slash?.set('direction', this.animationSpeed * direction)
    if (!rotateNode) return
    // Mirrored by the side: 90 degrees towards -1 starts at -90. `swing` brings all three axes to
    // 0, so it needn't know which one was turned.
    const turn = angle * direction
    rotateNode.rot = custom?.rotateAxis === 'x' ? { x: turn, y: 0, z: 0 } : { x: 0, y: turn, z: 0 }
    this.swing()
  }
  /** From where it is now; after a pause it takes the whole time again. */
  private swing(): void {
    // The old tween has to stop first, or two would drive the same node.
    this.tween?.stop()
    if (!this.rotateNode) return
    // The fight's pace is read once, at the start of the tween: 0.3 s at speed 2 takes 0.15 s.
    const seconds = this.param!.slashDuration / fightSpeed()
    this.tween = tween(this.rotateNode).to(seconds, { rotX: 0, rotY: 0, rotZ: 0 }, 'quadOut').start()
  }

  doExecute(warm = false): void {
    // Must come before `applySize`: a changed performance setting resets `settleSize`, so that
    // nodes just made visible are sized too.
    this.showHighNodes(warm)
    if (!warm) this.applySize(this.param!.size)
    this.planEnd()
    this.play(this.particles)
  }
  /**
   * The longest part decides. With particles of 0.5 s, a swing of 0.4 s and sparks that live 0.4 s
   * after a hit at 0.2 s, the result is 0.6 s. Nodes that stop instantly don't count.
   */
  getDuration(): number {
    const { instantStopNodes, slashHitDuration } = this.param!
    const counted = this.particles.filter(({ node }) => !instantStopNodes.includes(node.name))
    const hit = this.hitParticles.length ? lifeOf(this.hitParticles) + slashHitDuration : 0
    return Math.max(lifeOf(counted), this.animationDuration / this.animationSpeed, hit)
  }

  override update(dt: number): void {
    // An endless playback must return before `tick`, because any elapsed time is above -1 and
    // would end it at once.
    if (this.pause || this.recycled || this.stopDuration === -1) return
    const isOver = this.tick(dt)
    // The hit goes before the end, since `recycle` can hand the node back within the same call.
    if (!this.hit && this.elapse >= this.param!.slashHitDuration) this.doHit()
    if (isOver) void this.recycle()
  }
  doHit(): void {
    this.hit = true
    this.hitAnimation?.play()
    for (const particle of this.hitParticles) particle.play()
  }

  // ── the pace of the fight ──

  onSpeedChanged(): void {
    // Before the first playback `param` may still be null.
    if (!this.inited) return
    const { ignoreSimulationNodes } = this.param!
    for (const particle of this.particles)
      particle.simulationSpeed = ignoreSimulationNodes.includes(particle.node.name) ? 1 : this.pace()
    const clip = this.animation?.state()
    // The clip follows the fight whatever `simulation` says, while the particles do so only
    // through `pace`. At fight speed 2 a clip of speed 2.5 runs at 5.
    if (clip) clip.speed = fightSpeed() * this.animationSpeed
  }
  onPause(): void {
    this.pause = true
    if (!this.inited) return
    this.animation?.pause()
    this.tween?.stop()
    for (const particle of this.particles) particle.simulationSpeed = 0
  }
  onResume(): void {
    this.pause = false
    this.animation?.resume()
    this.swing()
    // Also lifts the particles from the 0 that `onPause` gave them.
    this.onSpeedChanged()
  }

  /** What shows the hit grows with its node. */
  applySize(size: number): void {
    if (size === this.settleSize) return
    const { prefab } = this.param!
    const store = _EffectSize.inst
    // Runs only for a prefab the store doesn't know yet, so later playbacks reuse the same record.
    this.remember([...this.particles, ...this.hitParticles], particle => {
      store.saveSizeAuto(prefab, particle)
      store.saveSpeedAuto(prefab, particle)
      store.saveShapeAuto(prefab, particle)
      store.savePosition(prefab, particle.node)
    })
    // Hidden particles are skipped because `remember` saves only visible ones.
    for (const particle of this.particles) if (isSeen(particle)) store.setSize(prefab, particle, size)
    this.resizeNodes(size)
    this.settleSize = size
  }

  // ── its end ──

  async stop(): Promise<void> {
    const { instantStopNodes } = this.param!
    this.leave()
    for (const particle of this.particles) {
      particle.loop = false
      if (instantStopNodes.includes(particle.node.name)) particle.stop()
    }
    // Looping has ended by now; the particles already born get one full duration to fade before
    // everything stops.
    await kv.util.delay(this.duration)
    for (const particle of this.particles) particle.stop()
    this.animation?.stop()
  }

  async recycle(): Promise<void> {
    if (this.recycled) return
    // Set before any waiting, so that a second call returns at once and `update` stops counting. A
    // looping effect keeps its node until `stop` has finished; one that plays once goes back
    // without a wait.
    this.recycled = true
    this.leave()
    this.onRecycle?.()
    if (this.param!.cycle !== EffectCycleType.Once) await this.stop()
    for (const particle of [...this.particles, ...this.hitParticles]) particle.stop()
    this.handBack()
  }
  onFightEnd(): void {
    if (!this.inited || this.recycled) return
    this.leave()
    // The fight is over, so nothing fades: particles are cleared at once and the node goes back
    // straight away.
    silence([...this.particles, ...this.hitParticles])
    this.handBack()
    this.recycled = true
    this.onRecycle?.()
  }

  override lateUpdate(): void {
    if (!this.pause && !this.recycled) this.keepUp()
  }
}
register({ _Slash })
