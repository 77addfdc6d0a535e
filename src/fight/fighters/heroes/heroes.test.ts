import { beforeEach, describe, expect, test } from 'vitest'
import { Buff } from '#fight/runtime/combat/Buff'
import { AttackType, BuffType, EntityType, FightType } from '#fight/runtime/enums'
import type { EntityArgs, RelicEntry } from '#fight/runtime/types'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { hire, keepShots, type Stander, stand } from '../../../../tests/whole/fighter'
import type { _FighterBase } from '../_FighterBase'
import type { Hero } from '../shared/Hero'
import { Daqiao } from './Daqiao'
import { DiaoChan } from './DiaoChan'
import { LvBu } from './LvBu'
import { SanZang } from './SanZang'
import { ShaWuJing } from './ShaWuJing'
import { SiMaYi } from './SiMaYi'
import { YanLiang } from './YanLiang'
import { YuanShu } from './YuanShu'
import { ZhangFei } from './ZhangFei'
import { ZhouYu } from './ZhouYu'
import { ZhuBaJie } from './ZhuBaJie'

const { Player, Enemy } = EntityType
const { Normal, Skill1, Skill2 } = AttackType

let relic: RelicEntry | null
class Rules extends QuietRules {
  override getRelicByHero = () => relic as null
}

let stage: Awaited<ReturnType<typeof playFight>>
let shots: ReturnType<typeof keepShots>
beforeEach(async () => {
  relic = null
  stage = await playFight({}, Rules)
  shots = keepShots()
})

const hands = [
  { x: 0, y: 0.75, z: 0.5 },
  { x: 0, y: 1.1, z: 0.6 },
]
const heroes = {
  LvBu: [LvBu, '15'],
  ZhangFei: [ZhangFei, '13'],
  ZhuBaJie: [ZhuBaJie, '17'],
  ShaWuJing: [ShaWuJing, '18'],
  YanLiang: [YanLiang, '06'],
  YuanShu: [YuanShu, '08'],
  SiMaYi: [SiMaYi, '21'],
  ZhouYu: [ZhouYu, '20'],
  SanZang: [SanZang, '19'],
  Daqiao: [Daqiao, '07'],
  DiaoChan: [DiaoChan, '11'],
} as const
type Name = keyof typeof heroes

/** He looks up the lane. */
function call<N extends Name>(name: N, args: EntityArgs = {}): InstanceType<(typeof heroes)[N][0]> {
  const [Type, id] = heroes[name]
  return hire(new Type() as InstanceType<(typeof heroes)[N][0]>, id, { angle: 180, ...args }, ...hands)
}
/** Gives him his relic. */
function own(name: Name): void {
  const [, owner] = heroes[name]
  relic = { id: `${Number(owner) - 1}`.padStart(2, '0'), owner }
}

/** All steps of the attack that he has just begun. */
function finish(hero: Hero): void {
  const steps = hero.attackCallbacks
  steps.forEach(({ callback }, i) => callback(i))
}
function act(hero: Hero, kind: AttackType): void {
  const timeline = hero.clampSkillTime([360, 440], 800)
  if (kind === Skill2) hero.doUltimate()
  else hero.makeAttack(timeline, Normal)
  finish(hero)
}

/** His own skill comes with this attack. */
const makeReady = (hero: Hero) => Object.assign(hero, { attackTimes: hero.skillAttr(0)[0], lastHealTime: 1e5 })

