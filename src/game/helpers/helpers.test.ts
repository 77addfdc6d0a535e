import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { clock, host, Mesh, Node } from '#engine'
import { kv } from '#framework/kv'
import { UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { playInterface } from '../../../tests/whole/interface'
import * as MiscHelper from './MiscHelper'
import * as TimeHelper from './TimeHelper'

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllEnvs()
})

test.each([
  [0, '0'],
  [2.71999, '2.72'],
  [10.5, '10.5'],
  [0.125, '0.13'],
  [-0.125, '-0.13'],
  [1.005, '1.01'],
  [-0.001, '0'],
  [100, '100'],
])('%d is written %s', (value, text) => expect(MiscHelper.formatFloat(value)).toBe(text))

describe('times', () => {
  const units = ['common_day', 'common_hour', 'common_minute', 'common_second']
  const day = 86400
  test.each([
    ['formatBefore', 59, '1分', ''],
    ['formatBefore', 3600, '1时', ''],
    ['formatBefore', day - 1, '23时', ''],
    ['formatCountDown', -5, '00分00秒', '00:00'],
    ['formatCountDown', 61, '01分01秒', '01:01'],
    ['formatCountDown', 3661, '1时01分', '1:01'],
    ['formatCountDown', day, '1天0时', '1:0'],
    ['formatHMS', 0, '00时00分00', '00:00:00'],
    ['formatHMS', day + 3661, '25时01分01', '25:01:01'],
  ] as const)('%s of %d s reads %s', (format, seconds, withUnits, withColons) => {
    expect(gb.TimeHelper[format](seconds, units)).toBe(withUnits)
    if (format !== 'formatBefore') expect(gb.TimeHelper[format](seconds)).toBe(withColons)
  })

  test('a count is split down from its largest unit', () => {
    const { Minute, Hour, Second } = TimeHelper.TimeUnit
    expect([Minute, Hour, Second].map(unit => TimeHelper.getTimeTuple(3725.9, unit))).toEqual([
      [0, 0, 62, 5],
      [0, 1, 2, 5],
      [0, 0, 0, 3725],
    ])
  })

  test.each([
    ['Asia/Shanghai', 5],
    ['UTC', 21],
    ['America/New_York', 16], // in winter
  ])('in %s a new day begins at %d', (zone, hour) => {
    vi.stubEnv('TZ', zone)
    vi.spyOn(clock, 'wall').mockReturnValue(Date.UTC(2024, 0, 15))
    expect(MiscHelper.getRefreshHour()).toBe(hour)
  })
})

test('rewards stand in order, the best last; of two alike the better comes first', () => {
  const reward = (type: RewardEntry['type'], id = '', cnt = 1, data?: object) =>
    ({ type, id, cnt, data }) as RewardEntry
  const pet = (id: string, grade: number, subGrade = 0, level = 1) => reward('pet', id, 1, { grade, subGrade, level })
  const { hero, pet: pets } = gb.Database
  const byGrade = (grade: number) => hero.getTable().find(row => row.grade === grade)!.id
  const [common, rare] = [1, 2].map(rarity => pets.findFirstPetByRarity(rarity)!) as [string, string]
  const sorted = [
    reward('gold', 'first'),
    reward('frame'), // has no place of its own
    reward('gold', 'last'),
    reward('item'),
    reward('hero_card', byGrade(0), 9),
    reward('hero', byGrade(2), 1),
    reward('hero', byGrade(0), 5),
    reward('hero', byGrade(0), 2),
    pet(rare, 1),
    pet(common, 3, 1),
    pet(common, 3, 0, 9),
    pet(common, 3, 0, 8),
  ]
  const mixed = [11, 4, 8, 6, 0, 10, 1, 7, 3, 9, 2, 5].map(i => sorted[i]!)
  expect(MiscHelper.sortRewards(mixed)).toEqual(sorted)
})

test('a hero can rise when he is owned, below the top, and both gold and cards suffice', () => {
  const { gold, piece } = gb.Database.hero_level.getCostInfo(3)!
  const can = (level: number, cnt: number, has = gold) => {
    gb.memory.gold = has
    return MiscHelper.canUpgradeHero({ id: '02', level, cnt, skin: 0, skins: [] })
  }
  expect([can(3, piece), can(3, piece - 1), can(3, piece, gold - 1), can(0, 99)]).toEqual([true, false, false, false])
  expect(can(gb.Database.hero_level.getMaxLevel(), 1e9, 1e12)).toBe(false)
})

