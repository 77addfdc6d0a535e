import { randomBytes } from 'node:crypto'
import { accessSync, constants, mkdirSync, rmSync } from 'node:fs'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { WebSocketServer } from 'ws'
import { hash, tables } from '../data/tables'
import { type Channel, PACKED } from './Channel'
import { inFolder } from './files'
import { guard } from './guard'
import { answerPost, BASE, LONGEST } from './http'
import { lock } from './lock'
import { logFile } from './log'
import { pagesIn, sendPacked } from './pages'
import { Service } from './Service'
import { FILE as STANDINGS } from './Standings'
import { type Settings, usualSettings } from './settings'
import { Tables } from './Tables'

const YEAR = 365 * 24 * 3600 // s

export interface Place {
  port: number // 0: any free one
  host?: string
  names?: string[] // under which browsers find it besides, behind a proxy
  state: string // folder of the players
  pages: string // folder of the built client
  reset?: boolean // forget all players first
  settings?: Partial<Settings>
}

/** Serves the game: pages, requests and the channel on one port. */
export async function serve({ port, host = '127.0.0.1', names = [], state, pages, reset, settings }: Place) {
  // by name, and not the folder: other things may lie in it
  const records = ['players', 'accounts'].map(name => join(state, name))
  for (const folder of records) {
    mkdirSync(folder, { recursive: true })
    accessSync(folder, constants.W_OK)
  }
  const unlock = lock(state)
  const isWelcome = guard([host, ...names])
  const service = new Service({
    settings: { ...usualSettings, ...settings },
    tables: new Tables(tables, hash),
    files: inFolder(state),
    log: logFile(join(state, 'service.log')),
    now: Date.now,
    random: Math.random,
    secret: digits => randomBytes(digits / 2).toString('hex'),
    after: (ms, job) => void setTimeout(job, ms).unref(),
  })
  const page = await pagesIn(pages)
  const server = createServer((request, response) => {
    if (!isWelcome(request.headers)) return void response.writeHead(403).end('not from here')
    const pathname = (request.url ?? '/').replace(/[?#].*/s, '')
    if (request.method === 'POST') void answer(service, pathname, request, response)
    else if (pathname === `${BASE}/table/${hash}`)
      void sendPacked(pathname, 'application/octet-stream', service.world.tables.file, response)
    else void page(pathname, response)
  })
  const speaking = new Set<Channel>()
  const channels = openChannels(service, speaking)
  server.on('upgrade', (request, socket, head) => {
    if (request.url === `${BASE}/ws` && isWelcome(request.headers)) {
      channels.handleUpgrade(request, socket, head, line => channels.emit('connection', line, request))
    } else socket.destroy()
  })

  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, host, resolve)).catch(
    error => {
      unlock()
      throw error
    },
  )
  // before anybody can ask
  if (reset) for (const record of [...records, join(state, STANDINGS)]) rmSync(record, { recursive: true, force: true })
  return {
    service,
    url: `http://${addressOf(host)}:${(server.address() as AddressInfo).port}/`,
    async close(): Promise<void> {
      for (const line of channels.clients) line.terminate()
      server.closeAllConnections()
      await new Promise(resolve => server.close(resolve))
      // what was asked before is still written: until then the folder is ours
      await Promise.allSettled([...speaking].map(channel => channel.done))
      await service.standings.writing
      unlock()
    },
  }
}

/** As a browser on this machine reaches it. */
const addressOf = (host: string) =>
  ['0.0.0.0', '::'].includes(host) ? 'localhost' : host.includes(':') ? `[${host}]` : host

/** `speaking` holds those whose commands may still be carried out. */
function openChannels(service: Service, speaking: Set<Channel>): WebSocketServer {
  const channels = new WebSocketServer({ noServer: true, maxPayload: PACKED, perMessageDeflate: false })
  channels.on('connection', (line, request) => {
    const channel = service.connect({
      send: data => line.send(data),
      close: () => line.close(),
      isOpen: () => line.readyState === line.OPEN,
    })
    channel.cookie = cookieOf(request)
    speaking.add(channel)
    line.on('message', (data: Buffer, isBinary) => (isBinary ? channel.receive(data) : line.close()))
    line.on('close', () => {
      service.left(channel)
      void channel.done.finally(() => speaking.delete(channel))
    })
    line.on('error', () => line.terminate())
  })
  return channels
}

async function answer(service: Service, pathname: string, request: IncomingMessage, response: ServerResponse) {
  const pieces: Buffer[] = []
  let size = 0
  try {
    for await (const piece of request) {
      pieces.push(piece)
      if ((size += piece.length) > LONGEST) request.socket.destroy()
    }
  } catch {
    return // the client went away
  }
  const body = Buffer.concat(pieces).toString()
  const { origin, host } = request.headers
  const address = `${origin?.startsWith('https:') ? 'https' : 'http'}://${host}`
  const result = answerPost(service, pathname.replace(BASE, ''), body, address)
  if (pathname === `${BASE}/get_env`) {
    const secure = address.startsWith('https') ? '; Secure' : ''
    const cookie = cookieOf(request) || randomBytes(16).toString('hex')
    response.setHeader(
      'set-cookie',
      `player=${cookie}; Path=${BASE}; Max-Age=${YEAR}; HttpOnly; SameSite=Strict${secure}`,
    )
  }
  response.writeHead(200, { 'content-type': 'application/json' }).end(JSON.stringify(result))
}

/** Given at every start. Scripts never see it, and browsers keep it longer than what scripts have stored. */
const cookieOf = ({ headers }: IncomingMessage) =>
  headers.cookie?.match(/(?:^|; )player=([0-9a-f]{32})(?:;|$)/)?.[1] ?? ''
