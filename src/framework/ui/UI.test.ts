import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { Button, Node, register, tween } from '#engine'
import { kv } from '#framework/kv'
import { offer, playFramework, view as prefab } from '../../../tests/whole/framework'
import { hooks } from '../hooks'
import { UIBase } from './UIBase'

const PREFAB = 'Test/View'
offer({ [PREFAB]: prefab }) // the view is added to its root

class TestView extends UIBase {
  static inits = 0
  shown: unknown[] = []
  override async init() {
    TestView.inits++
    await kv.util.delay(0.1)
  }
  override async show(word = '', wait = false) {
    if (wait) await this.checkInit()
    this.shown.push(word)
    return this
  }
  override async hide() {
    this.node.active = false
    this.tellAfterHide()
    return 'bye'
  }
}
register({ TestView })

let game: Awaited<ReturnType<typeof playFramework>>
let events: string[]
beforeEach(async () => {
  game = await playFramework()
  events = []
  const note = (sign: string) => (record: { name: string; cnt: number }) =>
    void events.push(`${sign}${record.name} ${record.cnt}`)
  kv.event.on(kv.event.BEFORE_UI_SHOW, note('+'))
  kv.event.on(kv.event.AFTER_UI_HIDE, note('-'))
})
afterEach(() => void vi.restoreAllMocks())

/** Loads finish between frames. */
async function show(...args: Parameters<TestView['show']>): Promise<TestView> {
  const shown = kv.ui.show(kv.ui.popup, PREFAB, TestView, ...args)
  await game.run(0.05)
  return (await shown)!
}

describe('views', () => {
  test('one that does not load is told once, and shows nothing', async () => {
    vi.spyOn(kv, 'error').mockReturnValue()
    const missing = vi.spyOn(hooks, 'viewMissing').mockReturnValue()
    const shown = kv.ui.show(kv.ui.popup, 'Test/Unbuilt', 'TestView')
    await game.run(0.05)
    expect(await shown).toBeNull()
    expect(missing.mock.calls).toEqual([['Test/Unbuilt']])
    expect(kv.ui.getShowingByAny()).toEqual([])
  })

  test('one that shows is shown again, on top, and counted once', async () => {
    const view = await show('a')
    new Node('other').parent = kv.ui.popup
    expect(await show('b')).toBe(view)
    expect(view.shown).toEqual(['a', 'b'])
    expect(kv.ui.popup.children.at(-1)).toBe(view.node)
    expect(kv.ui.getShowingByNode(kv.ui.popup)).toEqual(['TestView'])
    expect(kv.ui.getShowingByName('View')).toEqual([])
    expect(await kv.ui.hide(kv.ui.popup, 'TestView')).toBe('bye')
    expect(events).toEqual(['+TestView 1', '+TestView 2', '-TestView 0'])
  })

  test('one that was kept is shown anew', async () => {
    const view = await show()
    await view.hide()
    expect(kv.ui.getShowingByAny()).toEqual([])
    expect(await show()).toBe(view)
    expect([view.node.active, kv.ui.getShowingByAny()]).toEqual([true, ['TestView']])
    kv.ui.kill(kv.ui.popup, TestView)
    expect(view.isValid).toBe(false)
    expect(events.filter(e => e.startsWith('-'))).toEqual(['-TestView 0', '-TestView 0'])
  })

  test('one that is shown again in the moment of its hide counts as showing', async () => {
    await show()
    void kv.ui.hide(kv.ui.popup, TestView)
    await show()
    expect(kv.ui.getShowingByAny()).toEqual(['TestView'])
    expect(events).toEqual(['+TestView 1', '-TestView 0', '+TestView 1'])
  })

  test('one that is closing is left alone', async () => {
    const old = await show()
    old.markDying()
    const fresh = await show()
    expect(fresh).not.toBe(old)
    old.kill()
    fresh.kill()
    expect(events.filter(e => e.startsWith('-'))).toEqual(['-TestView 1', '-TestView 0'])
  })

  test('two shows at the same time make one, and set it up once', async () => {
    TestView.inits = 0
    const both = [
      kv.ui.show(kv.ui.popup, PREFAB, TestView, 'a', true),
      kv.ui.show(kv.ui.popup, PREFAB, 'TestView', 'b', true),
    ]
    await game.run(0.3)
    const [one, two] = await Promise.all(both)
    expect(one).toBe(two)
    expect([one!.shown, TestView.inits]).toEqual([['a', 'b'], 1])
    expect(kv.ui.decShowingRef('TestView')!.cnt).toBe(0)
  })

  test.each([
    ['the prefab is missing', 'No/Such'],
    ['its parent is gone before it is there', PREFAB],
  ])('none is left when %s', async (_, path) => {
    vi.spyOn(kv, 'error').mockReturnValue()
    const parent = new Node('area')
    parent.parent = kv.ui.view
    const shown = kv.ui.show(parent, path, TestView)
    parent.destroy()
    await game.run(0.05)
    expect(await shown).toBeNull()
    expect(kv.ui.getShowingByAny()).toEqual([])
    expect(await kv.ui.show(null, path, TestView)).toBeNull()
  })

  test('children are found, and missed with a word', async () => {
    const error = vi.spyOn(kv, 'error').mockReturnValue()
    const view = await show()
    view.setButtonHandlerByPath('Content', () => {})
    expect(view.findChild('Content')!.get(Button)).not.toBeNull()
    view.setButtonHandlerByPath('Nowhere', () => {})
    expect(error).toHaveBeenCalledWith('bad node when setButtonHandlerByPath:', expect.any(String), 'Nowhere')
    expect(() => view.getChildComponent('Nowhere', Button)).toThrow('Button at Nowhere')
    view.kill()
    expect(kv.ui.getChild(view.node, 'Content')).toBeNull()
  })
})

