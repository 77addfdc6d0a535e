import { afterEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import { EventId, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { Home } from '#home/shell/Home'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

/** Each kind of fight: what leads home, what opens there again, and whether medals and tasks may show. */
test.each<[string, (home: Home) => Promise<void>, string[], boolean]>([
  ['a chapter', home => home.backToHome(), [], true],
  ['the demon king', home => home.mowangFightEnd(), ['MowangPrepare'], false],
  ['the bounty', home => home.sjslEnd(), [], false],
  ['the warpath', home => home.backFromWarpath(), [], false],
  ['the arena', home => home.backFromArena(), ['ArenaMain'], false],
])('after %s home is as it was', async (_, goHome, popups, released) => {
  const game = await playHome()
  const { home } = game
  home.goToBattle()
  await game.run(0.5)
  expect([home.atHome, home.node.active, kv.custom.uiBg.home.active]).toEqual([false, false, false])

  const show = vi.spyOn(kv.ui, 'show')
  const locks: boolean[] = []
  kv.event.on(EventId.SET_MEDAL_LOCK, on => void locks.push(on))
  void goHome(home)
  await game.run(1)
  expect([home.atHome, home.node.active, kv.custom.uiBg.home.active]).toEqual([true, true, true])
  const opened = show.mock.calls.map(([, path]) => path.split('/').at(-1)!)
  expect(opened.filter(name => name !== 'Toast')).toEqual(popups)
  expect(locks).toEqual(released ? [false] : [])
})

test('a maze that does not open leaves the player at home', async () => {
  const game = await playHome()
  void game.home.enterMaze()
  await game.run(2)
  expect([game.home.atHome, game.home.atMaze, game.home.node.active]).toEqual([true, false, true])
  expect([kv.custom.showingLoading, game.pages()]).toEqual([false, ['PageChallenge']])
})

test('who tries the maze again while its view is still loading sees it there', async () => {
  const game = await playHome({ settings: { tester: true } })
  const fence = 'Fight/Effects/Common/BlueHexagonZone'
  game.broken(fence)
  game.late('Fight/UI/Views/FightMazeView', 4)
  void game.home.enterMaze()
  await game.until(() => game.popups().includes('Dialog'), 2)
  await game.run(0.5)
  game.tap(kv.ui.popup.find('Dialog/Content/Buttons')!.children.find(({ active }) => active)!)
  await game.until(() => game.home.atHome, 2)
  game.late(fence, 0)
  void game.home.enterMaze()
  await game.run(6)
  expect([game.home.atMaze, game.popups()]).toEqual([true, ['FightMazeView']])
})

test('while the demon king loads, no tab brings another fight', async () => {
  const game = await playHome()
  game.service.meddle = command => (command === 'mowang_challenge' ? { code: 0, msg: '', data: {} } : undefined)
  const loaded: ((error?: string) => void)[] = []
  Object.assign(gb.FightLoading.inst, { startMoWangFight: (done: () => void) => loaded.push(done) })
  const loadsHome = vi.spyOn(gb.FightLoading.inst, 'startHomeFight')
  const { home } = game
  void home.mowangFightBegin()
  await game.run(0.1)
  home.pageChallenge!.delFight()
  void home.selectTab(TabIndex.CHALLENGE) // as by a tap just before
  await game.run(1)
  expect([loaded.length, loadsHome.mock.calls.length]).toEqual([1, 0])
  loaded[0]!('a picture is missing')
  await game.run(0.5)
  expect([home.atHome, loadsHome.mock.calls.length]).toEqual([true, 1])
})
