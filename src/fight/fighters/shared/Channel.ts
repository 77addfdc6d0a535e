import type { EffectSettings } from '#fight/effects/_EffectParam'
import type { RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'
import { LoopingSound } from './LoopingSound'

/** What goes on while a hero gathers force: a sound and a glow. They end together, and what comes too late ends at once. */
export class Channel {
  private turn = 0 // counts the ends
  private readonly sound = new LoopingSound()

  constructor(private readonly fighter: _FighterBase) {}

  play(key: string): Promise<void> {
    return this.sound.play(this.fighter, key)
  }

  glow(prefab: string, more: Partial<EffectSettings> = {}): void {
    const { turn } = this
    const callback = (effect: RunningEffect) => {
      if (turn === this.turn) this.fighter.addEffect('Charge', effect)
      else effect.recycle()
    }
    showAround(this.fighter, prefab, { cycle: EffectCycleType.Loop, callback, ...more })
  }

  /** Light that his weapon draws behind it. */
  trail(prefab: string, size: number): void {
    const { visual } = this.fighter
    this.glow(prefab, {
      size,
      target: visual && kv.util.getChildByName(visual, 'WeaponAnchor'),
      instantStopNodes: ['Trail', 'GlowAB', 'Glow'],
      custom: { delay: true },
    })
  }

  end(): void {
    this.turn++
    this.sound.end()
    this.fighter.recycleOneEffect('Charge')
  }
  pause(): void {
    this.sound.pause()
  }
  resume(): void {
    this.sound.resume()
  }
}
