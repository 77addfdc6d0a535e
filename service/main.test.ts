import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { request } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { Lz4 } from '#shared/codec/Lz4'
import { asked, type Client, connect, overNetwork } from './client'
import { serve } from './main'

async function begin() {
  const folder = mkdtempSync(join(tmpdir(), 'service-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const pages = join(folder, 'pages')
  mkdirSync(join(pages, 'assets'), { recursive: true })
  writeFileSync(join(pages, 'index.html'), 'the game')
  writeFileSync(join(pages, 'assets/a b.js'), 'a script')
  const state = join(folder, 'state')
  const open = async (more = {}) => {
    const game = await serve({ port: 0, state, pages, ...more })
    onTestFinished(() => game.close())
    return game
  }
  return { folder, open, ...(await open()) }
}

/** As it stands, without tidying the path up. */
const get = (url: string, path: string) =>
  new Promise<string>((resolve, reject) => {
    const { hostname, port } = new URL(url)
    request({ hostname, port, path }, async answer => {
      let body = ''
      for await (const piece of answer) body += piece
      resolve(`${answer.statusCode} ${body}`)
    })
      .on('error', reject)
      .end()
  })

test.each([
  ['/', '200 the game'],
  ['/index.html?from=somewhere', '200 the game'],
  ['/assets/a%20b.js', '200 a script'],
  ['/assets', '404 not found'],
  ['/../state/service.log', '404 not found'],
  ['/%2e%2e/state/service.log', '404 not found'],
  ['/assets/%zz', '404 not found'],
  ['/tovr/table/0000', '404 not found'],
])('%s gives %s', async (path, answer) => {
  const { url } = await begin()
  expect(await get(url, path)).toBe(answer)
})

test('the tables that are announced are those that lie there', async () => {
  const { url } = await begin()
  const env = await fetch(`${url}tovr/get_env`, { method: 'POST', body: '{}' }).then(answer => answer.json())
  const { table_hash, table_url, server_url } = env.data
  const file = await fetch(table_url)
  expect(file.headers.get('cache-control')).toContain('immutable')
  const { hash, tables } = JSON.parse(
    new TextDecoder().decode(Lz4.decompress(new Uint8Array(await file.arrayBuffer()))),
  )
  expect(hash).toBe(table_hash)
  expect(tables.hero[0]).toContain('id')
  const client = await connect({ socket: () => overNetwork(server_url, url.slice(0, -1)) })
  await client.ask('login', asked)
})

test('a browser that has forgotten its id comes back by its cookie; testers begin anew', async () => {
  const { url } = await begin()
  const answer = await fetch(`${url}tovr/get_env`, { method: 'POST', body: '{}' })
  const given = answer.headers.get('set-cookie')!
  expect(given).toMatch(/; HttpOnly; SameSite=Strict/)
  const comeBy = async (cookie: string, uuid: string, kind = 2) => {
    const client = await connect({
      socket: () => overNetwork(`${url.replace('http', 'ws')}tovr/ws`, undefined, cookie),
    })
    return (await client.ask('login', { ...asked, uuid, kind })).info.player_id
  }
  const mine = given.split(';')[0]!
  const first = await comeBy(mine, 'the_first_id_of_the_browser')
  expect(await comeBy(mine, 'another_id_of_the_browser')).toBe(first)
  expect(await comeBy('', 'another_id_of_the_browser')).toBe(first)
  expect(await comeBy('', 'somebody_elses_browser')).not.toBe(first)
  expect(await comeBy(mine, 'a_tester_who_begins_anew', 1)).not.toBe(first)

  const pages = ['first', 'second', 'third'].map(page =>
    comeBy(`player=${'a'.repeat(32)}`, `${page}_page_without_storage`),
  )
  expect(new Set(await Promise.all(pages)).size).toBe(1)
})

test('a log-in on a line that was given up meanwhile takes the account from nobody', async () => {
  const { url } = await begin()
  const line = () => connect({ socket: () => overNetwork(`${url.replace('http', 'ws')}tovr/ws`) })
  const [late, here] = [await line(), await line()]
  await here.ask('login', asked)
  const answer = late.call('login', asked)
  late.close()
  expect(await answer).toBeNull()
  for (let i = 0; i < 5; i++) await here.ask('heartbeat', {}) // by then it has been dealt with
  expect(here.pushes).toEqual([])
})

test('who comes through a secure proxy is sent nowhere else: his browser would refuse', async () => {
  const { url } = await begin()
  const headers = { origin: url.replace('http:', 'https:').slice(0, -1) }
  const env = await fetch(`${url}tovr/get_env`, { method: 'POST', body: '{}', headers }).then(answer => answer.json())
  expect([env.data.server_url, env.data.table_url].map(to => new URL(to).protocol)).toEqual(['wss:', 'https:'])
})

test.each([
  ['boost', '{"funnel":{}}', {}],
  ['boost', '{', { code: 1 }],
  ['boost', 'null', { code: 1 }],
  ['constructor', '{}', { code: 1 }],
  ['stat_funnel_2', '{"step":101}', { code: 0 }],
  ['query_account', '{"account_type":"uuid"}', { code: 0 }],
  ['smrz', '{"id_number":"12","name":"x"}', { code: 1 }],
])('a request to %s with %s never fails by its status', async (path, body, expected) => {
  const { url } = await begin()
  const answer = await fetch(`${url}tovr/${path}`, { method: 'POST', body })
  expect(answer.status).toBe(200)
  expect(await answer.json()).toMatchObject(expected)
})

test('a body without end is cut off', async () => {
  const { url } = await begin()
  await expect(fetch(`${url}tovr/boost`, { method: 'POST', body: 'x'.repeat(3 << 20) })).rejects.toThrow()
  expect(await get(url, '/')).toBe('200 the game')
})

test('scripts travel packed to whoever can unpack them', async () => {
  const { url } = await begin()
  for (let i = 0; i < 2; i++) {
    const answer = await fetch(`${url}assets/a%20b.js`)
    expect([answer.headers.get('content-encoding'), await answer.text()]).toEqual(['gzip', 'a script'])
  }
})

test("pages from elsewhere can't speak for the player, and texts are no messages", async () => {
  const { url } = await begin()
  const channel = `${url.replace('http', 'ws')}tovr/ws`
  expect((await connect({ socket: () => overNetwork(channel, 'http://elsewhere.example') })).open).toBe(false)
  const socket = new WebSocket(channel)
  const closed = new Promise(resolve => socket.on('close', resolve))
  socket.on('open', () => socket.send('{"n":"heartbeat","d":{},"i":"1"}'))
  await closed
})

test.each([
  ['a page from elsewhere', { origin: 'http://elsewhere.example' }],
  ['a page in a frame without a name', { origin: 'null' }],
  ['a name that was made to lead here', { host: 'elsewhere.example' }],
])('%s gets no answer, and nothing into the log', async (_, headers) => {
  const { url, folder } = await begin()
  const status = await new Promise(resolve => {
    const asking = request(`${url}tovr/stat_log`, { method: 'POST', headers }, answer => resolve(answer.statusCode))
    asking.end('{"msg":"from elsewhere"}')
  })
  expect(status).toBe(403)
  expect(existsSync(join(folder, 'state/service.log'))).toBe(false)
})

test('the log keeps what clients report, without whatever opens an account', async () => {
  const { url, folder } = await begin()
  const report = {
    msg: `token ${'a1'.repeat(16)}\nsecond line`,
    id: asked.uuid,
    playerID: '1234567890',
    uuid: asked.uuid,
  }
  await fetch(`${url}tovr/stat_log`, { method: 'POST', body: JSON.stringify(report) })
  const log = readFileSync(join(folder, 'state/service.log'), 'utf8')
  expect(log).toContain('1234567890')
  expect(log.trim().split('\n')).toHaveLength(1)
  expect(log).not.toContain(asked.uuid)
  expect(log).not.toContain('a1a1')
})

test('players are kept from run to run, until they are to be forgotten', async () => {
  const { open, url, close } = await begin()
  const idAt = async (address: string) => {
    const client = await connect({ socket: () => overNetwork(`${address.replace('http', 'ws')}tovr/ws`) })
    return (await client.ask('login', asked)).info.player_id
  }
  const id = await idAt(url)
  await expect(open({ reset: true })).rejects.toThrow('Another game service') // which this start must not harm
  expect(await idAt(url)).toBe(id)
  await close()
  const again = await open()
  expect(await idAt(again.url)).toBe(id)
  await again.close()
  expect(await idAt((await open({ reset: true })).url)).not.toBe(id)
})

test('a service that has closed writes no more: another one may take the folder', async () => {
  const { folder, url, close } = await begin()
  const client = await connect({ socket: () => overNetwork(`${url.replace('http', 'ws')}tovr/ws`) })
  const { player_id } = (await client.ask('login', asked)).info
  const [first] = Array.from({ length: 50 }, () => client.call('inc_ad_cnt', { reason: 'test' }))
  await first
  await close()
  const record = () => readFileSync(join(folder, `state/players/${player_id}.json`), 'utf8')
  const last = record()
  await new Promise(resolve => setTimeout(resolve, 100))
  expect(record()).toBe(last)
})

test('a record of an older game gets what is new; one that was cut off is set aside, and the player begins anew', async () => {
  const { folder, url } = await begin()
  const enter = () => connect({ socket: () => overNetwork(`${url.replace('http', 'ws')}tovr/ws`) })
  const info = async (client?: Client) => (await (client ?? (await enter())).ask('login', asked)).info
  const first = await info()
  const file = join(folder, 'state/players', `${first.player_id}.json`)
  const text = readFileSync(file, 'utf8')
  const { format, info: old, srv } = JSON.parse(text)
  const { achieve, gold, ...rest } = old
  writeFileSync(file, JSON.stringify({ format, info: { ...rest, gold: 77 }, srv: { ...srv, orders: undefined } }))
  expect(await info()).toEqual({ ...first, gold: 77 })

  const told = vi.spyOn(console, 'error').mockReturnValue()
  const client = await enter()
  await info(client)
  writeFileSync(file, text.slice(0, 1000))
  expect(await client.call('get_my_info', {})).toBe(null) // whoever plays comes back by a new log-in
  expect((await info()).player_id).not.toBe(first.player_id)
  expect(readFileSync(`${file}.bad`, 'utf8')).toHaveLength(1000)
  expect(told).toHaveBeenCalledTimes(1)
})
