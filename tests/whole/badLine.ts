import { expect, vi } from 'vitest'
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Player } from '../../service/Player'
import type { playHome } from './home'

type Game = Awaited<ReturnType<typeof playHome>>

interface Deed {
  command: string
  /** The player's taps. */
  act(): Promise<unknown>
  /** Changes each time that the service does it. */
  has(player: Player): unknown
}

/** As impatient as players are. */
export async function tapTwice(game: Game, node: Node): Promise<void> {
  game.tap(node)
  await game.touch(node, 0.6)
}

/** Refused, then never answered, then answered late: each time the player is told, and in the end it is done once. */
export async function tryOnBadLine(game: Game, { command, act, has }: Deed): Promise<void> {
  const look = async () => has((await game.service.players.find(gb.memory.playerId))!)
  const before = await look()
  const asked = vi.fn()
  const answer = (how: () => unknown) => {
    game.service.meddle = sent => {
      if (sent !== command) return undefined
      asked()
      return how() as any
    }
  }
  answer(() => ({ code: 1, msg: '等一下' }))
  await act()
  await game.until(() => game.seen().includes('等一下'), 1)
  answer(() => new Promise(() => {}))
  await act()
  await game.until(() => game.seen().includes('服务器没有回音，请再试一次'), 10)
  expect([await look(), asked.mock.calls.length]).toEqual([before, 2])

  answer(() => kv.util.delay(2))
  await act()
  await game.run(4)
  expect([(await look()) === before, asked.mock.calls.length]).toEqual([false, 3])
}

/** The service does it, but the line breaks before the player hears of it. He is back soon, and hears of it then. */
export async function loseAnswer(game: Game, { command, act, has }: Deed): Promise<void> {
  const look = async () => has((await game.service.players.find(gb.memory.playerId))!)
  const before = await look()
  game.service.meddle = sent => {
    if (sent !== command) return undefined
    game.service.meddle = undefined
    queueMicrotask(game.service.cut)
    return undefined
  }
  await act()
  expect(await look()).not.toEqual(before)
}
