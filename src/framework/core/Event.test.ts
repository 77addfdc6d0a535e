/*
 * Handlers push words into one shared list, and comparing it after each emit shows both how often
 * and in what order they were called. The bus and the list are new before each test. Only the last
 * test starts the framework, where the error that a handler throws is looked for.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { playFramework } from '../../../tests/whole/framework'
import { Event } from './Event'

let bus: Event
let calls: string[]
/**
 * Each call makes a new function, so two `say('a')` are different callbacks to the bus. A test
 * that means the same one twice must keep it in a variable.
 */
const say = (word: string) => () => void calls.push(word)
beforeEach(() => {
  bus = new Event()
  calls = []
})

test('the same callback and target are registered once, and the first registration holds', () => {
  const heard = say('a')
  const target = {}
  bus.on('id', heard, target)
  // `once` finds the handler from the line before and returns early, so its flag is not taken over
  // and the second emit is heard too.
  bus.once('id', heard, target)
  bus.emit('id')
  bus.emit('id')
  expect(calls).toEqual(['a', 'a'])
})

test('handlers run in order, on their targets, with one payload', () => {
  const target = { name: 'me' }
  const note = vi.fn(function (this: { name: string }, payload: unknown) {
    calls.push(`${this.name} ${payload}`)
  })
  bus.on('id', note, target)
  bus.on('id', note)
  // The cast makes the payload type `any`; the literal 'id' is not in `Carried` and would allow no
  // payload.
  bus.emit('id' as string, 7)
  expect(calls).toEqual(['me 7', 'DummyEventTarget 7'])
})

test('an event under way goes on with the handlers that it began with', () => {
  const last = say('last')
  bus.once('id', () => {
    calls.push('first')
    bus.on('id', say('new'))
    // This puts a new list in the map while the loop still walks the old one, so 'last' is heard
    // this time and is gone at the next emit.
    bus.off('id', last)
  })
  bus.on('id', last)
  bus.emit('id')
  expect(calls).toEqual(['first', 'last'])
  bus.emit('id')
  expect(calls).toEqual(['first', 'last', 'new'])
})

test('off without a target removes the newest, one at a time', () => {
  const heard = say('a')
  const [one, two] = [{}, {}]
  bus.on('id', heard, one)
  bus.on('id', heard, two)
  bus.off('id', heard)
  expect(bus.getHandlers('id').map(h => h.target)).toEqual([one])
})

test('a handler for one time leaves another with the same callback alone', () => {
  const heard = say('a')
  bus.once('id', heard)
  bus.on('id', heard, {})
  bus.emit('id')
  bus.emit('id')
  // The first emit calls both and then drops the one-time handler by identity, the second calls
  // the other: 2 + 1.
  expect(calls).toEqual(['a', 'a', 'a'])
})

test('a target leaves all its events at once, and may come back', () => {
  const target = {}
  bus.on('a', say('a'), target)
  bus.on('b', say('b'), target)
  bus.on('b', say('other'), {})
  bus.targetOff(target)
  bus.emit('a')
  bus.emit('b')
  bus.on('a', say('back'), target)
  bus.emit('a')
  expect(calls).toEqual(['other', 'back'])
})

test('excludeOn leaves one handler', () => {
  bus.on('id', say('a'))
  bus.excludeOn('id', say('b'))
  bus.emit('id')
  expect(calls).toEqual(['b'])
})

test('an event needs an id', () => expect(() => bus.emit('' as string, 5)).toThrow('emit empty id:5'))

test('a handler that throws stops neither the others nor the emitter', async () => {
  const game = await playFramework()
  bus.on('id', () => {
    throw new Error('broken')
  })
  bus.on('id', say('a'))
  bus.emit('id')
  expect(calls).toEqual(['a'])
  expect(game.errors()).toMatchObject([{ message: 'broken' }])
})
