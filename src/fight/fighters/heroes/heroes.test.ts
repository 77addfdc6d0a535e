/*
 * Puts heroes into a real fight and checks what their attacks do to foes and friends. Before each
 * test a new fight is played with quiet rules, the relic is taken away and the recording of shots
 * starts anew; the tests share these three variables. A test usually places fighters, may give a
 * relic, calls a hero and then runs the steps of his attack by hand, without waiting for the
 * clock. What is left is compared as life, energy, buffs, shields or the keys and arguments of the
 * shots sent. Tests about time drive the frame methods themselves, or let the game run for a
 * moment.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { Node } from '#engine'
import { Buff } from '#fight/runtime/combat/Buff'
import { Entity } from '#fight/runtime/Entity'
import { AttackType, BuffType, EntityType, FightType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { EntityArgs, RelicEntry } from '#fight/runtime/types'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { hire, keepShots, put, type Stander, stand } from '../../../../tests/whole/fighter'
import type { _FighterBase } from '../_FighterBase'
import type { Hero } from '../shared/Hero'
import { CaoCao } from './CaoCao'
import { Daqiao } from './Daqiao'
import { DiaoChan } from './DiaoChan'
import { GuanYu } from './GuanYu'
import { HuangYueying } from './HuangYueying'
import { HuangZhong } from './HuangZhong'
import { LeiShen } from './LeiShen'
import { LvBu } from './LvBu'
import { SanZang } from './SanZang'
import { ShaWuJing } from './ShaWuJing'
import { SiMaYi } from './SiMaYi'
import { SunWuKong } from './SunWuKong'
import { XiahouYuan } from './XiahouYuan'
import { YanLiang } from './YanLiang'
import { YuanShu } from './YuanShu'
import { ZhangFei } from './ZhangFei'
import { ZhouYu } from './ZhouYu'
import { ZhuBaJie } from './ZhuBaJie'
import { ZhuQue } from './ZhuQue'

const { Player, Enemy } = EntityType
const { Normal, Skill1, Skill2 } = AttackType

/**
 * Whichever hero asks gets this one entry, so a test that calls several heroes gives it to each of
 * them.
 */
let relic: RelicEntry | null
class Rules extends QuietRules {
  /**
   * Reads the variable anew at each call, so a relic given in the middle of a test counts from
   * then on. The cast only satisfies the type of the overridden method.
   */
  override getRelicByHero = () => relic as null
}

let stage: Awaited<ReturnType<typeof playFight>>
let shots: ReturnType<typeof keepShots>
// The relic must be cleared here because it lives outside the fight; otherwise one test would hand
// it on to the next.
beforeEach(async () => {
  relic = null
  stage = await playFight({}, Rules)
  shots = keepShots()
})

const hands = [
  { x: 0, y: 0.75, z: 0.5 },
  { x: 0, y: 1.1, z: 0.6 },
]
/**
 * The second entry is the hero's id, from which the id of his relic is derived too. Being
 * constant, the table lets the compiler tell the class of a hero from his name.
 */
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
  HuangYueying: [HuangYueying, '05'],
  CaoCao: [CaoCao, '09'],
  XiahouYuan: [XiahouYuan, '10'],
  GuanYu: [GuanYu, '12'],
  HuangZhong: [HuangZhong, '14'],
  SunWuKong: [SunWuKong, '16'],
  LeiShen: [LeiShen, '22'],
  ZhuQue: [ZhuQue, '23'],
} as const
type Name = keyof typeof heroes

/** He looks up the lane. */
function call<N extends Name>(name: N, args: EntityArgs = {}): InstanceType<(typeof heroes)[N][0]> {
  const [Type, id] = heroes[name]
  // The arguments come after the angle, so a test can turn a hero another way. The cast narrows
  // the union of all classes to the one that belongs to the name.
  return hire(new Type() as InstanceType<(typeof heroes)[N][0]>, id, { angle: 180, ...args }, ...hands)
}
/** Gives him his relic. */
function own(name: Name): void {
  const [, owner] = heroes[name]
  // A relic's id is one less than its owner's, filled up to two digits: owner 13 has relic 12, and
  // owner 05 has relic 04.
  relic = { id: `${Number(owner) - 1}`.padStart(2, '0'), owner }
}

