import { notYet } from '../notYet'
import type { KvAudioSource } from './KvAudioSource'

/** One piece of music, many sounds, and the player's two switches. */
export class Audio {
  playMusic(_path: string, _loop = true, _volume = 1): Promise<KvAudioSource | null> {
    return notYet()
  }
  stopMusic(): void {
    notYet()
  }
  pauseMusic(): void {
    notYet()
  }
  resumeMusic(): void {
    notYet()
  }
  getCurMusicPath(): string {
    return notYet()
  }
  getMusicSource(): KvAudioSource {
    return notYet()
  }
  isMusicOn(): boolean {
    return notYet()
  }
  isEffectOn(): boolean {
    return notYet()
  }
  setMusicOn(_on: boolean): void {
    notYet()
  }
  setEffectOn(_on: boolean): void {
    notYet()
  }
  /** At most `maxSame` of the same path at a time; 0 for any number. */
  playEffect(_path: string, _loop = false, _maxSame = 5, _volume = 1): Promise<KvAudioSource | null> {
    return notYet()
  }
  stopEffect(_path: string, _source: KvAudioSource | null): void {
    notYet()
  }
  countEffect(_path: string): number {
    return notYet()
  }
  clearMusic(): void {
    notYet()
  }
  clearEffects(): void {
    notYet()
  }
  clearAll(): void {
    notYet()
  }
}
