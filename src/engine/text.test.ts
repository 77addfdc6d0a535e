import { expect, test } from 'vitest'
import { Label, Node, plain, RichText, scene } from '#engine'
import { play } from './test.ts'
import { layoutText } from './text.ts'

function write<T extends Label>(cls: new () => T, text: string, settings: Partial<T> = {}, w = 0, h = 0): T {
  const node = new Node()
  node.setSize(w, h)
  return Object.assign(node.add(cls), { size: 20 }, settings, { text })
}
const lines = (label: Label) => layoutText(label).lines.map(line => line.runs.map(run => run.text).join(''))

test('the node has the size of its text as soon as somebody asks', () => {
  const label = write(Label, '你好')
  expect([label.node.w, label.node.h]).toEqual([40, 26])
  let heard = 0
  label.node.on('resize', () => heard++)
  label.text = '你好吗'
  expect([label.node.w, heard]).toEqual([60, 1])
  label.spacing = 4
  expect(label.node.worldRect().w).toBe(68)
})

test.each([
  // text                          width  lines
  ['一二三四五六七', 60, ['一二三', '四五六', '七']],
  ['一二三，四五六', 60, ['一二', '三，四', '五六']], // no line begins with a comma
  ['一二（三四）五', 60, ['一二', '（三', '四）五']], // nor ends with an opening bracket
  ['获得gold coin奖励', 90, ['获得gold', 'coin奖励']], // words stay whole, the space between lines goes
  ['Congratulations', 60, ['Congr', 'atulat', 'ions']], // unless one is too long
  ['一二\n三', 60, ['一二', '三']],
  ['', 60, ['']],
])('%s, %d wide', (text, width, expected) => {
  const label = write(Label, text, { wrap: true }, width)
  expect(lines(label)).toEqual(expected)
  expect([label.node.w, label.node.h]).toEqual([width, expected.length * 26])
})

test('what only changes the sign before it takes no room, and so is not drawn', () => {
  for (const sign of ['👍🏽', '❤️', 'é'.normalize('NFD')]) {
    const [plain] = sign
    expect(write(Label, sign).node.w, sign).toBe(write(Label, plain!).node.w)
  }
})

test('a text that the game service left out is empty', () => {
  const label = write(Label, undefined as unknown as string)
  expect([label.node.w, label.node.h]).toEqual([0, 26])
})

test('a wrapped text follows the width of its node', async () => {
  await play()
  const label = write(Label, '一二三四五六', { wrap: true }, 120)
  label.node.parent = scene
  expect(label.node.h).toBe(26)
  label.node.w = 60
  expect([label.node.h, lines(label)]).toEqual([52, ['一二三', '四五六']])
})

test.each<[string, Partial<Label>, number, number, string[], number]>([
  // text              settings                                w    h   lines                    size
  ['一二三四五六', { overflow: 'shrink' }, 90, 30, ['一二三四五六'], 15],
  ['一二三', { overflow: 'shrink' }, 90, 12, ['一二三'], 12],
  ['一二三', { overflow: 'shrink' }, 90, 30, ['一二三'], 20], // never bigger
  ['一二三四五六七八', { overflow: 'shrink', wrap: true }, 80, 30, ['一二三四五六', '七八'], 13],
  ['一二三四五六', { overflow: 'clamp' }, 100, 30, ['一二三四…'], 20],
  ['一二三四五六七八', { overflow: 'clamp', wrap: true }, 60, 50, ['一二三', '四五…'], 20],
  ['一二三', { overflow: 'clamp' }, 60, 10, ['一二三'], 20], // the first line always shows
])('%s with %o in %d × %d', (text, settings, w, h, expected, size) => {
  const label = write(Label, text, settings, w, h)
  expect(lines(label)).toEqual(expected)
  expect(layoutText(label).runs[0]!.size).toBe(size)
  expect([label.node.w, label.node.h]).toEqual([w, h])
})

test('letters stand where the alignment wants them', () => {
  const label = write(Label, '一二\n三', { overflow: 'clamp', alignX: 'right', alignY: 'top', spacing: 2 }, 100, 100)
  label.node.anchorX = 0
  const [first, second] = layoutText(label).runs
  expect([first!.x, second!.x]).toEqual([58, 80])
  expect(first!.y - second!.y).toBeCloseTo(26)
  expect(first!.y).toBeCloseTo(50 - 13 - 7.2)
  label.alignX = 'left'
  label.alignY = 'bottom'
  expect(layoutText(label).runs[1]).toMatchObject({ x: 0, y: -50 + 13 - 7.2 })
})

test('numbers in a fight bring their own colours', () => {
  const layout = layoutText(write(Label, '12', { font: 'red', size: 50 }))
  expect([layout.runs[0]!.color, layout.outlineColor, layout.outline]).toEqual(['#ffe14a', '#b4231f', 4.5])
})

test('marks colour, size and link a part of the text', () => {
  const rich = write(
    RichText,
    '赢<color=#ff0000>三<size=30>四</size></color>五<click=open,1,2>规则</click><br/><c>',
    {},
  )
  const [plainText, red, big, after, link, next] = layoutText(rich).runs
  expect(plainText).toMatchObject({ text: '赢', color: '#ffffff', size: 20, tag: null })
  expect(red).toMatchObject({ text: '三', color: '#ff0000', size: 20 })
  expect(big).toMatchObject({ text: '四', color: '#ff0000', size: 30 })
  expect(after).toMatchObject({ text: '五', color: '#ffffff' })
  expect(link).toMatchObject({ text: '规则', tag: ['open', '1,2'] })
  expect(next).toMatchObject({ text: '<c>', tag: null }) // no mark
  rich.colorTags = false
  expect(layoutText(rich).runs[1]!.color).toBe('#ffffff')
})

test.each([
  ['<color=#ff0000>红</color>'],
  ['<b<b>>粗</b>'], // a mark that comes to be when another is taken out
  ['<click=pay,9'], // one that the text after it would complete
  ['</color></color><br/>下<img=gold/>'],
])('the name %s changes nothing but itself', name => {
  const rich = write(RichText, `<color=#00ff00>${plain(name)}</color>>赢了</click>`, { images: { gold: 'gold' } })
  const { runs, lines } = layoutText(rich)
  expect(lines.length).toBe(1)
  expect(runs.map(run => [run.color, run.size, run.tag, run.image])).toEqual([
    ['#00ff00', 20, null, ''],
    ['#ffffff', 20, null, ''],
  ])
  expect(runs[1]!.text).toBe('>赢了')
})

test("a player's ordinary words stay as they are", () => {
  for (const words of ['小明<3', 'a > b', '<小>', '1<2>0']) expect(plain(words)).toBe(words)
})
