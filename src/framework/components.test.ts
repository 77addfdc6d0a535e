/*
 * Runs display, input and layout components inside a started game and checks what comes of them:
 * places, sizes, active nodes and handler calls. Every test gets a new game in `game`, through
 * which it passes time, resizes the screen and moves a finger. `put` hangs a node into the view at
 * once; where a component is to have its settings before its node enters the tree, the test builds
 * the node by hand and sets the parent last. Unless a test resizes it, the screen is 750 by 1334.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Animation, Button, Camera, Canvas, Node, RichText, Sprite, scene } from '#engine'
import { kv } from '#framework/kv'
import { playFramework } from '../../tests/whole/framework'
import { AssetContainer } from './display/AssetContainer'
import { CameraShake } from './display/CameraShake'
import { FollowPosition } from './display/FollowPosition'
import { MultiStateNode } from './display/MultiStateNode'
import { AnimationComponents } from './display/modelParts'
import { SpriteCustomShader } from './display/SpriteCustomShader'
import { DelegateEvent } from './input/DelegateEvent'
import { Draggable } from './input/Draggable'
import { GuideMask } from './input/GuideMask'
import { RichTextEvent } from './input/RichTextEvent'
import { FitCamera } from './layout/FitCamera'
import { FitResolutionNode } from './layout/FitResolutionNode'
import { KvLayout } from './layout/KvLayout'
import { KvWidget, SafeType } from './layout/KvWidget'

let game: Awaited<ReturnType<typeof playFramework>>
beforeEach(async () => {
  game = await playFramework()
})

/**
 * `size` is spread last, so it overrides the 100 by 100 and may set any other field, such as x,
 * anchors or active. All of it is in place before the node gets its parent.
 */
function put(name: string, parent: Node = kv.ui.view, size: Partial<Node> = {}): Node {
  const node = Object.assign(new Node(name), { w: 100, h: 100, ...size })
  node.parent = parent
  return node
}

describe('weighted layout', () => {
  // three children of 100 in 500, then in 250
  test.each([
    [
      [1, 1, 1],
      [-150, 0, 150],
    ],
    [
      [0, 1, 0],
      [-200, 0, 200],
    ],
    [
      [0, 0, 1],
      [-200, -100, 0],
    ],
    [
      [0, 0, 0],
      [-200, -100, 0],
    ],
  ])('weights %j put the children at %j', ([beginWeight, spaceWeight, endWeight], places) => {
    // 500 less three children leaves 200 to share by weight. With 1, 1, 1 there are four parts
    // (begin, two gaps, end) of 50, so the first child covers -200 to -100 and its middle is -150.
    // With no weights at all the children sit at the beginning, as with the end weight alone.
    const row = new Node()
    row.w = 500
    const layout = Object.assign(row.add(KvLayout), { type: 'row', beginWeight, spaceWeight, endWeight })
    Object.assign(layout, { fullPaddingLeft: 10, fullSpacingX: 5 })
    for (const name of 'abc') put(name, row)
    layout.apply()
    expect(row.children.map(node => node.x)).toEqual(places)
    // Now the children need 300 and there is nothing to share, so the full padding and spacing
    // count: -125 + 10 + 50 is -65, and each next child is 100 + 5 further. The last one sticks
    // out of the row.
    row.w = 250
    layout.apply()
    expect(row.children.map(node => node.x)).toEqual([-65, 40, 145])
  })

  test('a single one stands in the middle of a column', () => {
    const column = put('column', kv.ui.view, { h: 500 })
    const layout = Object.assign(column.add(KvLayout), { type: 'column', spaceWeight: 0 })
    const child = put('a', column)
    // A place off the middle, so that the 0 below can only come from the layout.
    child.y = 77
    layout.apply()
    expect(child.y).toBe(0)
  })
})

