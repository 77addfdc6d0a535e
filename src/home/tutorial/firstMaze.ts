import type { Node } from '#engine'
import { NewbieFlag } from '#game/constants'
import { gb } from '#game/gb'
import { guide } from './guide'

// The maze takes these away itself, once the player has done what they ask.

export interface Maze {
  node: Node
  getMazeCell(row: number, column: number): { node: Node } | null | undefined
  setNewbieHide(isHidden: boolean): void
  onClickSelectHero(): unknown
}

/** Of the first row, whose other stones go when one is chosen. */
const openColumn = () => gb.mazeLogic.getMapData()[1]!.findIndex(({ h }) => !h)

export const firstStep = guide<[Maze]>({
  // its stone can't be tapped by heroes who have left it behind
  isDue: () => !gb.NewbieHelper.withNewbieFlag(NewbieFlag.MG_ENTER) && !gb.mazeLogic.getCurPos()[0],
  at: maze => maze.getMazeCell(1, openColumn())?.node,
  text: 'newbie_text_mg_1',
  above: 300,
  begins(maze) {
    maze.setNewbieHide(true)
    gb.HomeNewbie.instance.mgHideEnter = true
  },
  more: { noMask: true, noCover: true },
})

export const firstLoss = guide<[Maze]>({
  isDue: () => !gb.NewbieHelper.withNewbieFlag(NewbieFlag.MG_DIE),
  at: maze => maze.node.find('Bottom/Right/Container/Hero'),
  text: 'newbie_text_mg_2',
  above: 210,
  begins: () => void (gb.HomeNewbie.instance.mgHideDie = true),
  tapped: maze => maze.onClickSelectHero(),
})
