// Plays sounds through Web Audio. Browsers let a page be heard only after its first touch.
import type { Playing } from '../engine/seam'
import type { Sound, Tune } from '../sounds/sound'
import { download } from './download'

const RATE = 44100
const TUNES = 32000 // who would hear more of them? A minute takes 15 megabytes as it is
const SLICE = 2 ** 16 // samples copied at once: a whole tune would hold up a frame
const SOFT = 0.01 // seconds in which a stopped sound dies away, else it clicks

/** Ready to be played; what comes from a file has neither a held stretch nor another pitch each time. */
interface Clip extends Pick<Sound, 'varies' | 'holds'> {
  sound: AudioBuffer
  pitch: number // at which it was played last, 1 as it is
}

export class Sounds {
  private context: AudioContext | null = null
  private output: AudioNode | null = null
  private loaded = new Map<string, Clip>()

  async load(url: string): Promise<{ length: number; url: string }> {
    const response = await download(url)
    const isData = new URL(url, location.href).pathname.endsWith('.json')
    const row: Sound | Tune | null = isData ? await response.json() : null
    const sound = row ? await synthesise(row) : await decode(await response.arrayBuffer())
    this.loaded.set(url, { ...(row as Sound | null), sound, pitch: 1 })
    return { length: sound.duration, url }
  }

  forget(url: string): void {
    this.loaded.delete(url)
  }

  play(url: string, loop: boolean, volume: number, ended: () => void): Playing {
    const clip = this.loaded.get(url)
    const context = this.context
    // what nobody can hear yet lasts as long all the same; tunes begin with the first touch
    if (!clip || (context?.state !== 'running' && !loop)) return silence(clip?.sound.duration ?? 0, ended)
    if (clip.varies) clip.pitch = another(clip.pitch)
    return new Voice(this.open(), this.output!, clip, clip.pitch, loop, volume, ended)
  }

  /** To be called within a touch. */
  unlock(): void {
    if (this.open().state !== 'running') void this.context!.resume()
  }

  /** A hidden page is silent; its sounds go on when it is shown again. */
  hide(): void {
    void this.context?.suspend()
  }
  show(): void {
    void this.context?.resume()
  }

  private open(): AudioContext {
    if (!this.context) {
      this.context = new AudioContext({ sampleRate: RATE, latencyHint: 'interactive' })
      this.output = limiter(this.context)
    }
    return this.context
  }
}

class Voice implements Playing {
  private gain: GainNode
  private source: AudioBufferSourceNode | null = null
  private begun = 0 // on the context's clock
  private played = 0 // seconds before that

  constructor(
    private context: AudioContext,
    output: AudioNode,
    private clip: Clip,
    private pitch: number,
    private loop: boolean,
    volume: number,
    private ended: () => void,
  ) {
    this.gain = context.createGain()
    this.gain.gain.value = volume
    this.gain.connect(output)
    this.resume()
  }

  get volume(): number {
    return this.gain.gain.value
  }
  set volume(volume: number) {
    this.gain.gain.value = volume
  }

  resume(): void {
    if (this.source) return
    const source = this.context.createBufferSource()
    const { sound, holds } = this.clip
    source.buffer = sound
    source.playbackRate.value = this.pitch
    source.loop = this.loop
    if (holds) [source.loopStart, source.loopEnd] = holds
    source.connect(this.gain)
    source.onended = () => {
      this.gain.disconnect()
      this.ended()
    }
    source.start(0, this.played % sound.duration)
    this.begun = this.context.currentTime
    this.source = source
  }

  pause(): void {
    if (!this.source) return
    this.played += (this.context.currentTime - this.begun) * this.pitch
    this.halt()
  }

  stop(): void {
    const { gain, context } = this
    if (!this.source) {
      gain.disconnect()
      return
    }
    gain.gain.setTargetAtTime(0, context.currentTime, SOFT / 3)
    this.source.onended = () => gain.disconnect()
    this.source.stop(context.currentTime + SOFT)
    this.source = null
  }

  private halt(): void {
    this.source!.onended = null
    this.source!.stop()
    this.source = null
  }
}

function silence(seconds: number, ended: () => void): Playing {
  let timer = setTimeout(ended, seconds * 1000)
  const stop = () => clearTimeout(timer)
  const resume = () => {
    stop()
    timer = setTimeout(ended, seconds * 1000)
  }
  return { volume: 0, pause: stop, resume, stop }
}

/** Without a speaker: the real context may not be there yet. */
const decode = (data: ArrayBuffer): Promise<AudioBuffer> => new OfflineAudioContext(1, 1, RATE).decodeAudioData(data)

async function synthesise(row: Sound | Tune): Promise<AudioBuffer> {
  const { synthesise } = await import('./synth/synthesise')
  const sampleRate = 'beats' in row ? TUNES : RATE
  const channels = await synthesise(row, sampleRate)
  const sound = new AudioBuffer({ length: channels[0]!.length, numberOfChannels: channels.length, sampleRate })
  for (let at = 0; at < sound.length; at += SLICE) {
    if (at) await new Promise(next => setTimeout(next))
    channels.forEach((samples, i) =>
      sound.copyToChannel(samples.subarray(at, at + SLICE) as Float32Array<ArrayBuffer>, i, at),
    )
  }
  return sound
}

/** Up to 4 % higher or lower, in turn: no two hits sound alike. */
const another = (last: number) => 1 + (last > 1 ? -1 : 1) * (0.01 + 0.03 * Math.random())

/** Many hits at once would be more than a speaker can give. */
function limiter(context: BaseAudioContext): AudioNode {
  const node = new DynamicsCompressorNode(context, { threshold: -3, knee: 0, ratio: 20, attack: 0.001, release: 0.1 })
  node.connect(context.destination)
  return node
}
