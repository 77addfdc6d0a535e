// Plays sounds through Web Audio. Browsers let a page be heard only after its first touch.
import type { Playing } from '../engine/seam'
import type { Sound, Tune } from '../sounds/sound'
import { download } from './download'
import { synthesise } from './synth/synthesise'

const RATE = 44100
const TUNES = 32000 // who would hear more of them? A minute takes 15 megabytes as it is
const SLICE = 2 ** 16 // samples copied at once: a whole tune would hold up a frame
const SOFT = 0.01 // seconds in which a stopped sound dies away, else it clicks
const STILL = 300 // ms after which a running clock has moved on any device

/** Ready to be played; what comes from a file has neither a held stretch nor another pitch each time. */
interface Clip extends Pick<Sound, 'varies' | 'holds'> {
  sound: AudioBuffer
  pitch: number // at which it was played last, 1 as it is
}

export class Sounds {
  private output: AudioNode | null = null
  private loaded = new Map<string, Clip>()
  private voices = new Set<Voice>()
  private seen = { at: 0, clock: -1 } // when the context's clock was last read, and what it said

  async load(url: string): Promise<{ length: number; url: string }> {
    const response = await download(url)
    const isData = new URL(url, location.href).pathname.endsWith('.json')
    const row: Sound | Tune | null = isData ? await response.json() : null
    const sound = row ? await drawUp(row) : await decode(await response.arrayBuffer())
    this.loaded.set(url, { ...(row as Sound | null), sound, pitch: 1 })
    return { length: sound.duration, url }
  }

  forget(url: string): void {
    this.loaded.delete(url)
  }

  play(url: string, loop: boolean, volume: number, ended: () => void): Playing {
    const clip = this.loaded.get(url)
    // what nobody can hear yet lasts as long all the same; tunes begin with the first touch
    if (!clip || (this.context?.state !== 'running' && !loop)) return silence(clip?.sound.duration ?? 0, ended)
    if (clip.varies) clip.pitch = another(clip.pitch)
    return new Voice(this.open(), this.voices, clip, clip.pitch, loop, volume, ended)
  }

  /** To be called within a touch. */
  unlock(): void {
    if (this.isStuck()) this.renew()
    this.open()
    if (this.context!.state !== 'running') this.show()
  }

  /** A hidden page is silent; its sounds go on when it is shown again. */
  hide(): void {
    this.context?.suspend().catch(() => {})
  }
  show(): void {
    this.isStuck()
    this.context?.resume().catch(() => {}) // refused during a call: the next touch tries again
  }

  private get context(): AudioContext | undefined {
    return this.output?.context as AudioContext | undefined
  }

  private open(): AudioNode {
    this.output ??= limiter(new AudioContext({ sampleRate: RATE, latencyHint: 'interactive' }))
    return this.output
  }

  /** After a call an iPhone's context may say that it runs while its clock stands still: nothing is heard any more. */
  private isStuck(): boolean {
    const { seen, context } = this
    const at = performance.now()
    if (!context || at - seen.at < STILL) return false
    this.seen = { at, clock: context.currentTime }
    return context.state === 'running' && context.currentTime === seen.clock
  }

  /** What plays goes on in a new context. */
  private renew(): void {
    const old = this.context!
    this.output = null
    for (const voice of this.voices) voice.move(this.open())
    old.close().catch(() => {})
  }
}

class Voice implements Playing {
  private gain!: GainNode
  private source: AudioBufferSourceNode | null = null
  private begun = 0 // on the context's clock
  private played = 0 // seconds before that

  constructor(
    output: AudioNode,
    private voices: Set<Voice>,
    private clip: Clip,
    private pitch: number,
    private loop: boolean,
    volume: number,
    private ended: () => void,
  ) {
    voices.add(this)
    this.connect(output, volume)
    this.resume()
  }

  get volume(): number {
    return this.gain.gain.value
  }
  set volume(volume: number) {
    this.gain.gain.value = volume
  }

  move(output: AudioNode): void {
    const isPlaying = !!this.source
    this.pause()
    this.connect(output, this.volume)
    if (isPlaying) this.resume()
  }

  resume(): void {
    if (this.source) return
    const { context } = this.gain
    const source = context.createBufferSource()
    const { sound, holds } = this.clip
    source.buffer = sound
    source.playbackRate.value = this.pitch
    source.loop = this.loop
    if (holds) [source.loopStart, source.loopEnd] = holds
    source.connect(this.gain)
    source.onended = () => {
      this.leave()
      this.ended()
    }
    source.start(0, this.played % sound.duration)
    this.begun = context.currentTime
    this.source = source
  }

  pause(): void {
    if (!this.source) return
    this.played += (this.gain.context.currentTime - this.begun) * this.pitch
    this.source.onended = null
    this.source.stop()
    this.source = null
  }

  stop(): void {
    const { gain, source } = this
    const now = gain.context.currentTime
    this.source = null
    this.voices.delete(this)
    if (!source) {
      gain.disconnect()
      return
    }
    gain.gain.setTargetAtTime(0, now, SOFT / 3)
    source.onended = () => gain.disconnect()
    source.stop(now + SOFT)
  }

  private connect(output: AudioNode, volume: number): void {
    this.gain = output.context.createGain()
    this.gain.gain.value = volume
    this.gain.connect(output)
  }

  private leave(): void {
    this.gain.disconnect()
    this.voices.delete(this)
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

async function drawUp(row: Sound | Tune): Promise<AudioBuffer> {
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