describe('on a screen with a notch', () => {
  // Runs after the outer beforeEach, so it resizes the game that was just started for this test.
  beforeEach(() => game.resize(750, 1500, { left: 0, right: 0, top: 44, bottom: 20 }))

  // The notch of 44 is taken from 60 or added to it. A percentage is of the parent's 1334, or of
  // the screen's 1500 with ignoreTarget. Without safeTop the notch does not count.
  test.each([
    [{ topFixed: 60, safeTop: SafeType.SUB }, 16],
    [{ topFixed: 60, safeTop: SafeType.ADD }, 104],
    [{ topFixed: 60, topPercent: 0.1 }, 60 + 133.4],
    [{ topPercent: 0.1, ignoreTarget: true }, 150],
  ])('%j keeps %d from the top', (settings, top) => {
    const node = new Node()
    const widget = Object.assign(node.add(KvWidget), { top: 0, ...settings })
    node.parent = kv.ui.view
    expect(widget.top).toBeCloseTo(top)
    // Edges that were given no setting stay null and so hold nothing.
    expect([widget.left, widget.bottom]).toEqual([null, null])
  })

  test('a view fills its canvas inside the safe edges, and follows them', async () => {
    const node = new Node()
    node.add(FitResolutionNode).topSafe = true
    node.parent = kv.ui.view
    await game.run(0.02)
    // Only the top is asked to be safe: 1500 - 44 is 1456, and the 20 at the bottom are not taken
    // off.
    expect(node.worldRect()).toEqual({ x: 0, y: 0, w: 750, h: 1456 })
    game.resize(750, 1600, { left: 0, right: 0, top: 10, bottom: 0 })
    await game.run(0.02)
    expect(node.worldRect()).toEqual({ x: 0, y: 0, w: 750, h: 1590 })
    expect(node.parent!.parent!.get(Canvas)).not.toBeNull()
  })

  test('a camera shows more of a taller world', () => {
    const node = new Node()
    node.add(Camera).height = 10
    node.add(FitCamera)
    node.parent = scene
    expect(node.get(Camera)!.height).toBeCloseTo((10 * 1500) / 1334)
    game.resize(1334, 750)
    // On a wide screen the height returns to the camera's own 10; it neither stays at the enlarged
    // value nor shrinks with the 750.
    expect(node.get(Camera)!.height).toBeCloseTo(10)
  })
})

describe('what moves', () => {
  test('a follower goes where its target is', async () => {
    const target = put('target', put('parent', kv.ui.view, { x: 50 }), { x: 7 })
    const [near, far] = [put('near'), put('far')]
    Object.assign(near.add(FollowPosition), { target })
    // The target's own x is 7 inside a parent at 50. Without isWorld the 7 is copied as it is,
    // with it the follower goes to 57.
    Object.assign(far.add(FollowPosition), { target, isWorld: true })
    await game.run(0.02)
    expect([near.x, far.x]).toEqual([7, 57])
  })

  test('a shake ends where it began, also when it is switched off', async () => {
    const node = put('camera', scene, { x: 3, z: 9 })
    const shake = node.add(CameraShake)
    shake.shake(0.5, 1)
    // A shake that is running is not replaced: at 0.55 seconds the first one is over, although
    // this one asks for 5.
    shake.shake(5)
    await game.run(0.3)
    expect(node.x).not.toBe(3)
    await game.run(0.25)
    expect([node.pos, shake.shaking]).toEqual([{ x: 3, y: 0, z: 9 }, false])
    shake.shake()
    await game.run(0.1)
    // Switched off in the middle of a shake, the node must go back by itself, or it would keep the
    // last offset.
    node.active = false
    await game.run(0.1)
    expect(node.x).toBe(3)
  })
})

