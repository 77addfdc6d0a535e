/*
 * Uses the testers' tools as a tester would, mostly by taps: the panel of commands at home, the
 * console for errors, and the switches within a fight. All tests but the last start the game with
 * the testers' settings, work a tool and read the effect from the player's records, the flags of
 * the fight or the texts on the screen. The last one starts as a player does and looks for the
 * same nodes.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { AccountUI } from '#app/account/AccountUI'
import { EditBox, host, Label, type Node, scene, Toggle } from '#engine'
import { PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playHome } from '../../tests/whole/home'
import { playScreen } from '../../tests/whole/screen'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/** As in the build for testers, who has logged in. */
const tester = {
  settings: { tests: true },
  before() {
    host.preview = true
    // The log-in counts as done at once, so the start needs nobody to fill in the account screen.
    vi.spyOn(AccountUI.prototype, 'dorvexLogin').mockResolvedValue(true)
  },
}
const at = (path: string): Node => scene.find(`Canvas/Debug/${path}`)!

describe('the panel at home', () => {
  async function open() {
    const game = await playHome(tester)
    // Opening the panel also asks the service for the present clock shift and number of tries. The
    // half second lets that answer arrive before a row is used.
    game.tap(at('Entry'))
    await game.run(0.5)
    return {
      ...game,
      async send(row: string, fields: Record<string, string> = {}): Promise<void> {
        // Fields that are not named keep what the layout put in them, so a row sent without fields
        // still sends its preset values.
        for (const [name, text] of Object.entries(fields)) at(`Content/Layout/${row}/${name}`).get(EditBox)!.text = text
        game.tap(at(`Content/Layout/${row}`).children.at(-1)!)
        await game.run(0.5)
      },
    }
  }
  const shown = (path: string) => at(`Content/Layout/${path}`).first(Label)!.text

  test('gives whatever a row says, and takes it', async () => {
    const { send } = await open()
    const { memory } = gb
    await send('SetStage', { Chapter: '8', Wave: '0' }) // from there on the pass counts medals
    // A function, so that each reading looks at the list as it is after the latest answer, even if
    // a refresh has replaced it.
    const heroes = () => memory.heroData.list
    // The last number is the growth expected from one sending. Only the difference counts, so it
    // doesn't matter what the account held before or what earlier rows added.
    const rows: [row: string, fields: Record<string, string>, read: () => unknown, grows: number][] = [
      ['AddGold', { Cnt: '500' }, () => memory.gold, 500],
      ['AddGold', { Cnt: '-200' }, () => memory.gold, -200],
      ['AddDiamond', { Cnt: '7' }, () => memory.diamond, 7],
      ['AddTili', { Cnt: '3' }, () => memory.tili, 3],
      ['AddJingshi', { Cnt: '3' }, () => memory.jingshi, 3],
      ['AddXinghun', { Cnt: '3' }, () => memory.xinghun, 3],
      ['AddHero', { ID: '10' }, () => heroes().filter(({ id, level }) => id === '10' && level > 0).length, 1],
      ['AddHeroCard', { ID: '10', Cnt: '4' }, () => heroes().find(({ id }) => id === '10')?.cnt ?? 0, 4],
      ['AddChallengeCnt', { Cnt: '5' }, () => memory.tzCnt, 5],
      ['AddMedal', { Cnt: '2' }, () => memory.tiaozhanJinquan!.medal, 2],
    ]
    for (const [row, fields, read, grows] of rows) {
      const before = read() as number
      await send(row, fields)
      // The name of the row stands on both sides only so that a failure tells which row it was.
      expect([row, (read() as number) - before]).toEqual([row, grows])
    }
    await send('SetStage', { Chapter: '4', Wave: '2' })
    // SetStage doesn't write the number of tries itself. What is shown dates from the answer to
    // AddChallengeCnt, and has to agree with the records still.
    expect([memory.chapter, memory.wave, shown('AddChallengeCnt/Current')]).toEqual([4, 2, `${memory.tzCnt}`])
  })

  test("moves the service's clock, and with it the game's", async () => {
    const { send } = await open()
    const before = kv.main.getServerTimeS()
    await send('SetTimeDelta', { Delta: '86400' })
    // A precision of -1 allows a difference of less than 5 seconds, which covers the time that
    // passes while the command is answered.
    expect(kv.main.getServerTimeS() - before).toBeCloseTo(86400, -1)
    expect(shown('SetTimeDelta/CurTime')).toBe('86400')
  })

  test('shows what a reward brings, and says when it is none', async () => {
    const game = await open()
    await game.send('AddReward')
    expect(game.popups()).toEqual(['RewardResult'])
    kv.ui.kill(kv.ui.popup, 'RewardResult')
    // The answer to AddReward closed the panel to make room for the popup, so it has to be opened
    // again.
    game.tap(at('Entry'))
    await game.run(0.1)
    // This is no valid JSON, so reading the field throws before anything is sent. The error
    // becomes a toast, no popup comes, and the panel stays open for the tap on Event below.
    await game.send('AddReward', { Reward: '{type: pet}' })
    expect([game.popups(), game.seen().some(text => text.includes('JSON'))]).toEqual([[], true])
    const { gold } = gb.memory
    game.tap(at('Content/Event'))
    await game.run(1)
    // The box shows 1000 gold, but it is only a show: the gold in the records stays the same.
    expect([game.popups(), gb.memory.gold]).toEqual([['OpenRewardBox'], gold])
  })

  test('forgets what the device has kept', async () => {
    const { send } = await open()
    kv.storage.set('x', 1)
    await send('ClearAccount')
    expect(kv.storage.get('x')).toBeUndefined()
  })

  test('is opened by a tap on its button, not by moving it away', async () => {
    const game = await playHome(tester)
    const { x, y } = at('Entry').worldPos
    // The way is about 219 units long, far beyond the 10 up to which a touch counts as a tap. The
    // button moves along and the panel stays shut.
    await game.drag(at('Entry'), { x: x + 90, y: y - 200 }, 0.3)
    expect([at('Content').active, at('Entry').worldPos]).toEqual([
      false,
      expect.objectContaining({ x: expect.closeTo(x + 90), y: expect.closeTo(y - 200) }),
    ])
  })
})

