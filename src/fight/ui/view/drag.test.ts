import { beforeEach, expect, test } from 'vitest'
import { Node, Sprite } from '#engine'
import { EntityType, PosType } from '#fight/runtime/enums'
import { rows } from '../../../../data/tables'
import { playFight } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'
import { begin, calculateFollowTarget } from './drag'
import type { FightViewBase } from './FightViewBase'

const { Front, Back, Lord } = PosType
const put = (id: string, posType: PosType, z: number) => stand(EntityType.Player, { id, posType, z })
let field: Record<string, Stander>
let game: Awaited<ReturnType<typeof playFight>>['game']
beforeEach(async () => {
  const { fight, game: running } = await playFight()
  game = running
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

test('a card that is dragged shows its hero, also in another skin', async () => {
  const looks = rows['hero']!.flatMap(({ id, avatar }) =>
    (avatar as string[]).map((_, skin) => [id as string, skin] as const),
  )
  const shown = looks.map(([id, skin]) => {
    const view = { draggingImage: new Node('Shadow').add(Sprite) } as FightViewBase
    put(id, Front, -5)
    begin(view, 'hero', id, skin, 0)
    return view.draggingImage!
  })
  await game.run(0.1)
  expect(looks.filter((_, i) => !shown[i]!.frame)).toEqual([])
})
