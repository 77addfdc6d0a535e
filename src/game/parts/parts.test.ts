import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { Label, make, Node, Sprite } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { EventId, LackType } from '#game/constants'
import { gb } from '#game/gb'
import { UIBg } from '#game/views/UIBg'
import AvatarPart from '#prefabs/Home/Part/AvatarCell'
import RedPart from '#prefabs/Home/Part/RedPoint'
import RewardPart from '#prefabs/Home/Part/RewardCell'
import { CostButton } from '#prefabs/kit'
import { playInterface } from '../../../tests/whole/interface'
import { ADIcon } from './ADIcon'
import { AdReadyRender } from './AdReadyRender'
import { AvatarCell } from './AvatarCell'
import { CloseNoticeText } from './CloseNoticeText'
import { LimitLabelWidth } from './LimitLabelWidth'
import { Price } from './Price'
import { RedPoint } from './RedPoint'
import { RewardCell } from './RewardCell'
import type { RewardEntry } from './RewardEntry'

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
})
afterEach(() => void vi.restoreAllMocks())

const put = (name = 'node', parent = kv.ui.popup): Node => {
  const node = new Node(name)
  node.parent = parent
  return node
}

describe('a reward', () => {
  const pet = { type: 0, id: '1', grade: 4 }
  const white = '#ffffff'
  test.each<[Partial<RewardEntry>, string, string]>([
    [{ type: 'gold', cnt: 1, gold: 1_234_567 }, '1235K', white],
    [{ type: 'exp', cnt: 0, exp: 30, gold: 0 }, '30', white],
    [{ type: 'hero', id: '02' }, '黄盖', white],
    [{ type: 'hero_card', id: '02', cnt: 10 }, '10', white],
    [{ type: 'item', id: '1001', cnt: 1 }, '挑战宝箱', white],
    [{ type: 'item', id: '1001', cnt: 2 }, '2', white],
    [{ type: 'item', id: '2901', cnt: 1 }, 'HAMMER', white],
    [{ type: 'frame', id: '1', cnt: 1 }, 'FRAME', white],
    [{ type: 'pet', id: '1', cnt: 1, data: pet }, 'PET', '#fff200'],
    [{ type: 'pet', id: '1', cnt: 3, grade: 2 }, '3', '#00ffff'],
  ])('%o reads %s', async (reward, text, color) => {
    const { item, head_frame, pet } = gb.Database
    const names = { HAMMER: item.getName('2901'), FRAME: head_frame.getName('1' as never), PET: pet.getName('1') }
    const node = make(RewardPart)
    node.parent = kv.ui.popup
    const cell = node.get(RewardCell)!
    void cell.show({ id: '', cnt: 1, ...reward } as RewardEntry)
    await game.run(0.05)
    expect([cell.amount.text, cell.amount.color]).toEqual([names[text as 'PET'] ?? text, color])
  })

  test('drawn anew while it pops in, has its full size again', async () => {
    const node = make(RewardPart)
    node.parent = kv.ui.popup
    const cell = node.get(RewardCell)!
    const gold = { type: 'gold', id: '', cnt: 1500 } as const
    await Promise.all([cell.show(gold), game.run(0.05)])
    void cell.popIn()
    await game.run(0.1)
    await Promise.all([cell.show(gold, true, 'shop'), game.run(0.05)])
    expect([cell.icon.node.scale, cell.icon.node.w, cell.amount.node.opacity]).toEqual([1, 120, 255])
    cell.multiplyAmount(2)
    expect(cell.amount.text).toBe('3000')
  })
})

test('a badge hides without a number', () => {
  const node = make(RedPart)
  const badge = node.get(RedPoint)!
  const shown = [3, 0, 12, -1, null].map(count => {
    badge.setNumber(count)
    return node.active && node.find('Label')!.get(Label)!.text
  })
  expect(shown).toEqual(['3', false, '12', false, false])
})

test('a player’s own picture comes only from where it can do no harm', async () => {
  const node = make(AvatarPart)
  const cell = node.get(AvatarCell)!
  const image = node.find('Mask/Image')!.get(Sprite)!
  const first = gb.Database.avatar.getImagePath('1' as never)
  const frames: string[] = []
  const gone = 'https://host/gone.png'
  vi.spyOn(kv.res, 'aLoadRemoteSpriteFrame').mockResolvedValue(null)
  for (const avatar of ['2', 'unknown', 'http://10.0.0.1/a.png', 'https://me:secret@host/a.png', '2', gone, '']) {
    void cell.setAvatar(avatar)
    await game.run(0.05)
    frames.push(image.frame)
  }
  const second = gb.Database.avatar.getImagePath('2' as never)
  expect(frames).toEqual([second, '', first, first, second, first, ''])
  expect(gb.UIHelper.getAvatarPath('https://cdn.host/a@2x.png')).toBe('https://cdn.host/a@2x.png')
})

