import { Component, Mesh, type Node, Particles, register } from '#engine'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'

const HIT_TINT = 0.75
const MOST = 5 // stars
const colors = ['', '#FFFFFF', '#5cebff', '#ff6ff9', '#ffd21e']
const BEST = '#ff4f4f'

/** A weapon takes the colours of whoever holds it, and glows with his stars. */
export class Weapon extends Component {
  weapon: Mesh | null = null
  glow: Node | null = null
  glows: Mesh[] = []
  lightning: Particles | null = null
  particleGlows: Particles[] = []
  particleGlowsSize: number[] = [] // as drawn
  entity: NetSyncEntity | null = null

  init(entity: NetSyncEntity): void {
    this.entity = entity
    if (this.weapon) return
    this.weapon = this.node.children[0]?.get(Mesh) ?? this.node.get(Mesh)
    this.glow = this.node.find('Glow')
    if (!this.weapon || !this.glow) return
    this.glows = this.glow.all(Mesh)
    this.lightning = this.glow.find('Lightning')?.first(Particles) ?? null
    this.particleGlows = this.glow.find('ParticleGlow')?.all(Particles) ?? []
    this.particleGlowsSize = this.particleGlows.map(({ startSizeX }) => startSizeX.constant)
  }

  has(name: string): boolean {
    return !!this.weapon?.has(name)
  }
  set(name: string, value: number | string | number[]): boolean {
    return !!this.weapon?.set(name, value)
  }
  hitEffect(): void {
    this.set('tintPower', HIT_TINT)
  }
  resetHitEffect(): void {
    this.set('tintPower', 0)
  }

  /** As it was drawn. */
  putAway(): void {
    for (const name of ['tintPower', 'glow', 'god', 'slow', 'dissolve']) this.set(name, 0)
    if (this.glow) this.glow.active = false
  }

  refreshMaterial(): void {
    const { entity } = this
    if (!entity) return
    const { level } = entity.attribute
    const isGod = fight.logic.getGodRelicByHero(entity.arguments.id ?? '', entity)
    this.set('glow', level > 0 ? 1 : 0)
    this.set('god', isGod ? 1 : 0)
    this.set('slow', entity.isSlow() || entity.isFreeze() ? 1 : 0)
    this.set('dissolve', 0)
    if (!this.glow) return
    this.glow.active = level > 0
    if (level > 0) this.shine(level, this.getColorByLevel(level), entity.radius)
  }
  private shine(level: number, color: string, radius: number): void {
    this.set('glowColor', color)
    for (const mesh of this.glows) mesh.set('mainColor', color)
    if (this.lightning) {
      const { startSizeX } = this.lightning
      startSizeX.constantMin = 6 * radius
      startSizeX.constantMax = 10 * radius
      if (level === MOST) this.lightning.play()
      else this.lightning.stop()
    }
    this.particleGlows.forEach((particle, i) => {
      particle.color = color
      particle.startSizeX.constant = this.particleGlowsSize[i]! * 2 * radius
      particle.play()
    })
  }
  getColorByLevel(level: number): string {
    return colors[level] || BEST
  }
}
register({ Weapon })
