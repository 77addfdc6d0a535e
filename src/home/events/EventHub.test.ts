import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import type { EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { playInterface } from '../../../tests/whole/interface'
import { EventBase } from './EventBase'
import { EventHub } from './EventHub'

let game: Awaited<ReturnType<typeof playInterface>>
let ran: string[]
let hub: EventHub

class Happening extends EventBase {
  due = 0 // how often it still has to happen
  constructor(
    readonly name: string,
    private readonly act: (self: Happening) => Promise<boolean | void>,
  ) {
    super()
  }
  override getType() {
    return 0 as EventManagerType
  }
  override canExecute(): boolean {
    return this.due > 0
  }
  override async execute() {
    ran.push(this.name)
    return this.act(this)
  }
}
const happens = async (self: Happening) => void self.due--

beforeEach(async () => {
  game = await playInterface()
  ran = []
  hub = EventHub.instance
  gb.EventHub = EventHub
})
afterEach(() => void vi.restoreAllMocks())

const play = (...events: Happening[]) => {
  hub.works.splice(0, hub.works.length, ...events)
  hub.tryRun()
  return game.run(0.2)
}

test('one at a time, the most important first, and whatever became possible meanwhile', async () => {
  const last = new Happening('last', happens)
  const first = new Happening('first', happens)
  const slow = new Happening('slow', async self => {
    self.due--
    await kv.util.delay(0.05)
    first.due = 1
    hub.tryRun()
  })
  slow.due = last.due = 1
  await play(first, slow, last)
  expect([ran, hub.running]).toEqual([['slow', 'first', 'last'], null])
})

test.each<[string, () => Promise<boolean>]>([
  ['fails', () => Promise.reject(new Error('lost'))],
  ['achieves nothing', async () => false],
])('one that %s lets the others go on, and tries again after a while', async (_, act) => {
  const vain = new Happening('vain', act)
  const other = new Happening('other', happens)
  vain.due = 1
  other.due = 2
  await play(vain, other)
  expect(ran).toEqual(['vain', 'other', 'other'])
  await game.run(4)
  expect(ran).toHaveLength(3)
  await game.run(1.5)
  expect(ran.at(-1)).toBe('vain')
  game.errors()
})
