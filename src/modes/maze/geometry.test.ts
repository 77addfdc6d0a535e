import { expect, test } from 'vitest'
import { cellX, onGround, type Placed, placeUnits } from './geometry'

test.each([
  [3, [-242, 0, 242]],
  [4, [-363, -121, 121, 363]],
])('a row of %i cells lies around the middle', (cap, places) => {
  expect(places.map((_, col) => cellX(cap, col))).toEqual(places)
})

const front: Placed = { isFront: true }
const back: Placed = { isFront: false }
const left: Placed = { isFront: true, pos: [7, 9, 0] } // there by an earlier fight

test.each<[string, Placed[], places: [x: number, y: number][]]>([
  [
    'two of the same row stand in the middle',
    [front, front],
    [
      [40, 200],
      [160, 200],
    ],
  ],
  [
    'one before three',
    [back, front, back, back],
    [
      [20, 150],
      [100, 220],
      [100, 150],
      [180, 150],
    ],
  ],
  [
    'who was left somewhere stays there, and his place stays free',
    [left, front],
    [
      [7, 9],
      [40, 200],
    ],
  ],
])('%s', (_, units, places) => {
  const ranks = { front: 20, middle: 0, back: -50 }
  expect(placeUnits(units, { x: 100, y: 200, z: 0 }, ranks)).toEqual(places.map(([x, y]) => ({ x, y, z: 0 })))
})

test('a line of sight ends on the ground', () => {
  expect(onGround({ from: { x: 3, y: 10, z: 5 }, dir: { x: 0, y: -1, z: -1 } })).toEqual({ x: 3, y: 0, z: -5 })
})
