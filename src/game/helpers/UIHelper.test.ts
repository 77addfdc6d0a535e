/*
 * Checks the interface helpers on a played screen: pictures and icons, messages for what runs
 * short, choices, figures and flying coins, and the events of a touch. Loading takes time on the
 * game's clock, so the tests start an operation, let `game.run` pass some time and only then await
 * the result. Several of them destroy a node or let a load fail in between, since each promise has
 * to settle then too. Spies on `kv.ui.show` reveal which view was opened and with what.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Animation, Node, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { EventId, FlyCoinType, LackType } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { TouchHook } from '#game/views/TouchHook'
import { playInterface } from '../../../tests/whole/interface'

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
})
afterEach(() => void vi.restoreAllMocks())

const ITEM = 'Textures/Home/Item'
/**
 * The sprite needs a parent in the popup layer, and each call makes its own node, so that a test
 * can destroy it without touching others.
 */
const sprite = () => {
  const node = new Node('sprite')
  node.parent = kv.ui.popup
  return node.add(Sprite)
}

test('of several pictures for one sprite the last one asked for stays', async () => {
  const icon = sprite()
  game.late(`${ITEM}/medal`, 0.5)
  game.broken(`${ITEM}/exp`)
  const set = (name: string) => gb.UIHelper.setSpriteFrame(icon, `${ITEM}/${name}`)
  // Both are asked for before either is there. The medal arrives at 0.5 seconds, after the gem,
  // and must neither replace it nor report success.
  const first = [set('medal'), set('gem_0')]
  await game.run(0.6)
  expect([await Promise.all(first), icon.frame]).toEqual([[false, true], `${ITEM}/gem_0`])
  const broken = set('exp')
  await game.run(0.1)
  // A picture that can't be loaded leaves the former one in place.
  expect([await broken, icon.frame]).toEqual([false, `${ITEM}/gem_0`])
  const late = set('gold_0')
  // Destroyed while the picture is still on its way: the answer is false, not an error.
  icon.node.destroy()
  await game.run(0.1)
  expect(await late).toBe(false)
})

// The file name doesn't always follow from the id: item 1002 is shown as `box_1` and frame 2 as
// `jade`. What has no picture gives null and leaves one line in the log.
test.each<[Partial<RewardEntry>, string | null]>([
  [{ type: 'gold' }, `${ITEM}/gold_0`],
  [{ type: 'skill', id: '3' }, `${ITEM}/skill_piece_3`],
  [{ type: 'item', id: '1002' }, `${ITEM}/box_1`],
  [{ type: 'frame', id: '2' }, 'Textures/Home/HeadFrame/jade'],
  [{ type: 'item', id: 'none' }, null],
  [{ type: 'tili' }, null],
])('the picture of %o is %s', (reward, path) => {
  expect(gb.UIHelper.getRewardIconPath(reward as RewardEntry)).toBe(path)
  expect(game.logged()).toHaveLength(path ? 0 : 1)
})

test('an icon is as wide as its list wants it, and keeps its shape', async () => {
  const icon = sprite()
  void gb.UIHelper.loadRewardIcon(icon, { type: 'item', id: '1001', cnt: 1 }, 'shop')
  await game.run(0.1)
  const { w, h } = icon.shown!
  // The list "shop" asks for a width of 120, and the height follows the picture: one of 200 by 100
  // would stand 120 by 60.
  expect([icon.node.w, icon.node.h]).toEqual([120, (120 * h) / w])
})

// Gold leads to the shop only if its entry is open, while medals get a plain message even then.
// The dialogs for the other two take a flag as their argument.
test.each([
  [LackType.Medal, true, '奖章不够了'],
  [LackType.Gold, false, '金币不够了'],
  [LackType.Gold, true, ['LackGoToShop', LackType.Gold]],
  [LackType.TiliLack, true, ['TiliDialog', false]],
  [LackType.TicketPlus, true, ['TicketDialog', true]],
])('when something runs short (%d, shop open: %s) it shows %o', async (type, entry, shown) => {
  gb.memory.shopData = { entry } as never
  const show = vi.spyOn(kv.ui, 'show')
  gb.UIHelper.popupLack(type)
  // The view is the third argument of `show` and its data the fourth; for a plain message the
  // fourth is the text itself.
  const [, , view, arg] = show.mock.calls[0] as unknown[]
  if (typeof shown === 'string') expect(arg).toBe(shown)
  else expect([view, arg]).toEqual(shown)
})