/** All steps of the attack that he has just begun. */
function finish(hero: Hero): void {
  const steps = hero.attackCallbacks
  // The times of the steps are ignored and they run in one go. Each gets its index, by which a
  // hero tells the beginning of an attack from its blows and its end.
  steps.forEach(({ callback }, i) => callback(i))
}
function act(hero: Hero, kind: AttackType): void {
  const timeline = hero.clampSkillTime([360, 440], 800)
  // Nobody can ask for the first skill: the hero himself turns a normal attack into it when it is
  // due. Hence Skill1 takes the same way as Normal here, and makeReady must come before.
  if (kind === Skill2) hero.doUltimate()
  else hero.makeAttack(timeline, Normal)
  finish(hero)
}

/** His own skill comes with this attack. */
const makeReady = (hero: Hero) => Object.assign(hero, { attackTimes: hero.skillAttr(0)[0], lastHealTime: 1e5 })

// The columns are the hero, his attack, whether he has his relic (any text means yes), the life
// each of four foes loses out of 1000, and the keys of the shots sent. Shots have not flown when
// life is read, since nothing here waits for a frame; so a hero who only shoots shows four zeros.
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
  ['HuangYueying', Normal, '', [0, 0, 0, 0], Array(2).fill('huangYueyingBullet')],
  ['HuangYueying', Normal, 'relic', [0, 0, 0, 0], Array(2).fill('huangYueyingWindBullet')],
  ['CaoCao', Normal, '', [100, 0, 0, 0], []],
  ['CaoCao', Skill2, '', [240, 0, 0, 240], ['yanLiangSlash']],
  ['XiahouYuan', Normal, '', [0, 0, 0, 0], Array(2).fill('xiahouYuanBullet')],
  ['XiahouYuan', Skill2, '', [0, 0, 0, 0], Array(20).fill('xiahouYuanBullet')],
  ['GuanYu', Skill1, '', [0, 0, 0, 0], Array(3).fill('yanLiangSlash')],
  ['GuanYu', Skill1, 'relic', [0, 0, 0, 0], Array(6).fill('yanLiangSlash')],
  ['GuanYu', Skill2, '', [300, 0, 300, 300], []],
  ['HuangZhong', Skill1, '', [0, 0, 0, 0], ['huangZhongBigBullet']],
  ['HuangZhong', Skill1, 'relic', [0, 0, 0, 0], Array(3).fill('huangZhongBigBullet')],
  ['HuangZhong', Skill2, '', [0, 0, 0, 0], Array(20).fill('huangZhongStone')],
  ['SunWuKong', Normal, '', [100, 0, 0, 0], []],
  ['SunWuKong', Skill1, '', [0, 0, 0, 0], ['sunWuKongClone']],
  ['SunWuKong', Skill2, '', [480, 480, 0, 0], []],
  ['LeiShen', Normal, '', [0, 0, 0, 0], Array(2).fill('leiShenBullet')],
  ['ZhuQue', Normal, '', [0, 0, 0, 0], Array(2).fill('zhuQueBullet')],
  ['ZhuQue', Skill2, '', [0, 0, 0, 0], Array(20).fill('zhuQueBulletSimple')],
])('%s: attack %i %s', (name, kind, owned, harm, sent) => {
  // He stands at the origin and looks towards negative z. The distances are 1.5, 4, about 3.2 and
  // 2, which tells a circle from a lane: Guan Yu's ultimate reaches all but the one at 4, while Lv
  // Bu's beam strikes the two straight ahead.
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
  // Left out for the other kinds, because a normal attack of a ready hero would become his skill.
  if (kind === Skill1) makeReady(hero)
  act(hero, kind)
  expect(foes.map(({ attribute }) => 1000 - attribute.hp)).toEqual(harm)
  expect(shots.map(({ key }) => key)).toEqual(sent)
})

