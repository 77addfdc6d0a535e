// Short lives on a line that loses one answer in twenty. All chance comes from the seed.
// More of them:   SEEDS=1-300 npx vitest run tests/whole/lives.test.ts
import { afterAll, afterEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import type { TestService } from '../../service/inMemory'
import { playMonkey } from './monkey'

const [first = 1, last = first] = (process.env['SEEDS'] ?? '1-4').split('-').map(Number)
const seeds = Array.from({ length: last - first + 1 }, (_, i) => first + i)
const TOUCHES = 120

afterEach(() => void vi.restoreAllMocks())

/** Which calls the service has carried out, and which of them the player never heard of. */
function watchDeeds({ players }: TestService) {
  const done: string[] = []
  const sent = new Map<string, { command: string; isAnswered: boolean }>()
  let lost = 0
  const { store } = players
  players.store = async (player, note) => {
    await store.call(players, player, note)
    const id = player.srv.answers.at(-1)?.id
    if (id && id !== done.at(-1)) done.push(id)
  }
  const send = kv.network.wsCall.bind(kv.network)
  kv.network.wsCall = async (command, ...more) => {
    const reply = await send(command, ...more)
    const id = more[4]
    if (id) sent.set(id, { command, isAnswered: !!reply })
    if (id && !reply) lost++
    return reply
  }
  return {
    count: () => [done.length, lost] as const,
    twice: () => done.filter((id, i) => done.indexOf(id) !== i).map(id => sent.get(id)?.command),
    unheard: () => done.flatMap(id => (sent.get(id)?.isAnswered === false ? sent.get(id)!.command : [])),
  }
}

const total = { done: 0, lost: 0 }
afterAll(() =>
  console.info(
    `${seeds.length} lives: ${total.done} commands changed something, ${total.lost} answers of deeds got lost`,
  ),
)

test.each(seeds)('in life %d everything is done once and heard of, and client and service agree', async seed => {
  const game = await playMonkey(seed)
  game.trouble.odds = { refused: 0, silent: 0, lost: 0.05, late: 0, down: 0, broken: 0 }
  const watch = watchDeeds(game.service)
  await game.touchAround(TOUCHES)
  await game.goHome()
  expect([watch.twice(), watch.unheard(), game.errors()]).toEqual([[], [], []])
  const { believed, written } = await game.records()
  expect(believed).toEqual(written)
  const [done, lost] = watch.count()
  total.done += done
  total.lost += lost
})
