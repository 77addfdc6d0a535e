import { afterEach, expect, test, vi } from 'vitest'
import { Node } from '#engine'
import { kv } from '#framework/kv'
import { EventId, LackType } from '#game/constants'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import { playHome } from '../../tests/whole/home'
import './BoxExplain'
import './BuyConfirm'

afterEach(() => void vi.restoreAllMocks())

const at = (path: string): Node => kv.ui.popup.find(path)!

test('stamina is filled up from the bar above: two videos a day, then diamonds', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tili: 7, diamond: 70 }))
  await game.touch('TopAttr/Tili/Button')
  expect(game.seen()).toEqual(expect.arrayContaining(['补充体力', '剩2次 · VIP 1有3次']))
  for (const tili of [37, 67]) {
    await game.touch(at('TiliDialog/Content/Ad'), 3)
    expect([gb.memory.tili, game.seen().includes(`${tili}/60`)]).toEqual([tili, true])
  }
  await game.touch(at('TiliDialog/Content/Ad'))
  expect([gb.memory.tili, game.seen().includes('今天的次数用完了，明天再来吧')]).toEqual([67, true])
  await game.touch(at('TiliDialog/Content/Diamond'), 3)
  expect([gb.memory.tili, gb.memory.diamond]).toEqual([97, 20])
})

test('who has too few diamonds and follows the hint leaves all that led there; else he stays', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tili: 0, diamond: 0, chapter: 2, wave: 1 }))
  await game.touch('Middle/PageChallenge/Chapter/Image')
  await game.touch(at('SelectChapter/Content/Buttons/Enter'))
  const stack = ['SelectChapter', 'TiliDialog']
  expect([game.popups(), game.seen().includes('体力不够了')]).toEqual([stack, true])
  await game.touch(at('TiliDialog/Content/Diamond'))
  expect([game.popups(), game.seen().includes('灵玉不够了')]).toEqual([[...stack, 'LackGoToShop'], true])
  await game.touch(at('LackGoToShop/Cover'))
  expect(game.popups()).toEqual(stack)
  await game.touch(at('TiliDialog/Content/Diamond'))
  const toShop = vi.spyOn(game.home, 'onClickDiamond')
  await game.touch(at('LackGoToShop/Content/Go'))
  expect([game.popups(), toShop.mock.calls.length]).toEqual([[], 1])
})

test('without a number of videos the stamina can still be bought', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tili: 7, diamond: 50 }))
  game.service.meddle = command => (command === 'get_tili_cnts' ? { code: 1, msg: '等一下' } : undefined)
  await game.touch('TopAttr/Tili/Button', 3)
  await game.touch(at('TiliDialog/Content/Ad'))
  expect(gb.memory.tili).toBe(7)
  await game.touch(at('TiliDialog/Content/Diamond'), 3)
  expect(gb.memory.tili).toBe(37)
})

test('who closes the dialog while it waits for an answer, and opens it again, pays once', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tili: 7, diamond: 200 }))
  let answer = () => {}
  const late = new Promise<undefined>(resolve => (answer = () => resolve(undefined)))
  game.service.meddle = command => (command === 'lack_buy_tili' ? (late as any) : undefined)
  for (const _ of [1, 2]) {
    await game.touch('TopAttr/Tili/Button', 0.5)
    await game.touch(at('TiliDialog/Content/Diamond'), 0.1)
    await game.touch(at('TiliDialog/Cover'), 0.5)
  }
  answer()
  await game.run(3)
  expect([gb.memory.tili, gb.memory.diamond]).toEqual([37, 150])
})

