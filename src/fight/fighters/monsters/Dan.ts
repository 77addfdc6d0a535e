/*
 * Lets an egg lie in the fight until its time is up, then puts a monster in its place. Each frame
 * in which it is not held adds to its age; from a third of the time on it shakes, faster and
 * faster. The two flags carry this on: one chooses the clip, the other tells the cleanup that the
 * egg has hatched and not been broken.
 */
import { burst } from '#fight/effects/play'
import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { isHeld } from '#fight/runtime/entity/motion'
import type { EntityArgs } from '#fight/runtime/types'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { _FighterBase } from '../_FighterBase'
import { wear } from '../shared/wear'
import { bear, giveWay } from './offspring'

const EFFECTS = 'Fight/Effects/Monster/DanMo/Dan'

/** An egg. If nobody breaks it in time, another like the last one hatches. */
export class Dan extends _FighterBase {
  elapse = 0 // ms
  shaked = false
  reborn = false

  override onEntityCreate(args: EntityArgs): void {
    super.onEntityCreate(args)
    // Set after the base class has done its part, so that nothing set there can make the egg move.
    this.originSpeed = 0
  }
  override onVisualCreated(): void {
    super.onVisualCreated()
    this.switchAnim('Spawn')
    if (kv.config.performance !== Performance.Low) this.createGlowEffect()
  }
  createGlowEffect(): void {
    const offset = { x: 0, y: this.airHeight + this.height / 2, z: 0 }
    wear(this, 'Glow', `${EFFECTS}Glow`, { offset, instantStopNodes: ['Glow', 'Star'] })
  }
  /** It has dropped, or shakes; between two blows it lies still. */
  override idle(): void {
    if (this.shaked) this.switchAnim('Shake')
    else if (this.currentAnim !== 'Spawn') this.switchAnim('Idle')
  }
  override moving(): void {
    this.idle()
  }

  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    // While the egg is held its age stands still, so holding it delays the hatching.
    if (isHeld(this)) return
    const [hatches] = this.skillAttr(0) as [number]
    const shakes = hatches / 3
    this.elapse += turnMs()
    if (this.elapse < shakes) return
    this.shaked = true
    if (!this.attacking) this.idle()
    const clip = this.animation?.state(this.currentAnim)
    // The clip runs at the speed of the fight when the shaking begins and at twice that at the
    // end. If it hatches at 9000, it shakes from 3000 on, and at 6000 the factor is 1.5. The clip
    // is looked up after idle, which may just have changed it.
    if (clip) clip.speed = fight.speed * (1 + (this.elapse - shakes) / (hatches - shakes))
    if (this.elapse >= hatches) this.doReborn()
  }

  doReborn(): void {
    this.reborn = true
    this.destroyed = true
    // Undoes the factor by which DanMo made the egg weaker. If both use 0.5, a monster of 1000
    // leaves an egg of 500, which hatches with 1000 again.
    const life = this.attribute.maxHp / this.skillAttr(0)[1]!
    // Takes back the two marks that DanMo gave its egg, so the newborn is no summoned creature and
    // shares no entity.
    bear(this, 'danMo', ['monster_07', 'Fight/Entity/DanMo'], life, { isSummoned: false, shareEntity: undefined })
    burst(`${EFFECTS}Exp`, this.getCenter(), 4 * this.radius)
    this.audioByKey('ult', 2)
    giveWay(this, true)
  }
  override async visualCleanup(): Promise<void> {
    // A hatched egg has already gone in a burst; only a broken one goes the usual way.
    if (!this.reborn) await super.visualCleanup()
  }
}
entities({ dan: Dan })
