// What shows for a moment and goes by itself.
import { Animation, Mesh, type Particles, register, tween, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { _EffectSize, ValueType } from '../_EffectSize'
import { _EffUtil } from '../_EffUtil'
import { fightSpeed } from '../_Playback'
import { _EffectBase, type Settings } from './_EffectBase'

/** Colours by the hero's grade: of sparkle, aura and spikes. */
const grades = new Map([
  ['blue', ['#51e4ff', '#51c0ff', '#51afff']],
  ['purple', ['#fa6bff', '#ec6bff', '#d76bff']],
  ['orange', ['#fdcf2e', '#fdbb2e', '#fdac2e']],
])
const best = ['#ff637d', '#ff6372', '#ff6367']
const SUMMON = 'UltimateSummon'

/** Darkens the road. Two at once would show through one another in patches. */
let night: UltimateSummon | null = null

/** A hero gathers all his strength. */
class UltimateSummon extends _EffectBase {
  override execute(settings: Settings, onRecycle: (() => void) | null): void {
    if (!night || night.recycled) night = this
    super.execute(settings, onRecycle)
    const dark = this.node.find('Ground/Night')
    if (dark) dark.active = night === this
    const parts = ['Sparkle', 'Aura', 'Spikes'].map(name => _EffUtil.getParticle(name, this.node))
    this.applySize(parts as [Particles, Particles, Particles], settings.size ?? 1)
    const colors = grades.get(settings['grade']) ?? best
    parts.forEach((particle, i) => {
      particle.color = colors[i]!
    })
    this.node.find('Ground/Rays')?.get(Mesh)?.set('mainColor', colors[0]!)
    this.node.get(Animation)?.play()
    this.play(false)
    this.later(1, () => {
      this.silence()
      this.recycle()
    })
  }
  private applySize([sparkle, aura, spikes]: [Particles, Particles, Particles], size: number): void {
    const store = _EffectSize.inst
    if (!store.defaultSize.get(SUMMON)) {
      store.saveSize(SUMMON, sparkle, ValueType.Curve)
      store.saveSize(SUMMON, aura)
      store.saveLengthScale(SUMMON, spikes)
    }
    for (const particle of this.particles) store.setSize(SUMMON, particle, size)
  }
}

/** A streak of light that carries something to an ally. */
class CommonPath extends _EffectBase {
  override execute(settings: Settings, onRecycle: (() => void) | null): void {
    super.execute(settings, onRecycle)
    const { x, y, z } = settings['to'] as Vec3
    for (const particle of this.particles) particle.color = settings['color']
    this.play(true)
    tween(this.node)
      .to(settings['duration'], { x, y, z })
      .call(() => this.stopAndRecycle())
      .start()
  }
  override stopAndRecycle(): void {
    for (const particle of this.particles) particle.stop()
    this.fade(1.5)
  }
}

/** The track of his rods. */
class HuangGaiSlash extends _EffectBase {
  override execute(settings: Settings, onRecycle: (() => void) | null): void {
    super.execute(settings, onRecycle)
    const animation = this.node.get(Animation)
    const clip = animation?.state()
    if (clip) clip.speed = fightSpeed() * (settings['ratio'] ?? 1)
    animation?.play()
    this.later(clip ? clip.length / clip.speed : 0, () => this.recycle())
  }
}

/** Shows on the interface, whatever becomes of the fight. */
class OnScreen extends _EffectBase {
  protected override isOfFight = false
}

/** A clip of a second and a half. */
class Played extends OnScreen {
  override execute({ parent, position }: Settings, onRecycle: (() => void) | null): void {
    super.execute({ pos: position }, onRecycle)
    if (parent) this.node.parent = parent
    const animation = this.node.get(Animation)
    animation?.play()
    this.later(1.5, () => {
      animation?.stop()
      this.recycle()
    })
  }
}

/** Scatters something once. */
const scatter = (seconds: number) =>
  class extends OnScreen {
    override execute(settings: Settings, onRecycle: (() => void) | null): void {
      super.execute(settings, onRecycle)
      this.play(false)
      this.later(seconds, () => {
        for (const particle of this.particles) particle.stop()
        kv.pool.put(this.node)
      })
    }
  }

register({
  UltimateSummon,
  CommonPath,
  HuangGaiSlash,
  Exclamation: Played,
  DustAirDown: Played,
  StarBurst: scatter(1.5),
  Ribbon: scatter(3.5),
})