test('a video’s button is grey while there is none, but for a part with a will of its own', async () => {
  let ready = false
  gb.SDKHelper = { ...gb.SDKHelper, isVideoAdReady: () => ready }
  const button = put('Button')
  const [text, other, badge] = ['Text', 'Other', 'Badge'].map(name => put(name, button)) as [Node, Node, Node]
  const face = button.add(Sprite)
  const label = text.add(LocalizeLabel)
  other.add(Sprite)
  other.add(AdReadyRender).runnable = false
  badge.add(RedPoint)
  const render = button.add(AdReadyRender)
  const look = () => [face.grey, label.color, other.get(Sprite)!.grey, badge.fade]
  await game.run(0.2)
  expect(look()).toEqual([true, '#8f8e8c', false, 0])
  ready = true
  await game.run(0.2)
  expect(look()).toEqual([false, '#ffffff', false, 1])
  ready = false
  await game.run(0.2)
  render.setRunnable(false)
  await game.run(0.2)
  expect(look()).toEqual([false, '#ffffff', false, 1])
})

test('the film gives way to a pass while there is one', async () => {
  const node = put('Film')
  node.scale = 0.5
  const film = node.add(Sprite)
  film.frame = 'Textures/Home/Misc/ad'
  node.add(ADIcon)
  gb.memory.mgg = 2
  await game.run(0.05)
  expect([film.frame, node.scale]).toEqual(['Textures/Home/Misc/ignore_ad', 0.45])
  gb.memory.mgg = 0
  await game.run(0.05)
  expect([film.frame, node.scale]).toEqual(['Textures/Home/Misc/ad', 0.5])
})

test('of several hints to close only the newest shows', () => {
  const hints = [0, 1].map(i => {
    const node = put(`Hint${i}`)
    node.active = false
    node.add(CloseNoticeText).labelNode = put('Label', node)
    return node
  })
  const scales = () => hints.map(node => node.find('Label')!.scale)
  for (const node of hints) node.active = true
  expect(scales()).toEqual([0, 1])
  hints[1]!.active = false
  expect(scales()[0]).toBe(1)
})

test('a label grows with its text up to its limit, and may shrink again', async () => {
  const node = put('Name')
  const label = node.add(Label)
  label.size = 20
  label.text = '四个字的'
  node.add(LimitLabelWidth).maxWidth = 100
  const widths = []
  for (const text of ['四个字的', '这里有整整八个字', '两字']) {
    label.text = text
    await game.run(0.05)
    widths.push([node.w, label.overflow])
  }
  expect(widths).toEqual([
    [80, 'none'],
    [100, 'shrink'],
    [40, 'none'],
  ])
})

describe('behind home', () => {
  test('the picture is loaded once, and counts as shown whatever happens', async () => {
    const node = put('UIBg')
    for (const path of ['Home', 'Maze']) {
      for (const name of ['Under', 'Stage', 'Chapter', 'Bg']) put(name, node.find(path) ?? put(path, node)).add(Sprite)
    }
    const bg = node.add(UIBg)
    const load = vi.spyOn(kv.res, 'aLoadSpriteFrame')
    void bg.showHomeBg(false)
    await game.run(0.05)
    expect([bg.bgShowed, bg.homeBg.node.active, bg.homeBg.frame]).toEqual([true, false, 'Textures/Home/Bg/home/3'])
    void bg.showHomeBg(true)
    await game.run(0.05)
    expect([load.mock.calls.length, bg.homeBg.node.active]).toEqual([1, true])
    void bg.setChapterBg('Textures/Home/Chapter/5')
    await game.run(0.05)
    expect(bg.homeBg.frame).toBe('Textures/Home/Bg/home/5') // the colours of that chapter
    game.late('Textures/Home/Bg/home/4', 0.1)
    for (const chapter of [4, 5]) void bg.setChapterBg(`Textures/Home/Chapter/${chapter}`)
    await game.run(0.2)
    expect(bg.homeBg.frame).toBe('Textures/Home/Bg/home/5') // back before the other came

    const floors = []
    for (const floor of [1, 4, 5, 12, 13]) {
      Object.assign(gb, { mazeLogic: { getLevel: () => floor } })
      bg.setMazeBg()
      await game.run(0.05)
      floors.push(Number(bg.mazeBg.frame.split('/').at(-1)))
    }
    expect([floors, bg.home.active]).toEqual([[1, 4, 1, 4, 1], false])
  })
})

test('a price turns red when the player has less; following the shortage to the shop is told once', async () => {
  const price = make(CostButton({ cost: '' })).first(Price)!
  price.node.parent = kv.ui.popup
  const label = price.node.find('Label')!.get(Label)!
  const { color } = label
  const lack = vi.fn()
  gb.UIHelper = { ...gb.UIHelper, popupLack: lack }
  gb.memory.refresh({ diamond: 1500 })
  price.show('diamond', 1500)
  expect([label.text, label.color, price.canPay(), lack.mock.calls]).toEqual(['1500', color, true, []])

  gb.memory.refresh({ diamond: 1499 })
  expect(label.color).toBe('#e92541')
  const left = vi.fn()
  expect([price.canPay(left), lack.mock.calls]).toEqual([false, [[LackType.Diamond]]])
  for (const isGoTo of [true, true]) kv.event.emit(EventId.LACK_GOTO_SHOP, { isGoTo })
  expect(left).toHaveBeenCalledTimes(1)

  gb.memory.refresh({ diamond: 1500 })
  expect(label.color).toBe(color)
})
