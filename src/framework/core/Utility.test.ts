/*
 * Tries the shared tools kind by kind, mostly with tables of input and expected result. Tools for
 * texts, lists and numbers need nothing around them, while those that ask the camera, the dice,
 * the configuration or the screen have the framework started first. The geometry is checked
 * against the engine's own nodes and camera or by going there and back, so that both keep the same
 * conventions for rotation and axes.
 */
import { describe, expect, test } from 'vitest'
import { Camera, Component, host, Node, scene } from '#engine'
import { kv } from '#framework/kv'
import { playFramework } from '../../../tests/whole/framework'
import { latest } from './Latest'
import { Utility as util } from './Utility'

describe('texts', () => {
  // A placeholder without an argument stays as it is. One that an argument brings in is filled by
  // a later argument, so '{0}' becomes '{1}' and then 'b'. Signs such as `$&`, which are special
  // to `String.replace`, must come out unchanged.
  test.each([
    ['{0}/{1}', [3, 5], '3/5'],
    ['{0} {0} {1}', ['a'], 'a a {1}'],
    ['{0}', ['{1}', 'b'], 'b'],
    ['{0} wins', ['$& $1'], '$& $1 wins'],
    ['{0}', [[1, 2]], '1,2'],
  ])('format %s with %j', (text, args, result) => expect(util.format(text, ...args)).toBe(result))

  // The unit is chosen before rounding: 9999999 is still counted in thousands, and 9999.999 rounds
  // to 10000K. For the same reason 1.5e12 gives 1500B and not 1T or 2T.
  test.each([
    [null, '0'],
    [99999, '99999'],
    [123456, '123K'],
    [9999999, '10000K'],
    [12345678, '12M'],
    [1.5e12, '1500B'],
    [3e14, '300T'],
  ])('%d is short for %s', (n, text) => expect(util.abbreviateNumber(n)).toBe(text))

  test.each([
    [1234567, '1,234,567'],
    ['1000', '1,000'],
    [-100, '-100'],
  ])('%s with commas', (n, text) => expect(util.numberWithCommas(n)).toBe(text))

  // The name is found whatever its case and with or without the question mark, but the value comes
  // back still encoded.
  test.each([
    ['?a=1&Server=x%20y', 'server', 'x%20y'],
    ['a=1', 'b', undefined],
    ['', 'a', undefined],
  ])('the parameter in %s', (text, name, value) => expect(util.getQueryParameter(text, name)).toBe(value))

  test.each([
    ['https://a', true],
    ['://a', false],
    ['Home/a', false],
  ])('%s is an address: %s', (text, is) => expect(util.isURL(text)).toBe(is))
})

describe('lists', () => {
  test('weights decide', async () => {
    const game = await playFramework()
    // Without a weight above zero there is nothing to choose, and the answer is -1 for a list and
    // an empty text for an object.
    expect(util.arrayWeightChoice([0, 0])).toBe(-1)
    expect(util.objectWeightChoice({})).toBe('')
    expect(util.objectWeightChoice({ a: 0, b: 2 })).toBe('b')
    // Three fixed rolls for three choices; none of them lands on the zero or the negative weight.
    game.dice(0.24, 0.26, 0.99)
    expect([1, 2, 3].map(() => util.arrayWeightChoice([1, 0, -5, 3, 5], false))).toEqual([0, 3, 3])
    game.dice(0, 0.5)
    // With `false` at the end, weights that are all zero still give an index in place of -1.
    expect(util.arrayWeightChoice([0, 0], false)).toBe(1)
  })

  test('shares out evenly, the rest to the first', () => {
    // 7 elements for 3 lists make 2 each in order, and the one left over, 7, goes to the end of
    // the first.
    expect(util.equalAssignList([1, 2, 3, 4, 5, 6, 7], 3)).toEqual([
      [1, 2, 7],
      [3, 4],
      [5, 6],
    ])
  })

  test('finds in sorted lists', () => {
    const compare = (a: number, b: number) => a - b
    expect([1, 4, 9, 10].map(n => util.binarySearch([1, 4, 9], n, compare))).toEqual([0, 1, 2, -1])
  })

  test('a shuffled list keeps its elements', () => {
    const list = [1, 2, 3, 4, 5]
    util.arrayShuffle(list)
    // Only the contents can be checked, since any order may come out, even the old one. The copy
    // is sorted so that the list itself stays as it was shuffled.
    expect([...list].sort()).toEqual([1, 2, 3, 4, 5])
  })
})