describe('what shows', () => {
  test('one state at a time', () => {
    const nodes = put('states').add(MultiStateNode)
    Object.assign(nodes, { isNode: true, stateNodes: [put('a'), put('b')] })
    nodes.setState(1)
    expect(nodes.stateNodes.map(node => node.active)).toEqual([false, true])
    // An index that fits no state hides them all; for frames, 9 below empties the sprite in the
    // same way.
    nodes.setState(-1)
    expect(nodes.stateNodes.map(node => node.active)).toEqual([false, false])

    const error = vi.spyOn(kv, 'error').mockReturnValue()
    const frames = Object.assign(put('frames').add(MultiStateNode), { stateFrames: ['A', 'B'] })
    frames.setState(0)
    expect(error).toHaveBeenCalledWith('no sprite in MultiStateNode:', '/scene/Canvas/View/frames')
    const sprite = frames.node.add(Sprite)
    frames.setState(1)
    expect(sprite.frame).toBe('B')
    frames.setState(9)
    expect(sprite.frame).toBe('')
  })

  test('templates are taken out of sight, and end with their container', () => {
    const holder = new Node()
    const template = put('template', holder)
    holder.add(AssetContainer).nodes = [template]
    holder.parent = kv.ui.view
    expect(template.parent).toBeNull()
    // The template has no parent any more, so destroying the holder's children would miss it; the
    // container has to end it.
    holder.destroy()
    expect(template.isValid).toBe(false)
  })

  test('a model lists what is active in it', () => {
    const model = put('model')
    const own = model.add(Animation)
    put('hidden', model, { active: false }).add(Animation)
    const list = model.add(AnimationComponents)
    list.refresh()
    expect(list.animations).toEqual([own])
  })

  test('a light moves on from the start whenever it is switched on', async () => {
    const node = put('light')
    node.add(Sprite).shader = 'light'
    node.add(SpriteCustomShader)
    await game.run(0.5)
    expect(node.get(Sprite)!.values['time']).toBeCloseTo(0.5)
    node.active = false
    node.active = true
    await game.run(0.1)
    // 0.1 and not 0.6: the time starts over and does not run on from before the switch.
    expect(node.get(Sprite)!.values['time']).toBeCloseTo(0.1)
  })
})

describe('touches', () => {
  // Distances count from where the finger went down, so the second step is 100 and not 30. At 59
  // it is still a click, at 70 a drag. The last distance decides how a drag finishes: 100 ends it,
  // 10 cancels it although it had begun.
  test.each([
    [[59], ['click']],
    [
      [70, 100],
      ['begin', 'drag 70', 'drag 100', 'end'],
    ],
    [
      [100, 10],
      ['begin', 'drag 100', 'drag 10', 'cancel'],
    ],
  ])('a finger that goes %j means %j', async (way, meant) => {
    const node = put('card')
    const log: string[] = []
    const note = (word: string) => () => void log.push(word)
    const drag = (_: unknown, distance: number) => void log.push(`drag ${distance}`)
    node.add(Draggable).init(note('click'), note('begin'), drag, note('end'), note('cancel'))
    // The middle of the screen, where the card lies.
    game.press(375, 667)
    for (const x of way) {
      await game.run(1 / 60)
      game.move(375 + x, 667)
    }
    await game.run(1 / 60)
    game.lift()
    await game.run(1 / 60)
    expect(log).toEqual(meant)
  })

  test('a button can speak on the event bus', async () => {
    const error = vi.spyOn(kv, 'error').mockReturnValue()
    const node = put('delegate')
    node.add(Button)
    const delegate = node.add(DelegateEvent)
    const heard = vi.fn()
    kv.event.on('tapped', heard)
    game.tap(node)
    await game.run(1 / 60)
    expect(error).toHaveBeenCalledWith('no topic on DelegateEvent', 'delegate')
    delegate.topic = 'tapped'
    game.tap(node)
    await game.run(1 / 60)
    // Just one call: the tap without a topic reported an error and sent nothing. Listeners get the
    // component itself.
    expect(heard.mock.calls).toEqual([[delegate]])
  })

  test('a link reaches its handler and no other method', () => {
    const node = put('text')
    const text = node.add(RichText)
    const link = node.add(RichTextEvent)
    const handler = vi.fn()
    // No handler is set yet, so this tag is dropped and not kept for later.
    text.onTag!('clk', 'early')
    link.setHandler(handler)
    text.onTag!('clk', 'terms')
    // `destroy` is also a method of the component. The tag's name must not be used to call it, so
    // the link stays valid.
    text.onTag!('destroy', '')
    expect([handler.mock.calls, link.isValid]).toEqual([[['terms']], true])
  })
})

