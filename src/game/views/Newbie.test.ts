import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Node } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onTap } from '#game/ui/onTap'
import { playInterface } from '../../../tests/whole/interface'
import { GuideType } from './NewbieArgs'

let game: Awaited<ReturnType<typeof playInterface>>
let button: Node // on the screen below the guide
let other: Node
const tapped = vi.fn()

const put = (name: string, x: number, y: number) => {
  const node = new Node(name)
  node.setSize(160, 80)
  node.parent = kv.ui.view
  node.setPos(x, y)
  onTap(node, () => tapped(name))
  return node
}
beforeEach(async () => {
  game = await playInterface()
  tapped.mockClear()
  button = put('Go', 0, -300)
  other = put('Other', 0, 300)
})
const guide = () => kv.ui.popup.find('Newbie')
const isShowing = () => [!!guide()?.activeInTree, gb.memory.showingNewbieGuide]
const tapAt = async ({ x, y }: Node) => {
  game.tap({ x: 375 + x, y: 667 + y })
  await game.run(0.05)
}

describe('a guide points at a button', () => {
  test('and leaves the tap to it, but no other tap', async () => {
    await gb.NewbieHelper.showNewbieAtNode(button, '点这里', '', null, false, 'here')
    await game.run(0.6)
    expect([game.seen(), gb.memory.showNewbieTag]).toEqual([expect.arrayContaining(['点这里']), 'here'])
    await tapAt(other)
    await tapAt(button)
    expect(tapped.mock.calls).toEqual([['Go']])
    await gb.NewbieHelper.hideNewbie()
    await tapAt(other)
    expect([tapped.mock.calls.length, isShowing()]).toEqual([2, [false, false]])
  })

  test('or takes the tap itself, once', async () => {
    const done = vi.fn(() => expect(isShowing()).toEqual([false, false]))
    void gb.NewbieHelper.showNewbieAtNode(button, '', '', done)
    await game.run(0.6)
    await tapAt(other)
    await tapAt(button)
    expect([tapped.mock.calls, done.mock.calls.length]).toEqual([[], 1])
  })

  test('and the second of two taps within a frame leaves the next guide alone', async () => {
    const done = vi.fn(() => void gb.NewbieHelper.showNewbieAtNode(other, ''))
    void gb.NewbieHelper.showNewbieAtNode(button, '', '', done)
    await game.run(0.6)
    void tapAt(button)
    await tapAt(button)
    expect([done.mock.calls.length, isShowing()]).toEqual([1, [true, true]])
  })

  test('and follows it, until it is gone', async () => {
    const beside = vi.fn()
    await gb.NewbieHelper.showNewbieWithArgs({ node: button })
    button.x = 200
    await game.run(0.1)
    await tapAt(button)
    expect(tapped).toHaveBeenCalledTimes(1)
    button.destroy()
    await game.run(0.1)
    expect(isShowing()).toEqual([false, false])
    // who waits for a tap still gets one
    await gb.NewbieHelper.showNewbieWithArgs({ node: other, maskNonCenterCb: beside })
    other.destroy()
    await game.run(0.5)
    await tapAt(button)
    expect(beside).toHaveBeenCalled()
  })
})

test('a speech is read for a second before a tap goes on', async () => {
  const next = vi.fn()
  const shown = gb.NewbieHelper.showNewbieText('听我说', next)
  await game.run(0.9)
  await tapAt(other)
  expect([next.mock.calls.length, isShowing()]).toEqual([0, [true, true]])
  await game.run(0.2)
  await shown
  await game.hammer(kv.ui.popup)
  expect([next.mock.calls.length, isShowing()]).toEqual([1, [false, false]])
})

test('words that change while they are read can still be tapped away', async () => {
  const next = vi.fn()
  void gb.NewbieHelper.showNewbieText('一')
  await game.run(0.5)
  void gb.NewbieHelper.updateNewbieContent('二', '', 0, next)
  await game.run(0.6)
  await tapAt(other)
  expect(next).toHaveBeenCalledTimes(1)
})