test.each<[Name, AttackType, relic: string, harm: number[], sent: string[]]>([
  //                                      near, far, aside, behind
  ['LvBu', Normal, '', [100, 0, 0, 0], []],
  ['LvBu', Skill1, '', [150, 150, 0, 0], []],
  ['LvBu', Skill1, 'relic', [150, 150, 0, 0], ['lvBuRelicSlash']],
  ['LvBu', Skill2, '', [480, 480, 0, 0], []],
  ['ZhangFei', Skill1, '', [150, 0, 0, 150], []],
  ['ZhangFei', Skill1, 'relic', [200, 0, 0, 200], []],
  ['ZhangFei', Skill2, '', [0, 0, 0, 0], ['zhangFeiBigSlash']],
  ['ZhuBaJie', Skill1, '', [150, 150, 0, 0], []],
  ['ZhuBaJie', Skill1, 'relic', [200, 200, 0, 0], []],
  ['ZhuBaJie', Skill2, '', [0, 0, 0, 0], ['zhuBaJieSkill02']],
  ['ShaWuJing', Skill1, '', [0, 0, 0, 0], Array(2).fill('yanLiangSlash')],
  ['ShaWuJing', Skill1, 'relic', [0, 0, 0, 0], Array(4).fill('yanLiangSlash')],
  ['ShaWuJing', Skill2, '', [300, 0, 0, 0], []],
  ['YanLiang', Skill2, '', [240, 0, 0, 240], ['yanLiangSlash']],
  ['YuanShu', Skill2, '', [300, 0, 0, 0], []],
  ['ZhouYu', Skill1, '', [0, 0, 0, 0], ['zhouYuSkill']],
  ['ZhouYu', Skill1, 'relic', [0, 0, 0, 0], Array(3).fill('zhouYuSkill')],
  ['ZhouYu', Skill2, '', [0, 0, 0, 0], Array(3).fill('zhouYuSkill02')],
  ['SanZang', Normal, '', [0, 0, 0, 0], Array(2).fill('sanZangBullet')],
  ['SanZang', Skill2, '', [0, 0, 0, 0], ['sanZangHand']],
])('%s: attack %i %s', (name, kind, owned, harm, sent) => {
  const places = [
    [0, -1.5],
    [0, -4],
    [3, -1],
    [0, 2],
  ] as const
  const foes = places.map(([x, z]) => stand(Enemy, { x, z }))
  if (owned) own(name)
  const hero = call(name)
  hero.target = foes[0]!
  if (kind === Skill1) makeReady(hero)
  act(hero, kind)
  expect(foes.map(({ attribute }) => 1000 - attribute.hp)).toEqual(harm)
  expect(shots.map(({ key }) => key)).toEqual(sent)
})

describe('when his own skill comes', () => {
  const attacks = (hero: Hero, count: number) =>
    Array.from({ length: count }, () => {
      hero.makeAttack(hero.clampSkillTime([360, 440], 800), Normal)
      return hero.attackCallbacks[0]!.type
    })

  test('with every fifth attack; in the maze the count goes on', () => {
    const hero = call('ZhangFei')
    expect(attacks(hero, 12)).toEqual([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0])
    stage.fight.type = FightType.migong
    hero.onLevelFinished()
    expect(attacks(hero, 3)).toEqual([0, 0, 1])
    stage.fight.type = FightType.barrier
    hero.doRevive(hero.getFoot())
    attacks(hero, 3)
    hero.onLevelFinished()
    expect(attacks(hero, 5)).toEqual([0, 0, 0, 0, 1])
  })

  test('never in the idle fight, which counts one attack for it', () => {
    stage.fight.type = FightType.home
    const hero = call('ZhangFei')
    expect(attacks(hero, 5)).toEqual([0, 0, 0, 0, 0])
    expect(hero.attackTimes).toBe(1)
  })

  test('so many seconds after the first blow of a level', () => {
    const hero = call('YuanShu')
    const wait = (ms: number) => {
      for (let i = 0; i < ms / 66; i++) hero.onPreTurnFrame()
    }
    wait(9000)
    expect(attacks(hero, 1)).toEqual([0])
    wait(7000)
    expect(attacks(hero, 1)).toEqual([0])
    wait(1000)
    expect(attacks(hero, 2)).toEqual([1, 0])
  })
})

