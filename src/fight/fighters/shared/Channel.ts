import type { EffectSettings } from '#fight/effects/_EffectParam'
import type { NetSyncEntity, RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants'
import { showAround } from '../base/around'
import { LoopingSound } from './LoopingSound'

const MAIN = 'Charge'

/** The sound and the glows while a hero gathers force. `end` stops them all, those that are still loading, too. */
export class Channel {
  private turn = 0 // how often `end` was called, by which a glow knows that it loaded too late
  private readonly keys = new Set<string>() // of the glows
  private readonly sound = new LoopingSound()

  constructor(private readonly fighter: NetSyncEntity) {}

  play(key: string): Promise<void> {
    return this.sound.play(this.fighter, key)
  }

  /** Shows a glow until `end`. Glows at the same time need different keys. */
  glow(prefab: string, more: Partial<EffectSettings> = {}, key = MAIN): void {
    const { turn } = this
    this.keys.add(key)
    const callback = (effect: RunningEffect) => {
      if (turn === this.turn && this.fighter.isAlive()) this.fighter.addEffect(key, effect)
      else effect.recycle()
    }
    showAround(this.fighter, prefab, { cycle: EffectCycleType.Loop, callback, ...more })
  }

  /** The light that the hero's weapon draws behind it. */
  trail(prefab: string, size: number, anchor = 'WeaponAnchor', key = MAIN): void {
    const { visual } = this.fighter
    const look = {
      size,
      target: visual && kv.util.getChildByName(visual, anchor),
      instantStopNodes: ['Trail', 'GlowAB', 'Glow'],
      custom: { delay: true },
    }
    this.glow(prefab, look, key)
  }

  end(): void {
    this.turn++
    this.sound.end()
    for (const key of this.keys) this.fighter.recycleOneEffect(key)
    this.keys.clear()
  }
  pause(): void {
    this.sound.pause()
  }
  resume(): void {
    this.sound.resume()
  }
}
