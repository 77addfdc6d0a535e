import { expect, test } from 'vitest'
import { Mesh, Node } from '#engine'

test.each([
  ['fighter', 'tintPower', true],
  ['fighter', 'opacity', false],
  ['weapon', 'dissolveAmount', true],
  ['pet', 'opacity', true],
  ['glow', 'mainColor', true],
  ['glow', 'slow', false],
  ['slash', 'direction', true],
  ['line', 'mainTilingOffset', true],
  ['', 'mainColor', false],
  ['fighter', 'constructor', false],
] as const)('a %s has %s: %s', (material, name, has) => {
  const mesh = new Node().add(Mesh)
  mesh.material = material
  expect([mesh.has(name), mesh.set(name, 1)]).toEqual([has, has])
})

test('each mesh has values of its own, and those of a new material are new', () => {
  const [a, b] = [new Node().add(Mesh), new Node().add(Mesh)]
  a.material = b.material = 'fighter'
  a.set('tintPower', 0.75)
  a.set('tintColor', '#ff8000')
  expect([a._values.tintPower, a._values.tintColor, b._values.tintPower]).toEqual([0.75, 0xff8000, 0])
  a.material = 'weapon'
  expect(a._values.tintPower).toBe(0)
})
