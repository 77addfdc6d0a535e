import { fight } from '#fight/runtime/current'
import type { KvAudioSource } from '#framework/audio/KvAudioSource'
import { kv } from '#framework/kv'

/** Who names the files of his sounds. */
interface Voice {
  audioPath(key: string): string
}

/** A sound that goes on until it is ended. One that is loaded too late ends at once, or waits while the fight is paused. */
export class LoopingSound {
  private turn = 0 // counts the ends
  private source: KvAudioSource | null = null
  private path = ''
  private isPaused = false

  async play(voice: Voice, key: string): Promise<void> {
    this.end()
    this.isPaused = fight.pausing // the turn that stops the fight still runs to its end
    this.path = voice.audioPath(key)
    if (!this.path) return
    const { turn, path } = this
    const source = await kv.audio.playEffect(path, true)
    if (turn !== this.turn) {
      kv.audio.stopEffect(path, source)
      return
    }
    this.source = source
    if (this.isPaused) source?.kvPause()
  }

  end(): void {
    this.turn++
    this.isPaused = false
    if (this.source) kv.audio.stopEffect(this.path, this.source)
    this.source = null
  }

  pause(): void {
    this.isPaused = true
    this.source?.kvPause()
  }
  resume(): void {
    this.isPaused = false
    if (kv.audio.isEffectOn()) this.source?.kvResume()
    else this.end()
  }
}
