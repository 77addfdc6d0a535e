import { describe, expect, test, vi } from 'vitest'
import { Label, type Node, scene } from '#engine'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { deeds } from '../../../service/player/progressCounts'
import { loseAnswer } from '../../../tests/whole/badLine'
import { playHome } from '../../../tests/whole/home'
import { meetKing, meetRival } from '../../../tests/whole/ways'
import { fillLength } from './track'

const settings = { tester: true, tests: true, payments: true }
const PASS = 'Canvas/Popup/TiaozhanJinquan'

const at = (path: string): Node => scene.find(`${PASS}/${path}`)!

/** The pass of a player who has fought, opened by a tap on its bar. */
async function openPass() {
  const game = await playHome({ settings })
  await game.touch('Middle/PageChallenge/Left/Jinquan', 2)
  return {
    ...game,
    own: () => gb.memory.tiaozhanJinquan!,
    /** The reward of a level that is in view. */
    cell(level: number, track: 'Free' | 'Paid'): Node {
      const rows = at('Rewards/List/view/content').children.filter(row => row.find('Level/Marker/Label')?.active)
      return rows.find(row => row.find('Level/Marker/Label')!.get(Label)!.text === `${level}`)!.find(`Level/${track}`)!
    },
  }
}

test('fills the screen in place of home, which comes back with it', async () => {
  const game = await openPass()
  expect([game.home.node.active, game.popups()]).toEqual([false, ['TiaozhanJinquan']])
  await game.touch(at('Footer/Back'))
  expect([game.home.node.active, game.popups()]).toEqual([true, []])
})

test('medals raise it; a reward is claimed once, however often it is tapped', async () => {
  const game = await openPass()
  await game.alter(({ info: { tzjq } }) => {
    tzjq.level = 1
    tzjq.reward_states[1]!.l = 2
  })
  await game.touch(at('Footer/Tabs/Tasks'))
  await game.touch(at('Footer/Tabs/Rewards'))
  const claims = vi.fn()
  game.service.meddle = command => void (command === 'tzjq_get_reward' && claims())
  const { jingshi } = gb.memory
  for (let i = 0; i < 3; i++) await game.touch(game.cell(1, 'Free'), 0)
  await game.run(1)
  expect([gb.memory.jingshi - jingshi, claims.mock.calls.length, game.popups()]).toEqual([
    20,
    1,
    ['TiaozhanJinquan', 'RewardResult'],
  ])
  expect(game.cell(1, 'Free').find('Tick')!.active).toBe(true)
})

test('what is claimed as the line breaks is seen when it is back, and the end of the season shows the next one', async () => {
  const game = await openPass()
  const { diamond } = gb.memory
  const { service } = game
  loseAnswer(service, 'tzjq_get_reward', () => {
    service.down = true
    service.cut()
  })
  const first = at('Rewards/List/view/content').children.find(row => row.find('Level/Marker/Icon')?.activeInTree)!
  await game.touch(first.find('Level/Free')!, 100)
  service.down = false
  await game.run(3)
  expect([gb.memory.diamond - diamond, first.find('Level/Free/Tick')!.active]).toEqual([20, true])
  expect(game.popups().at(-1)).toBe('RewardResult')

  const { season_end } = game.own()
  await game.hide(season_end - kv.main.getServerTimeS() + 1)
  await game.run(5)
  expect([game.own().season_end > season_end, first.find('Level/Free/Tick')!.active]).toEqual([true, false])
})

test('the next day’s tasks count as seen when the pass opens with them', async () => {
  const game = await openPass()
  const bar = game.at('Middle/PageChallenge/Left/Jinquan')
  await game.touch(at('Footer/Tabs/Tasks'))
  await game.touch(at('Footer/Back'))
  await game.alter(({ info: { tzjq } }) => void (tzjq.task_new = 3))
  expect(bar.find('New')!.active).toBe(true)
  await game.touch(bar, 2)
  await game.touch(at('Footer/Back'))
  expect(bar.find('New')!.active).toBe(false)
})

test('keeps out of the way of a fight that begins', async () => {
  const game = await playHome({ settings })
  await game.touch(game.CHALLENGE, 0)
  await game.touch('Middle/PageChallenge/Left/Jinquan', 5)
  expect([game.home.atBattle, game.home.atHome, game.popups()]).toEqual([true, false, []])
})