test('relics of some stun whom they strike', () => {
  for (const name of ['ZhangFei', 'ZhuBaJie'] as const) {
    const foe = stand(Enemy, { z: -1.5 })
    own(name)
    act(makeReady(call(name)), Skill1)
    expect(foe.buffs.get(BuffType.Stun)).toMatchObject([{ duration: 1500 }])
    void foe.kill()
  }
})

test('the beam is as strong as he was when it began, and ends with a stun', () => {
  const foe = stand(Enemy, { z: -1.5 })
  const hero = call('LvBu')
  hero.doUltimate()
  hero.doSkillAttack2(0)
  hero.attackUp(new Buff({ type: BuffType.AttackUp, value: 1, duration: 9000 }))
  hero.doSkillAttack2(1)
  expect(foe.attribute.hp).toBe(940)
  hero.stun(new Buff({ type: BuffType.Stun, duration: 100 }))
  expect(hero.attacking).toBe(false)
})

test('a second ultimate puts out the beam of the first, which it cuts short', async () => {
  const hero = call('LvBu')
  hero.doUltimate()
  hero.doSkillAttack2(0)
  hero.doSkillAttack2(1)
  await stage.game.run(0.1)
  expect(hero.effects.has('Charge')).toBe(true)
  hero.doUltimate()
  expect(hero.effects.has('Charge')).toBe(false)
})

test('a beam that strikes only once ends, too', () => {
  const foe = stand(Enemy, { z: -1.5 })
  const hero = call('LvBu')
  hero.skillAttr = () => [4, 30, 200, 1, 0.6]
  const clips: string[] = []
  hero.switchAnim = clip => clips.push(clip)
  act(hero, Skill2)
  expect([foe.attribute.hp, clips.at(-1)]).toEqual([940, 'Skill02End'])
})

test('the monkey makes larger what he copies', () => {
  const [near, far] = [stand(Player, { z: 1.5 }), stand(Player, { z: 2.6 })]
  for (const isSixEar of [false, true]) {
    const hero = call('ZhangFei', { type: Enemy, angle: 0, isSixEar })
    hero.doSkillAttack1(0)
    void hero.kill()
  }
  expect([near, far].map(({ attribute }) => attribute.hp)).toEqual([700, 850])
})

