import { expect, test } from 'vitest'
import { type Clip, type Part, POSE, parts, pose } from '#engine'

/** Where a point of a part at rest goes to. */
function moved(tracks: Clip['tracks'], part: Part, [x, y, z]: number[], sizes = {}): number[] {
  const all = new Float32Array(POSE)
  pose({ length: 1, tracks }, 0.5, sizes, all)
  const m = all.subarray(parts.indexOf(part) * 12)
  return [0, 4, 8].map(row => m[row]! * x! + m[row + 1]! * y! + m[row + 2]! * z! + m[row + 3]!)
}
const turnX = (degrees: number) => [
  [0, 0],
  [1, degrees * 2],
]

test.each<[what: string, tracks: Clip['tracks'], part: Part, from: number[], to: number[]]>([
  ['a resting figure stays as drawn', {}, 'Head', [0.1, 1.2, 0.3], [0.1, 1.2, 0.3]],
  ['an arm turns about its shoulder', { 'ArmR.rotX': turnX(-90) }, 'ArmR', [-0.25, 0.14, 0], [-0.25, 0.64, 0.5]],
  ['and takes along what the hand holds', { 'ArmR.rotX': turnX(-90) }, 'HandR', [-0.25, 0.14, 0], [-0.25, 0.64, 0.5]],
  ['yaw comes last', { 'Root.rotX': turnX(90), 'Root.rotY': turnX(90) }, 'Root', [0, 1, 0], [1, 0, 0]],
  ['what is no part moves nothing', { 'Anchor.x': [[0, 5]] }, 'Root', [0, 1, 0], [0, 1, 0]],
])('%s', (_, tracks, part, from, to) => {
  expect(moved(tracks, part, from)).toEqual(to.map(v => expect.closeTo(v)))
})

test('a larger body carries a larger head, unless that is smaller itself', () => {
  expect(moved({}, 'Head', [0, 1.12, 0], { Body: 2 })[1]).toBeCloseTo(2.12)
  expect(moved({}, 'Head', [0, 1.12, 0], { Body: 2, Head: 0.5 })[1]).toBeCloseTo(0.12 + 0.58 * 2 + 0.42)
})
