// What a fighter shows as long as something has befallen him.
import { type Node, type Particles, register } from '#engine'
import { _EffectSize } from '../_EffectSize'
import { _EffectBase, type Settings } from './_EffectBase'

const FADES = 2.5 // s

interface Body {
  sizes: string[] // particles that grow with the fighter
  shapes?: string[] // and spread over him
  places?: string[] // and move outwards
  quick?: string[] // gone at once
}

/** Shows on the body, as large as the fighter. `key`: under which its values as drawn are kept. */
const onBody = (key: string, { sizes, shapes = [], places = [], quick = [] }: Body) =>
  class extends _EffectBase {
    override execute(settings: Settings, onRecycle: (() => void) | null): void {
      super.execute(settings, onRecycle)
      this.applySize(settings.size ?? 1)
      this.play(true)
    }
    applySize(size: number): void {
      const store = _EffectSize.inst
      if (!store.defaultSize.get(key)) this.remember()
      for (const particle of this.particles) store.setSize(key, particle, size)
    }
    private remember(): void {
      const store = _EffectSize.inst
      store.ensure(key)
      for (const particle of this.named(sizes)) store.saveSizeAuto(key, particle)
      for (const particle of this.named(shapes)) store.saveShapeAuto(key, particle)
      for (const { node } of this.named(places)) store.savePosition(key, node)
    }
    protected named(names: string[]): Particles[] {
      return this.particles.filter(({ node }) => names.includes(node.name))
    }
    override stopAndRecycle(): void {
      if (!this.recycled) for (const particle of this.named(quick)) particle.stop()
      this.fade(FADES)
    }
  }

const frost = ['Glow-High', 'Spin-High', 'Smoke-High']

/** Ice grows at his feet, and breaks when he is free. */
class FreezeEffect extends onBody('FreezeEffect', { sizes: frost, places: frost, shapes: ['Smoke-High'] }) {
  private ice: Node | null = null

  override applySize(size: number): void {
    super.applySize(size)
    this.ice ??= this.node.find('Ice')
    if (!this.ice) return
    this.ice.scale = size
    this.ice.active = true
  }
  override stopAndRecycle(): void {
    if (this.ice) this.ice.active = false
    super.stopAndRecycle()
  }
}

/** Around him, until the shield breaks. */
const shield = (key: string) =>
  class extends onBody(key, { sizes: ['Particle'], places: ['Particle'] }) {
    override stopAndRecycle(): void {
      if (this.recycled) return
      this.silence()
      this.recycle()
    }
  }

/** A sign above his head. */
class Sign extends _EffectBase {
  override execute(settings: Settings, onRecycle: (() => void) | null): void {
    super.execute(settings, onRecycle)
    this.play(true)
  }
  override stopAndRecycle(): void {
    this.silence()
    this.recycle()
  }
}

register({
  BurnEffect: onBody('BurnEffect', {
    sizes: ['GlowAB-High', 'Glow', 'Star-High', 'Fire'],
    shapes: ['Star-High', 'Fire'],
    quick: ['GlowAB-High', 'Glow'],
  }),
  PoisonEffect: onBody('PoisonEffect', { sizes: ['Line-High', 'Smoke'], places: ['Line-High', 'Smoke'] }),
  BleedEffect: onBody('BleedEffect', { sizes: ['Glow', 'Blood'], shapes: ['Blood'] }),
  LightningEffect: onBody('LightningEffect', { sizes: ['Fire'], shapes: ['Fire'] }),
  FreezeEffect,

  HuangYueyingShield: shield('HuangYueyingShield'),
  YanMoShield: shield('YanMoShield'),

  AttackUpEffect: Sign,
  AttackSpeedUpEffect: Sign,
  AttackSpeedDownEffect: Sign,
  ShieldBreakEffect: Sign,
  StunEffect: Sign,
  CurseEffect: Sign,
})
