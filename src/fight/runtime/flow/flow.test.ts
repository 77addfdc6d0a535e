/*
 * Plays whole fights from beginning to settlement, with the service, the interface and the loading
 * screen replaced. Rules, views and events write what happens to them into `heard`, so most tests
 * compare the order of one list. `service` stands for the answer of the network and is exchanged
 * by the tests that need another one. Game time moves only through the stage, which is why calls
 * that wait are often run side by side with `game.run`.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { fightMode, modeOf } from '#fight/modes/FightMode'
import type { FightLoading } from '#fight/setup/FightLoading'
import { kv } from '#framework/kv'
import { NewbieStep } from '#game/constants'
import { gb } from '#game/gb'
import { emptySetup, playFight, QuietRules } from '../../../../tests/whole/fight'
import { entities } from '../Entity'
import { NetSyncEntity } from '../entity/NetSyncEntity'
import { EntityType, FightType } from '../enums'
import { testView } from '../testView'
import type { LevelPlan } from '../types'

class Fighter extends NetSyncEntity {
  override onPostEntityCreate(): void {
    // Joins the roster as soon as it is created, so that `fight.players` shows whether an ending
    // has cleared it.
    stage.fight.addFighter(this)
  }
}
entities({ dan: Fighter })

const heard: string[] = []
const hear = (what: string) => () => void heard.push(what)
/**
 * The rules of the stage, which note their calls instead of acting. The payload is a fixed word
 * that the settlement test finds again in the record.
 */
class Listening extends QuietRules {
  override begin = hear('rules begin')
  override levelIntro = hear('heroes walk in')
  override levelBegin = (level: number) => void heard.push(`level ${level}`)
  override end = hear('rules end')
  override saveCurrentConfig = () => ({}) as never
  override generatePayload = () => 'sealed'
}

// Home fights must be heard too, because the second fight of one test is of that type; the rest of
// the mode stays as it was.
fightMode(FightType.home, { ...modeOf(FightType.home), rules: Listening })

const levels = [{ boss: 0 }, { boss: 1 }] as LevelPlan[]
const chapter = () => ({ chapter: 1, level: 0, levels })

let stage: Awaited<ReturnType<typeof playFight>>
let service: (name: string, ask: unknown) => Promise<unknown>
beforeEach(async () => {
  stage = await playFight({ chapter: chapter() }, Listening)
  // Drops what the start of the stage has already written.
  heard.length = 0
  gb.StartGame.instance.logined = true
  // No answer at all counts as a refusal. The mock below reads the variable at each call, so a
  // test may exchange it later.
  service = async () => null
  vi.spyOn(kv.network, 'wsCall').mockImplementation((name, ask) => service(name, ask) as never)
  vi.spyOn(kv.network, 'isWsConnected').mockReturnValue(true)
  vi.spyOn(kv.ui, 'show').mockImplementation(async (_, path) => void heard.push(path))
  vi.spyOn(kv, 'error').mockImplementation(text => void heard.push(`${text}`))
  gb.FightLoading = {
    inst: {
      // Takes half a second of game time, so the code after the cut scene really runs later.
      hideCutScene: () => stage.game.run(0.5),
      backToHome: async (goHome: () => Promise<void>) => {
        await goHome()
        // Written after the home screen was asked for, so 'home' marks the end of the way back.
        heard.push('home')
      },
    },
  } as unknown as typeof FightLoading
})
const spawn = () => stage.fight.spawnEntity('dan', { type: EntityType.Player, id: '02' })

test('the heroes walk in, then the bars, then the level begins; speed shortens it', async () => {
  const { game, fight } = stage
  const { view } = fight
  view!.intro = hear('bars')
  fight.introTime = 1
  fight.speed = 2
  fight.begin()
  // With introTime 1 and speed 2 the bars are due at 0.45 s and the level at 0.55 s. The test
  // looks at 0.4, 0.47 and 0.57.
  await game.run(0.4)
  expect(heard).toEqual(['rules begin', 'heroes walk in'])
  await game.run(0.07)
  expect(heard.at(-1)).toBe('bars')
  await game.run(0.1)
  expect(heard.at(-1)).toBe('level 0')
})

test('the next level waits for the cut scene and starts the level’s clock again', async () => {
  const { fight } = stage
  const hero = spawn()
  hero.x = 3
  await Promise.all([fight.nextLevel(), stage.game.run(0.2)])
  // Level 1 is the second and last of the list and has the boss. The hero is back from x 3, and
  // the rules are not begun a second time.
  expect([fight.isBoss, fight.isLastLevel(), hero.x, heard]).toEqual([true, true, 0, ['heroes walk in']])
  expect(fight.elapseTime).toBeLessThan(0.1)
})