describe('buttons', () => {
  function button(name = 'button') {
    const node = new Node(name)
    node.setSize(100, 100)
    node.parent = kv.ui.view
    return node
  }

  test('have one handler, the last', async () => {
    const node = button()
    const [first, second] = [vi.fn(), vi.fn()]
    kv.ui.setButtonHandlerByNode(node, first)
    kv.ui.setButtonHandlerByNode(node, second, null, 0)
    expect(node.get(Button)!.zoom).toBe(0)
    game.tap(node)
    await game.run(0.1)
    kv.ui.removeButtonHandlerByNode(node)
    expect(() => game.tap(node)).toThrow('nothing takes the tap')
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1])
    expect(() => kv.ui.setButtonHandlerByNode(null, first)).toThrow('empty node when setButtonHandler')
  })

  test('get no click of a double tap that has begun in another view', async () => {
    const clicked: string[] = []
    const below = button('below')
    const above = button('above')
    kv.ui.setButtonHandlerByNode(below, () => clicked.push('below'))
    kv.ui.setButtonHandlerByNode(above, () => {
      clicked.push('above')
      above.active = clicked.length < 2
    })
    for (const pause of [0.2, 0.2, 0.3, 0.1]) {
      game.press(375, 667)
      game.lift()
      await game.run(pause)
    }
    expect(clicked).toEqual(['above', 'above', 'below'])
  })

  test('get no impatient click as their view comes late, nor as the one above them closes', async () => {
    const below = button()
    const clicked: string[] = []
    kv.ui.setButtonHandlerByNode(below, () => clicked.push('below'))
    const tap = async (seconds: number) => {
      game.press(375, 667)
      game.lift()
      await game.run(seconds)
    }
    await tap(1)
    const view = await show()
    const { node } = view
    node.name = 'TestView' // as all prefabs are called like their view
    node.setSize(100, 100)
    kv.ui.setButtonHandlerByNode(node, () => {
      clicked.push('above')
      kv.main.scheduleOnce(() => view.hide(), 0.3)
    })
    await game.run(0.2)
    await tap(0.3)
    expect(clicked).toEqual(['below'])
    await tap(0.45)
    await tap(0.3)
    expect(clicked).toEqual(['below', 'above'])
    await tap(0.1)
    expect(clicked).toEqual(['below', 'above', 'below'])
  })

  test('get their clicks whatever is told above them', async () => {
    const clicked: string[] = []
    for (const name of ['below', 'above']) {
      const node = button(name)
      kv.ui.setButtonHandlerByNode(node, () => {
        clicked.push(name)
        node.active = false
      })
    }
    game.tap({ x: 375, y: 667 })
    await game.run(0.5)
    void kv.ui.show(kv.ui.alert, PREFAB, TestView)
    await game.run(0.1)
    game.tap({ x: 375, y: 667 })
    await game.run(0.1)
    expect(clicked).toEqual(['above', 'below'])
  })

  test('get no click while the screen is blocked; the player is told why', async () => {
    const toast = vi.spyOn(hooks, 'showToast').mockReturnValue()
    const node = button()
    const click = vi.fn()
    kv.ui.setButtonHandlerByNode(node, click)
    kv.ui.setGlobalBlock(1, 'wait')
    game.press(375, 667)
    game.lift()
    await game.run(0.9)
    expect([click.mock.calls.length, toast.mock.calls]).toEqual([0, [['wait']]])
    await game.run(0.2)
    game.tap(node)
    kv.ui.setGlobalBlock(5)
    kv.ui.setGlobalBlock(0)
    await game.run(0.1)
    expect(click).toHaveBeenCalledTimes(1)
  })
})

test('a popup springs in and out, and its end is told even when it is gone', async () => {
  const node = new Node()
  let ended = 0
  const animate = (...args: [boolean, (number | null)?]) => kv.ui.simpleAnimate(node, ...args).then(() => ended++)
  void animate(true, null)
  expect(node.scale).toBe(0.1)
  await game.run(0.2)
  expect(node.scale).toBeGreaterThan(1)
  await game.run(0.11)
  expect([node.scale, ended]).toEqual([1, 1])
  await animate(false, 0)
  expect([node.scale, ended]).toEqual([0, 2])
  void animate(true)
  node.destroy()
  await game.run(0.1)
  expect(ended).toBe(3)
})

test('a node as numbers outlives it', async () => {
  const node = new Node()
  const noder = kv.noder.create(node)
  noder.opacity = 300
  noder.scale = 0.5
  noder.scaleY = 2
  noder.size = { w: 3, h: 4 }
  expect(node).toMatchObject({ opacity: 255, scaleX: 0.5, scaleY: 2, scaleZ: 0.5, w: 3, h: 4 })
  const motion = tween(noder).to(1, { opacity: 0, height: 100 }).start()
  await game.run(0.5)
  expect(node.opacity).toBeCloseTo(127.5, -1)
  node.destroy()
  await game.run(0.1)
  expect(await motion.done).toBe(false)
  expect([noder.x, noder.size.w, noder.opacity]).toEqual([0, 0, 0])
})
