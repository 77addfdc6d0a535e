import { afterEach, expect, test, vi } from 'vitest'
import { download } from './download'

afterEach(() => void vi.unstubAllGlobals())

test('a file that is larger than it may be is left at once, and not asked for again', async () => {
  const cancel = vi.fn()
  const endless = () => new ReadableStream({ pull: line => line.enqueue(new Uint8Array(100)), cancel })
  const fetch = vi.fn(async () => new Response(endless()))
  vi.stubGlobal('fetch', fetch)
  await expect(download('https://host/a.png', false, 1000)).rejects.toThrow('more than 1000 bytes')
  expect([fetch.mock.calls.length, cancel.mock.calls.length]).toEqual([1, 1])
})