describe('places', () => {
  test.each([
    [
      { x: 0, y: 0, z: 1 },
      { x: 0, y: 90, z: 0 },
    ],
    [
      { x: 1, y: 2, z: 3 },
      { x: 20, y: -130, z: 75 },
    ],
  ])('%j turned by %j is where a node of that rotation has it', (point, rot) => {
    const node = new Node()
    // Only `scaleX` is set, which is why the scale given below is 2, 1, 1. In the first case a yaw
    // of 90° turns +z to +x, so the point lands at 5, 5, 6.
    Object.assign(node, { pos: { x: 4, y: 5, z: 6 }, rot, scaleX: 2 })
    const world = util.localToWorld(point, rot, node.pos, { x: 2, y: 1, z: 1 })
    const expected = node.toWorld(point)
    // The node has no parent, so the world point goes straight to its `toLocal`, which must undo
    // position, rotation and scale.
    const back = util.worldToLocal(world, node)
    for (const axis of ['x', 'y', 'z'] as const) {
      expect(world[axis]).toBeCloseTo(expected[axis])
      expect(back[axis]).toBeCloseTo(point[axis])
    }
  })

  test('what looks at a place has it on its −z', () => {
    const from = { x: 1, y: 2, z: 3 }
    const to = { x: -4, y: 7, z: 0 }
    // A point as far ahead on −z as the two places are apart must land exactly on `to` once it is
    // turned and moved to `from`.
    const ahead = util.localToWorld({ x: 0, y: 0, z: -util.distance3D(from, to) }, util.lookAtPos(from, to), from)
    for (const axis of ['x', 'y', 'z'] as const) expect(ahead[axis]).toBeCloseTo(to[axis])
  })

  test('a point of the ground is seen where the way back leads', async () => {
    await playFramework()
    const camera = scene.find('Camera/MainCamera')!.get(Camera)!
    const ground = util.screenToWorld({ x: 200, y: 900 }, camera)
    expect(ground.y).toBe(0)
    const layer = kv.ui.view
    // The layer counts from its middle, at 375, 667 on the screen, so the point 200, 900 is −175,
    // 233 there.
    expect(util.pos3DTo2D(ground, camera, layer).x).toBeCloseTo(200 - 375)
    expect(util.pos3DTo2D(ground, camera, layer).y).toBeCloseTo(900 - 667)
  })

  test('a spring comes to rest at its target and never passes it', () => {
    let [value, velocity] = [0, 0]
    // 200 steps of a sixtieth are over three seconds, many times the smoothing time of 0.1. Value
    // and velocity must both be handed on to the next step, or the spring would start from rest
    // each time.
    for (let i = 0; i < 200; i++) {
      ;[value, velocity] = util.smoothDamp(value, 10, velocity, 0.1, 1000, 1 / 60)
      expect(value).toBeLessThanOrEqual(10)
    }
    expect(value).toBeCloseTo(10)
    expect(util.smoothDamp(3, 10, 0, 0.1, 0, 0.1)[0]).toBe(3)
  })

  // A full turn counts as 0, never as 360.
  test.each([
    [-90, 270],
    [720, 0],
  ])('%d° is %d°', (angle, same) => expect(util.clampAngle0To360(angle)).toBe(same))
})

