import { beforeEach, expect, test } from 'vitest'
import { make, type Node, Particles } from '#engine'
import { Buff } from '#fight/runtime/combat/Buff'
import { fight } from '#fight/runtime/current'
import { BuffType, EntityType } from '#fight/runtime/enums'
import { Held } from '#prefabs/kit/Figure'
import { playFight, QuietRules } from '../../../tests/whole/fight'
import { type Stander, stand } from '../../../tests/whole/fighter'
import { Weapon } from './Weapon'

class Rules extends QuietRules {
  override getGodRelicByHero = () => true
}

let node: Node
let hero: Stander
const take = (level: number) => {
  hero = stand(EntityType.Player, { attribute: { level } })
  node.parent = fight.presentation.fightArea
  const weapon = node.need(Weapon)
  weapon.init(hero)
  weapon.refreshMaterial()
  return weapon
}
const valuesOf = ({ weapon }: Weapon) => weapon!._values
beforeEach(async () => {
  await playFight({}, Rules)
  node = make(Held({ weapon: { kind: 'staff' } }))
})

test.each([
  [0, false, 0xffffff, false],
  [1, true, 0xffffff, false],
  [4, true, 0xffd21e, false],
  [5, true, 0xff4f4f, true],
])('with %d stars it glows: %s', (level, glows, color, flashes) => {
  const weapon = take(level)
  expect([weapon.glow!.active, valuesOf(weapon).glowColor]).toEqual([glows, color])
  expect(weapon.glow!.find('Lightning')!.first(Particles)!._born).toBe(flashes)
})

test('a slow god has a weapon that is both', () => {
  const weapon = take(2)
  hero.slow(new Buff({ type: BuffType.Slow, value: 0.5, duration: 1000 }))
  weapon.refreshMaterial()
  expect(valuesOf(weapon)).toMatchObject({ god: 1, slow: 1 })
})