test('keeps out of the way of another fight that loads when the pass has loaded', async () => {
  const game = await playHome({ settings })
  game.late('Home/Popup/TiaozhanJinquan', 2)
  game.late('Fight/UI/Views/FightMoWangView', 2)
  await game.touch('Middle/PageChallenge/Left/Jinquan', 0.5)
  await meetKing(game)
  await game.run(6)
  expect([Fight.inst.type, game.home.atHome, game.popups()]).toEqual([FightType.mowang, false, []])
})

test('makes way for a fight that is begun in a box above it', async () => {
  const game = await openPass()
  await meetRival(game)
  await game.run(4)
  expect([Fight.inst.type, game.home.atHome, game.popups()]).toEqual([FightType.arena, false, []])
})

test('the next level can be bought, and the paid track activated', async () => {
  const game = await openPass()
  await game.touch(at('Rewards/List/view/content/Track/Progress/Divider/Buy'))
  await game.touch(scene.find('Canvas/Popup/Dialog/Content/Buttons')!.children[0]!)
  expect(game.own().level).toBe(1)
  await game.touch(at('Header/Active'))
  expect([game.own().is_active, at('Header/Active').active]).toEqual([true, false])
})

test('a task leads to its place', async () => {
  const game = await openPass()
  await game.touch(at('Footer/Tabs/Tasks'))
  const list = at('Tasks/content/Daily/List')
  expect(list.children.length).toBe(3)
  const { daily_tasks } = game.own()
  const place = daily_tasks.findIndex(({ next, lock }) => !next && !lock)
  await game.touch(list.children[place]!, 2)
  expect([kv.custom.tiaozhanjinquan, game.home.node.active]).toEqual([null, true])
  expect(Object.values(TabIndex)).toContain(game.home.getCurTabIndex())
})

test('a tap that comes just as a pass has unlocked a task does not lead away', async () => {
  const game = await openPass()
  await game.alter(({ info }) => {
    info.mgg = 1
    Object.assign(info.tzjq.daily_tasks[0]!, { zs: true, lock: true, next: false })
  })
  await game.touch(at('Footer/Tabs/Tasks'))
  const [task] = at('Tasks/content/Daily/List').children
  await game.touch(task!, 0)
  await game.until(() => task!.find('Go')!.active, 3)
  await game.touch(task!, 2)
  expect(game.popups()).toEqual(['TiaozhanJinquan'])
  await game.touch(task!, 2)
  expect(game.popups()).toEqual([])
})

describe('the notice of what has moved', () => {
  /** Everything that tasks count has happened once more, and the player hears of it. */
  const move = async ({ service, run }: Awaited<ReturnType<typeof playHome>>) => {
    const player = (await service.players.find(gb.memory.playerId))!
    for (const deed of Object.values(deeds)) player.srv.done[deed] = (player.srv.done[deed] ?? 0) + 1
    await service.players.store(player)
    gb.memory.refresh(await gb.Protocol.getMyInfo())
    await run(0.5)
  }
  const notice = () => scene.find('Canvas/Loading/PopupJinquanTask')

  test('reads for some seconds, or until the next touch', async () => {
    const game = await playHome({ settings })
    await move(game)
    expect(notice()).toBeTruthy()
    await game.run(5)
    expect(notice()).toBeNull()
    await move(game)
    await game.run(1)
    game.tap({ x: 375, y: 100 })
    await game.run(0.1)
    expect(notice()).toBeNull()
  })

  test('always lets those go on who wait for it', async () => {
    const game = await playHome({ settings })
    const closed = vi.fn()
    gb.UIHelper.tryPopupTzjqTasks('ZhanyiJiesuan', closed, gb.memory.tiaozhanJinquan)
    expect(closed).toHaveBeenCalledTimes(1) // nothing has moved
    const moved = structuredClone(gb.memory.tiaozhanJinquan!)
    const task = moved.daily_tasks.find(({ next, lock, open }) => !next && !lock && !open)!
    task.cnt = 1
    gb.UIHelper.tryPopupTzjqTasks('ZhanyiJiesuan', closed, moved)
    await game.run(0.5)
    expect([!!notice(), closed.mock.calls.length]).toEqual([true, 1])
    await game.run(5)
    expect(closed).toHaveBeenCalledTimes(2)
  })
})

test.each([
  // level, final count → length of the gold line of a pass of 5 levels
  [0, 0, 510, true],
  [2, 0, 1020, true],
  [3, 0, 1144, false],
  [4, 1, 1399, false],
])('at level %d (%d boxes) the line is %d long', (level, final_cnt, length, hasDivider) => {
  const pass = { level, final_cnt, reward_states: Array(5).fill(0) } as never
  expect(fillLength(pass, 4)).toEqual({ length, hasDivider })
})
