import type { Vec3 } from '#engine'
import type { _Effect } from '#fight/effects/_Effect'
import { MazeCellState, MazeCellType } from '#game/constants'
import { gb } from '#game/gb'
import type { MazeCell, MazeMonster, MazeUnitSync } from '#shared/commands/maze'

export class CellData {
  constructor(private readonly cell: MazeCell) {}

  get state(): MazeCellState {
    return this.cell.s
  }
  get type(): MazeCellType {
    return this.cell.c
  }
  get hide(): boolean {
    return !!this.cell.h
  }
  get gray(): boolean {
    return !!this.cell.g
  }
  /** It carries the arrow. */
  get choice(): boolean {
    return !!this.cell.ch
  }
  get monsters(): MazeMonster[] {
    return this.cell.m ?? []
  }
  /** Monsters that wait stand within a fence; a boss needs none. */
  hasFence(): boolean {
    const { hide, state, type, monsters } = this
    const isFenced = type === MazeCellType.Monster || type === MazeCellType.EliteMonster
    return !hide && state === MazeCellState.NotDo && isFenced && monsters.length > 0
  }
}

export enum UnitType {
  Hero = 0,
  Monster = 1,
  Elite = 2,
  Boss = 3,
}

/** A hero or monster of the maze, as map and fight share it. */
export class ModelInfo {
  uid = ''
  type = UnitType.Hero
  id = ''
  gray = false
  level = 1
  ratio = 1 // of a monster's attributes
  skin = 0
  hpp = 0 // share of its life
  mpp = 0 // energy
  row = 0
  col = 0
  rot = 0 // degrees
  soulStatus: Record<string, unknown> = {}
  uiPos: Vec3 = { x: 0, y: 0, z: 0 } // on the map
  summon = false

  constructor(known: Partial<ModelInfo> = {}) {
    Object.assign(this, known)
  }

  /** Where the fight has left it. */
  set worldPos(place: Vec3) {
    this.uiPos = gb.mazeLogic.fightToMap(place)
  }
  getWorldPosInFight(): Vec3 {
    return gb.mazeLogic.mapToFight(this.uiPos)
  }

  isDead(): boolean {
    return this.hpp <= 0
  }
  isHero(): boolean {
    return this.type === UnitType.Hero
  }
  isBoss(): boolean {
    return this.type === UnitType.Boss
  }
  getAttrRatio(): number {
    return this.ratio * gb.Database.hero_level.getAccGrow(this.level)
  }

  /** As the service wants to know it. Only a monster that lives keeps its place. */
  makeSyncData(): MazeUnitSync {
    const { uid, type, id, row, col, hpp, mpp, summon, ratio, soulStatus, rot } = this
    const { x, y, z } = this.uiPos
    const place = this.isHero() || this.isDead() ? {} : { pos: [x, y, z] as [number, number, number], rot }
    return { uid, type, id, row, col, hpp, mpp, summon, ratio, soulStatus, ...place }
  }
}

/** The mark on the ground around monsters that wait. */
export class FenceInfo {
  row = 0
  col = 0
  gray = false
  type: UnitType.Monster | UnitType.Elite = UnitType.Monster
  effect: _Effect | null = null // once it is there
  uiPos: Vec3 = { x: 0, y: 0, z: 0 }

  constructor(known: Partial<FenceInfo> = {}) {
    Object.assign(this, known)
  }

  getWorldPosInFight(): Vec3 {
    return gb.mazeLogic.mapToFight(this.uiPos)
  }
  updateNodePos(): void {
    const node = this.effect?.node
    if (node?.isValid) node.pos = this.getWorldPosInFight()
  }
}

/** How the fight in one cell has ended. */
export interface FightResult {
  win: boolean
  payload: string
}
