import { expect, test } from 'vitest'
import { Fight } from '#fight/runtime/Fight'
import { MazeCellType } from '#game/constants'
import { gb } from '#game/gb'
import { playMaze } from './maze'

const guarded = [MazeCellType.Monster, MazeCellType.EliteMonster, MazeCellType.Boss]

/** From 0 to below 1. */
function chanceOf(seed: number) {
  let state = seed
  return () => (state = (state * 48271) % 2147483647) / 2147483647
}

test.each([7, 11])(
  'ten floors by chance %i: service, map and fight agree after each step',
  { timeout: 300_000 },
  async seed => {
    const game = await playMaze({ random: chanceOf(seed) })
    await game.enter()
    const random = chanceOf(seed)
    const maze = gb.mazeLogic!
    while (maze.getLevel() <= 10) {
      await game.service.players.find(gb.memory.playerId).then(player => {
        Object.assign(player!.srv.maze!.runs[0]!, { energy: 50, revives: 3 })
        return game.service.players.store(player!)
      })
      const open = game.open()
      if (!open.length) {
        await game.nextFloor()
        continue
      }
      const at = open[Math.floor(random() * open.length)]!
      if (guarded.includes(maze.getCellData(...at).type)) {
        await game.tap(at)
        if (game.popup('MazeRevive')) {
          game.popup('MazeRevive').kill()
          await game.revive()
        } else if (random() < 0.2) {
          game.ultimates()
          await game.run(2 * random())
          if (game.isFighting()) Fight.inst.logic.resetMaze() // the player leaves it
        } else {
          // the answer to the result gets lost
          if (random() < 0.2)
            game.service.meddle = command => {
              if (command !== 'maze_end_fight') return undefined
              game.service.meddle = undefined
              queueMicrotask(game.service.cut)
              return undefined
            }
          await game.fightOn()
        }
        await game.settled()
      } else await game.use(at, Math.floor(3 * random()))
      if (game.popup('MazeKeyBox')) {
        game.popup('MazeKeyBox').kill()
        maze.setDetailData((await gb.Protocol.mazeResetBox())!.mgtx)
      }
      expect(await game.differences(), `${maze.getLevel()}: ${at}`).toEqual([])
    }
  },
)
