import { beforeEach, expect, test } from 'vitest'
import { Label, Sprite } from '#engine'
import type { PetStatus } from '#fight/fighters/pets/status'
import { EntityType } from '#fight/runtime/enums'
import type { PetInFight } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { playFight } from '../../../../tests/whole/fight'
import { FightPetIcon } from './FightPetIcon'

const { PlayerPet, EnemyPet } = EntityType
let icon: FightPetIcon
let game: Awaited<ReturnType<typeof playFight>>['game']

beforeEach(async () => {
  game = (await playFight()).game
  icon = (await game.open('Fight/UI/Parts/PetIcon', 'Canvas/View')).need(FightPetIcon)
  show()
})
const show = (petStatus?: PetStatus) =>
  icon.show({ id: '1', uid: 'p', grade: 2, petStatus, type: 0 } as PetInFight & { type: 0 })
const hear = (event: EventId, petStatus: PetStatus, type = PlayerPet, uid = 'p') =>
  kv.event.emit(event, { type, uid, petStatus })
const seen = () => ({
  texts: icon.node.all(Label).flatMap(({ text }) => text || []),
  left: icon.part('CD/Bg').get(Sprite)!.fill,
  grey: icon.node.get(Sprite)!.grey,
})

test.each<[string, EventId, PetStatus, Partial<ReturnType<typeof seen>>]>([
  ['rests', EventId.PET_CD_UPDATED, { cding: true, cd: 1500, cdMax: 3000 }, { texts: ['2'], left: -0.5 }],
  ['has rested', EventId.PET_CD_UPDATED, { cding: false, cd: -6, cdMax: 3000 }, { texts: [], left: 0 }],
  ['counts', EventId.PET_COUNT_UPDATED, { count: 0, countMax: 3 }, { texts: ['0/3'] }],
  ['gives', EventId.PET_ATTR_UPDATED, { attr: { maxHp: 0.5, atk: 0.125 } }, { texts: ['+50%', '+12.5%'] }],
  ['is spent', EventId.PET_DISABLED_UPDATED, { disabled: true }, { grey: true }],
])('a pet that %s', (_, event, status, expected) => {
  const before = seen()
  hear(event, status, EnemyPet)
  hear(event, status, PlayerPet, 'another')
  expect(seen()).toEqual(before)
  hear(event, status)
  expect(seen()).toMatchObject(expected)
  show(status) // so does the next level
  expect(seen()).toMatchObject(expected)
  hear(EventId.PET_ATTR_RESET, {})
  expect(seen()).toEqual(before)
})

test('it lights up and grows while its pet helps', async () => {
  const look = () => [icon.part('Glow').active, icon.node.scaleX]
  hear(EventId.PET_SKILL, {})
  await game.run(0.3)
  expect(look()).toEqual([true, 1.25])
  hear(EventId.PET_SKILL_END, {})
  await game.run(0.3)
  expect(look()).toEqual([false, 1])
})
