/*
 * Moves a dropped coin through three phases: bouncing on the ground, lying still, and flying to
 * the lord. execute() starts the bounces, stop() ends them and reports the coin to the
 * battlefield, and recycle() starts the flight. The node returns to its pool at the end of that
 * flight, in doRecycle(). The simulating and recycling flags tell update() which motion to run;
 * with both off the coin lies.
 */
import { Animation, type Node, Particles, register, type Vec3 } from '#engine'
import { _EffectParam } from '#fight/effects/_EffectParam'
import { gb } from '#game/gb'
import { fight } from '../current'
import { random } from '../random'
import { _Props, type PropsOptions } from './_Props'

const GRAVITY = 150 // m/s², the next in m/s
const FLIGHT = 35
const CLOSE = 1 // m from the lord's chest

export interface CoinOptions extends PropsOptions {
  pos: Vec3
  value?: number // 0 for items, which look the same on their way
}

/** Jumps out of a fallen enemy, lies and glitters, and flies to the lord when the field is cleared. */
export class Coin extends _Props {
  private animation: Animation | null = null
  private shadow: Node | null = null
  private particls: Particles[] = []
  private value = 0

  // the arc that it is on
  private simulating = false
  private upForce = 0 // m/s
  private groundSpeed = 1
  private angle = 0
  private maxBounce = 0
  private bounce = 0
  private bounceTime = 0 // s
  private bouncePos: Vec3 = { x: 0, y: 0, z: 0 }

  private recycling = false
  private recycleDelay = 1 // s

  override execute(options: CoinOptions, onRecycle: (() => void) | null): void {
    super.execute(options, onRecycle)
    this.value = options.value ?? 0
    // The parts belong to the pooled node, so they are looked up on its first use and kept for
    // later ones.
    if (!this.shadow) this.findParts()
    this.shadow!.active = true
    this.node.pos = options.pos

    this.upForce = 20 + 10 * random()
    this.groundSpeed = 3 + 3 * random()
    this.angle = (360 * random() * Math.PI) / 180
    // Gives 3 or 4: a random() of 0.2 adds 0, one of 0.5 adds 1.
    this.maxBounce = 3 + Math.floor(2 * random())
    this.bounce = 0
    this.beginArc()
    this.simulating = true
    this.recycling = false
    this.animation?.play()
  }

  private findParts(): void {
    this.animation = this.node.get(Animation)
    this.shadow = this.node.find('Shadow')
    this.particls = this.node.find('Particles')?.all(Particles) ?? []
    const trail = this.node.find('Trail')
    if (trail) trail.active = false
  }

  private beginArc(): void {
    this.bounceTime = 0
    this.bouncePos = this.node.pos
  }

  override update(dt: number): void {
    if (this.simulating) this.jump(dt)
    else if (this.recycling) this.fly(dt)
  }

  private jump(dt: number): void {
    this.bounceTime += dt
    const { x, z } = this.node
    const way = this.groundSpeed * dt
    // Height above the start of this arc, from the time in the arc and not from the last frame.
    // With upForce 25 it is 1.75 m after 0.1 s and back at 0 after a third of a second.
    const height = this.upForce * this.bounceTime - 0.5 * GRAVITY * this.bounceTime ** 2
    if (height <= 0) {
      // Counts landings. With maxBounce 3, the first three start a new arc and the fourth ends the
      // motion.
      if (++this.bounce > this.maxBounce) {
        this.stop()
        return
      }
      // The same number also damps the throw: with maxBounce 3, an upForce of 24 becomes 8, then
      // about 2.7, then about 0.9.
      this.upForce /= this.maxBounce
      this.beginArc()
    }
    this.place(x + Math.sin(this.angle) * way, this.bouncePos.y + Math.max(0, height), z + Math.cos(this.angle) * way)
  }

  /** It lies. */
  stop(): void {
    this.simulating = false
    // Rests at height 0, whatever height it was dropped from.
    this.place(this.node.x, 0, this.node.z)
    this.playParticles()
    fight.presentation.markCoinForRecycle(this)
  }

  /** Sends it to the lord; it goes back to its pool when it is there. */
  override recycle(): void {
    // update() asks for the jump first, so a coin collected in mid-air would keep bouncing if this
    // stayed set.
    this.simulating = false
    if (this.recycled) return
    this.recycling = true
    // A random wait for each coin, so that coins collected together don't all set off in the same
    // frame.
    this.recycleDelay = 0.25 * random()
    this.stopParticles()
  }

  private fly(dt: number): void {
    this.recycleDelay -= dt
    if (this.recycleDelay > 0) return
    this.shadow!.active = false
    const lord = fight.getLordPos()
    const { x, y, z } = this.node
    // Distance to a point 1 m above the lord's position, the same point that the step below aims
    // at.
    const way = Math.hypot(lord.x - x, lord.y + 1 - y, lord.z - z)
    if (way < CLOSE) {
      this.doRecycle(lord)
      return
    }
    // never past him, or a slow machine would send it to and fro
    const share = Math.min(1, (FLIGHT * fight.speed * dt) / way)
    // With 7 m to go, speed 1 and a dt of 0.02 s, the coin covers 0.7 m, which is a share of 0.1.
    this.node.setPos(x + (lord.x - x) * share, y + (lord.y + 1 - y) * share, z + (lord.z - z) * share)
  }

  private doRecycle(lord: Vec3): void {
    gb.AudioHelper.playEffect('fight_collect_coin', false, 1)
    fight.presentation.showCommonEffectV2(
      _EffectParam.get().reset({
        prefab: 'Fight/Effects/Common/CoinBurst',
        pos: { x: lord.x, y: lord.y + 1, z: lord.z + 0.5 },
        size: 2,
      }),
    )
    // Items carry value 0 and fly the same way without counting as a coin.
    if (this.value) fight.collectCoin()
    this.recycling = false
    super.recycle()
  }

  private playParticles(): void {
    for (const glitter of this.particls) {
      glitter.loop = true
      glitter.play()
    }
  }
  private stopParticles(): void {
    for (const glitter of this.particls) {
      glitter.loop = false
      glitter.stop()
    }
  }

  private place(x: number, y: number, z: number): void {
    this.node.setPos(x, y, z)
    // The shadow hangs under the coin's node, so the opposite offset keeps it on the ground: a
    // coin at height 2 has its shadow at -2.
    this.shadow!.setPos(0, -y, 0)
  }
}
register({ Coin })
