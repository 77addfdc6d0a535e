import { expect, test } from 'vitest'
import { Camera, scene, screen } from '#engine'
import { play } from './test.ts'

const GRID_X = 0.467766
const GRID_Z = 0.661521
const MIDDLE = { x: 0, y: 0, z: -18.349842 }

test.each([
  // page          units seen
  ['design shape', 375, 667, 750, 1334],
  ['phone', 390, 844, 750, 1623.0769],
  ['tablet', 768, 1024, 1000.5, 1334],
  ['wide window', 1920, 1080, 2371.5556, 1334],
])('the fight on a %s', async (_, pageW, pageH, w, h) => {
  const g = await play()
  screen.fit = pageH / pageW > 1334 / 750 ? 'width' : 'height'
  g.resize(pageW, pageH)
  expect(screen.w).toBeCloseTo(w, 3)
  expect(screen.h).toBeCloseTo(h, 3)
  const camera = scene.find('Camera/MainCamera')!.get(Camera)!
  camera.height = (13 * screen.h) / 1334

  const middle = camera.toScreen(MIDDLE)
  expect(middle.x).toBeCloseTo(w / 2, 3)
  expect(middle.y).toBeCloseTo(h / 2, 3)
  // on every screen a grid unit is 24 units wide and high
  const next = camera.toScreen({ x: GRID_X, y: 0, z: MIDDLE.z + GRID_Z })
  expect(next.x - middle.x).toBeCloseTo(24, 3)
  expect(next.y - middle.y).toBeCloseTo(-24, 3)

  const { from, dir } = camera.ray(next.x, next.y)
  const far = -from.y / dir.y
  expect(from.x + dir.x * far).toBeCloseTo(GRID_X, 3)
  expect(from.z + dir.z * far).toBeCloseTo(MIDDLE.z + GRID_Z, 3)
})

test('in the interface, world and screen are one', async () => {
  await play()
  const camera = scene.find('Canvas')!.add(Camera)
  expect(camera.toScreen({ x: 1, y: 2, z: 3 })).toEqual({ x: 1, y: 2, z: 3 })
  expect(camera.ray(1, 2)).toEqual({ from: { x: 1, y: 2, z: 0 }, dir: { x: 0, y: 0, z: -1 } })
})