test('a tap that comes just as a box does pays for nothing', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tili: 7, diamond: 50 }))
  const onBuy = vi.fn()
  const below = new Node('below')
  below.setSize(750, 1334)
  below.parent = kv.ui.view
  const offers: [open: () => void, button: string, isPaid: () => boolean][] = [
    [
      () => void openPopup('BuyConfirm', { reward: { type: 'gold', id: '', cnt: 5 }, diamond: 5, onBuy }),
      'BuyConfirm/Content/Buttons/Buy',
      () => onBuy.mock.calls.length > 0,
    ],
    [() => gb.UIHelper.popupLack(LackType.TiliPlus), 'TiliDialog/Content/Diamond', () => gb.memory.tili > 7],
  ]
  for (const [open, button, isPaid] of offers) {
    kv.ui.setButtonHandlerByNode(below, open)
    game.late(`Home/Popup/${button.split('/')[0]}`, 1)
    game.tap({ x: 523, y: 490 }) // the button comes to lie there
    await game.until(() => at(button), 2)
    await game.run(0.2)
    await game.touch(at(button))
    expect(isPaid()).toBe(false)
    await game.touch(at(button), 3)
    expect(isPaid()).toBe(true)
  }
})

test('arena tickets fly in, and every way out tells the arena', async () => {
  const game = await playHome({ settings: { tester: true } })
  const told: string[] = []
  for (const id of [EventId.TICKET_DLG_CLOSE, EventId.TICKET_DLG_GOTO_SHOP]) kv.event.on(id, () => void told.push(id))
  const { ticket = 0, left_buy = 0 } = gb.memory.getArenaBrief()!
  gb.UIHelper.popupLack(LackType.TicketPlus)
  await game.run(1)
  await game.touch(at('TicketDialog/Content/Ad'), 3)
  expect(gb.memory.getArenaBrief()).toMatchObject({ ticket: ticket + 5, left_buy: left_buy - 1 })
  expect(game.seen()).toContain(`今日还剩${left_buy - 1}次`)

  await game.alter(({ info }) => {
    info.mgg = 1
    info.activity.list.find(({ id }) => id === 'arena')!.left_buy = 0
  })
  await game.touch(at('TicketDialog/Content/Ad'))
  expect([gb.memory.mgg, game.seen().includes('今天的次数用完了，明天再来吧')]).toEqual([1, true])
  await game.alter(({ info }) => (info.diamond = 0))
  await game.touch(at('TicketDialog/Content/Diamond'))
  await game.touch(at('LackGoToShop/Content/Go'))
  expect([told, game.popups()]).toEqual([[EventId.TICKET_DLG_CLOSE, EventId.TICKET_DLG_GOTO_SHOP], []])
})

test('a purchase is asked about, and answered once', async () => {
  const game = await playHome()
  const answers: string[] = []
  const reward = { type: 'item', id: '1003', cnt: 1 } as const
  const ask = () =>
    openPopup('BuyConfirm', {
      reward,
      diamond: 480,
      onBuy: () => answers.push('buy'),
      onClose: () => answers.push('no'),
    })
  for (const button of ['Buy', 'Cancel']) {
    void ask()
    await game.run(1)
    expect(game.seen()).toEqual(expect.arrayContaining([gb.Database.item.getName('1003'), '480']))
    const node = at(`BuyConfirm/Content/Buttons/${button}`)
    game.tap(node)
    await game.touch(node)
  }
  expect([answers, game.popups()]).toEqual([['buy', 'no'], []])
})

test('the boxes say which cards they hold for sure', async () => {
  const game = await playHome()
  void openPopup('BoxExplain')
  await game.run(1)
  const rows = [0, 1, 2, 3].map(row => ['Name', 'Cond'].map(part => at(`BoxExplain/Content/Row${row}/${part}`)))
  expect(rows.map(row => row.map(node => node.get<any>('Label').text))).toEqual([
    ['神话英雄卡', '开5个传说宝箱，必得1张'],
    ['传说英雄卡', '开1个传说宝箱，必得6张'],
    ['史诗英雄卡', '开1个传说宝箱，必得12张'],
    ['精良英雄卡', '挑战宝箱和英雄宝箱里都有'],
  ])
})
