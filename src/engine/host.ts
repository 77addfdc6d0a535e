import type { Outside } from './seam.ts'

/** A connection that carries bytes both ways. */
export interface Socket {
  send(data: Uint8Array): void
  close(): void
  onOpen(fn: () => void): void
  onData(fn: (data: Uint8Array) => void): void
  onClose(fn: () => void): void
  onError?(fn: (event: unknown) => void): void // the close follows
}

interface Listeners {
  hide: (() => void)[]
  show: (() => void)[]
  touchEnd: (() => void)[]
  resize: (() => void)[]
  error: ((e: unknown, promise: boolean) => void)[]
}
const heard: Listeners = { hide: [], show: [], touchEnd: [], resize: [], error: [] }

/** The surroundings: a browser page or a test. Until they are installed nothing can leave or enter. */
export let outside = null as unknown as Outside

/** The browser, the mini-game host or the phone that the game runs in. */
export const host = {
  kind: 'web' as 'web' | 'mini' | 'native',
  preview: false,
  os: '',
  browser: '',
  language: '',
  mini: null as any, // a mini-game host's object, else null; test each operation first
  native: (cls: string, method: string, signature: string, ...args: unknown[]): unknown =>
    outside.native?.(cls, method, signature, ...args) ?? null,
  post: (url: string, body: string, seconds: number): Promise<{ status: number; text: string } | null> =>
    outside.post(url, body, seconds),
  socket: (url: string): Socket => outside.socket(url),
  /** Called inside the browser's event, where hosts demand it. Gives the way to stop it. */
  onTouchEnd(fn: () => void): () => void {
    heard.touchEnd = [...heard.touchEnd, fn]
    return () => {
      heard.touchEnd = heard.touchEnd.filter(f => f !== fn)
    }
  },
  onHide: (fn: () => void): void => void heard.hide.push(fn),
  onShow: (fn: () => void): void => void heard.show.push(fn),
  onError: (fn: (e: unknown, promise: boolean) => void): void => void heard.error.push(fn),
  log: (level: 'debug' | 'info' | 'warn' | 'error', ...values: unknown[]): void => outside?.log(level, ...values),
  /** Unguessable hexadecimal digits, for ids. */
  secret: (digits: number): string => outside.secret(digits),
  open: (url: string): void => outside.open(url),
  restart: (): void => outside.restart(),
  quit: (): void => outside.quit(),
  copy: (text: string): void => outside.copy(text),
}

/** First of all calls: tells the scene where it runs. */
export function install(to: Outside): void {
  outside = to
  const { kind, preview, os, browser, language, mini } = to
  Object.assign(host, { kind, preview, os, browser, language, mini })
}

/** An error that nobody caught. `promise`: it came out of a promise. */
export function failed(error: unknown, promise = false): void {
  if (!heard.error.length) host.log('error', error)
  for (const fn of heard.error) {
    try {
      fn(error, promise)
    } catch (second) {
      host.log('error', second)
    }
  }
}

const tell = (fns: (() => void)[]) => {
  for (const fn of fns) attempt(fn)
}
export const hidden = (): void => tell(heard.hide)
export const shown = (): void => tell(heard.show)
export const touchEnded = (): void => tell(heard.touchEnd)
export const onResize = (fn: () => void): void => void heard.resize.push(fn)
export const tellResize = (): void => tell(heard.resize)

let first: Listeners | null = null
/** Forgets all who came after the first call: one test must not hear another's. */
export function forgetLater(): void {
  first ??= Object.fromEntries(Object.entries(heard).map(([key, fns]) => [key, [...fns]])) as unknown as Listeners
  for (const key of Object.keys(heard) as (keyof Listeners)[]) heard[key] = [...first[key]] as any[]
}

/** Runs somebody's function; its error goes to the error hook and stops nobody else. */
export function attempt(fn: () => void): void {
  try {
    fn()
  } catch (e) {
    failed(e)
  }
}