describe('nodes', () => {
  test('are found among the children before the grandchildren', () => {
    const [top, first, second, deep] = ['top', 'first', 'b', 'b'].map(name => new Node(name))
    first!.parent = top!
    second!.parent = top!
    deep!.parent = first!
    expect(util.getChildByName(top!, 'b')).toBe(second)
    // This list goes down each branch before the next, so the grandchild under 'first' comes ahead
    // of the direct child, unlike in the search for a single node above.
    expect(util.getChildrenByName(top!, 'b')).toEqual([deep, second])
    expect(util.getFullPath(deep!)).toBe('/top/first/b')
  })

  test('a row of widgets follows its items', () => {
    const row = new Node()
    const template = new Node('item')
    template.parent = row
    const widgets = [template]
    const shown: string[] = []
    // The empty item gets no call, yet it keeps its place: 'c' is still number 2 and the row has
    // three widgets, the template being the first.
    util.syncElementBySource(widgets, ['a', '', 'c'], template, null, (i, node, item) => {
      shown.push(`${i}${item}${node.active}`)
    })
    expect(shown).toEqual(['0atrue', '2ctrue'])
    util.syncElementBySource(widgets, ['a'], template)
    // Widgets left over from the longer list are switched off and stay in the row for later use.
    expect(row.children.map(n => n.active)).toEqual([true, false, false])
  })
})

describe('marks', () => {
  test('a newer request and the end of its owner end an older one', () => {
    const node = new Node()
    const first = latest(node)
    expect(first()).toBe(true)
    const second = latest(node)
    // Both marks share the node's one number. The second request raised it, so the first no longer
    // finds its own.
    expect([first(), second()]).toEqual([false, true])
    node.destroy()
    expect(second()).toBe(false)
  })

  test('objects without a mark', () => {
    expect(util.getSequenceNumber(null)).toBe(-1)
    expect(util.getSequenceNumber({})).toBeUndefined()
    expect(util.getCarryData(null)).toBeUndefined()
    const button = new Node()
    util.setCarryData(button, { id: 1 })
    expect(util.getCarryData(button)).toEqual({ id: 1 })
  })
})

test('a place in page pixels counts from the top', async () => {
  const game = await playFramework()
  game.resize(375, 667)
  const node = new Node()
  node.parent = kv.ui.view
  Object.assign(node, { w: 100, h: 50, x: -325, y: 642 })
  // The page is half as wide and high as the interface's 750 by 1334, so sizes are halved. The
  // node reaches from −375 to −275 and up to 642 + 25 = 667, which is the top left corner.
  expect(util.getMiniProgramArea(node)).toEqual({ left: 0, top: 0, width: 50, height: 25 })
  expect(util.isMiniTouched(node, { changedTouches: [{ clientX: 49, clientY: 24 }] })).toBe(true)
  // Without `changedTouches` the first of `touches` counts, and 26 lies below the bottom edge at
  // 25.
  expect(util.isMiniTouched(node, { touches: [{ clientX: 49, clientY: 26 }] })).toBe(false)
  expect(util.isMiniTouched(node, {})).toBe(false)
})

test.each([
  ['iPhone 8', true],
  ['iPhone XR', true],
  ['iPhone 13', false],
  ['unknown', false],
])('%s has little memory: %s', async (model, little) => {
  // The model is only looked at for this platform on a mini-game host, so both are set here.
  // 'iPhone XR' has no number and is known by its 'x', while 8 is below the limit of 11 and 13 is
  // not.
  await playFramework()
  kv.config.platform = kv.Types.Platform.IOS
  Object.assign(host, { kind: 'mini', mini: { getSystemInfoSync: () => ({ model }) } })
  expect(util.isLowMemory()).toBe(little)
})

test('a component and a node are destroyed once', () => {
  class Part extends Component {}
  const node = new Node()
  const part = node.add(Part)
  util.safeDestroy(part)
  // The second call meets a component that is already destroyed and the third nothing at all;
  // neither may throw, and the node must outlive its part.
  util.safeDestroy(part)
  util.safeDestroy(null)
  expect([part.isValid, node.isValid]).toEqual([false, true])
})
