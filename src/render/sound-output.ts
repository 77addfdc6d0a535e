// Plays sounds through Web Audio. Browsers let a page be heard only after its first touch.
import type { Playing } from '../engine/seam'

/** Draws up a sound from its data: one row of samples for each channel. */
type Synthesiser = (row: unknown, sampleRate: number) => Promise<Float32Array[]> | Float32Array[]
const synthesiser = import.meta.glob<Synthesiser>('./synth/synthesise.ts', { import: 'synthesise' })

const RATE = 44100
const SOFT = 0.01 // seconds in which a stopped sound dies away, else it clicks

export class Sounds {
  private context: AudioContext | null = null
  private loaded = new Map<string, AudioBuffer>()

  async load(url: string): Promise<{ length: number; url: string }> {
    const response = await fetch(url)
    if (!response.ok) throw new Error(`${url}: ${response.status}`)
    const isData = new URL(url, location.href).pathname.endsWith('.json')
    const sound = isData ? await synthesise(await response.json()) : await decode(await response.arrayBuffer())
    this.loaded.set(url, sound)
    return { length: sound.duration, url }
  }

  forget(url: string): void {
    this.loaded.delete(url)
  }

  play(url: string, loop: boolean, volume: number, ended: () => void): Playing {
    const sound = this.loaded.get(url)
    const context = this.context
    // what nobody can hear yet lasts as long all the same; tunes begin with the first touch
    if (!sound || (context?.state !== 'running' && !loop)) return silence(sound?.duration ?? 0, ended)
    return new Voice(this.open(), sound, loop, volume, ended)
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
    return (this.context ??= new AudioContext({ sampleRate: RATE, latencyHint: 'interactive' }))
  }
}

class Voice implements Playing {
  private gain: GainNode
  private source: AudioBufferSourceNode | null = null
  private begun = 0 // on the context's clock
  private played = 0 // seconds before that

  constructor(
    private context: AudioContext,
    private sound: AudioBuffer,
    private loop: boolean,
    volume: number,
    private ended: () => void,
  ) {
    this.gain = context.createGain()
    this.gain.gain.value = volume
    this.gain.connect(context.destination)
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
    source.buffer = this.sound
    source.loop = this.loop
    source.connect(this.gain)
    source.onended = () => {
      this.gain.disconnect()
      this.ended()
    }
    source.start(0, this.played % this.sound.duration)
    this.begun = this.context.currentTime
    this.source = source
  }

  pause(): void {
    if (!this.source) return
    this.played += this.context.currentTime - this.begun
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

async function synthesise(row: unknown): Promise<AudioBuffer> {
  const [load] = Object.values(synthesiser)
  if (!load) throw new Error('there is no synthesiser')
  const channels = await (await load())(row, RATE)
  const sound = new AudioBuffer({ length: channels[0]!.length, numberOfChannels: channels.length, sampleRate: RATE })
  channels.forEach((samples, i) => sound.copyToChannel(samples as Float32Array<ArrayBuffer>, i))
  return sound
}
