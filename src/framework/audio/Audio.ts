import { audio, type Kinds, Node } from '#engine'
import { kv } from '#framework/kv'
import { KvField, Platform } from '../config/Types'
import { latest } from '../core/Latest'
import { KvAudioSource } from './KvAudioSource'

type Switch = KvField.KV_MUSIC_MUTE | KvField.KV_EFFECT_MUTE

const SPARE_CHANNELS = 2

/** One piece of music, many sounds, and the player's two switches. */
export class Audio {
  private _musicNode: Node | null = null
  private _effectNode: Node | null = null
  private _effects: KvAudioSource[] = [] // the oldest first
  private _curMusicPath = ''
  private heldBack: Parameters<Audio['playMusic']> | null = null // music that waits for the first touch
  private readonly muted = new Map<Switch, boolean>()

  // ── music ──

  /** Loops by default. Of two requests the newer one plays, whichever is loaded first. */
  async playMusic(path: string, loop = true, volume = 1): Promise<KvAudioSource | null> {
    if (!this.isMusicOn()) return null
    this.heldBack = this.mayPlay() ? null : [path, loop, volume]
    if (this.heldBack) return null
    const mine = latest(this)
    const clip = kv.res.fallbackGet(path, 'sound') ?? (await kv.res.fallbackALoad(path, 'sound'))
    if (!mine() || !this.isMusicOn()) return null
    const source = this.silence()
    this._curMusicPath = path
    if (!clip) return source
    this.log('music', path)
    source.kvPlay(kv.res.homeOf(path, 'sound'), loop, volume)
    source.forbidStop = true
    return source
  }

  /** The player has touched the screen: what was asked for last begins. */
  playHeldBack(): void {
    if (this.heldBack) void this.playMusic(...this.heldBack)
  }

  stopMusic(): void {
    latest(this) // whatever is being loaded comes too late now
    this.heldBack = null
    this._curMusicPath = ''
    this.silence()
  }

  private silence(): KvAudioSource {
    const source = this.getMusicSource()
    source.forbidStop = false
    source.kvStop()
    return source
  }

  pauseMusic(): void {
    this.getMusicSource().kvPause()
  }

  /** From its start, whatever it was. */
  resumeMusic(): void {
    if (this._curMusicPath) void this.playMusic(this._curMusicPath)
  }

  getCurMusicPath(): string {
    return this._curMusicPath
  }

  getMusicSource(): KvAudioSource {
    this._musicNode ??= childOfMain('AudioMusic')
    return this._musicNode.need(KvAudioSource)
  }

  // ── sounds ──

  /** At most `maxSame` of the same path at a time; 0 for any number. Null when it may not or can't play. */
  async playEffect(path: string, loop = false, maxSame = 5, volume = 1): Promise<KvAudioSource | null> {
    const allowed = () => this.isEffectOn() && this.mayPlay() && (maxSame <= 0 || this.countEffect(path) < maxSame)
    if (!path || !allowed()) return null // no path: the table of sounds is still on its way
    let clip: Kinds['sound'] | null = kv.res.fallbackGet(path, 'sound')
    if (!clip) {
      clip = await kv.res.fallbackALoad(path, 'sound')
      if (!clip || !allowed()) return null
    }
    const room = audio.channels - SPARE_CHANNELS
    if (room > 0 && this._effects.length >= room) this.end(this._effects.find(e => !e.loop))

    this._effectNode ??= childOfMain('AudioEffect')
    const source = this._effectNode.add(KvAudioSource)
    source[KvField.KV_AUDIO_PATH] = path
    this._effects.push(source)
    source.kvPlay(kv.res.homeOf(path, 'sound'), loop, volume)
    if (!loop) kv.main.scheduleOnce(() => this.end(source), clip.length)
    return source
  }

  stopEffect(_path: string, source: KvAudioSource | null): void {
    this.end(source)
  }

  private end(source: KvAudioSource | null | undefined): void {
    if (!source?.isValid) return
    source.forbidStop = false
    source.kvStop()
    kv.util.arrayRemove(this._effects, source)
    source.destroy()
  }

  countEffect(path: string): number {
    let count = 0
    for (const effect of this._effects) if (effect[KvField.KV_AUDIO_PATH] === path) count++
    return count
  }

  // ── switches ──

  isMusicOn(): boolean {
    return !this.isMuted(KvField.KV_MUSIC_MUTE)
  }

  isEffectOn(): boolean {
    return !this.isMuted(KvField.KV_EFFECT_MUTE)
  }

  /** Switching on starts nothing. */
  setMusicOn(on: boolean): void {
    this.mute(KvField.KV_MUSIC_MUTE, !on)
    if (!on) this.stopMusic()
  }

  /** What plays already goes on. */
  setEffectOn(on: boolean): void {
    this.mute(KvField.KV_EFFECT_MUTE, !on)
  }

  private isMuted(which: Switch): boolean {
    let muted = this.muted.get(which)
    if (muted === undefined) {
      muted = !!kv.storage.get(which)
      this.muted.set(which, muted)
    }
    return muted
  }

  private mute(which: Switch, muted: boolean): void {
    this.muted.set(which, muted)
    kv.storage.set(which, muted ? 1 : 0)
  }

  // ── clean-up ──

  clearMusic(): void {
    this.stopMusic()
    this._musicNode?.destroy()
    this._musicNode = null
  }

  clearEffects(): void {
    for (const effect of [...this._effects]) this.end(effect)
    this._effectNode?.destroy()
    this._effectNode = null
  }

  clearAll(): void {
    this.clearMusic()
    this.clearEffects()
  }

  log(text: string, ...more: unknown[]): void {
    kv.debug(`${kv.main.getClientTime()} ${text}`, ...more)
  }

  /** Browsers stay silent until the player has touched the screen. */
  private mayPlay(): boolean {
    return kv.main._touched || kv.config.platform !== Platform.Web || kv.util.isPreview()
  }
}

function childOfMain(name: string): Node {
  const node = new Node(name)
  node.parent = kv.main.node
  return node
}
