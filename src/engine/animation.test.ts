import { expect, test } from 'vitest'
import { Animation, Component, Node, register, scene } from '#engine'
import { play } from './test.ts'

const told: string[] = []
let again: (() => void) | null = null
class Egg extends Component {
  onCrack() {
    told.push('crack')
    again?.()
  }
  onLight() {
    told.push('light')
  }
}
register({ Egg })

async function hatch() {
  const g = await play()
  told.length = 0
  again = null
  const node = new Node('egg')
  const shell = new Node('Shell')
  shell.parent = node
  node.add(Egg)
  const animation = node.add(Animation)
  animation.clips = {
    open: {
      length: 1,
      tracks: {
        'Shell.rotX': [
          [0, 0],
          [0.5, 90],
        ],
        '.y': [
          [0.5, 1],
          [1, 3],
        ],
        'ArmL.rotX': [[0, 1]],
      },
      events: [
        [0, 'onLight'],
        [0.5, 'onCrack'],
        [1, 'onLight'],
      ],
    },
    shine: {
      length: 0.2,
      loop: true,
      tracks: {
        'Shell.x': [
          [0, 0],
          [0.2, 2],
        ],
      },
      events: [[0.06, 'onLight']],
    },
  }
  animation.defaultClip = 'open'
  node.parent = scene
  return { g, node, shell, animation }
}

test('a clip moves nodes and tells each moment once', async () => {
  const { g, node, shell, animation } = await hatch()
  expect([animation.play('none'), animation.playing]).toEqual([false, ''])
  expect(animation.play()).toBe(true)
  await g.run(0.25)
  expect([shell.rotX, node.y, told]).toEqual([expect.closeTo(45), 1, ['light']])
  animation.state()!.speed = 2
  await g.run(0.25)
  expect([shell.rotX, node.y, animation.playing]).toEqual([90, expect.closeTo(2), 'open'])
  await g.run(0.25, 0.25)
  expect([node.y, told, animation.playing]).toEqual([3, ['light', 'crack', 'light'], ''])
  expect(animation.state('open')).toMatchObject({ length: 1, speed: 2 })

  again = () => animation.play()
  animation.play()
  await g.run(0.5, 0.25)
  expect([animation.playing, animation.state()!.time]).toEqual(['open', 0])
})

test('a clip in rounds rests with its node and with a pause', async () => {
  const { g, node, shell, animation } = await hatch()
  animation.play('shine')
  await g.run(0.25, 0.25)
  expect([shell.x, told.length]).toEqual([expect.closeTo(0.5), 1])
  await g.run(0.25, 0.25) // a long frame holds two moments
  expect([shell.x, told.length]).toEqual([expect.closeTo(1), 3])
  animation.pause()
  await g.run(1)
  node.active = false
  animation.resume()
  await g.run(1)
  expect(shell.x).toBeCloseTo(1)
  node.active = true
  await g.run(0.05)
  expect(shell.x).toBeCloseTo(1.5)
  animation.pause()
  animation.play('open') // playing ends a pause
  await g.run(0.5)
  expect(shell.rotX).toBeCloseTo(90)
})

test('the default clip begins whenever the node is switched on, unless another was chosen', async () => {
  const { g, node, animation } = await hatch()
  animation.auto = true
  const back = () => {
    node.active = true
    return animation.playing
  }
  node.active = false
  expect(back()).toBe('open')
  await g.run(1.1)
  node.active = false
  animation.play('shine')
  expect(back()).toBe('shine')
  node.active = false
  expect(back()).toBe('open')
})
