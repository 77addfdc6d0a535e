/*
 * A whirling fighter who brings one blade to his base class and gets a lasting damage reduction
 * from his first skill. The relic effect is put on under the key 'Relic', and the size update
 * finds it again by that key, so the two must agree.
 */
import type { _Effect } from '#fight/effects/_Effect'
import { entities } from '#fight/runtime/Entity'
import type { Slash } from '../shared/slash'
import { WhirlingHero } from '../shared/WhirlingHero'
import { wear } from '../shared/wear'

const EFFECTS = 'Fight/Effects/Hero/YanLiang/YanLiang'

const blade: Slash = {
  prefab: `${EFFECTS}Slash`,
  at: { x: 0, y: 0.702, z: 0 },
  rot: { x: 0, y: 0, z: -35 },
  direction: -1,
  angle: 90,
  hits: 0.08,
  lasts: 1 / 6,
}

/** Hard to hurt; with his relic a shield shows around him. */
export class YanLiang extends WhirlingHero {
  protected readonly path = EFFECTS
  protected override blades = [blade]

  override interpretArgs(): void {
    super.interpretArgs()
    this.attribute.addDamageReduction(this.skillAttr(0)[0] ?? 0)
    // Recalculated after the reduction is added, so that it shows in the final attributes.
    this.attribute.calculate()
  }

  override onVisualCreated(): void {
    super.onVisualCreated()
    this.updateRelicEffect()
  }
  override updateRelicEffect(): void {
    if (!this.relicAttr() || !this.isAlive()) return
    wear(this, 'Relic', `${EFFECTS}Relic`, {
      offset: { x: 0, y: this.height / 2, z: 0 },
      scaleNodes: ['Shield'],
      objectNodes: ['Shield'],
      playOnEnd: true,
    })
  }
  override updateRelicEffectSize(): void {
    const effect = this.effects.get('Relic') as _Effect | undefined
    // Twice the radius is his full width. Without the relic nothing is worn, and the call does
    // nothing.
    effect?.applySize(2 * this.radius, 2 * this.radius)
  }
}
entities({ yanLiang: YanLiang })
