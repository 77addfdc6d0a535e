import { expect, test } from 'vitest'
import { range } from '#engine'
import { rangeAt } from '../engine/swarm'
import { Course } from './course'

const curve = [
  [0.2, 0.5],
  [0.5, 2],
  [0.5, 1],
  [1, 0],
]

test.each([
  ['one value', range(3)],
  ['between two', range(1, 5)],
  ['a curve', { ...range(1), mode: 'curve' as const, multiplier: 3, curve }],
  ['a curve without points', { ...range(1), mode: 'curve' as const, multiplier: 3 }],
])('%s runs as the range says', (_, of) => {
  const course = new Course()
  course.follow(of)
  for (const share of [0, 0.2, 0.3, 0.5, 0.8, 1]) expect(course.at(share, 0.25)).toBeCloseTo(rangeAt(of, share, 0.25))
})
