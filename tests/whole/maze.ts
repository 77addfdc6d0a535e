import { type Component, scene } from '#engine'
import { FightEvents, FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { MazeCellType } from '#game/constants'
import { gb } from '#game/gb'
import { CELL_WIDTH } from '#modes/maze/geometry'
import type { MazeDetail } from '#shared/commands/maze'
import type { Player } from '../../service/Player'
import type { MazeRun } from '../../service/player/maze'
import { playHome } from './home'

type Setting = Parameters<typeof playHome>[0]
type At = [row: number, col: number]

const LONGEST = 180 // s of a fight
const VIEWS: Partial<Record<MazeCellType, string>> = {
  [MazeCellType.Relic]: 'MazeViewRelic',
  [MazeCellType.Shop]: 'MazeViewShop',
  [MazeCellType.SoulRuins]: 'MazeViewSoul',
  [MazeCellType.Spring]: 'MazeViewSpring',
}

/** In the maze, with strong heroes. It goes on by the steps that taps lead to. */
export async function playMaze(setting: Setting = {}, change: (player: Player) => unknown = () => {}) {
  const game = await playHome({ settings: { tester: true }, ...setting })
  if (!setting.service)
    await game.alter(player => {
      const { info } = player
      for (const hero of info.hero.list) hero.level = 20
      info.hero.groups[0] = ['02', '06', '04', '07']
      for (const [pos, pet] of info.pet.pets.slice(0, 3).entries()) Object.assign(pet, { pos, grade: 6 })
      return change(player)
    })
  const fight = Fight.inst
  const maze = gb.mazeLogic
  const panel = () => kv.custom.mazePanel!
  const popup = (name: string): any => kv.ui.popup.find(name)?.get<Component>(name)
  const isFighting = () => gb.mazeApi.isFighting()

  /** Time goes on until the answer is there. */
  const answer = async <T>(asked: Promise<T>): Promise<T> => {
    let is = false
    void asked.then(() => void (is = true))
    await game.until(() => is, 60)
    return asked
  }

  const play = {
    ...game,
    answer,
    popup,
    isFighting,
    async enter(): Promise<void> {
      void game.home.enterMaze()
      await play.settled()
    },
    /** The floor stands, and takes taps. */
    async settled(): Promise<void> {
      const stands = () => fight.fighting && fight.type === FightType.migong && !panel()?.isBlocked
      await game.until(
        () => stands() && !kv.custom.showingLoading && !scene.find('Canvas/Loading/FightLoadingView')?.activeInTree,
        60,
      )
      await game.run(1)
      for (const name of ['RewardResult', 'OpenRewardBox']) popup(name)?.kill()
    },
    open: (): At[] => {
      const row = maze.getCurPos()[0] + 1
      return (maze.getMapData()[row] ?? []).flatMap((cell, col): At[] => (cell.h ? [] : [[row, col]]))
    },
    /** Only those that are full can fire. */
    ultimates(): void {
      for (const hero of fight.players)
        if (hero.attribute.fullEnergy()) kv.event.emit(FightEvents.ON_ULTIMATE, hero.arguments.id!)
    },
    /** Two who heal could go on for ever: nobody waits for that. */
    async fightOn(): Promise<void> {
      for (let seconds = 0; isFighting(); seconds++) {
        if (seconds > LONGEST) {
          fight.logic.resetMaze()
          await play.revive()
          return
        }
        play.ultimates()
        await game.run(1)
      }
    },

    async nextFloor(): Promise<void> {
      const level = maze.getLevel()
      void panel().steps.doNextLevel()
      await game.until(() => maze.getLevel() > level, 20)
      await play.settled()
    },
    /** The player looks around first. */
    async scroll(y: number): Promise<void> {
      panel().floor.node.get(VirtualList)!.scrollToContentOffset({ x: 0, y }, 0)
      await game.run(0.1)
    },
    async tap(at: At): Promise<void> {
      void panel().steps.onClickCell(...at)
      await game.run(0.5)
    },
    /** Goes to a stone without monsters, and does there what can be done. */
    async use([row, col]: At, choice = 0): Promise<void> {
      const { steps } = panel()
      const { type } = maze.getCellData(row, col)
      await play.tap([row, col])
      const view = VIEWS[type]
      if (!view) return play.settled()
      popup(view)?.kill()
      void steps.doSelectCell(row, col)
      await game.run(1)
      popup(view)?.kill()
      if (popup('MazeSelectRelic')) void steps.doSelectRelic(popup('MazeSelectRelic'), choice)
      if (type === MazeCellType.Shop) void steps.doDropShop(row, col)
      if (type === MazeCellType.SoulRuins) void steps.doUseSoulRuins(row, col)
      if (type === MazeCellType.Spring) void steps.doUseSpring(row, col)
      await game.run(1)
      await play.settled()
    },
    /** Puts another into the formation. */
    async exchange(id: string, place: number): Promise<void> {
      const detail = await answer(gb.Protocol.mazeSetFormHero(id, place))
      if (detail) {
        maze.setDetailData(detail)
        gb.mazeApi.refreshHeroForm()
      }
      await play.settled()
    },
    /** The run has always been like this. */
    async endow(change: Partial<MazeRun>): Promise<void> {
      const player = (await game.service.players.find(gb.memory.playerId))!
      Object.assign(player.srv.maze!.runs[0]!, change)
      await game.service.players.store(player)
    },
    async revive(): Promise<void> {
      const revived = await answer(gb.Protocol.mazeDoRevive(true))
      if (!revived) return
      maze.setDetailData(revived.mgtx)
      gb.memory.refresh(revived.info)
      gb.mazeApi.onRevive()
      await game.run(1)
    },

    /** Everything in which service, map and fight differ now. */
    async differences(): Promise<unknown[]> {
      const told = still(await answer(gb.Protocol.mazeGetDetail()))
      const known = still(maze.detailData)
      const [row] = maze.getCurPos()
      const waiting = maze.getMapData().flatMap((cells, at) => {
        const isNear = at > row && maze.inEyesight(at)
        return isNear
          ? cells.flatMap(({ h, m = [] }) => (h ? [] : m.flatMap(({ uid, hpp }) => (hpp > 0 ? uid : []))))
          : []
      })
      const units = [...fight.players, ...fight.enemies].filter(unit => unit.isAlive())
      const astray = units.filter(({ arguments: { info }, x, z }) => {
        const place = maze.fightToMap({ x, y: 0, z })
        const cell = panel().getCellPos(info!['row'], info!['col'])
        return Math.hypot(place.x - cell.x, place.y - cell.y) > 2 * CELL_WIDTH // survivors stay where they fought
      })
      const pairs: [unknown, unknown][] = [
        ...Object.entries(told).map(([field, value]): [unknown, unknown] => [value, known[field as 'pos']]),
        [[], astray.map(({ arguments: { uid } }) => uid)],
        [
          maze.getFormHeroes().map(({ id, hpp, mpp }) => [id, round(hpp), round(Math.min(mpp, fullOf(id)))]),
          heroesOf(fight),
        ],
        [waiting.sort(), fight.enemies.map(({ arguments: { uid } }) => uid).sort()],
      ]
      return pairs.filter(([one, other]) => JSON.stringify(one) !== JSON.stringify(other))
    },
  }
  return play
}

/** What time alone changes doesn't count. */
const still = (detail: MazeDetail | null) => ({ ...detail, jingli: 0, jl_up_t: 0, jl_full: false, pet_status: {} })
/** A relic makes ultimates cheaper. */
const fullOf = (id: string) => Fight.inst.getPlayerByID(id)?.attribute.maxEnergy ?? 0
const round = (value: number) => Math.round(value * 1000) / 1000

function heroesOf(fight: Fight) {
  const { front, back } = fight.config.heroes
  const inOrder = gb.mazeLogic.getFormHeroes().map(({ id }) => fight.getPlayerByID(id))
  if (front.length + back.length !== fight.players.length) return 'others'
  return inOrder.map(hero => {
    const { hp, maxHp, energy } = hero!.attribute
    return [hero!.arguments.id, hero!.isAlive() ? round(hp / maxHp) : 0, round(energy)]
  })
}
