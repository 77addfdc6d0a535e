import { vi } from 'vitest'
import { clock, host } from '#engine'
import { seeded } from '#engine/random'
import { play } from '#engine/test'
import '../../src/logic' // takes seconds: no test should wait for it
import { fillKv } from '#framework/Kavrel'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { type Options, startService, type TestService } from '../../service/inMemory'

interface Setting extends Options {
  service?: TestService // one that has players already
  /** Before the first frame: what is broken, and what this device kept. */
  before?(game: Awaited<ReturnType<typeof play>>): unknown
}

/** Opens the page: the whole game, with its service in the same process. Lines of the log are kept instead of shown. */
export async function openGame({ service, before, ...options }: Setting = {}) {
  vi.stubGlobal('location', { origin: 'http://game', search: '' })
  const log: string[] = []
  service ??= startService({ now: () => clock.wall(), random: seeded(1), ...options })
  // the page before this one is closed
  kv.network.wsClear()
  await new Promise(resolve => setTimeout(resolve))
  fillKv()
  const game = await play('Main', { service })
  vi.spyOn(host, 'log').mockImplementation((level, ...values) => void log.push(`${level} ${values.join(' ')}`))
  before?.(game)
  const seen = { starts: 0 }
  kv.event.on(EventId.GAME_STARTED, () => void seen.starts++)
  return {
    ...game,
    service,
    log,
    /** How often the game has started. */
    get starts() {
      return seen.starts
    },
  }
}

/** The same, until the player is at home. */
export async function playGame(setting?: Setting) {
  const game = await openGame(setting)
  await game.until(() => game.starts === 1 && !kv.custom.showingLoading, 10)
  return game
}
