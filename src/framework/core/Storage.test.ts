/*
 * Values go in through the framework's storage and are often read back through a new `Storage`,
 * which has nothing in memory and so must parse the stored text, as after a reload. Spies on the
 * engine's log and store play the failures.
 */
import { expect, test, vi } from 'vitest'
import { host, storage } from '#engine'
import { kv } from '#framework/kv'
import { playFramework } from '../../../tests/whole/framework'
import { Storage } from './Storage'

test('values outlive the page, under the name of the configuration', async () => {
  await playFramework()
  kv.storage.set('uuid', 'kv1')
  // A plain object inherits names such as this one and 'toString'. The values lie in a `Map`, so
  // such a key is found only once it has been set.
  kv.storage.set('constructor', { deep: [1] })
  expect(new Storage().get('uuid')).toBe('kv1')
  expect(new Storage().get('constructor')).toEqual({ deep: [1] })
  expect(kv.storage.get('toString')).toBeUndefined()
  kv.storage.remove('uuid')
  expect(new Storage().get('uuid')).toBeUndefined()
  // The name is read at each access, so another name means another item, here one without the
  // value.
  kv.config.name = 'other'
  expect(kv.storage.get('constructor')).toBeUndefined()
})

test('what was read or stored may be changed without changing what is kept', async () => {
  await playFramework()
  const heroes = ['a']
  kv.storage.set('heroes', heroes)
  heroes.push('b')
  kv.storage.get('heroes').push('c')
  expect(kv.storage.get('heroes')).toEqual(['a'])
})

test.each(['{"uuid":', '[1]', '"text"'])('an unreadable item %s is set aside and said once', async text => {
  await playFramework()
  const log = vi.spyOn(host, 'log').mockReturnValue()
  storage.set(kv.config.name, text)
  expect(kv.storage.get('uuid')).toBeUndefined()
  kv.storage.set('uuid', 'new')
  expect(new Storage().get('uuid')).toBe('new')
  expect(storage.get(`${kv.config.name}_unreadable`)).toBe(text)
  // The first `get` moves the bad text away, so later reads find no item there and have nothing to
  // report.
  expect(log.mock.calls.filter(([level]) => level === 'error')).toHaveLength(1)
  log.mockRestore()
})

test('where nothing can be stored, values last as long as the game', async () => {
  await playFramework()
  kv.storage.set('old', 1)
  // A refused write leaves the remembered text as it was. The next read finds it equal to the
  // stored one and goes on with the values in memory, 'uuid' included.
  const set = vi.spyOn(storage, 'set').mockReturnValue(false)
  kv.storage.set('uuid', 'kv1')
  expect(kv.storage.get('uuid')).toBe('kv1')
  expect(kv.storage.get('old')).toBe(1)
  set.mockRestore()
})