describe('who cares for the others', () => {
  const wounded = (hp: number) => stand(Player, { id: '02', attribute: { hp } })

  test('Yan Liang bears more', () => {
    const hero = call('YanLiang')
    expect(hero.attribute.damageReduction).toBeCloseTo(0.15)
  })

  test('Yuan Shu shields himself, and drinks honey', () => {
    own('YuanShu')
    const hero = call('YuanShu', { attribute: { hp: 500 } })
    act(makeReady(hero), Skill1)
    expect([hero.shields[0]?.value, hero.attribute.hp]).toEqual([300, 600])
  })

  test('San Zang heals and strengthens everybody, with his relic more', () => {
    const friend = wounded(200)
    const hero = call('SanZang', { attribute: { hp: 200 } })
    act(makeReady(hero), Skill1)
    expect([friend, hero].map(({ attribute }) => [attribute.hp, attribute.atk])).toEqual([
      [320, 120],
      [320, 120],
    ])
    expect(friend.shown).toContain('+20%')
    own('SanZang')
    act(makeReady(hero), Skill1)
    expect(friend.attribute.hp).toBe(536)
    expect(friend.buffs.get(BuffType.AttackAndSpeedUp)).toMatchObject([{ value: 0.3, secValue: 0.2 }])
  })

  test('Da Qiao sends hearts to the weakest, then heals all, four times', () => {
    const friends = [wounded(700), wounded(300), wounded(500)]
    const hero = call('Daqiao')
    const hearts = () => {
      act(makeReady(hero), Skill1)
      return shots.splice(0).map(({ args }) => friends.indexOf(args.target as Stander))
    }
    expect(hearts()).toEqual([1])
    own('Daqiao')
    expect(hearts()).toEqual([1, 2])
    act(hero, Skill2)
    expect(friends.map(({ attribute }) => attribute.hp)).toEqual([1000, 780, 980])
  })

  test('Si Ma Yi gains energy by each shot, and takes it from the richest foe', () => {
    const foes = [10, 60, 30].map(energy => stand(Enemy, { z: -3, attribute: { energy } }))
    const hero = call('SiMaYi')
    const before = hero.attribute.energy
    hero.doNormalAttack()
    expect(hero.attribute.energy - before).toBeCloseTo(3.5)
    act(hero, Skill2)
    expect(foes.map(({ attribute }) => attribute.energy)).toEqual([10, 0, 30])
    expect(foes.map(({ attribute }) => attribute.hp)).toEqual([900, 900, 900])
  })

  test('a sword of Si Ma Yi falls where his target stands', () => {
    own('SiMaYi')
    stage.game.dice(0.1, 0.2)
    const hero = call('SiMaYi')
    hero.target = stand(Enemy, { x: 1, z: -3 })
    hero.doNormalAttack()
    hero.doNormalAttack()
    expect(shots.map(({ key }) => key)).toEqual(['daqiaoBullet', 'siMaYiSword', 'daqiaoBullet'])
    expect(shots[1]!.args).toMatchObject({ x: 1, z: -3, damageDuration: 600, multiple: 2 })
  })

  describe('Diao Chan', () => {
    const friendsWith = (...energy: number[]) =>
      energy.map(energy => stand(Player, { id: '02', attribute: { energy } }))
    const energies = (...fighters: _FighterBase[]) =>
      fighters.map(({ attribute }) => Math.round(attribute.energy * 10) / 10)
    const turns = (hero: DiaoChan, count: number) => {
      for (let i = 0; i < count; i++) hero.onLateTurnFrame()
    }

    test('never cares for one alone, when she can care for two', () => {
      const friends = [wounded(300), wounded(1000)]
      own('DiaoChan')
      act(makeReady(call('DiaoChan')), Skill1)
      expect(shots.map(({ args }) => friends.indexOf(args.target as Stander))).toEqual([0, 1])
    })

    test('gives her energy to whoever lacks it, in equal parts, until it is gone', () => {
      const friends = friendsWith(0, 95, 100)
      const hero = call('DiaoChan', { attribute: { energy: 100 } })
      hero.onUltimate('11')
      finish(hero)
      turns(hero, 1) // 30 a second
      expect(energies(...friends, hero)).toEqual([1, 96, 100, 98])
      turns(hero, 80)
      expect(energies(...friends, hero)).toEqual([94.1, 100, 100, 0])
      expect(hero.attacking).toBe(false)
    })

    test('begins once, however often her card is tapped', () => {
      friendsWith(0)
      const hero = call('DiaoChan', { attribute: { energy: 100 } })
      hero.onUltimate('11')
      const begun = hero.attackCallbacks
      hero.onUltimate('11')
      expect(begun.length).toBeGreaterThan(0)
      expect(hero.attackCallbacks).toBe(begun)
    })

    test('keeps it when nobody needs it, when she is stunned, and until she is full', () => {
      const [friend] = friendsWith(100)
      const hero = call('DiaoChan', { attribute: { energy: 100 } })
      hero.onUltimate('11')
      expect(hero.attacking).toBe(false)
      friend!.attribute.updateEnergy(0)
      hero.attribute.updateEnergy(99)
      hero.onUltimate('11')
      expect(hero.attacking).toBe(false)
      hero.attribute.updateEnergy(100)
      hero.onUltimate('11')
      finish(hero)
      hero.stun(new Buff({ type: BuffType.Stun, duration: 100 }))
      turns(hero, 3)
      expect(energies(friend!, hero)).toEqual([0, 100])
    })
  })
})
