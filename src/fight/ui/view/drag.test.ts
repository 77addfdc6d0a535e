import { beforeEach, expect, test } from 'vitest'
import { EntityType, PosType } from '#fight/runtime/enums'
import { playFight } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'
import { calculateFollowTarget } from './drag'
import type { FightViewBase } from './FightViewBase'

const { Front, Back, Lord } = PosType
const put = (id: string, posType: PosType, z: number) => stand(EntityType.Player, { id, posType, z })
let field: Record<string, Stander>
beforeEach(async () => {
  const { fight } = await playFight()
  field = { lord: put('01', Lord, 0), front: put('12', Front, -6), back: put('10', Back, -3) }
  fight.cacheLord(field.lord!)
})

test.each([
  // the dragged hero's row, who has fallen  → whom the drop zone follows, rows ahead of him
  [Front, [], 'hero', 4],
  [Front, ['hero'], 'front', 4],
  [Front, ['hero', 'front'], 'back', 9],
  [Front, ['hero', 'front', 'back'], 'lord', 9],
  [Back, ['hero'], 'back', 4],
  [Back, ['hero', 'back'], 'front', -1],
  [Back, ['hero', 'back', 'front'], 'lord', 4],
])('a hero of row %d may be set down, %j fallen, near: %s, %d rows ahead', (row, fallen, follows, rows) => {
  const id = row === Front ? '02' : '03'
  field.hero = put(id, row, -5)
  for (const name of fallen) field[name]!.isAlive = () => false
  const view = { draggingHero: id } as FightViewBase
  calculateFollowTarget(view)
  expect([view.dragFollowTarget === field[follows], view.dragFollowGap]).toEqual([true, rows])
})
