import { expect, test } from 'vitest'
import { assets, type Component, EditBox, Label, Node, ProgressBar, Sprite, scene, Toggle } from '#engine'
import { outside } from '../host.ts'
import { play } from '../test.ts'

function put<T extends Component>(cls: new () => T, ...children: string[]): T {
  const node = new Node()
  node.setSize(100, 50)
  for (const name of children) new Node(name).parent = node
  const part = node.add(cls)
  node.parent = scene.find('Canvas/View')
  return part
}

test('a toggle shows its state and tells of each change but the quiet ones', async () => {
  const game = await play()
  const toggle = put(Toggle, 'On', 'Off')
  const heard: boolean[] = []
  toggle.node.on('change', on => heard.push(on))
  const shown = () => toggle.node.children.map(child => child.active)
  expect(shown()).toEqual([false, true])
  game.tap(toggle.node)
  await game.run(0.1)
  expect([toggle.on, shown(), heard]).toEqual([true, [true, false], [true]])
  toggle.setQuietly(false)
  toggle.on = true
  expect(heard).toEqual([true, true])
})

test('an edit box opens the field of the page and takes what is typed there', async () => {
  const game = await play()
  const box = put(EditBox)
  const label = box.node.add(Label)
  const heard: string[] = []
  box.node.on('change', text => heard.push(text))
  Object.assign(box, { hint: '名字', max: 3 })
  expect([label.text, label.alpha]).toEqual(['名字', 128])

  let type = (_: string) => {}
  outside.edit = (_node, _text, _max, _secret, change) => {
    type = change
  }
  game.tap(box.node)
  await game.run(0.1)
  type('小')
  type('小明👍了')
  expect([box.text, label.text, label.alpha, heard]).toEqual(['小明👍', '小明👍', 255, ['小', '小明👍']])
  box.secret = true
  expect(label.text).toBe('•••')
})

test('a sprite keeps its picture until the next one is there; the last one named wins', async () => {
  const game = await play()
  const sprite = put(Sprite)
  const [first, slow, quick] = ['https://a/first', 'https://a/slow', 'https://a/quick']
  sprite.frame = first
  await game.run(0.1)
  const is = (path: string) => sprite.shown === assets.get('frame', path)
  expect(is(first)).toBe(true)
  game.late(slow, 0.5)
  game.late(quick, 0.2)
  sprite.frame = slow
  sprite.frame = quick
  await game.run(0.1)
  expect(is(first)).toBe(true)
  await game.run(0.6)
  expect(is(quick)).toBe(true)
  const lost = 'https://a/lost'
  game.broken(lost)
  sprite.frame = lost
  await game.run(0.1)
  expect(sprite.shown).toBe(null)
  game.late(lost, 0)
  sprite.node.active = false
  sprite.node.active = true // its screen is opened again, and the player is online
  await game.run(0.1)
  expect(is(lost)).toBe(true)
  sprite.frame = first // at once, it is loaded
  expect(is(first)).toBe(true)
  sprite.frame = ''
  expect(sprite.shown).toBe(null)
})

test('a bar is as full as its value, whatever that is', () => {
  const bar = new Node().add(Sprite)
  const progress = Object.assign(new Node().add(ProgressBar), { bar })
  for (const [value, fill] of [
    [0.3, 0.3],
    [7, 1],
    [-1, 0],
    [0 / 0, 0],
  ] as const) {
    progress.value = value
    expect(bar.fill).toBe(fill)
  }
})