describe('when his own skill comes', () => {
  // Begins attacks without running their steps and notes the type of the first step: 0 for a
  // normal attack, 1 for his own skill. So beginning an attack is what counts, not striking.
  const attacks = (hero: Hero, count: number) =>
    Array.from({ length: count }, () => {
      hero.makeAttack(hero.clampSkillTime([360, 440], 800), Normal)
      return hero.attackCallbacks[0]!.type
    })

  test('with every fifth attack; in the maze the count goes on', () => {
    const hero = call('ZhangFei')
    // Twelve attacks bring the skill at the fifth and the tenth, and two are left over. The maze
    // keeps these two, so there the third attack is the next fifth.
    expect(attacks(hero, 12)).toEqual([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0])
    stage.fight.type = FightType.migong
    hero.onLevelFinished()
    expect(attacks(hero, 3)).toEqual([0, 0, 1])
    stage.fight.type = FightType.barrier
    hero.doRevive(hero.getFoot())
    // Three attacks are counted and then forgotten when the level ends. Were they kept, the skill
    // would come with the second of the next five.
    attacks(hero, 3)
    hero.onLevelFinished()
    expect(attacks(hero, 5)).toEqual([0, 0, 0, 0, 1])
  })

  test('never in the idle fight, which counts one attack for it', () => {
    stage.fight.type = FightType.home
    const hero = call('ZhangFei')
    expect(attacks(hero, 5)).toEqual([0, 0, 0, 0, 0])
    // Five attacks leave the count at one instead of five.
    expect(hero.attackTimes).toBe(1)
  })

  test('so many seconds after the first blow of a level', () => {
    const hero = call('YuanShu')
    const wait = (ms: number) => {
      // A frame is taken as 66 ms and the number of frames is rounded up: 7000 ms make 107 frames,
      // or 7062 ms.
      for (let i = 0; i < ms / 66; i++) hero.onPreTurnFrame()
    }
    wait(9000)
    // Nine seconds would be more than enough for the skill, yet the first attack is a normal one,
    // since the clock starts with it. After 7062 ms the skill is still not due, after another 1056
    // it is, and then the clock starts over.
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
    // The next hero finds the same place free for his own foe.
    void foe.kill()
  }
})

test('the beam is as strong as he was when it began, and ends with a stun', () => {
  const foe = stand(Enemy, { z: -1.5 })
  const hero = call('LvBu')
  hero.doUltimate()
  hero.doSkillAttack2(0)
  // Raised after the beam began and before its first blow. That blow still takes 60, an eighth of
  // the 480 that the whole beam takes in the table above.
  hero.attackUp(new Buff({ type: BuffType.AttackUp, value: 1, duration: 9000 }))
  hero.doSkillAttack2(1)
  expect(foe.attribute.hp).toBe(940)
  hero.stun(new Buff({ type: BuffType.Stun, duration: 100 }))
  // It was the ultimate that made him busy; the stun frees him in the same call, with no frame
  // between.
  expect(hero.attacking).toBe(false)
})

test('a second ultimate puts out the beam of the first, which it cuts short', async () => {
  const hero = call('LvBu')
  hero.doUltimate()
  hero.doSkillAttack2(0)
  hero.doSkillAttack2(1)
  // The beam is looked for after the game has run a little. Its end is checked without such a
  // wait, so the second ultimate must remove it within the call.
  await stage.game.run(0.1)
  expect(hero.effects.has('Charge')).toBe(true)
  hero.doUltimate()
  expect(hero.effects.has('Charge')).toBe(false)
})

test('a beam that strikes only once ends, too', () => {
  const foe = stand(Enemy, { z: -1.5 })
  const hero = call('LvBu')
  // Replaces his numbers for this test. The one blow takes 0.6 of an attack of 100, so 940 of 1000
  // are left.
  hero.skillAttr = () => [4, 30, 200, 1, 0.6]
  const clips: string[] = []
  // The clips are noted instead of played. The closing one must come last, or he would stay in the
  // pose of the beam.
  hero.switchAnim = clip => clips.push(clip)
  act(hero, Skill2)
  expect([foe.attribute.hp, clips.at(-1)]).toEqual([940, 'Skill02End'])
})

test('blows of Cao Cao give him life; with his relic the struck bleed, unless they fell', () => {
  own('CaoCao')
  const hero = call('CaoCao', { attribute: { hp: 500 } })
  // A blow takes 100, so the foe with 50 falls and must not bleed. Both blows give 15 life, though
  // the second foe had only 50 to lose: the gain goes by the blow and not by the life really
  // taken.
  const bleeds = [1000, 50].map(hp => {
    hero.target = stand(Enemy, { z: -1, attribute: { hp } })
    hero.doNormalAttack(1)
    return hero.target.buffs.get(BuffType.Bleed)!.map(({ layer, interval, value }) => [layer, interval, value])
  })
  expect(bleeds).toEqual([[[3, 1000, 0.3]], []])
  expect(hero.attribute.hp).toBe(500 + 2 * 15)
})

test('fans of arrows open where he faces, and his great arrows with them', () => {
  // Empties the list while reading it, so that the arrows of the first archer don't show up among
  // those of the second. Rounding hides the small errors of the angles.
  const yaws = (hero: Hero) => shots.splice(0).map(({ args }) => Math.round(args.dir!.y))
  const archer = call('XiahouYuan', { angle: 90 })
  archer.doSkillAttack2(1)
  // The yaw of a shot is the hero's angle plus 180, so the middle arrow flies at 270. Five arrows
  // 8 degrees apart spread from 254 to 286; with the relic, three great ones 12 degrees apart
  // spread from 258 to 282.
  expect(yaws(archer)).toEqual([254, 262, 270, 278, 286])
  own('HuangZhong')
  const old = call('HuangZhong', { angle: 90 })
  old.doSkillAttack1(1)
  expect(yaws(old)).toEqual([258, 270, 282])
})

// Volleys go out at 666 and one gap later. With a gap of 400 he draws 166 after each volley, at
// 832 and 1232; with a gap of 166 that would fall on the next volley, so he draws after half the
// gap, 83, at 749 and 915.
test.each([
  // ms between volleys → his shots, and when he draws anew
  [400, [0, 666, 832, 1066, 1232]],
  [166, [0, 666, 749, 832, 915]],
])('an archer who shoots every %d ms draws in time', (gap, steps) => {
  const archer = call('XiahouYuan')
  archer.skillAttr = () => [2, gap, 5, 8, 0.6]
  archer.doUltimate()
  expect(archer.attackCallbacks.map(({ time }) => time)).toEqual(steps)
})

test('whoever stuns Huang Zhong in the air brings him down at once', async () => {
  const hero = call('HuangZhong')
  const [body, shadow] = [new Node('Root'), new Node('Shadow')]
  // The test keeps hold of both nodes so that it can read how high he is and how small his shadow
  // has become.
  Object.assign(hero, { animationRoot: body, shadow })
  stand(Enemy, { z: -5 })
  hero.doUltimate()
  hero.doSkillAttack2(0)
  await stage.game.run(0.3)
  expect([body.y, shadow.scaleX, [...hero.effects.keys()]]).toEqual([3, 0.75, ['Indicator', 'Charge']])
  hero.stun(new Buff({ type: BuffType.Stun, duration: 100 }))
  // No frame runs after the stun, so height, tilt, shadow and effects must all be set back within
  // that call. Otherwise he would hang in the air while stunned.
  expect([body.y, body.rotX, shadow.scaleX, hero.effects.size]).toEqual([0, 0, 1, 0])
})

describe('the storm of Lei Shen', () => {
  /** What befalls one foe, by moments in ms. */
  async function storm(ms: number, meanwhile?: (hero: LeiShen) => void) {
    const foe = stand(Enemy, { z: -3 })
    const hero = call('LeiShen')
    hero.skillAttr = () => [14, 4, 300, 1]
    hero.doSkillAttack2(1)
    meanwhile?.(hero)
    // The list opens with 0 for the moment of the call itself. Later entries are the frames in
    // which the foe lost life.
    const blows = [0]
    for (let past = 66; past <= ms; past += 66) {
      const { hp } = foe.attribute
      hero.onLateTurnFrame()
      if (foe.attribute.hp < hp) blows.push(past)
    }
    return blows
  }
  test('strikes at once, then leaves out one beat', async () => {
    // Beats are 300 ms apart and the one at 300 is left out. Those at 600, 900 and 1200 fall on
    // the first frame that reaches them: 660, 924 and 1254. The delay of a frame is not carried
    // over, or the blows would drift apart. After four blows the storm is over.
    expect(await storm(3000)).toEqual([0, 660, 924, 1254])
  })
  test('ends when he is stunned', async () => {
    expect(await storm(3000, hero => hero.stun(new Buff({ type: BuffType.Stun, duration: 100 })))).toEqual([0])
  })
})

describe('clones of Sun Wu Kong', () => {
  const ready = (hero: SunWuKong) => {
    // Long enough for a clone to be due, so the answer depends on the number of clones and on the
    // kind of fight. Asking also begins an attack, which may turn him.
    hero.lastHealTime = 8000
    hero.makeAttack(hero.clampSkillTime([360, 440], 800), Normal)
    return hero.attackCallbacks[0]!.type === Skill1
  }
  const grids = (x: number) => Math.round(x / hGridToMeter(1))

  test('stand on both sides of him, as strong as he allows, and no more than two', () => {
    const hero = call('SunWuKong', { x: 1 })
    const clones = [0, 1].map(() => {
      expect(ready(hero)).toBe(true)
      hero.spawnClones()
      // The clone is placed by hand with the arguments that the hero sent, and then reported to
      // him; without the report he would not count it.
      const clone = stand(EntityType.PlayerClone, shots.at(-1)!.args)
      hero.onCloneCreated(clone)
      return clone
    })
    expect(clones.map(({ x }) => grids(x - 1))).toEqual([4, -4])
    // Four tenths of his own 1000 life and 100 attack.
    expect(clones[0]!.attribute).toMatchObject({ maxHp: 400, atk: 40, hp: 400 })
    expect(ready(hero)).toBe(false)
    // He exists already and has two clones. The relic raises the limit at once, and the third
    // clone stands 8 grids away, beyond the first.
    own('SunWuKong')
    expect(ready(hero)).toBe(true)
    hero.spawnClones()
    expect(grids(shots.at(-1)!.args.x! - 1)).toBe(8)
  })

  test.each([
    // the lord has fallen and may rise again → they live on
    [FightType.barrier, false, false],
    [FightType.barrier, true, true],
    [FightType.migong, true, false],
  ])('end with the level, in fight %i with the lord waiting: %s', (type, waits, livesOn) => {
    const hero = call('SunWuKong')
    hero.spawnClones()
    // A real clone is needed here, not a plain fighter, since its own way of ending a level is
    // tested.
    const clone = put(Entity.get('sunWuKongClone') as _FighterBase, EntityType.PlayerClone, shots[0]!.args)
    stage.fight.type = type
    stage.fight.logic.waitForReviving = waits
    clone.onLevelFinished()
    expect([clone.isAlive(), hero.clones.length]).toEqual([livesOn, livesOn ? 1 : 0])
  })

  test('never come in the idle fight', () => {
    stage.fight.type = FightType.home
    expect(ready(call('SunWuKong'))).toBe(false)
  })

  test('his fire burns where he fights, though he has just turned to a clone', () => {
    const foe = stand(Enemy, { z: -3 })
    const hero = call('SunWuKong')
    ready(hero)
    // Makes sure that the attack has really turned him away from the foe; if it had not, the burnt
    // foe would prove nothing.
    expect(hero.angle).not.toBe(180)
    act(hero, Skill2)
    expect(foe.attribute.hp).toBe(520)
  })

  test('a copy of him burns whom it faces, also when a clone was due', () => {
    const victim = stand(Player, { z: 3 })
    const copy = call('SunWuKong', { type: Enemy, angle: 0, isSixEar: true })
    // Now both the clone and the ultimate are due. The victim loses 480, the harm of the ultimate,
    // so that one goes first.
    Object.assign(copy, { behavior: true, sixEarAttack: 99 })
    ready(copy)
    finish(copy)
    expect(victim.attribute.hp).toBe(520)
  })
})

test('the monkey makes larger what he copies', () => {
  const [near, far] = [stand(Player, { z: 1.5 }), stand(Player, { z: 2.6 })]
  // The usual Zhang Fei reaches only the near one, at 1.5; the copy also reaches the one at 2.6.
  // Each blow takes 150, so the near one is struck twice and keeps 700, the far one once and keeps
  // 850.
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

  test('Huang Yueying shields everybody, and gains more energy', () => {
    // A clone counts as a friend and gets the same shield as a hero.
    const friends = [wounded(500), stand(EntityType.PlayerClone)]
    const hero = call('HuangYueying')
    act(hero, Skill2)
    expect([...friends, hero].map(({ shields }) => shields.map(({ value }) => value))).toEqual([[300], [300], [300]])
    expect(hero.attribute.energyBonus).toBeCloseTo(0.2)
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
    // Casts again while the first strengthening still holds. The heal grows from 120 to 216, and
    // one single buff is expected: the stronger takes the place of the weaker instead of standing
    // beside it.
    act(makeReady(hero), Skill1)
    expect(friend.attribute.hp).toBe(536)
    expect(friend.buffs.get(BuffType.AttackAndSpeedUp)).toMatchObject([{ value: 0.3, secValue: 0.2 }])
  })

  test('Da Qiao sends hearts to the weakest, then heals all, four times', () => {
    const friends = [wounded(700), wounded(300), wounded(500)]
    const hero = call('Daqiao')
    const hearts = () => {
      // The hearts are noted but never arrive, so the friends stay as wounded as they were and the
      // next call can be compared with this one.
      act(makeReady(hero), Skill1)
      return shots.splice(0).map(({ args }) => friends.indexOf(args.target as Stander))
    }
    expect(hearts()).toEqual([1])
    own('Daqiao')
    expect(hearts()).toEqual([1, 2])
    act(hero, Skill2)
    // Four heals of 120 make 480 for each. The friend with 700 would come to 1180 and stops at his
    // full 1000.
    expect(friends.map(({ attribute }) => attribute.hp)).toEqual([1000, 780, 980])
  })

  test('Si Ma Yi gains energy by each shot, and takes it from the richest foe', () => {
    const foes = [10, 60, 30].map(energy => stand(Enemy, { z: -3, attribute: { energy } }))
    const hero = call('SiMaYi')
    const before = hero.attribute.energy
    hero.doNormalAttack()
    expect(hero.attribute.energy - before).toBeCloseTo(3.5)
    act(hero, Skill2)
    // The whole 60 of the richest is taken and the others keep theirs, while the harm of 100
    // strikes all three.
    expect(foes.map(({ attribute }) => attribute.energy)).toEqual([10, 0, 30])
    expect(foes.map(({ attribute }) => attribute.hp)).toEqual([900, 900, 900])
  })

  test('a sword of Si Ma Yi falls where his target stands', () => {
    own('SiMaYi')
    // Two throws for two shots: with 0.1 a sword comes along, with 0.2 it does not. So the sword
    // stands between the two bullets in the list.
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
      // The second friend is unhurt. With the relic two are cared for, and he is still chosen
      // rather than nobody.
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
      // A frame of 66 ms gives away 1.98, half of it to each of the two who lack energy. The third
      // is full and gets no part.
      expect(energies(...friends, hero)).toEqual([1, 96, 100, 98])
      turns(hero, 80)
      // The second friend needs 5 but gets six parts of 0.99, and the 0.94 too much is lost. So
      // the first ends with 94.1 and not 95. She runs dry long before the 80 frames are over, and
      // the rest change nothing.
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
      // The very same list, not an equal one: a second tap must not start the steps over.
      expect(hero.attackCallbacks).toBe(begun)
    })

    test('keeps it when nobody needs it, when she is stunned, and until she is full', () => {
      const [friend] = friendsWith(100)
      const hero = call('DiaoChan', { attribute: { energy: 100 } })
      hero.onUltimate('11')
      expect(hero.attacking).toBe(false)
      // Now somebody needs it, but she has 99 and must be full to begin. With 100 she begins, and
      // the stun comes before the first frame, so not even a part is given.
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