describe('guide mask', () => {
  function mask() {
    const node = new Node('Mask')
    Object.assign(node, { w: 750, h: 1334 })
    // Each side piece is anchored at the edge that touches the hole, so it grows away from it:
    // Left by its right edge, Top by its lower one.
    const anchors = {
      Center: [0.5, 0.5],
      CenterCircle: [0.5, 0.5],
      Left: [1, 0.5],
      Right: [0, 0.5],
      Top: [0.5, 0],
      Bottom: [0.5, 1],
    }
    for (const [name, [anchorX, anchorY]] of Object.entries(anchors)) put(name, node, { anchorX, anchorY })
    node.parent = kv.ui.alert
    return { node, guide: node.add(GuideMask), rect: (name: string) => node.find(name)!.worldRect() }
  }
  const HOLE = { x: 200, y: 1000, z: 0 }

  test('covers all but a hole that shrinks onto its target', async () => {
    const { guide, rect, node } = mask()
    guide.show(HOLE, 100, 80)
    // The hole starts 150 wider and higher than asked, 250 by 230 around the same middle.
    expect(rect('Center')).toEqual({ x: 75, y: 885, w: 250, h: 230 })
    await game.run(0.45)
    expect(rect('Center')).toEqual({ x: 150, y: 960, w: 100, h: 80 })
    // Left and Right take the full height, Top and Bottom only the hole's width. So the four meet
    // at its edges (150, 250, 960, 1040) without overlapping.
    expect(rect('Left')).toEqual({ x: 0, y: 0, w: 150, h: 1334 })
    expect(rect('Right')).toEqual({ x: 250, y: 0, w: 500, h: 1334 })
    expect(rect('Top')).toEqual({ x: 150, y: 1040, w: 100, h: 294 })
    expect(rect('Bottom')).toEqual({ x: 150, y: 0, w: 100, h: 960 })
    guide.show(HOLE, 10, 10, null, false, null, true)
    // The round hole takes the place of the square one and has its final width before a frame has
    // run.
    expect([node.find('Center')!.active, rect('CenterCircle').w]).toEqual([false, 10])
  })

  test('tells taps in the hole from those beside it', async () => {
    const { guide } = mask()
    // From screen to view coordinates, whose origin is the middle of the screen.
    const below = put('below', kv.ui.view, { x: HOLE.x - 375, y: HOLE.y - 667 })
    const taps = { below: vi.fn(), hole: vi.fn(), beside: vi.fn() }
    kv.ui.setButtonHandlerByNode(below, taps.below)
    const tapBoth = async () => {
      // The hole spans 170 to 230 and the button 150 to 250, so the second tap, at 265, misses
      // both.
      for (const x of [HOLE.x, HOLE.x + 65]) {
        game.press(x, HOLE.y)
        game.lift()
        await game.run(1 / 60)
      }
      // The mocks are not reset, so the counts add up over both rounds: in the second one only
      // `below` gains a tap.
      return Object.values(taps).map(tap => tap.mock.calls.length)
    }
    guide.show(HOLE, 60, 60, taps.hole, false, taps.beside)
    expect(await tapBoth()).toEqual([0, 1, 1])
    guide.updateCallback() // the tap goes to what lies below the hole; beside it nothing happens
    expect(await tapBoth()).toEqual([1, 1, 1])
  })
})
