// The browser, as the scene knows it.
import type { Socket } from '#engine'
import { hidden } from '../engine/host'
import type { Outside } from '../engine/seam'
import { page, say } from './dom'
import { download } from './download'
import type { Pictures } from './pictures'
import type { Sounds } from './sound-output'
import type { Typing } from './typing'

export function browser(pictures: Pictures, sounds: Sounds, typing: Typing): Outside {
  const forgotten = new Set<string>() // what the browser kept of these may be out of date
  return {
    now: () => performance.now(),
    wall: () => Date.now(),
    page,
    kind: 'web',
    preview: import.meta.env.MODE === 'testers',
    os: osName(navigator.userAgent),
    browser: browserName(navigator.userAgent),
    language: navigator.language,
    mini: null,
    store: {
      get: key => attempt(() => localStorage.getItem(key)) ?? null,
      set: (key, value) => attempt(() => localStorage.setItem(key, value)) !== null,
      remove: key => void attempt(() => localStorage.removeItem(key)),
    },
    async post(url, body, seconds) {
      try {
        const signal = AbortSignal.timeout(seconds * 1000)
        // as plain text: for anything else a service elsewhere would have to be asked first
        const response = await fetch(url, { method: 'POST', body, signal })
        return { status: response.status, text: await response.text() }
      } catch {
        return null
      }
    },
    socket,
    async fetch(kind, url): Promise<any> {
      if (kind === 'frame') return pictures.load(url)
      if (kind === 'sound') return sounds.load(url)
      const response = await download(url, forgotten.delete(url))
      if (kind === 'json') return response.json()
      return kind === 'text' ? response.text() : new Uint8Array(await response.arrayBuffer())
    },
    forget(url) {
      pictures.forget(url)
      sounds.forget(url)
      forgotten.add(url)
    },
    sound: (url, loop, volume, ended) => sounds.play(url, loop, volume, ended),
    edit: (box, text, max, secret, change, done) => typing.open(box, text, max, secret, change, done),
    log: (level, ...values) => console[level](...values),
    secret(digits) {
      const bytes = crypto.getRandomValues(new Uint8Array(Math.ceil(digits / 2)))
      return [...bytes]
        .map(byte => byte.toString(16).padStart(2, '0'))
        .join('')
        .slice(0, digits)
    },
    open: url => void window.open(url, '_blank', 'noopener'),
    restart: () => location.reload(),
    quit() {
      window.close()
      // a tab that the player has opened himself stays
      hidden()
      say('游戏已经结束，可以关掉这个页面了。点击重新开始。')
    },
    copy: text => void navigator.clipboard?.writeText(text).catch(() => {}),
  }
}

/** Storage may be forbidden, or full: then null. */
function attempt<T>(fn: () => T): T | null {
  try {
    return fn()
  } catch {
    return null
  }
}

function socket(url: string): Socket {
  const socket = new WebSocket(url)
  socket.binaryType = 'arraybuffer'
  return {
    send: data => socket.send(data as Uint8Array<ArrayBuffer>),
    close: () => socket.close(),
    onOpen: fn => socket.addEventListener('open', fn),
    onData: fn => socket.addEventListener('message', e => fn(new Uint8Array(e.data))),
    onClose: fn => socket.addEventListener('close', fn),
    onError: fn => socket.addEventListener('error', fn),
  }
}

function osName(agent: string): string {
  // a tablet of Apple's calls itself a Mac, but Macs have no touch screens
  if (/iPhone|iPad/.test(agent) || (/Mac/.test(agent) && navigator.maxTouchPoints > 1)) return 'iOS'
  return agent.match(/Android|Windows|Mac|Linux/)?.[0] ?? 'unknown'
}

function browserName(agent: string): string {
  return agent.match(/MicroMessenger|QQBrowser|Edg|Firefox|Chrome|Safari/)?.[0].toLowerCase() ?? 'unknown'
}