test('a system counts as announced also when the service did not hear of it', async () => {
  gb.Protocol = { ...gb.Protocol, setSystemUnlocked: async () => null }
  expect(await MiscHelper.markUnlockSysPoped(UnlockSystemType.MAZE)).toBeNull()
  expect(gb.memory.isSysUnlockPoped(UnlockSystemType.MAZE)).toBe(true)
})

test('a point is inside a polygon, also in the bay of one that is not convex', () => {
  const u = [
    [0, 0],
    [9, 0],
    [9, 9],
    [6, 9],
    [6, 3],
    [3, 3],
    [3, 9],
    [0, 9],
  ].map(([x, y]) => ({ x: x!, y: y! }))
  const inside = (x: number, y: number) => MiscHelper.pointInPolygon({ x, y }, u)
  expect([inside(1, 8), inside(4, 8), inside(8, 8), inside(4, 1), inside(10, 1)]).toEqual([
    true,
    false,
    true,
    true,
    false,
  ])
})

test('a figure that one can not have is blue and does not glow', () => {
  const figure = new Node('figure')
  const body = figure.add(Mesh)
  body.material = 'fighter'
  const glow = new Node('WeaponGlow')
  glow.parent = figure
  const set = vi.spyOn(body, 'set')
  MiscHelper.setModelBlue(figure, true)
  expect([set.mock.calls, glow.active]).toEqual([
    [
      ['tintPower', 1],
      ['tintColor', '#0f1d9e'],
    ],
    false,
  ])
  MiscHelper.setModelBlue(figure, false)
  expect([set.mock.calls[2], glow.active]).toEqual([['tintPower', 0], true])
})

describe('in a mini-game host', () => {
  const settings = (mainSwitch: boolean, itemSettings?: Record<string, string>) => ({
    authSetting: { 'scope.userInfo': true },
    subscriptionsSetting: { mainSwitch, itemSettings },
  })

  test.each([
    ['no answer', null, [1, 1], false],
    ['all switched off', settings(false, { gift: 'accept' }), [3, 3], true],
    ['never asked for anything', settings(true), [0, 0], false],
    ['accepted, never asked', settings(true, { gift: 'acceptWithForcePush' }), [0, 2], false],
    ['refused, banned', settings(true, { gift: 'reject', checkin: 'ban' }), [3, 3], true],
  ])('reminders: %s', async (_, res, states, onlyInSettings) => {
    const getSetting = ({ success, fail }: any) => (res ? success(res) : fail())
    host.mini = res ? { getSetting } : {}
    const setting = await new Promise<MiscHelper.MiniSettingWrapper>(MiscHelper.getMiniSetting)
    expect(['gift', 'checkin'].map(id => setting.getMsgSwitchState(id))).toEqual(states)
    expect(setting.shouldSubOpenSetting('gift')).toBe(onlyInSettings)
    expect([setting.isUserInfoAuthed(), setting.isFriendInteractionAuthed()]).toEqual([!!res, false])
  })

  test('the way to the settings page is the host’s own button, and the caller hears which way it went', async () => {
    const went: number[] = []
    let covered = 0
    let tapCover = () => {}
    const ask = async (hasButton = true) => {
      const button = { onTap: (tap: () => void) => void (tapCover = tap), destroy: () => void covered-- }
      const createOpenSettingButton = () => {
        covered++
        return button
      }
      host.mini = hasButton ? { createOpenSettingButton } : {}
      MiscHelper.doMiniOpenSetting({ title: '提醒', desc: '去打开吧', callback: code => void went.push(code) })
      await game.run(0.5)
    }
    await ask()
    expect(covered).toBe(1)
    tapCover()
    await game.run(0.4)
    await ask()
    game.tap({ x: 375, y: 100 })
    await game.run(0.4)
    await ask()
    game.tap(game.node('Canvas/Popup/Dialog').get<any>('Dialog').btnLayouter.getItemNode(0))
    await game.run(0.4)
    expect([went, covered, game.open()]).toEqual([[0, 1, 1], 0, []])
    await ask()
    void gb.UIHelper.showDialog({ title: '别的' })
    expect([went.length, covered]).toEqual([3, 0])
  })

  test('friends see how far the player is', () => {
    const set = vi.fn()
    host.mini = { setUserCloudStorage: set }
    gb.memory.heroData.list = [
      { id: '01', skin: 0 },
      { id: '07', skin: 2 },
    ] as never
    MiscHelper.checkPostOpenData()
    const [stage, rank] = set.mock.calls[0]![0].KVDataList.map(({ value }: { value: string }) => JSON.parse(value))
    expect(stage).toEqual({ chapter: 3, wave: 4, heroes: ['01', '', '07_2', ''] })
    expect(rank.wxgame).toEqual({ score: 64, update_time: kv.main.getServerTimeS() })
  })
})
