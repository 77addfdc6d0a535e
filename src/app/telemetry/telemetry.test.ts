/*
 * Runs the game against a service that keeps notes, and reads from those notes which error reports
 * arrived and what they held. The tests provoke errors, leave requests unanswered or replace the
 * request call itself, then let game time pass, because the queue sends its reports one by one on
 * a timer. The last test asks for the figures of funnel steps directly, without any report.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { openGame, playGame } from '../../../tests/whole/start'
import { isAtHome } from '../atHome'
import type { ErrorReport } from './errorReports'
import { enqueueReportLog, FunnelStep, getFunnelArgs } from './Stat'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const reports = ({ service }: Awaited<ReturnType<typeof openGame>>) =>
  service.notes.filter(({ what }) => what === 'client error').map(({ record }) => record as ErrorReport)

test('every error that nobody caught is reported once, with where the player was', async () => {
  const game = await playGame()
  game.service.notes.length = 0
  kv.main.scheduleOnce(() => {
    throw new Error('in a timer')
  }, 0)
  void Promise.reject(new Error('in a promise'))
  kv.event.on('greet', () => {
    throw new Error('in a handler')
  })
  kv.event.emit('greet')
  kv.error('logged', new Error('with its stack'))
  await game.run(2)
  // Four errors were provoked, but only three went uncaught: the one given to kv.error was logged,
  // and is still reported like the others.
  expect(game.errors()).toHaveLength(3)
  const messages = reports(game).map(({ msg }) => msg)
  for (const text of ['in a timer', 'in a promise', 'in a handler', 'with its stack'])
    expect(messages.filter(msg => msg.includes(text))).toHaveLength(1)
  const { playerId: playerID } = gb.memory
  const logged = reports(game).find(({ msg }) => msg.includes('logged'))
  expect(logged).toMatchObject({ playerID, fighting: !isAtHome(), lan: 'cn', platform: 'web', channel: 'kvtest' })
})

test('no report tells what opens an account', async () => {
  const game = await playGame()
  const { service } = game
  const secrets = [gb.memory.token, new TextDecoder().decode(kv.encypt.getKey()).slice(4), kv.storage.get('uuid')]
  service.meddle = () => new Promise(() => {})
  await game.run(40) // heartbeat and way back are given up, and that is reported
  service.meddle = () => ({ code: 1, msg: '' })
  await game.run(10)
  const messages = reports(game).map(({ msg, lastProto }) => msg + lastProto)
  expect(messages.join()).toContain('wscall timeout')
  for (const secret of secrets) {
    // Each secret has to be text with something in it, or the next check would say nothing about a
    // leak.
    expect(secret).toMatch(/./)
    expect(messages.join()).not.toContain(secret)
  }
})

test('a report waits once, the oldest give way, and nobody insists while they do not arrive', async () => {
  const game = await openGame()
  await game.run(0.1)
  game.service.down = true
  const sent = vi.spyOn(kv.network, 'requestProto').mockResolvedValue(null)
  // The queue holds 1000, and a message that waits already is not added again. So 1005 different
  // messages push out errors 0 to 4, and error 5 is the oldest left.
  for (let i = 0; i < 1005; i++) for (let twice = 0; twice < 2; twice++) enqueueReportLog(`error ${i}`)
  await game.run(3)
  const logs = () => sent.mock.calls.filter(([path]) => path === '/stat_log').map(([, body]) => body as ErrorReport)
  // The answer null makes the queue rest for 5 seconds, so 3 seconds see a single attempt. Error 5
  // left the queue before it was sent and is not tried again, which is why error 6 follows.
  expect(logs().map(({ msg }) => msg)).toEqual(['error 5'])
  sent.mockResolvedValue({ code: 0 })
  await game.run(8)
  expect(logs()[1]!.msg).toBe('error 6')
  expect(logs().length).toBeGreaterThan(10)
})

test('a step of the funnel counts from the first arrivals', async () => {
  const game = await openGame()
  await game.run(0.1)
  const { BOOST, FIGHT_BEGIN, RELIC } = FunnelStep
  expect(getFunnelArgs(FIGHT_BEGIN, RELIC)).toMatchObject({ preStep: RELIC, delta: -1 })
  await game.run(1)
  const first = getFunnelArgs(RELIC, FIGHT_BEGIN)
  await game.run(1)
  const again = getFunnelArgs(RELIC, FIGHT_BEGIN)
  // The later call still gives 1000: arriving at a step again doesn't move its first arrival,
  // while elapse goes on growing.
  expect([first.delta, again.delta]).toEqual([1000, 1000])
  expect(again.elapse - first.elapse).toBe(1000)
  expect(getFunnelArgs(BOOST)).toMatchObject({ preStep: -1, delta: -1 })
})
