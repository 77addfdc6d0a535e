import { randomBytes } from 'node:crypto'
import type { Socket } from '#engine'
import type { ServerReply } from '#shared/commands'
import * as data from '../data/tables'
import { inMemory } from './files'
import { answerPost, BASE } from './http'
import { Service } from './Service'
import { type Settings, usualSettings } from './settings'
import { Tables } from './Tables'

export interface Options {
  now?: () => number // ms since 1970
  random?: () => number
  settings?: Partial<Settings>
  tables?: Record<string, unknown[][]>
}

export type TestService = ReturnType<typeof startService>

/**
 * The game service for tests: in the same process, without disk and network, on the caller's clock.
 *
 *   const service = startService({ now: () => host.wall() })
 *   const g = await play('Main', { service })
 */
export function startService({ now = Date.now, random = Math.random, settings, tables }: Options = {}) {
  const files = inMemory()
  const open = new Set<() => void>()
  let alarms: { at: number; ring: () => void }[] = []
  const notes: { what: string; record: unknown }[] = []
  const begin = () =>
    new Service({
      settings: { ...usualSettings, ...settings },
      tables: new Tables(tables ?? data.tables, tables ? 'test' : data.hash),
      files,
      log: { note: (what, record) => void notes.push({ what, record }), error: (...more) => console.error(...more) },
      now,
      random,
      secret: digits => randomBytes(digits / 2).toString('hex'),
      after: (ms, ring) => void alarms.push({ at: now() + ms, ring }),
    })
  let service = begin()
  const ringDue = () => {
    const due = alarms.filter(({ at }) => at <= now())
    alarms = alarms.filter(alarm => !due.includes(alarm))
    for (const { ring } of due) ring()
  }

  const game = {
    async post(url: string, body: string): Promise<{ status: number; text: string } | null> {
      ringDue()
      const { origin, pathname } = new URL(url)
      if (game.down) return null
      return { status: 200, text: JSON.stringify(answerPost(service, pathname.replace(BASE, ''), body, origin)) }
    },

    /** The table file; nothing else is kept here. */
    async fetch(url: string): Promise<Uint8Array> {
      if (game.down || !url.includes('/table/')) throw new Error(`nothing answers at ${url}`)
      return service.world.tables.file
    },

    socket(_url: string): Socket {
      const heard = {
        open: [] as (() => void)[],
        data: [] as ((data: Uint8Array) => void)[],
        close: [] as (() => void)[],
      }
      let closed = game.down
      const close = () => {
        if (closed) return
        closed = true
        open.delete(close)
        service.left(channel)
        queueMicrotask(() => heard.close.forEach(tell => tell()))
      }
      const send = (data: Uint8Array) => queueMicrotask(() => closed || heard.data.forEach(tell => tell(data)))
      const isOpen = () => !closed
      const channel = service.connect({ send, close, isOpen }, (command, asked) => game.meddle?.(command, asked))
      queueMicrotask(() => (closed ? heard.close : heard.open).forEach(tell => tell()))
      if (!closed) open.add(close)
      return {
        send(data) {
          ringDue()
          if (!closed) channel.receive(data.slice())
        },
        close,
        onOpen: tell => void heard.open.push(tell),
        onData: tell => void heard.data.push(tell),
        onClose: tell => void heard.close.push(tell),
      }
    },

    /** What clients reported: funnel steps, ads, errors. */
    notes,
    /** All players, to look at them or to put them somewhere else. */
    get players() {
      return service.players
    },

    // what can go wrong
    /** While set, no request is answered and no channel opens. */
    down: false,
    /** May answer in place of the service; a promise that never ends is silence. */
    meddle: undefined as
      | ((command: string, asked: unknown) => ServerReply | Promise<ServerReply> | undefined)
      | undefined,
    /** Every connection breaks. */
    cut: () => open.forEach(close => close()),
    /** The service ends and comes back with what it had stored. */
    restart(): void {
      game.cut()
      service = begin()
    },
  }
  return game
}
