// A client without a game, for tests of the service.

import { expect } from 'vitest'
import { WebSocket } from 'ws'
import type { Socket } from '#engine'
import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import type { Answer, Ask, CommandName, ServerReply, WsMessage } from '#shared/commands'
import { type Options, startService, type TestService } from './inMemory'
import type { Player } from './Player'
import { smallTables } from './smallTables'

export const asked = {
  version: '1',
  channel: 'kvtest',
  sub_channel: 'kavrel',
  kind: 1,
  language: 'cn',
  platform: 'web',
  device: {} as string,
  uuid: 'device_of_the_first_player',
  cache_accounts: [],
  account_type: 'uuid',
  account_data: {},
  channel_data: {},
}

export type Client = Awaited<ReturnType<typeof connect>>

let ids = 0 // of calls: none is used twice, on whatever connection

export async function connect(service: Pick<TestService, 'socket'>) {
  const socket = service.socket('ws://service/tovr/ws')
  const waiting = new Map<string, (reply: ServerReply | null) => void>()
  const pushes: string[] = []
  const client = {
    open: true,
    pushes,
    raw: (data: Uint8Array) => socket.send(data),
    /** The whole reply, or null when the channel closed. */
    call(n: string, d: unknown, i = String(++ids)): Promise<ServerReply<any> | null> {
      if (!client.open) return Promise.resolve(null)
      socket.send(Lz4.compress(Utf8.encode(JSON.stringify({ n, d, i }))))
      return new Promise(resolve => waiting.set(i, resolve))
    },
    /** What a command answers; a refusal fails the test. */
    async ask<C extends CommandName>(command: C, ask: Ask<C>): Promise<Answer<C>> {
      const reply = await client.call(command, ask)
      expect(reply?.msg, command).toBe('')
      return reply!.data
    },
    async refused<C extends CommandName>(command: C, ask: Ask<C>): Promise<number> {
      const reply = await client.call(command, ask)
      expect(reply, command).toMatchObject({ msg: expect.stringMatching(/./) })
      return reply!.code
    },
    close: () => socket.close(),
  }
  socket.onData(data => {
    const { i, n, d }: WsMessage = JSON.parse(Utf8.decode(Lz4.decompress(data)))
    if (i) waiting.get(i)?.(d as ServerReply)
    else pushes.push(n!)
  })
  await new Promise<void>(resolve => {
    socket.onOpen(resolve)
    socket.onClose(() => {
      client.open = false
      for (const end of waiting.values()) end(null)
      resolve()
    })
  })
  return client
}

/** A line over the network, as the page has one. */
export function overNetwork(url: string, origin?: string, cookie?: string): Socket {
  const socket = new WebSocket(url, { ...(origin && { origin }), headers: cookie ? { cookie } : {} })
  const closed: (() => void)[] = []
  socket.on('error', () => {}) // the close tells it
  socket.on('close', () => closed.forEach(tell => tell()))
  return {
    send: data => socket.send(data),
    close: () => socket.close(),
    onOpen: tell => void socket.on('open', tell),
    onData: tell => void socket.on('message', (data: Buffer) => tell(data)),
    onClose: tell => void closed.push(tell),
  }
}

/** A service with small tables, and a player who has logged in; `later` moves its clock by seconds. */
export async function begin(options: Options = {}) {
  let now = Date.UTC(2026, 0, 1)
  const service = startService({ tables: smallTables, now: () => now, random: () => 0.5, ...options })
  const client = await connect(service)
  const first = await client.ask('login', asked)
  /** Puts the player somewhere else than commands would. */
  const change = async (how: (player: Player) => void) => {
    const player = (await service.players.find(first.info.player_id))!
    how(player)
    await service.players.store(player)
  }
  return { service, client, first, change, later: (seconds: number) => void (now += seconds * 1000) }
}
