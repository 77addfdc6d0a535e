/*
 * Drives `kv.network` against a scripted socket and a scripted post service in place of a real
 * server. `connect` boots the framework, gives each new connection its own `Line` and opens the
 * first one before it returns. The tests then speak as the server through a `Line` and move time
 * on with `game.run`. A `Line` does nothing on `open`, `data`, `close` or `fail` until the code
 * under test has registered its handlers, so a connection must have been begun first. Log lines
 * are caught only from the call of `listen` on, and its spy is undone after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { host, type Socket } from '#engine'
import { kv } from '#framework/kv'
import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import { playFramework } from '../../../tests/whole/framework'
import type { WsMessage } from './KvWebSocket'

/** The other end of one connection, answering only as it is told to. */
class Line {
  sent: Uint8Array[] = []
  closed = 0
  open = () => {}
  data = (_: Uint8Array) => {}
  close = () => {}
  fail = (_: unknown) => {}
  socket: Socket = {
    send: data => void this.sent.push(data),
    close: () => void this.closed++,
    onOpen: fn => void (this.open = fn),
    onData: fn => void (this.data = fn),
    onClose: fn => void (this.close = fn),
    onError: fn => void (this.fail = fn),
  }
  /**
   * Undoes the wire format, which is JSON text as UTF-8 inside LZ4, for what was sent so far,
   * oldest first. `say` applies the same steps the other way round, so both directions share one
   * format.
   */
  get messages(): WsMessage[] {
    return this.sent.map(bytes => JSON.parse(Utf8.decode(Lz4.decompress(bytes))))
  }
  say(message: unknown) {
    this.data(Lz4.compress(Utf8.encode(JSON.stringify(message))))
  }
}

async function connect() {
  const lines: Line[] = []
  // Called once per `wsInit`, so the index in `lines` is the number of the attempt: 0 is the one
  // opened below, 1 the first `begin()` of a test.
  const socket = vi.fn(() => {
    lines.push(new Line())
    return lines.at(-1)!.socket
  })
  const game = await playFramework({ service: { socket } })
  const onClose = vi.fn()
  const onPush = vi.fn()
  const begin = () => kv.network.wsInit('ws://game', onClose, onPush)
  const opened = begin()
  // Has to come before the await: the promise of `wsInit` settles only when the socket opens,
  // closes or is replaced. `lines[0]` exists already, because `wsInit` asks for its socket
  // synchronously.
  lines[0]!.open()
  expect(await opened).toBe(true)
  return { game, lines, line: lines[0]!, onClose, onPush, begin, socket }
}

/** What is logged from now on. */
function listen(): string[] {
  const lines: string[] = []
  // The level comes first in each line, so a test can pick out errors by their beginning. The mock
  // also keeps the expected noise off the real log.
  vi.spyOn(host, 'log').mockImplementation((level, ...values) => void lines.push(`${level} ${values.join(' ')}`))
  return lines
}
afterEach(() => void vi.restoreAllMocks())

test('replies find their calls in any order, and pushes their owner', async () => {
  const { line, onPush } = await connect()
  const one = kv.network.wsCall('get_my_info', {})
  const two = kv.network.wsCall('set_nickname', { nick: '黄盖' })
  const [a, b] = line.messages
  // Ids count up by one per call and travel as decimal text.
  expect(b).toEqual({ n: 'set_nickname', d: { nick: '黄盖' }, i: String(Number(a!.i) + 1) })
  expect([...line.sent[0]!.slice(0, 6)]).toEqual([0x04, 0x22, 0x4d, 0x18, 0x40, 0x70])
  // Answers the second call first, and with a numeric id, to show that matching depends neither on
  // order nor on the id's type. The id 99999 belongs to no call and must disturb nothing. The
  // message with a name and no id goes to `onPush`, and the last reply has no `d`, which `wsCall`
  // turns into null.
  line.say({ i: Number(b!.i), d: { code: 0 } })
  line.say({ i: '99999', d: 'nobody asked' })
  line.say({ n: 'dinghao', d: {} })
  line.say({ i: a!.i })
  expect(await two).toEqual({ code: 0 })
  expect(await one).toBeNull()
  expect(onPush.mock.calls).toEqual([['dinghao', {}]])
})

test('a call without reply ends the connection and all that wait, once', async () => {
  const { game, line, onClose } = await connect()
  // Allowed 30 seconds, while the next call has the default limit, which must run out between 4.9
  // and 5.1 seconds. The slow call therefore ends early only because the other one's timeout takes
  // the whole connection down.
  const slow = kv.network.wsCall('update_user_info', {}, false, false, 30000)
  const call = kv.network.wsCall('get_my_info', {})
  await game.run(4.9)
  expect(kv.network.isWsConnected()).toBe(true)
  const lines = listen()
  await game.run(0.2)
  expect(await Promise.all([slow, call])).toEqual([null, null])
  expect(lines.filter(text => text.includes('wscall timeout get_my_info {}'))).toHaveLength(1)
  // The socket's own close event arrives after the timeout has ended the connection, and the 30
  // seconds that follow pass the slow call's limit too. Neither may reach `onClose` a second time.
  line.close()
  await game.run(30)
  expect(onClose.mock.calls).toEqual([[true]])
  expect(line.closed).toBe(1)
})

test('a new connection takes the place of the old one, whose owner hears nothing of it', async () => {
  const { lines, begin, onClose } = await connect()
  const call = kv.network.wsCall('get_my_info', {})
  const again = begin()
  expect(await call).toBeNull()
  expect(kv.network.isWsConnecting()).toBe(true)
  // A late close from the replaced socket. It must neither reach the owner nor spoil the attempt
  // still under way on `lines[1]`.
  lines[0]!.close()
  lines[1]!.open()
  expect(await again).toBe(true)
  expect(onClose).not.toHaveBeenCalled()
  kv.network.wsClear()
  expect([kv.network.isWsConnected(), onClose.mock.calls.length]).toEqual([false, 0])
})

