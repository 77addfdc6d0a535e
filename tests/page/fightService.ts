import { startService } from '../../service/inMemory'
import { outside } from '../../src/engine/host'

/** The game service runs in the page itself, without a memory: every player is new, and owns everything. */
export function serveHere(): void {
  const service = startService({ settings: { tester: true, tests: true, payments: true } })
  const { fetch } = outside
  Object.assign(outside, {
    post: service.post,
    socket: service.socket,
    fetch: (kind: string, url: string) => (url.includes('/table/') ? service.fetch(url) : fetch(kind as never, url)),
  })
}