test('a choice always answers', async () => {
  let args: any
  // One node plays the view of all choices, so destroying it later closes both that are open at
  // that moment.
  const view = new Node('choice').add(Sprite)
  const show = vi.spyOn(kv.ui, 'show').mockImplementation((async (...given: unknown[]) => {
    args = given[3]
    return view
  }) as never)
  const item = { id: '1501', cnt: 5 }
  const { selectHeroCard, selectPet } = gb.UIHelper
  // Without an item both answer with an empty id at once, and no view is opened.
  expect([await selectHeroCard(null), await selectPet(null), show.mock.calls]).toEqual(['', '', []])

  const chosen = selectHeroCard(item)
  await game.run(0.02)
  args.onSelect({ id: '07' })
  expect([await chosen, args.cnt]).toEqual(['07', 5])
  const left = selectPet(item)
  await game.run(0.02)
  // Selecting nothing passes null on, which differs from the empty string of a choice that was
  // closed.
  args.onSelect(null)
  expect([await left, args.itemId]).toEqual([null, '1501'])

  const closed = [selectHeroCard(item), selectPet(item)]
  // Gives both calls time to receive their view before it is destroyed.
  await game.run(0.02)
  view.node.destroy() // it could not fetch its list
  expect(await Promise.all(closed)).toEqual(['', ''])
  show.mockResolvedValue(null) // there is no such view
  expect(await selectHeroCard(item)).toBe('')
})

test('a figure stands as its table says, moving, and without a shadow', async () => {
  const modelId = gb.Database.hero.getModel('02')
  // Makes the numbers easy to follow: scale 50 times 2 gives 100, and the offset [3, 4] is
  // multiplied by that 100 to give the position 300, 400.
  Object.assign(gb.Database.model.getRow(modelId)!, { ui_scale: 2, ui_offset: [3, 4] })
  const load = (more: object = {}) => gb.UIHelper.loadUIModel({ parent: kv.ui.popup, modelId, scale: 50, ...more })
  const loading = load({ name: 'Hero' })
  await game.run(0.1)
  const figure = (await loading)!
  const animation = figure.first(Animation)!
  expect([figure.scale, figure.pos, figure.rot, figure.name]).toEqual([
    100,
    { x: 300, y: 400, z: 0 },
    { x: 10, y: 0, z: 0 },
    'Hero',
  ])
  expect([animation.playing, kv.util.getChildByName(figure, 'Shadow')!.active]).toEqual(['Idle', false])

  // The pool hands out the same node again, so a speed left over from its last use would show.
  // Loading must set it back to 1.
  animation.state('Idle')!.speed = 3 // a fast fight has it next
  kv.pool.put(figure)
  const again = load()
  await game.run(0.1)
  expect([(await again) === figure, animation.state('Idle')!.speed]).toEqual([true, 1])

  const parent = new Node('gone')
  const late = load({ parent })
  // The parent goes while the figure is loading: the answer is null instead of a figure without a
  // place.
  parent.destroy()
  await game.run(0.1)
  expect(await late).toBeNull()
})

test('icons spread out, fly to their counter, and go back for the next time', async () => {
  const [fromWorldPos, toWorldPos] = [
    { x: 375, y: 400, z: 0 },
    { x: 100, y: 1300, z: 0 },
  ]
  const arrived = vi.fn()
  void gb.UIHelper.flyCoins({ type: FlyCoinType.Diamond, fromWorldPos, toWorldPos, cnt: 5 }).then(arrived)
  await game.run(0.64)
  const coins = kv.ui.popup.children
  const angles = coins.map(({ worldPos: { x, y } }) => (Math.atan2(x - 375, y - 400) * 180) / Math.PI)
  // Five icons in a circle are 360 / 5 = 72 degrees apart. The last is compared with the first,
  // and the clamp turns a step of -288 into 72.
  const steps = angles.map((angle, i) => kv.util.clampAngle0To360(angles[(i + 1) % 5]! - angle))
  for (const step of steps) expect(step).toBeCloseTo(72)
  expect(coins[0]!.get(Sprite)!.frame).toContain('gem')
  await game.run(0.3)
  expect(arrived).not.toHaveBeenCalled()
  await game.run(0.4)
  // After 1.34 seconds in all the promise is settled and the five icons are in the pool. The `&&`
  // would give 0 instead of the empty list if there had been no coins.
  expect([arrived.mock.calls.length, coins.length && game.open(), kv.pool.size('Home/Part/FlyCurrency')]).toEqual([
    1,
    [],
    5,
  ])
})

test('a touch anywhere is told, and still does what it was for', async () => {
  // The hook sits above the popup layer that holds the button, so it hears touches meant for the
  // button as well.
  kv.ui.popup.parent!.add(TouchHook)
  const told: string[] = []
  for (const id of [EventId.ANY_TOUCH_START, EventId.ANY_TOUCH_END]) kv.event.on(id, () => void told.push(id))
  const button = new Node('Button')
  button.setSize(100, 100)
  button.parent = kv.ui.popup
  kv.ui.setButtonHandlerByNode(button, () => void told.push('click'))
  game.tap(button)
  await game.run(0.1)
  // The order matters too: both touch events are told before the button's own handler runs.
  expect(told).toEqual([EventId.ANY_TOUCH_START, EventId.ANY_TOUCH_END, 'click'])
})