describe('the end', () => {
  const settled = { info: {}, chapter: 1, wave: 2, exp: 3, add_exp: 4, rewards: [], rank: 5 }

  test('resumes, announces, clears, and shows what the service says', async () => {
    const { fight, sync } = stage
    spawn()
    let record: unknown
    service = async (_, ask) => {
      record = ask
      return { code: 0, msg: '', data: settled }
    }
    for (const event of ['onResume', 'onFightEnd']) kv.event.on(event, hear(event))
    fight.view!.onLevelFinished = hear('view')
    fight.pause()
    await fight.end(true)
    // The pause is lifted before the end is announced, and the view and the rules finish before
    // the service is asked.
    expect(heard).toEqual(['onResume', 'onFightEnd', 'view', 'rules end', 'Fight/UI/Views/SettleView'])
    expect(record).toEqual({ fight_data: { payload: 'sealed' }, is_win: true })
    expect([fight.fighting, sync.getEntities(), fight.players]).toEqual([false, [], []])
    // A fight that is no longer fighting returns at once, so nothing is settled twice.
    await fight.end(true)
    expect(heard).toHaveLength(5)
  })

  test('that the service refuses again and again leads home', async () => {
    // Three refusals with two pauses of 1.5 s between them take 3 s. Four are enough, and the
    // dialog due after 6 s does not appear.
    await Promise.all([stage.fight.endLocaly(), stage.game.run(4)])
    expect(heard).toEqual(['rules end', '战役结算失败', 'Home/View/Home', 'home'])
  })

  test('is told again when the page was hidden as the connection broke', async () => {
    const { fight, game } = stage
    // The first answer brings no settlement, only a long time with the page hidden; the second
    // brings it. There is none for a third request.
    const answers = [() => game.hide(3600), () => ({ code: 0, msg: '', data: settled })]
    service = async () => answers.shift()!()
    vi.mocked(kv.network.isWsConnected).mockReturnValue(false)
    await Promise.all([fight.end(true), game.run(2)])
    expect(heard.at(-1)).toBe('Fight/UI/Views/SettleView')
  })

  test('leads home, too, when its result can’t be shown', async () => {
    service = async () => ({ code: 0, msg: '', data: settled })
    // Null for the settlement view sends the player home. This mock no longer writes paths, so
    // only 'home' is heard of the way back.
    vi.spyOn(kv.ui, 'show').mockImplementation(async (_, path) => (path.endsWith('SettleView') ? null : {}))
    await stage.fight.end(true)
    expect(heard).toEqual(['rules end', 'home'])
  })

  test('settled when the next fight stands already, shows nothing over it', async () => {
    const { fight } = stage
    let answer = (_: unknown) => {}
    service = () => new Promise(resolve => void (answer = resolve))
    // The request must go out before the first wait: `answer` is replaced when the service is
    // called, and calling the empty one below would leave `settling` waiting forever.
    const settling = fight.end()
    // Gives the fight another config, by which the late settlement knows that it is outdated.
    fight.init(emptySetup(), testView())
    fight.begin()
    answer({ code: 0, msg: '', data: settled })
    await settling
    expect([heard, fight.fighting]).toEqual([['rules end', 'rules begin', 'heroes walk in'], true])
  })

  test('because the account plays elsewhere settles nothing', async () => {
    spawn()
    stage.fight.endForDingHao()
    // The fight has stopped already, so this adds no second 'rules end' and asks for no
    // settlement.
    await stage.fight.endLocaly()
    expect([heard, stage.fight.players]).toEqual([['rules end'], []])
  })
})

test('the second fight finds nobody of the first: no fighter, no wait, no view', async () => {
  const { game, fight, sync } = stage
  const left = spawn()
  fight.scope.after(1, hear('old wait'))
  void fight.scope.until(() => false).then(hear('old poll'))
  // Neither cleared nor settled: the rosters are emptied but the entity itself remains, until
  // `init` removes it.
  await fight.end(false, false, false) // they stand behind a result
  expect(sync.isValid(left.entityId)).toBe(true)
  fight.init({ ...emptySetup(), type: FightType.home })
  fight.begin()
  await game.run(3)
  // Three seconds are enough for the old wait of one second, yet it stays silent because its scope
  // has ended. Home begins in its own way, so nobody is heard walking in.
  expect([sync.getEntities(), fight.view, fight.speed, heard]).toEqual([[], null, 1, ['rules begin']])
})

test('a beginner is shown the second hero once the water suffices', async () => {
  const { game, fight } = stage
  Object.assign(fight.logic, { showNewbieHero2: hear('guide') })
  gb.memory.setNewbieData(NewbieStep.FIGHT, 0)
  fight.startSecondHeroCounter()
  // The time is up, but the water is still short, so no guide appears. It is looked at again, and
  // one second with enough water suffices.
  await game.run(gb.Database.common.getNewbieSecondHeroTime() + 1.5)
  expect(heard).toEqual(['level 0'])
  fight.config.water = 99
  await game.run(1)
  expect(heard.at(-1)).toBe('guide')
})

test.each([
  [1, 1, 1],
  [2, 1, 1],
  [1, 2, 0],
])('from a level of type %d to one of type %d, %d hint of the lord’s skill is due', async (before, type, hints) => {
  const { game, fight } = stage
  // nextLevel moves from index 0 to 1, so the second entry is the level entered. Its type alone
  // decides in these cases: type 1 gets the hint from either side, type 2 does not.
  fight.config.chapter.levels = [{ type: before }, { type }] as LevelPlan[]
  Object.assign(fight.logic, { showNewbieUseSkill: hear('guide') })
  gb.memory.refresh({ tz_cnt: 0 })
  await Promise.all([fight.nextLevel(), game.run(0.6)])
  expect(fight.timeEvents).toHaveLength(hints)
})
