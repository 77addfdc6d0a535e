import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { AdReason } from '#app/telemetry/AdReason'
import { Label, Node, register } from '#engine'
import { Storage } from '#framework/core/Storage'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { ItemType } from '#game/constants'
import { gb } from '#game/gb'
import { getTimeTuple, TimeUnit } from '#game/helpers/TimeHelper'
import type { RewardEntry } from '#game/parts/RewardEntry'
import type { RewardBox } from '#shared/reward'
import { offer, view } from '../../../tests/whole/framework'
import { playInterface } from '../../../tests/whole/interface'
import { Busy } from './Busy'
import { Countdown } from './Countdown'
import { chooseFor } from './chooseFor'
import { claimByVideo } from './claimByVideo'
import { ModelSlot } from './ModelSlot'
import { onTap } from './onTap'
import { PopupBase } from './PopupBase'
import { openBoxes, receive } from './rewards'
import { shareFor } from './share'
import { TabRow } from './TabRow'

offer({ 'Test/Box': view })

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
})
afterEach(() => void vi.restoreAllMocks())

const put = (name: string, parent = kv.ui.popup, size = 100): Node => {
  const node = new Node(name)
  node.setSize(size, size)
  node.parent = parent
  return node
}

describe('a button', () => {
  test('does one thing at a time, whatever becomes of it', async () => {
    const node = put('Buy')
    const buy = vi.fn(async () => {
      await kv.util.delay(0.5)
      throw new Error('lost')
    })
    onTap(node, buy)
    await game.hammer(node)
    expect(buy).toHaveBeenCalledTimes(1)
    await game.run(0.5)
    game.tap(node)
    await game.run(0.6)
    expect(buy).toHaveBeenCalledTimes(2)
    expect(game.errors()).toHaveLength(2) // nobody hides them
  })

  test('rests while another one of its kind is at work', async () => {
    const busy = new Busy()
    const [video, diamond] = [put('Video'), put('Diamond')]
    diamond.x = 200
    const done: string[] = []
    onTap(video, () => kv.util.delay(0.5).then(() => done.push('video')), { busy })
    onTap(diamond, () => done.push('diamond'), { busy })
    game.tap(video)
    await game.run(0.1)
    game.tap(diamond)
    await game.run(0.5)
    game.tap(diamond)
    await game.run(0.1)
    expect(done).toEqual(['video', 'diamond'])
  })
})

class Box extends PopupBase<{ onClose(): void }> {
  protected override draw() {
    if (this.findChild('Cover')) return
    const cover = put('Cover', this.node, 700)
    cover.index = 0
    onTap(put('Ok', this.content), () => this.hide())
  }
  protected override closed() {
    this.args.onClose()
  }
}
register({ Box })

describe('a popup', () => {
  const open = async () => {
    const onClose = vi.fn()
    const shown = kv.ui.show(kv.ui.popup, 'Test/Box', Box, { onClose })
    await game.run(0.5)
    return { onClose, popup: (await shown)! }
  }

  test.each<[string, (popup: Box) => unknown, number]>([
    ['its cover', () => game.tap({ x: 375, y: 330 }), 1],
    ['a button, five times', popup => game.hammer(popup.node.find('Content/Ok')!), 1],
    ['code, twice', popup => Promise.race([popup.hide(), popup.hide(), 0]), 1],
    ['someone who needs it gone', () => kv.ui.kill(kv.ui.popup, Box), 0],
  ])('closed by %s, is gone and has called back so often', async (_, close, times) => {
    const { popup, onClose } = await open()
    await close(popup)
    await game.run(0.4)
    expect([popup.isValid, onClose.mock.calls.length, kv.ui.getShowingByAny()]).toEqual([false, times, []])
  })

  test('stays when the button that opened it was tapped twice', async () => {
    void kv.ui.show(kv.ui.popup, 'Test/Box', Box, { onClose: vi.fn() })
    await game.run(0.1)
    game.tap({ x: 375, y: 330 })
    await game.run(0.4)
    expect(kv.ui.getShowingByAny()).toEqual(['Box'])
  })

  test('is ready for news only when it is drawn', async () => {
    const box = put('Box').add(Box)
    put('Content', box.node)
    await box.checkInit()
    const before = box.hasInited()
    void box.show({ onClose() {} })
    await game.run(0.1)
    expect([before, box.hasInited()]).toEqual([false, true])
  })

  test('can be opened again while the old one pops out', async () => {
    const { popup } = await open()
    void popup.hide()
    const again = await open()
    expect([popup.isValid, again.popup.isValid]).toEqual([false, true])
  })
})