test('what is no message is reported and lost; the connection stays', async () => {
  const { game, line } = await connect()
  const call = kv.network.wsCall('get_my_info', {})
  // One message for each stage of decoding: bytes that are no LZ4 frame, a good frame holding a
  // lone UTF-8 continuation byte, and good text that is cut-off JSON. Each must cost one error and
  // leave the waiting call alone.
  line.data(new Uint8Array([1, 2, 3]))
  line.data(Lz4.compress(new Uint8Array([0x80])))
  line.data(Lz4.compress(Utf8.encode('{')))
  expect(game.errors()).toHaveLength(3)
  line.say({ i: line.messages[0]!.i, d: 1 })
  expect(await call).toBe(1)
})

test('who connects again on every close is not caught in a circle when no socket can be made', async () => {
  const { game, lines, onClose, begin, socket } = await connect()
  listen()
  socket.mockImplementation(() => {
    throw new Error('refused')
  })
  // Reconnects from inside the close handler, the case that could recurse without end when making
  // a socket fails at once. The first close reports true, since that connection had been open, and
  // the next reports false.
  onClose.mockImplementation(() => void begin())
  lines[0]!.close()
  await game.run(0.1)
  expect(onClose.mock.calls.length).toBeLessThan(10)
  expect(onClose.mock.calls.slice(0, 2)).toEqual([[true], [false]])
})

test('an attempt that another one replaces has failed, in silence', async () => {
  const { begin, lines, onClose } = await connect()
  const replaced = begin()
  const next = begin()
  // Settled by `wsClear` inside the second `begin()`, which calls the older attempt's `giveUp`.
  // Without that, this await would hang, as a cleared connection sends no close event.
  expect(await replaced).toBe(false)
  expect(kv.network.isWsConnecting()).toBe(true)
  lines[2]!.open()
  expect([await next, onClose.mock.calls.length]).toEqual([true, 0])
})

test('an attempt that nobody answers fails after its time', async () => {
  const { game, begin, onClose } = await connect()
  listen()
  const second = begin()
  // Just past the 15 seconds that an attempt is given. The single `false` also shows that the
  // connection cleared by `begin()` stayed silent.
  await game.run(15.1)
  expect(await second).toBe(false)
  expect(onClose.mock.calls).toEqual([[false]])
})

test('the last ten commands are remembered, heartbeats are not', async () => {
  await connect()
  // Twelve commands for ten places: cmd0 and cmd1 are pushed out, cmd2 to cmd11 stay. No replies
  // are needed, because a command is noted before its call is sent.
  for (let i = 0; i < 12; i++) void kv.network.wsCall(`cmd${i}`, {})
  void kv.network.wsCall('heartbeat', {})
  const recent: string[] = JSON.parse(kv.network.getRecentLogStr())
  expect(recent.map(text => text.replace(/^\d+:/, ''))).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 10, 11].map(i => `cmd${i}`))
})

test('a broken connection is reported, but not each failed attempt to come back', async () => {
  const { lines, begin, onClose } = await connect()
  const log = listen()
  lines[0]!.fail('broken')
  // The number doubles as the index of the socket that `begin()` has just made, 0 being the broken
  // one.
  for (const attempt of [1, 2]) {
    void begin()
    lines[attempt]!.fail('refused')
  }
  expect(log.filter(text => text.includes('ws onerror'))).toEqual([expect.stringContaining('broken ws://game')])
  expect(onClose.mock.calls).toEqual([[true], [false], [false]])
})

test('no log line tells who logs in', async () => {
  const { game, line } = await connect()
  const lines = listen()
  const call = kv.network.wsCall('login', { uuid: 'SECRET' })
  line.say({ i: line.messages[0]!.i, d: { data: { pw: 'SECRET' } } })
  await call
  void kv.network.wsCall('reconnect', { token: 'SECRET' })
  await kv.network.requestProto('/smrz', { id_number: 'SECRET' })
  await game.run(6)
  // These two lines prove that the failures were logged at all; without them the check for the
  // secret could pass on an empty log.
  expect(lines.join()).toContain('wscall timeout reconnect')
  expect(lines.join()).toContain('network error /smrz:')
  expect(lines.join()).not.toContain('SECRET')
})

test.each([
  [200, '{"code":0}', { code: 0 }],
  [204, '', null],
  [201, '{"code":0}', null],
  [200, 'no JSON', null],
  [500, '{}', null],
])('a request answered with %d %s gives %j', async (status, text, result) => {
  const post = vi.fn(async () => ({ status, text }))
  await playFramework({ service: { post } })
  kv.config.baseUrl = 'https://game/tovr'
  const lines = listen()
  expect(await kv.network.requestProto('/stat_log', { a: 1 })).toEqual(result)
  // A different body on the same path, so that the comparison below shows the error line depends
  // on the path alone. After a success both entries are undefined and still equal.
  await kv.network.requestProto('/stat_log', { b: 2 })
  const errors = lines.filter(line => line.startsWith('error'))
  expect(errors).toHaveLength(result ? 0 : 2)
  expect(errors[1]).toBe(errors[0])
  // The post service takes seconds, whereas the configured timeout is in milliseconds and is
  // divided by 1000 on the way.
  expect(post).toHaveBeenCalledWith('https://game/tovr/stat_log', '{"a":1}', 15)
})

test('a command without a connection gives null at once', async () => {
  await playFramework()
  expect(await kv.network.wsCall('get_my_info', {})).toBeNull()
  // Stays empty because `wsCall` returns before it notes the command.
  expect(kv.network.getRecentLogStr()).toBe('[]')
})
