import { AudioSource, assets, register } from '#engine'
import { kv } from '#framework/kv'
import { KvField } from '../config/Types'

/** What some mini-game hosts play sounds with. */
interface HostPlayer {
  src: string
  loop: boolean
  volume: number
  play(): void
  pause(): void
  stop(): void
  destroy(): void
}

/** A sound that can be kept from being stopped by anyone but its owner. */
export class KvAudioSource extends AudioSource {
  forbidStop = false;
  [KvField.KV_AUDIO_PATH] = '' // the path that was asked for; the clip may lie elsewhere
  private _innerAudioCtx: HostPlayer | null = null

  kvPlay(clip: string, loop: boolean, volume = 1): void {
    this.loop = loop // also where the host plays: whoever needs its place asks
    const player: HostPlayer | undefined = kv.util
      .getMiniEnv()
      ?.createInnerAudioContext?.({ useWebAudioImplement: false })
    if (player) {
      Object.assign(player, { src: assets.get('sound', clip)?.url ?? clip, loop, volume })
      this._innerAudioCtx = player
      player.play()
      return
    }
    this.clip = clip
    this.volume = volume
    this.play()
  }

  kvStop(): void {
    this._innerAudioCtx?.stop()
    this._innerAudioCtx?.destroy()
    this._innerAudioCtx = null
    this.stop()
  }

  kvPause(): void {
    if (this._innerAudioCtx) this._innerAudioCtx.pause()
    else this.pause()
  }

  kvResume(): void {
    if (this._innerAudioCtx) this._innerAudioCtx.play()
    else this.resume()
  }

  override stop(): void {
    if (!this.forbidStop) super.stop()
  }
}
register({ KvAudioSource })