test('a countdown follows the service’s clock, over a hidden page too, and ends once', async () => {
  const ended = vi.fn()
  const [plain, worded] = [put('Plain'), put('Worded')]
  const text = plain.add(Label)
  const words = worded.add(LocalizeLabel)
  words.configId = 'hd_countdown'
  const until = kv.main.getServerTimeS() + 65
  for (const node of [plain, worded]) node.add(Countdown).begin(until, { onEnd: ended })
  const parts = put('Parts').add(LocalizeLabel)
  parts.configId = 'phb_stage'
  parts.node.add(Countdown).begin(until, { format: left => getTimeTuple(left, TimeUnit.Minute).slice(2) })
  expect([text.text, words.text, parts.text]).toEqual(['01:05', '剩余 01:05', '第1章 5波'])
  await game.hide(62)
  await game.run(1.1)
  expect(text.text).toBe('00:02')
  await game.run(2)
  expect([text.text, ended.mock.calls.length]).toEqual(['00:00', 2])
  kv.main.syncServerTime((until - 5) * 1000) // the device's clock had been ahead
  await game.run(0.1)
  expect(text.text).toBe('00:05')
})

describe('a place for a figure', () => {
  const scale = 1
  test('holds the one that was asked for last, whichever loads first', async () => {
    const slot = put('Model').add(ModelSlot)
    const [first, second] = ['01', '02'].map(id => gb.Database.hero.getModel(id)) as [string, string]
    game.late('@bd_xushu', 1)
    const slow = slot.show({ modelId: first, scale })
    const fast = slot.show({ modelId: second, scale })
    await game.run(1.2)
    expect([await slow, (await fast) === slot.model, slot.node.children.length]).toEqual([null, true, 1])
    expect(await slot.show({ modelId: second, scale })).toBe(slot.model)

    const before = slot.model
    const third = { modelId: gb.Database.hero.getModel('03'), scale }
    void slot.show(third)
    const again = slot.show(third)
    await game.run(1)
    expect([(await again) === slot.model, slot.model !== before, slot.node.children.length]).toEqual([true, true, 1])

    // and gives it back as fights expect it
    const { model } = slot
    const shadow = kv.util.getChildByName(model!, 'Shadow')!
    expect(shadow.active).toBe(false)
    slot.clear()
    expect([model!.isValid, model!.parent, shadow.active]).toEqual([true, null, true])
  })
})

class OpenedBox extends UIBase {
  static seen: string[] = []
  override async show({ info }: { info: RewardBox }) {
    OpenedBox.seen.push(info.id)
    return this
  }
}
register({ OpenedBox })

describe('what an answer brings', () => {
  const box = (id: string): RewardBox => ({ id, rewards: [] })
  beforeEach(() => {
    OpenedBox.seen = []
    const show = kv.ui.show.bind(kv.ui) as any
    vi.spyOn(kv.ui, 'show').mockImplementation(((layer: Node, path: string, type: unknown, ...args: unknown[]) =>
      path.endsWith('OpenRewardBox')
        ? show(layer, 'Test/Box', 'OpenedBox', ...args)
        : show(layer, path, type, ...args)) as never)
  })
  const close = async () => {
    kv.ui.kill(kv.ui.popup, 'OpenedBox')
    await game.run(0.1)
  }

  test('boxes open one after the other, also those of two callers', async () => {
    const ended = vi.fn()
    void openBoxes([box('a'), box('b')]).then(() => ended(1))
    void openBoxes([box('c')]).then(() => ended(2))
    await game.run(0.1)
    expect(OpenedBox.seen).toEqual(['a'])
    await close()
    expect(OpenedBox.seen).toEqual(['a', 'b'])
    await close()
    expect([OpenedBox.seen, ended.mock.calls]).toEqual([['a', 'b', 'c'], [[1]]])
    await close()
    expect(ended).toHaveBeenLastCalledWith(2)
  })

  test('a box that fails holds up no other', async () => {
    vi.spyOn(OpenedBox.prototype, 'show').mockRejectedValueOnce(new Error('broken'))
    const failed = openBoxes([box('a')])
    void openBoxes([box('b')])
    await expect(Promise.all([failed, game.run(0.1)])).rejects.toThrow('broken')
    await game.run(0.1)
    expect(OpenedBox.seen).toEqual(['b'])
  })

  test('is the player’s at once; then he sees the boxes, then the rest', async () => {
    const ended = vi.fn()
    const rewards = [{ type: 'gold', id: '', cnt: 5 } as const]
    void receive({ info: { gold: 5 }, boxes: [box('a')], rewards }).then(ended)
    expect(gb.memory.gold).toBe(5)
    await game.run(0.1)
    await close()
    expect(game.open()).toEqual(['RewardResult'])
    await game.run(0.6)
    game.tap({ x: 375, y: 100 })
    await game.run(0.1)
    expect(ended).toHaveBeenCalled()
  })
})

