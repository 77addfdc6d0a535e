export enum MazeCellType {
  Empty = 0,
  Monster = 1,
  EliteMonster = 2,
  Boss = 3,
  Jingli = 4,
  Relic = 5,
  Key = 6,
  Shop = 7,
  SoulRuins = 8,
  Spring = 9,
}

export enum MazeCellState {
  NotDo = 0,
  Doing = 1,
  Done = 2,
}

export enum MazeIconId {
  Boss = 1,
  Jingli = 2,
  Key = 3,
  Shop = 4,
  Relic = 5,
  SoulRuins = 6,
  Spring = 7,
  Eddy = 8,
}

/** What the popup of a cell is for. */
export enum MazeViewType {
  Info = 1,
  GoTo = 2,
  Use = 3,
}

/** What the answer to a tap on a cell asks for. */
export enum MazeAction {
  Reset = 0,
  Nothing = 1,
  ViewInfo = 2,
  ViewGoTo = 3,
  ViewUse = 4,
  BeginFight = 5,
  CellReward = 6,
  NextLevel = 7,
  Revive = 8,
}

/** What happens to a cell; the third part of each change in an answer. */
export enum MazeChangeKind {
  EnterEyesight = 1,
  Bright = 2,
  DelChoice = 3,
  ShowEddy = 4,
  Hide = 5,
  Selected = 6,
}
