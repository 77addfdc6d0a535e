import { expect, test } from 'vitest'
import { Button as ButtonClass, Label, make, Sprite, scene } from '#engine'
import { play } from '#engine/test'
import { Button, CostButton } from '#prefabs/kit'
import { playFramework } from '../../../tests/whole/framework'

test('a button shows its flat face under the finger, and its own again however the touch ends', async () => {
  const g = await play()
  const node = make(Button({ name: 'Get', text: '领取', x: 0 }))
  node.parent = scene.find('Canvas')
  await g.run(0.1)
  const face = node.get(Sprite)!
  const label = node.find('Label')!
  const [frame, y] = [face.frame, label.y]
  for (const end of [
    () => g.lift(),
    () => void (node.get(ButtonClass)!.interactable = false),
    () => void (node.active = false),
  ]) {
    node.active = true
    node.get(ButtonClass)!.interactable = true
    await g.run(0.1)
    g.press(375, 667)
    await g.run(0.1)
    expect([face.frame, label.y]).toEqual([`${frame}_down`, y - 8])
    end()
    await g.run(0.1)
    expect([face.frame, label.y]).toEqual([frame, y])
    g.lift()
    await g.run(0.1)
  }
})

test('a price stays in the middle with its icon when it changes, and never leaves the button', async () => {
  const g = await playFramework()
  const node = make(CostButton({ text: '升级', cost: '5', w: 170 }))
  node.parent = scene.find('Canvas')
  const icon = node.find('Cost/Icon')!
  const label = node.find('Cost/Label')!
  for (const price of ['5', '1.2K', '123456789012345']) {
    label.get(Label)!.text = price
    await g.run(0.05)
    const left = icon.x - icon.w / 2
    const right = label.x + (label.w * label.scale) / 2
    expect(left).toBeCloseTo(-right)
    expect(right).toBeLessThanOrEqual(85)
  }
})
