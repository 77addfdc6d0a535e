// A fight is won, and the service can't hear of it: the line is away, and the player closes the page.
import { afterEach, expect, test, vi } from 'vitest'
import { clock, scene, storage } from '#engine'
import type { FightArenaLogic } from '#fight/modes/arena/FightArenaLogic'
import type { FightWarpathLogic } from '#fight/modes/warpath/FightWarpathLogic'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { SavedFight } from '#shared/fight'
import type { Player } from '../../service/Player'
import { playHome } from './home'
import { enterBounty, meetKing, meetRival } from './ways'

afterEach(() => void vi.restoreAllMocks())

type Game = Awaited<ReturnType<typeof playHome>>

interface Kind {
  enter(game: Game): Promise<unknown>
  win(): unknown
  counted(player: Player): unknown // wins of this kind
  shows: string
}
const rules = <T>() => Fight.inst.logic as T
const view = (name: string) => scene.find(`Canvas/View/${name}`)

const kinds: Record<string, Kind> = {
  'a chapter': {
    enter: game => game.touch(game.CHALLENGE, 1),
    win: () => Fight.inst.end(true),
    counted: ({ srv }) => srv.done['fights'],
    shows: 'SettleView',
  },
  'the demon king': {
    enter: meetKing,
    win: () => Fight.inst.logic.onLordDead(),
    counted: ({ srv }) => srv.done['duels'],
    shows: 'MoWangSettleView',
  },
  'a bounty': {
    enter: enterBounty,
    win: () => Fight.inst.logic.onLevelFinished(),
    counted: ({ srv }) => srv.done['bounties'],
    shows: 'BountySettleView',
  },
  'the arena': {
    enter: meetRival,
    win: () => rules<FightArenaLogic>().onArenaEnd(true),
    counted: ({ srv }) => srv.done['arenaWins'],
    shows: 'ArenaSettleView',
  },
  'the warpath': {
    async enter(game) {
      await game.home.enterWarpath()
      await game.until(() => Fight.inst.fighting, 10)
      await game.run(1)
      game.tap(view('FightWarPathView/UI/Preparation/Bottom/Challenge')!)
    },
    win: () => rules<FightWarpathLogic>().onWarpathFinish(true),
    counted: ({ srv }) => srv.warpath?.best,
    shows: 'WarpathSettleView',
  },
}

/** Won while the line was away, until the player is asked whether he waits. Gives what his device keeps. */
async function winOffline(kind: Kind, now = () => clock.wall()) {
  const game = await playHome({ settings: { tester: true }, now })
  const { service } = game
  await game.alter(({ info }) => void (info.checkin.pop = false))
  const { playerId } = gb.memory
  const counted = async () => Number(kind.counted((await service.players.find(playerId))!) ?? 0)
  const before = await counted()
  void kind.enter(game)
  await game.until(() => Fight.inst.type && Fight.inst.fighting, 20)
  await game.run(5)
  service.down = true
  service.cut()
  void kind.win()
  await game.run(8)
  expect([game.seen().includes('战果还没送到'), await counted()]).toEqual([true, before])
  service.down = false
  const { name } = kv.config
  return {
    service,
    kept: storage.get(name)!,
    open: (kept: string) =>
      playHome({
        service,
        before(page) {
          storage.set(name, kept)
          page.late(`Fight/UI/Views/${kind.shows}`, 1)
        },
      }),
    wins: async () => (await counted()) - before,
  }
}

test.each(Object.entries(kinds))('%s: the win counts once, and home shows it', async (_, kind) => {
  const { kept, open, wins } = await winOffline(kind)
  let game!: Game
  // the second time as if only the answer had been lost
  for (let times = 0; times < 2; times++) {
    game = await open(kept)
    await game.run(0.5)
    game.tap(game.at(game.CHALLENGE).worldPos)
    await game.until(() => view(kind.shows)?.activeInTree, 5)
    await game.run(1)
    expect([await wins(), game.home.atHome]).toEqual([1, true])
  }
  await game.play(() => !view(kind.shows)!.activeInTree, {}, 20)
  await game.run(1)
  const errors = game.log.filter(line => line.startsWith('error'))
  expect([game.home.atHome, Fight.inst.fighting, errors]).toEqual([true, true, []])
  expect(game.heard().filter(path => path.includes('Music'))).toEqual(['Audio/Music/main_bgm'])
})

