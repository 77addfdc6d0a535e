import { assets } from './assets.ts'
import { Component, register } from './component.ts'
import { outside } from './host.ts'
import type { Playing } from './seam.ts'

export const audio = {
  channels: 24 as number, // sounds at the same time
}

/** Plays one sound or tune. */
export class AudioSource extends Component {
  clip = ''
  loop = false
  private _volume = 1
  private _sound: Playing | null = null
  private _round = 0 // counts up with each play and stop, so that a late load knows its time is over
  private _paused = false

  get volume(): number {
    return this._volume
  }
  set volume(v: number) {
    this._volume = v
    if (this._sound) this._sound.volume = v
  }
  playing = false

  /** From its start, as soon as it is loaded. */
  play(): void {
    this.stop()
    this.playing = true
    const round = ++this._round
    assets.load('sound', this.clip, sound => {
      if (round !== this._round) return
      if (!sound || !this.isValid) {
        this.playing = false
        return
      }
      this._sound = outside.sound(sound.url, this.loop, this._volume, () => {
        if (round === this._round) this.stop()
      })
      if (this._paused) this._sound.pause()
    })
  }
  pause(): void {
    this._paused = true
    this._sound?.pause()
  }
  resume(): void {
    this._paused = false
    this._sound?.resume()
  }
  stop(): void {
    this._round++
    this._paused = false
    this.playing = false
    this._sound?.stop()
    this._sound = null
  }
  override _sleep(): void {
    this.stop()
  }
}
register({ AudioSource })
