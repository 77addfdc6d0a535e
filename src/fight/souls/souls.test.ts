import { beforeEach, expect, test } from 'vitest'
import { Damage, HitParam } from '#fight/runtime/combat/hits'
import { AttackType, BuffType, DamageType, EntityType, FightType, PosType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { gb } from '#game/gb'
import { playFight } from '../../../tests/whole/fight'
import { type Stander, stand } from '../../../tests/whole/fighter'
import { SoulHelper } from './SoulHelper'

const { Player, Enemy } = EntityType
const TURNS = 1000 / 66 // of a second

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
  stage.fight.logic.triggerAttack()
  // at the top each skill has its fifth level
  Object.assign(gb.memory.junshiData.soul, { list: ['1', '2', '3', '4'].map(id => ({ id, level: 50 })) })
})

/** 1000 hit points, attack 100, with a soul that knows this skill. It comes late, so that it makes him no stronger. */
function hero(skill: number, args: EntityArgs = {}): Stander {
  const fighter = stand(Player, { posType: PosType.Front, ...args })
  fighter.soul = `${Math.ceil(skill / 3)}`
  SoulHelper.equip(fighter)
  fighter.soulSkills = fighter.soulSkills.filter((_, i) => i === (skill - 1) % 3)
  return fighter
}
const hurt = (target: Stander, amount: number, by: Stander | null = null, kind = AttackType.Skill1) =>
  target.hit(Object.assign(new Damage(-amount), { attackType: kind }), DamageType.Melee, by, new HitParam())
function pass(fighter: Stander, seconds: number): void {
  for (let i = 0; i < seconds * TURNS; i++) {
    fighter.pass(1)
    for (const skill of fighter.soulSkills) skill.onTurnFrame?.()
  }
}
const tell = (fighter: Stander, moment: 'onUltimate' | 'onEnemyUltimate' | 'onUltimateEnd' | 'onKillEnemy') =>
  fighter.soulSkills.forEach(skill => skill[moment]?.())
const worth = ({ shields }: Stander) => shields.reduce((sum, { value }) => sum + value, 0)

test('below half of his life he heals 7 % a second, five times, and never again', () => {
  const one = hero(1)
  hurt(one, 500)
  pass(one, 1)
  expect(one.attribute.hp).toBe(500)
  hurt(one, 100)
  pass(one, 6)
  expect(one.attribute.hp).toBeCloseTo(750)
  hurt(one, 500)
  pass(one, 2)
  expect(one.attribute.hp).toBeCloseTo(250)
})

test('harm bursts out of him each time it reaches 30 % of his life; what is too much is lost', () => {
  const [one, near, far] = [hero(2), stand(Enemy, { x: 1 }), stand(Enemy, { x: 9 })]
  hurt(one, 250)
  expect(near.attribute.hp).toBe(1000)
  hurt(one, 250)
  expect([near, far].map(({ attribute }) => attribute.hp)).toEqual([700, 1000])
  expect([near, far].map(enemy => enemy.hasBuffType(BuffType.Slow))).toEqual([true, false])
  hurt(one, 250)
  expect(near.attribute.hp).toBe(700)
})

test('a friend’s heal brings more, once in 8 s; his own and nobody’s don’t', () => {
  const [one, friend] = [hero(3), stand(Player)]
  const healedBy = (source: Stander | null) => {
    const before = one.attribute.hp
    one.heal(10, true, source)
    return Math.round(one.attribute.hp - before)
  }
  hurt(one, 900)
  expect([null, one, friend, friend].map(healedBy)).toEqual([10, 10, 90, 10])
  pass(one, 7)
  expect(healedBy(friend)).toBe(10)
  pass(one, 1.1)
  expect(healedBy(friend)).toBe(90)
})

test('a weakened enemy is struck once more, if the blow has left him alive', () => {
  const [one, strong, weak, dying] = [hero(5), stand(Enemy), stand(Enemy), stand(Enemy)]
  hurt(weak, 550)
  hurt(dying, 950)
  for (const enemy of [dying, strong, weak, weak]) hurt(enemy, 100, one, AttackType.Normal)
  expect([strong, weak, dying].map(({ attribute }) => attribute.hp)).toEqual([900, 100, 0])
})

test.each<[skill: number, when: (one: Stander) => void, buff: BuffType, seconds: number]>([
  [4, one => hurt(one, 350), BuffType.AttackSpeedUp, 6],
  [6, one => tell(one, 'onKillEnemy'), BuffType.AttackSpeedUp, 3],
  [7, one => tell(one, 'onUltimateEnd'), BuffType.AttackUp, 5],
])('skill %d makes him stronger for a while, and never doubly', (skill, when, buff, seconds) => {
  const one = hero(skill)
  when(one)
  when(one)
  expect(one.buffs.get(buff)).toHaveLength(1)
  pass(one, seconds - 0.2)
  expect(one.hasBuffType(buff)).toBe(true)
  pass(one, 0.4)
  expect(one.hasBuffType(buff)).toBe(false)
})

test('energy for his friends, for himself when hurt, and some seconds into the fight: once each', () => {
  const [giver, hurtOne, waiting] = [hero(8), hero(9), hero(11)]
  const lord = stand(Player, { posType: PosType.Lord })
  tell(giver, 'onUltimate')
  tell(giver, 'onUltimate')
  const energy = () => [giver, hurtOne, waiting, lord].map(({ attribute }) => attribute.energy)
  expect(energy()).toEqual([0, 20, 20, 0])
  hurt(hurtOne, 600)
  hurt(hurtOne, 100)
  pass(waiting, 9.8)
  expect(energy()).toEqual([0, 80, 20, 0])
  pass(waiting, 11)
  expect(energy()).toEqual([0, 80, 70, 0])
})

test('shields: for the weakest at his first ultimate, for himself at those of the other side', () => {
  const [giver, guarded, weak] = [hero(10), hero(12), stand(Player)]
  hurt(weak, 300)
  tell(giver, 'onUltimate')
  tell(giver, 'onUltimate')
  tell(guarded, 'onEnemyUltimate')
  tell(guarded, 'onEnemyUltimate')
  expect([worth(weak), Math.round(worth(guarded))]).toEqual([350, 200])
  pass(guarded, 15.1)
  tell(guarded, 'onEnemyUltimate')
  expect(Math.round(worth(guarded))).toBe(200) // the first has run out
})

test('what has fired once stays so in the saved record', () => {
  const one = hero(9)
  hurt(one, 600)
  const saved = JSON.parse(JSON.stringify(one.soulStatus))
  const again = hero(9, { soulStatus: saved })
  hurt(again, 600)
  expect([one, again].map(({ attribute }) => attribute.energy)).toEqual([60, 0])
})

test('souls rest until the first blow of a level, and in bounty and idle fights', () => {
  const one = hero(9)
  stage.fight.logic.isTriggeredAttack = false
  hurt(one, 600)
  expect(one.attribute.energy).toBe(0)
  for (const type of [FightType.shangjin, FightType.home]) {
    stage.fight.type = type
    expect(hero(9).soulSkills).toEqual([])
  }
})

test('in the arena the opponent’s heroes have the opponent’s souls; monsters have none', () => {
  stage.fight.config.opponent = { souls: [{ id: '3', level: 5 }] } as never
  expect(SoulHelper.getSoulSkills(stand(Enemy, { soul: '3' }))).toEqual([{ id: '7', level: 1 }])
  expect([stand(Enemy), stand(Enemy, { soul: '1' })].flatMap(SoulHelper.getSoulSkills)).toEqual([])
})