test('another player on the same device leaves it alone, and the end of its period takes nothing away', async () => {
  let ahead = 0
  const { kept, open, wins } = await winOffline(kinds['the demon king']!, () => clock.wall() + ahead)
  const others = { ...JSON.parse(kept), uuid: 'kv_device_of_another_player' }
  const other = await open(JSON.stringify(others))
  expect([await wins(), !!view('MoWangSettleView')]).toEqual([0, false])
  ahead = 7 * 24 * 3600_000
  const { rst } = JSON.parse(storage.get(kv.config.name)!)
  expect(other.log.filter(line => line.startsWith('error'))).toEqual([])
  const game = await open(JSON.stringify({ ...JSON.parse(kept), rst }))
  await game.until(() => view('MoWangSettleView')?.activeInTree, 5)
  expect([await wins(), !!gb.memory.activityData.mwjs]).toEqual([1, true]) // points of that king's own ranking
})

test('a result that an older game kept in another form keeps nobody from playing, nor the next one from counting', async () => {
  const { kept, open, wins } = await winOffline(kinds['a bounty']!)
  const { rst, ...others } = JSON.parse(kept)
  const game = await open(JSON.stringify({ ...others, rst: [null, { ...rst[0], id: 'old', type: 99 }, ...rst] }))
  expect([await wins(), kv.storage.get('rst'), game.errors().length]).toEqual([1, [], 1])
})

test('the question about a chapter that another device has left waits until a late result is closed', async () => {
  const kind = kinds['the arena']!
  const { service, kept, open } = await winOffline(kind)
  const player = (await service.players.find(gb.memory.playerId))!
  const saved = { chapter: { chapter: 1, level: 3 } } as SavedFight
  player.srv.fight = { id: 'left', chapter: 1, begun: 0, revives: 0, wheels: {}, saved }
  await service.players.store(player)
  const game = await open(kept)
  await game.until(() => view(kind.shows)?.activeInTree, 5)
  await game.run(1)
  expect(game.popups()).toEqual([])
  await game.play(() => !view(kind.shows)!.activeInTree, {}, 20)
  await game.until(() => game.popups().includes('Dialog'), 3)
})

test('home stays away from the maze that is entered as soon as a late result is closed', async () => {
  const kind = kinds['the demon king']!
  const { kept, open } = await winOffline(kind)
  const game = await open(kept)
  await game.until(() => view(kind.shows)?.activeInTree, 5)
  game.service.meddle = command => (command === 'get_my_info' ? (kv.util.delay(1) as never) : undefined)
  await game.play(() => !view(kind.shows)!.activeInTree, {}, 20)
  void game.home.enterMaze()
  await game.run(5)
  expect([game.home.atHome, Fight.inst.type]).toEqual([false, FightType.migong])
})

/** He reads that his result waits for the line. */
async function beatKingOffline() {
  const game = await playHome({ settings: { tester: true } })
  await meetKing(game)
  await game.run(6)
  game.service.down = true
  game.service.cut()
  kinds['the demon king']!.win()
  await game.until(() => game.seen().includes('战果还没送到'), 12)
  return game
}

test('home stays away from the maze that is entered before home knows what the fight has brought', async () => {
  const game = await beatKingOffline()
  const { service } = game
  service.meddle = command => (command === 'get_my_info' ? (kv.util.delay(2.5) as never) : undefined)
  service.down = false
  await game.touch(scene.find('Canvas/Popup/Dialog/Content/Buttons')!.children[0]!, 1.5)
  expect(kv.custom.uiBg.home.activeInTree).toBe(true)
  void game.home.enterMaze()
  await game.run(5)
  expect([game.home.atHome, game.popups(), Fight.inst.type]).toEqual([false, ['FightMazeView'], FightType.migong])
})

test('a list of chapters that loads while a late result comes doesn’t open over it', async () => {
  const game = await beatKingOffline()
  const { service } = game
  await game.touch(scene.find('Canvas/Popup/Dialog/Content/Buttons')!.children[0]!, 1.5)
  await game.touch(scene.find('Canvas/Popup/MowangPrepare/Low/Buttons/Back')!)
  game.late('Home/Popup/SelectChapter', 1.5)
  await game.touch('Middle/PageChallenge/Chapter/Image', 0.1)
  service.down = false
  await game.run(4)
  expect([view('MoWangSettleView')!.activeInTree, game.popups()]).toEqual([true, []])
})
