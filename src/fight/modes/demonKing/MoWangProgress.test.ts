import { expect, test, vi } from 'vitest'
import { Label, Node } from '#engine'
import { gb } from '#game/gb'
import { big } from '#shared/digits'
import { playFight } from '../../../../tests/whole/fight'
import { MoWangProgress } from './MoWangProgress'

async function bar() {
  await playFight()
  vi.spyOn(gb.Database.mowang, 'getStep').mockImplementation(n => Math.floor(Math.max(n - 1000, 0) / 500))
  vi.spyOn(gb.Database.mowang, 'getTopValue').mockImplementation(n => 1500 + 500 * gb.Database.mowang.getStep(n))
  const node = new Node('Damage')
  for (const [name, part] of [
    ['Value', 'Label'],
    ['Progress', 'Sprite'],
    ['Thumb', 'Sprite'],
  ] as const) {
    const child = new Node(name)
    child.parent = node
    child.add(part)
  }
  const progress = node.add(MoWangProgress)
  const steps: number[] = []
  const done = vi.fn()
  progress.apply(1000, step => void steps.push(step), null, done)
  const text = () => node.find('Value')!.get(Label)!.text
  const play = (seconds: number) => {
    for (let left = seconds; left > 0; left -= 0.02) progress.update(0.02)
  }
  return { progress, steps, done, text, play }
}

test.each([
  // harm → harm a second, steps that are crossed, text at the end
  [10_000, 5000, 18, '10,000'],
  [500, 1000, 0, '500'],
  [0, 0, 0, '0'],
  ['90071992547409931', 45035996273704968, undefined, '90,071,992,547,409,931'],
])('harm of %s counts up and ends exactly', async (harm, speed, last, end) => {
  const { progress, steps, done, text, play } = await bar()
  progress.addProgress(harm)
  expect(progress.currentSpeed).toBeCloseTo(speed, -1)
  play(2.1)
  expect([text(), done.mock.calls.length, progress.started]).toEqual([end, 1, false])
  if (last !== undefined) expect(steps.at(-1) ?? 0).toBe(last)
})

test('only whole digits are harm', () => {
  expect(['12', 12, '', '-3', '1e9', '0x10', null, undefined, 1.5].map(big)).toEqual([
    12n,
    12n,
    0n,
    0n,
    0n,
    0n,
    0n,
    0n,
    0n,
  ])
})
