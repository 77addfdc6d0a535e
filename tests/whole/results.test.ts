// A fight is won, and the service can't hear of it: the line is away, and the player closes the page.
import { afterEach, expect, test, vi } from 'vitest'
import { scene, storage } from '#engine'
import type { FightArenaLogic } from '#fight/modes/arena/FightArenaLogic'
import type { FightWarpathLogic } from '#fight/modes/warpath/FightWarpathLogic'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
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

test.each(Object.entries(kinds))('%s: the win counts once, and home shows it', async (_, kind) => {
  const game = await playHome({ settings: { tester: true } })
  const { service } = game
  await game.alter(({ info }) => void (info.checkin.pop = false))
  const counted = async () => kind.counted((await service.players.find(gb.memory.playerId))!) ?? 0
  const before = await counted()
  void kind.enter(game)
  await game.until(() => Fight.inst.type && Fight.inst.fighting, 20)
  await game.run(5)
  service.down = true
  service.cut()
  void kind.win()
  await game.run(8)
  expect([game.seen().includes('战果还没送到'), await counted()]).toEqual([true, before])

  const { name } = kv.config
  const kept = storage.get(name)!
  service.down = false
  const reload = async () => {
    const game = await playHome({ service, before: () => void storage.set(name, kept) })
    await game.until(() => view(kind.shows)?.activeInTree, 5)
    return game
  }
  await reload()
  expect(await counted()).toBe(Number(before) + 1)
  const again = await reload() // as if only the answer had been lost
  expect(await counted()).toBe(Number(before) + 1)
  await again.play(() => !view(kind.shows)!.activeInTree, {}, 20)
  expect([again.home.atHome, Fight.inst.fighting, again.log.filter(line => line.startsWith('error'))]).toEqual([
    true,
    true,
    [],
  ])
})
