import { assets } from './assets.ts'
import { Component, register } from './component.ts'
import { outside } from './host.ts'
import type { Playing } from './seam.ts'

export const audio: { readonly channels: number } = { channels: 24 } // sounds at the same time

/** Plays one sound or tune. */
export class AudioSource extends Component {
  clip = ''
  loop = false
  private _volume = 1
  private _sound: Playing | null = null
  private _state: 'silent' | 'plays' | 'paused' = 'silent'
  private _round = 0 // counts up with each start and end, so that a late load knows that its time is over

  get volume(): number {
    return this._volume
  }
  set volume(v: number) {
    this._volume = v
    if (this._sound) this._sound.volume = v
  }
  get playing(): boolean {
    return this._state === 'plays'
  }

  /** From its start, as soon as it is loaded. */
  play(): void {
    this.halt()
    if (!this.isValid) return
    this._state = 'plays'
    const round = this._round
    assets.load('sound', this.clip, sound => {
      if (round !== this._round) return
      const ended = () => round === this._round && this.halt()
      if (!sound) ended()
      else this._sound = outside.sound(sound.url, this.loop, this._volume, ended)
      if (this._state === 'paused') this._sound?.pause()
    })
  }
  pause(): void {
    if (this._state !== 'plays') return
    this._state = 'paused'
    this._sound?.pause()
  }
  resume(): void {
    if (this._state !== 'paused') return
    this._state = 'plays'
    this._sound?.resume()
  }
  stop(): void {
    this.halt()
  }
  override _sleep(): void {
    this.halt()
  }

  /** Subclasses may have a will of their own about `stop`. */
  private halt(): void {
    this._round++
    this._state = 'silent'
    this._sound?.stop()
    this._sound = null
  }
}
register({ AudioSource })
