import { AudioSource, register } from '#engine'
import { notYet } from '../notYet'

/** A sound that can be kept from being stopped by anyone but its owner. */
export class KvAudioSource extends AudioSource {
  forbidStop = false

  kvPlay(_clip: string, _loop: boolean, _volume = 1): void {
    notYet()
  }
  kvStop(): void {
    notYet()
  }
  kvPause(): void {
    notYet()
  }
  kvResume(): void {
    notYet()
  }
}
register({ KvAudioSource })
