/*
 * Moves a widening band of ice forward for half a second and keeps its look in step. Turn frames
 * drive the rules: the half width `radius` grows, the outline used for hits follows it, and a row
 * of ice rises at fixed distances. Render frames drive the look on a clock of their own, `shown`,
 * from which particle size, rate and emitter width are worked out. `visualCleanup` lets the ice
 * fade and melt after its time.
 */
import { Mesh, type Particles, tween, type Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { showTime, TURN, turnMs } from '#fight/runtime/clocks'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { entities } from '#fight/runtime/Entity'
import { isHeld } from '#fight/runtime/entity/motion'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { _EffectSize } from '../_EffectSize'
import { _EffUtil } from '../_EffUtil'
import { silence } from '../_Playback'
import { burst } from '../play'
import { Slash } from './slashes'

const LASTS = 500 // ms
const NARROW = 0.5 // m from its middle to its side, at first
const DEEP = 1 // m behind its front
const ROWS = 1.2 // m between two rows of ice
const RATE = 30 // splinters a second, at first
const LATE = 0.05 // s, or they would draw a line from the pool
const growing = new Set(['Sharp', 'Snow'])
const steady = new Set(['Snow', 'SnowFall', 'Flare', 'Glow']) // as many as ever, however wide it is

const RADIANS = Math.PI / 180

/** A wall of ice runs ahead and grows wider and wider. */
class ShenHaiJuRenIce extends Slash {
  private readonly outline: Vec3[] = [0, 1, 2, 3].map(() => ({ x: 0, y: 0, z: 0 }))
  private widest = NARROW
  private way = 0 // m until the next row
  private shown = 0 // ms
  private particles: Particles[] = []

  override interpretArgs(): void {
    const { length, width } = this.arguments as { length: number; width: number }
    // Written in before the base class interprets the arguments.
    Object.assign(this.arguments, { duration: LASTS, radius: NARROW })
    super.interpretArgs()
    // In metres per ms: a length of 10 gives 0.02. `widest` is half the width, to match `radius`.
    this.speed = length / LASTS
    this.widest = width / 2
    this.updateCollider()
  }

  override onTurnFrame(): void {
    if (isHeld(this)) return
    // For a width of 6 the half width grows from 0.5 to 3, which is 0.005 m per ms, and is full
    // after 500 ms.
    this.radius += ((this.widest - NARROW) / LASTS) * turnMs()
    super.onTurnFrame()
    this.raiseRows(this.speed * turnMs())
  }
  private raiseRows(step: number): void {
    const { x, z, radius, angle } = this
    const [sin, cos] = [Math.sin(angle * RADIANS), Math.cos(angle * RADIANS)]
    // `way` carries the rest over to the next turn, and a long step raises several rows. With 1 m
    // left over and a step of 0.5 m, one row rises 0.3 m behind the present position and 0.3 m
    // remains.
    for (this.way += step; this.way >= ROWS; this.way -= ROWS) {
      const back = this.way - ROWS
      const pos = { x: x - sin * back, y: 0, z: z - cos * back }
      burst('Fight/Effects/Monster/ShenHaiJuRen/ShenHaiJuRenIceRow', pos, 2 * radius, { rot: { x: 0, y: angle, z: 0 } })
    }
  }
  /** A band across its way. */
  override updateCollider(): void {
    const { x, z, radius, angle, outline } = this
    const [sin, cos] = [Math.sin(angle * RADIANS), Math.cos(angle * RADIANS)]
    // The corners go round the band in order, back edge first. At the origin with angle 0 and
    // radius 0.5 they are (-0.5, -1), (0.5, -1), (0.5, 0) and (-0.5, 0) in x and z. They are
    // changed in place, so `outline` stays the same array.
    outline.forEach((corner, i) => {
      const side = i === 0 || i === 3 ? -radius : radius
      const back = i < 2 ? -DEEP : 0
      corner.x = x + side * cos + back * sin
      corner.z = z - side * sin + back * cos
    })
  }
  protected override touches(body: NonNullable<_FighterBase['collider']>): boolean {
    return CollisionHelper.isPolygonCollider(this.outline, body, 0, 2)
  }
  override checkTargets(): void {
    super.checkTargets()
    this.owner?.showDebugPolygon(this.outline)
  }

  // ── its look grows with it ──

  override onVisualCreated(): void {
    const node = this.visual!
    this.particles = _EffUtil.getParticles(node)
    // A reused visual may still be dissolved from its last cleanup.
    this.melt(0)
    const store = _EffectSize.inst
    const { prefab = '' } = this.arguments
    // Saved once per prefab, as a reused visual may already have grown. Only start sizes are saved
    // here, so `setSize` adds no change of its own to the emitter's width.
    if (!store.defaultSize.get(prefab))
      for (const particle of this.particles) if (growing.has(particle.node.name)) store.saveSizeAuto(prefab, particle)
    const isPoor = kv.config.performance === Performance.Low
    kv.main.scheduleOnce(() => {
      // The wall may have ended during the delay.
      if (!this.isAlive()) return
      for (const particle of this.particles) {
        // Set either way, so a reused node hidden earlier comes back when the setting allows it.
        // Looping is turned on again because cleanup turns it off.
        particle.node.active = !(isPoor && particle.node.name === 'Snow')
        particle.loop = true
        particle.play()
      }
    }, LATE)
  }
  override onRenderFrame(dt: number): void {
    super.onRenderFrame(dt)
    if (isHeld(this) || !this.visual) return
    this.shown += 1000 * showTime(dt)
    const grown = this.shown / LASTS
    // Reaches the full width one `TURN` before `LASTS`, while size and rate take all of `LASTS`.
    const half = NARROW + (this.widest - NARROW) * (this.shown / (LASTS - TURN))
    // Grows in proportion to the width: with `widest` at 3 it goes from 30 through 105 half way to
    // 180 at the end.
    const rate = RATE * (1 + (this.widest / NARROW - 1) * grown)
    for (const particle of this.particles) {
      const { name } = particle.node
      // From the drawn size to twice that, 1.5 times half way.
      if (growing.has(name)) _EffectSize.inst.setSize(this.arguments.prefab!, particle, 1 + grown)
      if (!steady.has(name)) particle.rate.constant = rate
      // The emitter takes the whole width, hence twice the half.
      if (particle.shapeModule) particle.shapeModule.scale.x = 2 * half
    }
  }
  /** 0: whole, 5: gone. */
  private melt(share: number): void {
    for (const mesh of this.visual?.all(Mesh) ?? []) mesh.set('dissolve', share)
  }

  override async visualCleanup(): Promise<void> {
    for (const particle of this.particles) particle.loop = false
    await kv.util.delay(0.5)
    const ice = { gone: 0 }
    // Not awaited: the melting takes the first 0.5 s of the 2 s wait below, and the particles are
    // cleared only after that wait.
    tween(ice)
      .to(0.5, { gone: 5 }, 'linear', () => this.melt(ice.gone))
      .start()
    await kv.util.delay(2)
    silence(this.particles)
  }
}
entities({ shenHaiJuRenIce: ShenHaiJuRenIce })
