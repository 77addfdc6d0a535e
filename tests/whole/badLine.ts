import { expect, vi } from 'vitest'
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { TestService } from '../../service/inMemory'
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

/** What may come between a deed and its answer. */
export const mishaps = {
  /** The client is back at once. */
  'a broken line': (service: TestService) => service.cut(),
  /** Another service takes over what it had written down. */
  'a killed service'(service: TestService) {
    service.down = true
    service.cut()
    void kv.util.delay(1).then(() => {
      service.restart()
      service.down = false
    })
  },
}

/** The service does it the next time that it is asked, but the client hears nothing of it. Counts how often it is asked. */
export function loseAnswer(service: TestService, command: string, mishap = mishaps['a broken line']) {
  const asked = vi.fn()
  service.meddle = sent => {
    if (sent !== command) return undefined
    asked()
    if (asked.mock.calls.length === 1) queueMicrotask(() => mishap(service))
    return undefined
  }
  return asked
}

/** As impatient as players are. */
export async function tapTwice(game: Game, node: Node): Promise<void> {
  game.tap(node)
  await game.touch(node, 0.6)
}

/** First it is refused, then the service dies as it has done it: it was done once, and the player sees what came of it. */
export async function tryOnBadLine(game: Game, { command, act, has }: Deed): Promise<void> {
  const look = async () => has((await game.service.players.find(gb.memory.playerId))!)
  const before = await look()
  const refused = vi.fn(() => ({ code: 1, msg: '等一下' }))
  game.service.meddle = sent => (sent === command ? refused() : undefined)
  await act()
  await game.until(() => game.seen().includes('等一下'), 1)
  expect([await look(), refused.mock.calls.length]).toEqual([before, 1])

  const told = vi.spyOn(gb.UIHelper, 'showToast')
  const asked = loseAnswer(game.service, command, mishaps['a killed service'])
  await act()
  await game.run(4)
  expect([(await look()) === before, asked.mock.calls.length]).toEqual([false, 2])
  expect(told.mock.calls.flat()).not.toContain('服务器没有回音，请再试一次')
}
