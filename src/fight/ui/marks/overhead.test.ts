import { beforeEach, describe, expect, test } from 'vitest'
import { Label, type Node, Sprite } from '#engine'
import { _FighterBase } from '#fight/fighters/_FighterBase'
import { BuffType, DamageTextType, EntityType, PosType, RelicPropertyType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { playFight } from '../../../../tests/whole/fight'
import { put } from '../../../../tests/whole/fighter'
import type { DamageText } from './DamageText'

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

async function standing(type: EntityType, posType = PosType.None): Promise<_FighterBase> {
  const fighter = put(new _FighterBase(), type, { prefab: 'Fight/Entity/XiaoKuLou', posType, x: 2, z: -18 })
  fighter.behavior = false
  if (posType === PosType.Lord) stage.fight.cacheLord(fighter)
  await stage.game.until(() => !!fighter.visual, 5)
  return fighter
}
const hurt = (fighter: _FighterBase, hp: number) => {
  fighter.attribute.hp = hp
  fighter.updateHp()
}
const barOf = (fighter: _FighterBase) => fighter.hud!.node.find('Hp')!.children[0]!

describe('the bar over a head', () => {
  test('is full when it first comes, follows within the frame, and hides after two seconds', async () => {
    const { game, fight } = stage
    const enemy = await standing(EntityType.Enemy)
    hurt(enemy, 400)
    await game.run(0.02)
    const bar = barOf(enemy)
    expect(['Bar', 'Reduce'].map(name => bar.find(name)!.get(Sprite)!.fill)).toEqual([0.4, expect.closeTo(0.97, 1)])
    enemy.visual!.x += 1
    await game.run(1 / 60)
    const { x, y } = kv.util.objectTo2D(enemy.hpAnchor!, fight.camera.camera, fight.view!.hud)
    expect(enemy.hud!.node.pos).toMatchObject({ x: expect.closeTo(x, 6), y: expect.closeTo(y, 6) })
    await game.run(2)
    expect(bar.active).toBe(false)
  })

  test('of the lord stays as long as he is hurt', async () => {
    const { game } = stage
    const lord = await standing(EntityType.Player, PosType.Lord)
    hurt(lord, 400)
    await game.run(5)
    expect(barOf(lord).active).toBe(true)
    hurt(lord, 1000)
    await game.run(2.1)
    expect(barOf(lord).active).toBe(false)
  })

  test('never comes to the dead', async () => {
    const enemy = await standing(EntityType.Enemy)
    const arrivals: (() => void)[] = []
    const { get } = kv.pool
    kv.pool.get = (path, done) => get.call(kv.pool, path, node => void arrivals.push(() => done(node)))
    hurt(enemy, 400)
    await stage.game.run(0.1)
    enemy.isAlive = () => false
    for (const arrive of arrivals) arrive()
    expect([arrivals.length, enemy.hud!.node.find('Hp')!.children]).toEqual([1, []])
  })
})

describe('a text over a head', () => {
  const { None } = BuffType
  const texts = () => stage.fight.view!.hud.children.filter(({ name }) => name === 'DamageText')
  const shown = (node: Node) => {
    const text = node.find('Container/Text')!
    const icon = text.find('Icon')!
    const { font } = text.find('Value')!.get(Label)!
    return [font, icon.active ? icon.get(Sprite)!.frame.split('/').at(-1) : '']
  }

  test.each([
    [DamageTextType.Normal, None, 0, 'white', ''],
    [DamageTextType.Critical, None, 0, 'red', 'critical'],
    [DamageTextType.Heal, None, 0, 'green', 'life'],
    [DamageTextType.Energy, None, 0, 'gold', ''],
    [DamageTextType.Buff, BuffType.Slow, 0, 'blue', 'speed'],
    [DamageTextType.Buff, BuffType.Burn, 0, 'white', ''],
    [DamageTextType.Relic, None, RelicPropertyType.Life, 'white', 'life'],
    [DamageTextType.Decision, None, 0, 'red', 'life'],
  ])('of kind %d, buff %d, relic %d is %s with “%s”, and gone within a second', async (type, buff, relic, ...look) => {
    const enemy = await standing(EntityType.Enemy)
    enemy.showDamageText('12', type, 0, buff, relic)
    await stage.game.run(0.1)
    expect(texts().map(shown)).toEqual([look])
    await stage.game.run(0.9)
    expect(texts()).toEqual([])
    expect(kv.pool.size('Fight/UI/Parts/DamageText')).toBe(1)
  })

  test('never wears the sign of the last one while its own is on the way', async () => {
    const enemy = await standing(EntityType.Enemy)
    stage.game.late('Textures/Fight/UI/Icon/life', 0.5)
    const sign = () => texts()[0]!.find('Container/Text/Icon')!.get(Sprite)!.shown
    enemy.showDamageText('12', DamageTextType.Critical)
    await stage.game.run(0.1)
    expect(sign()).not.toBeNull()
    await stage.game.run(1)
    enemy.showDamageText('12', DamageTextType.Heal)
    await stage.game.run(0.1)
    expect(sign()).toBeNull()
  })

  test('makes room for its neighbours, and for the bar', async () => {
    const enemy = await standing(EntityType.Enemy)
    for (const harm of [849, 12, 849, 7, 849, 120]) enemy.showDamageText(`${harm}`, DamageTextType.Critical)
    await stage.game.run(0.2)
    const boxes = texts().map(node => {
      const container = node.find('Container')!
      const value = container.find('Text/Value')!
      const [wide, high] = [value.w * container.scale, value.get(Label)!.size * container.scale]
      return { x: container.x, y: container.y, wide, high }
    })
    expect(boxes.length).toBe(6)
    const isOn = (a: (typeof boxes)[0], b: (typeof boxes)[0]) =>
      Math.abs(a.x - b.x) < (a.wide + b.wide) / 2 && Math.abs(a.y - b.y) < (a.high + b.high) / 2 - 0.01
    const bar = { x: 0, y: 0, wide: 62, high: 13 }
    expect(boxes.filter((box, i) => [bar, ...boxes.slice(0, i)].some(other => isOn(box, other)))).toEqual([])
  })

  test('that rises goes with its fighter', async () => {
    const { game, fight } = stage
    const enemy = await standing(EntityType.Enemy)
    enemy.showDamageText('+20%', DamageTextType.Relic, 0, None, RelicPropertyType.Life)
    enemy.visual!.z -= 3
    await game.run(1 / 60)
    const { x, y } = kv.util.objectTo2D(enemy.hpAnchor!, fight.camera.camera, fight.view!.hud)
    expect(texts()[0]!.pos).toMatchObject({ x: expect.closeTo(x, 6), y: expect.closeTo(y, 6) })
  })

  test('pops up towards whoever struck, and one of the pool begins anew', async () => {
    const enemy = await standing(EntityType.Enemy)
    for (const direction of [1, -1] as const) {
      const node = (await kv.pool.aGet('Fight/UI/Parts/DamageText'))!
      stage.fight.view!.addDamageText(node, enemy.visual!.pos)
      void node.need<DamageText>('DamageText').show(DamageTextType.Normal, direction, '12')
      const { y, scale, opacity } = node.find('Container')!
      expect([y, scale, opacity]).toEqual([expect.closeTo(0), expect.closeTo(0), 255])
      await stage.game.run(0.2)
      expect(Math.sign(node.find('Container')!.y)).toBe(direction)
      await stage.game.run(0.5)
    }
  })
})