test('heroes talk about a place of the field: each tap goes on once, wherever it is', async () => {
  const { showNewbieAt3DPos, updateNewbieContent } = gb.NewbieHelper
  const [first, second] = [vi.fn(), vi.fn()]
  await showNewbieAt3DPos({ x: 0, y: 0, z: 0 }, { width: 300, height: 300 }, '一', '', 0, first)
  await game.run(0.6)
  const { x } = guide()!.find('Mask/CenterCircle')!
  await tapAt(other)
  await tapAt(other)
  expect([first.mock.calls.length, isShowing()]).toEqual([1, [true, true]])
  await updateNewbieContent('二', '', 1, second)
  expect([game.seen().includes('二'), guide()!.find('Mask/CenterCircle')!.x]).toEqual([true, x])
  await tapAt(button)
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 1])
})

test('the newest speaker speaks, and the lord for who can’t come', async () => {
  const { showNewbieText, updateNewbieContent } = gb.NewbieHelper
  const [slow, fast] = ['01', '02'].map(id => gb.Database.hero.getModel(id)) as [string, string]
  game.late('@bd_xushu', 0.5)
  void showNewbieText('一', null, slow)
  await game.run(0.1)
  void updateNewbieContent('二', fast)
  await game.run(1.2)
  const slot = guide()!.find('Dialogue/Model')!
  const lord = guide()!.find('Dialogue/Default')!
  expect([slot.children.length, slot.get(ModelSlot)!.model?.name, lord.active]).toEqual([1, 'HuangGai', false])
  void updateNewbieContent('三', 'nobody')
  await game.run(0.2)
  expect([slot.children.length, lord.active]).toEqual([0, true])
})

test('one that is hidden before it has loaded never shows', async () => {
  game.late('Home/Popup/Newbie', 0.3)
  void gb.NewbieHelper.showNewbieMask()
  await game.run(0.1)
  await gb.NewbieHelper.hideNewbie()
  await game.run(0.4)
  expect(isShowing()).toEqual([false, false])
  await tapAt(button)
  expect(tapped).toHaveBeenCalled()
})

test('destroyed by whoever clears the layer, it is no longer told to show', async () => {
  await gb.NewbieHelper.showNewbieMask()
  await tapAt(button)
  guide()!.destroy()
  expect([tapped.mock.calls.length, gb.memory.showingNewbieGuide]).toEqual([0, false])
})

test.each([
  // where the target is, what was asked              → the speech box's height above it
  ['below the middle', -300, {}, 40 + 230],
  ['near the top', 400, {}, -(40 + 230 + 150)],
  ['anywhere', 100, { dialogPos: 220 }, 220],
  ['so high that the box would leave the screen', 400, { dialogPos: 220 }, 667 - 230 - 400],
  ['anywhere', 400, { fixDialogPos: -160 }, -560],
])('for a target %s at %d with %o the speech box keeps out of its way', async (_, y, asked, above) => {
  button.y = y
  await gb.NewbieHelper.showNewbieWithArgs({ node: button, text: '看', ...asked })
  expect(guide()!.find('Dialogue')!.y).toBeCloseTo(y + above)
})

test('a hand drags at 440 units a second, and comes back twice as fast', async () => {
  const at = { x: 375, y: 300, z: 0 }
  void gb.NewbieHelper.showNewbieWithArgs({ type: GuideType.Drag, worldPos: at, toPos: { x: 375, y: 740, z: 0 } })
  await game.run(0.02)
  const hand = guide()!.find('MoveHand')!
  const heights = []
  for (const seconds of [0.98, 0.35, 0.49]) {
    await game.run(seconds)
    heights.push(Math.round(hand.worldPos.y / 10) * 10)
  }
  expect(heights).toEqual([740, 740, 300])
})
