import type { EffectSettings } from '#fight/effects/_EffectParam'
import type { RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import type { KvAudioSource } from '#framework/audio/KvAudioSource'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'

/** What goes on while a hero gathers force: a sound and a glow. They end together, and what comes too late ends at once. */
export class Channel {
  private turn = 0 // counts the ends
  private sound: KvAudioSource | null = null
  private path = ''

  constructor(private readonly fighter: _FighterBase) {}

  async play(key: string): Promise<void> {
    this.silence()
    this.path = this.fighter.audioPath(key)
    if (!this.path) return
    const { turn, path } = this
    const sound = await kv.audio.playEffect(path, true)
    if (turn === this.turn && !this.sound) this.sound = sound
    else kv.audio.stopEffect(path, sound)
  }

  glow(prefab: string, more: Partial<EffectSettings> = {}): void {
    const { turn } = this
    const callback = (effect: RunningEffect) => {
      if (turn === this.turn) this.fighter.addEffect('Charge', effect)
      else effect.recycle()
    }
    showAround(this.fighter, prefab, { cycle: EffectCycleType.Loop, callback, ...more })
  }

  end(): void {
    this.turn++
    this.silence()
    this.fighter.recycleOneEffect('Charge')
  }
  private silence(): void {
    if (this.sound) kv.audio.stopEffect(this.path, this.sound)
    this.sound = null
  }

  pause(): void {
    this.sound?.kvPause()
  }
  resume(): void {
    if (kv.audio.isEffectOn()) this.sound?.kvResume()
    else this.silence()
  }
}