test('errors come up on the screen until they are tapped away', async () => {
  const game = await playHome(tester)
  const panel = scene.find('Canvas/KvConsole/Panel')!
  expect(panel.active).toBe(false)
  const { label } = scene.find('Canvas/KvConsole')!.get('KvConsole') as any
  // Watching the setter shows how often the label is written, not just what it says in the end.
  const drawn = vi.spyOn(label, 'text', 'set')
  kv.error('the bridge is out')
  for (const line of ['a', 'b']) kv.event.emit('__kv-console', line)
  await game.run(0.1)
  // All three lines come before the next frame, and update writes the collected text once. A
  // setter call for each line would fail here.
  expect([panel.active, drawn.mock.calls]).toEqual([true, [['["the bridge is out"]\na\nb\n']]])
  game.tap(panel)
  await game.run(0.1)
  expect(panel.active).toBe(false)
})

describe('the panel in a fight', () => {
  const AREA = 'Canvas/View/FightView/UI/DebugArea'
  const part = (path: string) => scene.find(`${AREA}/${path}`)!

  async function open() {
    const game = await playScreen(tester)
    await game.begin()
    const fight = Fight.inst
    await game.until(() => fight.logic.levelStarted, 10)
    // The area hides itself when it loads, so it has to be brought up before its parts can be
    // tapped.
    game.tap('Canvas/View/FightView/UI/Debug')
    await game.run(0.1)
    const tap = async (path: string) => {
      game.tap(part(path))
      await game.run(0.1)
    }
    return { game, fight, tap }
  }

  test('switches what its labels say', async () => {
    const { fight, tap } = await open()
    // A side camera is made only when it is first switched on; until then a missing node counts as
    // off.
    const camera = (path: string) => scene.find(path)?.active ?? false
    const switches: Record<string, () => boolean> = {
      Grid: () => fight.debugGrid,
      Zone: () => fight.debugZone,
      Hero: () => fight.debugHero,
      StopEnemy: () => fight.debugStopEnemy,
      NoDamage: () => fight.debugNoDamage,
      'Cameras/Main': () => camera('Camera/MainCamera'),
      'Cameras/Left': () => camera('SideCamera/LeftCamera'),
      'Cameras/Right': () => camera('SideCamera/RightCamera'),
      'DisableAudio/Atk': () => fight.disableAtkAudio,
      'DisableAudio/Relic': () => fight.disableRelicAudio,
      'DisableAudio/Ultimate': () => fight.disableUltimateAudio,
      'Performance/Action': () => kv.config.performance === Performance.High,
    }
    for (const [name, isOn] of Object.entries(switches)) {
      const before = isOn()
      // Parts with a Toggle are switched at that child; the others are buttons and take the tap
      // themselves.
      const control = part(name).first(Toggle) ? `${name}/Toggle` : name
      // Two taps, there and back, so every switch is left as it was found and can't disturb the
      // next one.
      for (const turned of [!before, before]) {
        await tap(control)
        expect([name, isOn()]).toEqual([name, turned])
      }
    }
  })

  test('benches heroes, weakens rows, and gives water and relics', async () => {
    const { game, fight, tap } = await open()
    fight.debugStopEnemy = true
    const [first] = fight.usingHero
    const bench = part('DisableHero').children[0]!
    expect(bench.first(Label)!.text).toBe(gb.Database.hero.getName(first!))
    game.tap(bench)
    await game.run(0.1)
    expect(fight.disableHeroes).toEqual([first])

    // The buttons leave a thousandth, while a hundredth is the limit here: of 5000 hit points 5
    // are left, and anything below 50 still counts as weak.
    const isWeak = () => fight.players.map(({ attribute, posType }) => [posType, attribute.hp < attribute.maxHp / 100])
    await tap('SubFront/Action')
    expect(isWeak()).toEqual(fight.players.map(({ posType }) => [posType, posType === PosType.Front]))
    await tap('SubBack/Action')
    // The front row was weakened by the tap before and must still be weak, so now this holds for
    // everyone.
    expect(isWeak().every(([, weak]) => weak)).toBe(true)

    const { water } = fight.config
    await tap('AddWater/Action')
    // Water may change by itself while the tap is handled, so anything within 5 of the added 100
    // will do.
    expect(fight.config.water - water).toBeCloseTo(100, -1)
    for (const id of ['nothing', '35']) {
      part('Relic/EditBox').get(EditBox)!.text = id
      await tap('Relic/AddRelic')
    }
    // Only the id that the database knows has become a relic; the first tap left the list alone.
    expect(fight.config.relics.map(({ id }) => id)).toEqual(['35'])
  })

  test('plays any effect on an empty field', async () => {
    const { fight, tap } = await open()
    const play = vi.spyOn(fight.presentation, 'showCommonEffectV2').mockReturnValue()
    // The index goes from 0 to 1, 2 and back to 1 if there are at least three effects, and
    // MovePlay then plays that one at size 3.
    for (const step of ['Next', 'Next', 'Prev', 'MovePlay']) await tap(`Effects/${step}`)
    const path = part('Effects/Label').get(Label)!.text
    expect(path).toMatch(/^Fight\/Effects\//)
    expect(play.mock.calls[0]![0]).toMatchObject({ prefab: path, size: 3, duration: 2 })
    expect([fight.debugStopEnemy, fight.players.some(({ visual }) => visual!.scale)]).toEqual([true, false])
  })
})

test('a player sees none of it', async () => {
  await playHome()
  // A search also finds nodes that are switched off, as the hidden console panel above shows, so
  // null means that they are not there at all.
  expect(['Debug', 'KvConsole'].map(name => scene.find(`Canvas/${name}`))).toEqual([null, null])
})