test.each([
  [true, { info: {} }, { info: {} }, 1],
  [true, null, null, 1],
  [false, { info: {} }, null, 0],
])('after a video (seen: %s) the answer is %o', async (seen, answer, result, commands) => {
  gb.SDKHelper = { ...gb.SDKHelper, playVideoAd: async () => seen }
  const claim = vi.fn(async () => answer)
  expect(await claimByVideo(AdReason.GUAJI, '', claim)).toEqual(result)
  expect(claim).toHaveBeenCalledTimes(commands)
})

test('a video counts until its reward has come, also for another popup and after a reload; for one player', async () => {
  const play = vi.fn(async () => true) // as in a fight, which goes on before the answer about a pass
  gb.SDKHelper = { ...gb.SDKHelper, playVideoAd: play }
  const answers = [kv.util.delay(1).then(() => null), null, 'reward', null]
  const claim = vi.fn(async () => answers.shift()!)
  const ask = () => claimByVideo(AdReason.TUJIAN_DIAMOND, '', claim)
  const first = ask()
  await game.run(0.5)
  expect([await ask(), claim.mock.calls.length]).toEqual([null, 1]) // the first one is still under way
  await game.run(1)
  expect([await first, await ask()]).toEqual([null, null])
  kv.storage = new Storage()
  expect([await ask(), play.mock.calls.length]).toEqual(['reward', 1])
  await ask()
  gb.memory.playerId = 'another'
  await ask()
  expect(play).toHaveBeenCalledTimes(3)
})

test.each<[Partial<RewardEntry>[], choices: (string | null)[], chosen: object | null]>([
  [[{ type: 'gold' }], [], { heroId: '', petId: '' }],
  [[{ type: 'item', id: '1701' }], ['07'], { heroId: '07', petId: '' }],
  [
    [
      { type: 'item', id: '1701' },
      { type: 'item', id: 'PET' },
    ],
    ['07', '3'],
    { heroId: '07', petId: '3' },
  ],
  [
    [
      { type: 'item', id: '1701' },
      { type: 'item', id: 'PET' },
    ],
    ['07', null],
    null,
  ],
  [[{ type: 'item', id: '1701' }], [''], null],
])('before %o is claimed, the player chooses %o', async (rewards, choices, chosen) => {
  const pet = gb.Database.item.getTable().find(({ type }) => type === ItemType.SELECT_PET)!.id
  const next = async (item?: object) => (item ? choices.shift()! : '')
  gb.UIHelper = { ...gb.UIHelper, selectHeroCard: next, selectPet: next } as never
  const asked = rewards.map(reward => ({ ...reward, id: reward.id === 'PET' ? pet : reward.id })) as RewardEntry[]
  expect([await chooseFor(asked), choices]).toEqual([chosen, []])
})

test('a share is rewarded when it was one, and once though it ends twice', async () => {
  const ends: ((shared: boolean) => void)[] = []
  vi.spyOn(gb.LaunchHelper, 'doShare').mockImplementation(({ callback }) => void ends.push(callback!))
  const claim = vi.fn(async () => kv.util.delay(0.2).then(() => 'reward'))
  const shares = [1, 2, 3].map(() => shareFor('share_warpath', '', '', claim))
  ends.forEach((end, i) => end(i > 0))
  await game.run(0.3)
  expect([await Promise.all(shares), claim.mock.calls.length]).toEqual([[null, 'reward', null], 1])
})

test('of some tabs one is on; a locked one stays off', async () => {
  const tabs = ['Day', 'Season', 'Locked'].map((name, i) => {
    const tab = put(name)
    tab.x = 200 * (i - 1)
    Object.assign(tab.add(MultiStateNode), { isNode: true, stateNodes: [put('Off', tab), put('On', tab)] })
    return tab
  })
  const opened = vi.fn()
  const row = new TabRow(tabs, opened, index => index < 2)
  row.choose(0)
  for (const tab of [tabs[1]!, tabs[1]!, tabs[2]!]) {
    game.tap(tab)
    await game.run(0.1)
  }
  expect([opened.mock.calls, row.current]).toEqual([[[0], [1]], 1])
  expect(tabs.map(tab => tab.find('On')!.active)).toEqual([false, true, false])
})
