import { readFile } from 'node:fs/promises'
import { importing } from './assets.ts'
import type { Socket } from './host.ts'
import type { Outside, Playing } from './seam.ts'

/** The other end of the line, in the same process. */
export interface Service extends Partial<Pick<Outside, 'post' | 'socket'>> {
  fetch?(url: string): Promise<Uint8Array>
}

const ROOT = new URL('../../', import.meta.url)
const MORNING = Date.UTC(2026, 0, 1) // when every test begins
const PATIENCE = 1000 // real milliseconds for a service that may never answer; others answer at once
const nobody: Socket = { send() {}, close() {}, onOpen() {}, onData() {}, onClose: fn => queueMicrotask(fn) }

/** What a browser page is for the game, without one. Its clock moves only when it is told to. */
export class TestPage implements Outside {
  page = { w: 750, h: 1334, safe: { left: 0, right: 0, top: 0, bottom: 0 } }
  kind = 'web' as const
  preview = false
  os = 'test'
  browser = 'test'
  language = 'zh-CN'
  mini = null
  late = new Map<string, number>() // seconds until an asset arrives; endless: it fails
  private clock = 0
  private alarms: { at: number; ring: () => void }[] = []
  private working = 0
  private kept = new Map<string, string>()
  private sounds = new Map<string, { length: number }>()
  private ids = 0

  constructor(private service: Service) {}

  now = () => this.clock
  wall = () => MORNING + this.clock

  /** Time goes by, and whoever waited for it goes on. False when nobody did. */
  pass(seconds: number): boolean {
    this.clock += seconds * 1000
    const due = this.alarms.filter(a => a.at <= this.clock + 1e-6)
    this.alarms = this.alarms.filter(a => !due.includes(a))
    for (const { ring } of due) ring()
    return due.length > 0
  }
  private after(seconds: number): Promise<void> {
    return new Promise(ring => void this.alarms.push({ at: this.clock + seconds * 1000, ring }))
  }

  /** Until nothing goes on any more but what waits for this page's clock. */
  async settle(): Promise<void> {
    do await new Promise(resolve => setImmediate(resolve))
    while (importing() || this.working)
  }
  /** Real work, for which the game's clock waits. */
  private work<T>(promise: Promise<T>): Promise<T> {
    this.working++
    const end = () => void this.working--
    promise.then(end, end)
    return promise
  }
  /** The same for a service, which may never answer. */
  private answer<T>(promise: Promise<T>): Promise<T> {
    const enough = new Promise(resolve => setTimeout(resolve, PATIENCE).unref())
    void this.work(Promise.race([promise.catch(() => {}), enough]))
    return promise
  }

  store = {
    get: (key: string) => this.kept.get(key) ?? null,
    set: (key: string, value: string) => !!this.kept.set(key, value),
    remove: (key: string) => void this.kept.delete(key),
  }

  async post(url: string, body: string, seconds: number) {
    if (!this.service.post) return null
    return Promise.race([this.answer(this.service.post(url, body, seconds)), this.after(seconds).then(() => null)])
  }
  socket(url: string): Socket {
    return this.service.socket?.(url) ?? nobody
  }

  async gate(path: string): Promise<void> {
    const seconds = this.late.get(path)
    if (seconds === Number.POSITIVE_INFINITY) throw new Error(`${path} is broken`)
    if (seconds) await this.after(seconds)
  }
  async fetch(kind: string, url: string): Promise<any> {
    if (kind === 'frame') return { w: 0, h: 0 } // the index knows the size
    if (kind === 'sound') {
      const sound = { length: 0, url }
      this.sounds.set(url, sound)
      return sound
    }
    const file = url.startsWith('/')
      ? this.work(readFile(new URL(url.slice(1), ROOT)))
      : this.service.fetch && this.answer(this.service.fetch(url))
    if (!file) throw new Error(`nothing answers at ${url}`)
    const bytes = new Uint8Array(await file)
    if (kind === 'bytes') return bytes
    const text = new TextDecoder().decode(bytes)
    return kind === 'json' ? JSON.parse(text) : text
  }
  forget(): void {}

  /** Paths of the sounds that play now. */
  heard: string[] = []
  sound(url: string, loop: boolean, volume: number, ended: () => void): Playing {
    const path = url.replace(/^\/(made|assets)\/|\.\w+$/g, '')
    const sound = {
      volume,
      pause: () => void this.heard.splice(this.heard.indexOf(path), 1),
      resume: () => void this.heard.push(path),
      stop: () => {
        if (this.heard.includes(path)) sound.pause()
      },
    }
    this.heard.push(path)
    if (!loop) void this.after(this.sounds.get(url)?.length ?? 0).then(ended)
    return sound
  }

  edit(): void {}
  log(level: string, ...values: unknown[]): void {
    if (level === 'error') console.error(...values)
  }
  secret(digits: number): string {
    return (++this.ids).toString(16).padStart(digits, '0')
  }
  open(): void {}
  restart(): void {}
  quit(): void {}
  copy(): void {}
}
