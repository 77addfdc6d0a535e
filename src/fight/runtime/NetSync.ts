import { failed } from '#engine'
import { kv } from '#framework/kv'
import { single } from '#game/singles'
import { FRAME, FRAMES_PER_TURN, TURN } from './clocks'
import { Entity } from './Entity'
import type { NetSyncEntity } from './entity/NetSyncEntity'
import type { Command } from './enums'
import type { EntityArgs } from './types'

export type Commands = { type: Command }[]
export interface TurnInfo {
  cmds: Commands
}

/** Whose hooks open each pass. */
export interface TurnHandler {
  onPreTurnFrame(cmds: Commands): void
  onTurnFrame(cmds: Commands): void
  onLateTurnFrame(): void
  onLogicFrame(): void
}

type Hook = (entity: NetSyncEntity, dt: number) => void
const render: Hook = (entity, dt) => entity.onRenderFrame(dt)
const logic: Hook = entity => entity.onLogicFrame()
const early: Hook = entity => entity.onPreTurnFrame()
const turn: Hook = entity => entity.onTurnFrame()
const late: Hook = entity => entity.onLateTurnFrame()

/**
 * The steady beat of a fight, and all entities that move by it. Frames of any length become logic frames of 22 ms, and
 * three of these a turn. A slow machine plays a slower fight, never another one.
 */
export class NetSync {
  static get inst(): NetSync {
    return single(NetSync)
  }

  private _started = false
  private _frame = 0
  private _beginTime = 0 // ms of all frames since the beginning
  private _turnInfos: TurnInfo[] = []
  private _turnFrameHandler!: TurnHandler
  private _incrUniqId = 0 // never starts again
  private _fights = 0
  private readonly _entities: NetSyncEntity[] = []
  private readonly _entityMap = new Map<string, NetSyncEntity>()
  // who takes part in the running pass: meanwhile entities come and go
  private readonly _inTurn: NetSyncEntity[] = []
  private readonly _inFrame: NetSyncEntity[] = []
  private readonly _failing = new WeakSet<NetSyncEntity>()

  begin(handler: TurnHandler): void {
    this._turnInfos = []
    this._beginTime = 0
    this._frame = 0
    this._turnFrameHandler = handler
    this._started = true
    this._fights++
    kv.log('on sync begin')
  }

  end(): void {
    this._started = false
    this.clear()
  }

  /** Removes everybody at once; visuals find their own way back. */
  clear(): void {
    this.tell(entity => {
      void entity.kill()
      this.removeEntity(entity)
    })
    for (const list of [this._entities, this._inTurn, this._inFrame]) list.length = 0
    this._entityMap.clear()
  }

  onTurnInfo(info: TurnInfo): void {
    this._turnInfos.push(info)
  }

  /** A frame of the screen, in seconds. At most one step runs in it. */
  onUpdate(dt: number): void {
    if (!this._started) return
    this._beginTime += Math.round(dt * 1000)
    this.pass(copy(this._entities, this._inFrame), render, dt)
    if (this._started && this._beginTime - this._frame * FRAME >= FRAME) this.step()
  }

  private step(): void {
    const fight = this._fights
    const info = this.isTurnFrame(this._frame) && this._turnInfos.shift()
    if (info) this.turn(info.cmds, fight)
    if (!this.goesOn(fight)) return
    this._turnFrameHandler.onLogicFrame()
    this.pass(copy(this._entities, this._inFrame), logic)
    if (this.goesOn(fight)) this._frame++
  }

  /** A hit may end the fight, and the next one may have begun already. */
  private goesOn(fight: number): boolean {
    return this._started && this._fights === fight
  }

  private turn(cmds: Commands, fight: number): void {
    const handler = this._turnFrameHandler
    const entities = copy(this._entities, this._inTurn)
    handler.onPreTurnFrame(cmds)
    this.pass(entities, early)
    if (!this.goesOn(fight)) return
    handler.onTurnFrame(cmds)
    this.pass(entities, turn)
    if (!this.goesOn(fight)) return
    handler.onLateTurnFrame()
    this.pass(entities, late)
  }

  /** Whoever fails in a hook stops nobody else, and is reported once. */
  private pass(entities: readonly NetSyncEntity[], hook: Hook, dt = 0): void {
    for (let i = 0; i < entities.length; i++) {
      const entity = entities[i]!
      if (this._entityMap.get(entity.entityId) !== entity) continue
      try {
        hook(entity, dt)
      } catch (error) {
        if (!this._failing.has(entity)) failed(error)
        this._failing.add(entity)
      }
    }
  }

  /** Calls it for everybody who is there now and still is when their turn comes. */
  tell(hook: (entity: NetSyncEntity) => void): void {
    this.pass([...this._entities], hook)
  }
  onLevelBegun(): void {
    this.tell(entity => entity.onLevelBegun())
  }
  onLevelFinished(): void {
    this.tell(entity => entity.onLevelFinished())
  }

  addEntity(entity: NetSyncEntity, args: EntityArgs): void {
    entity.entityId = String(this._incrUniqId++)
    this._entities.push(entity)
    this._entityMap.set(entity.entityId, entity)
    entity.onEntityCreate(args)
    entity.onPostEntityCreate()
  }

  /** A second time does nothing. */
  removeEntity(entity: NetSyncEntity): void {
    this._entityMap.delete(entity.entityId)
    const at = this._entities.lastIndexOf(entity)
    if (at < 0) return
    this._entities.splice(at, 1)
    entity.onEntityRemove()
    Entity.put(entity.name, entity)
  }

  getEntities(): readonly NetSyncEntity[] {
    return this._entities
  }
  getEntitiy(id: string): NetSyncEntity | null {
    return this._entityMap.get(id) ?? null
  }
  isValid(id: string): boolean {
    return this._entityMap.has(id)
  }
  getFramePerTurn(): number {
    return FRAMES_PER_TURN
  }
  getFrameInterval(): number {
    return FRAME
  }
  getTurnFrameInterval(): number {
    return TURN
  }
  getCurrentTimeInMS(): number {
    return this._frame * FRAME
  }
  getCurrentFrame(): number {
    return this._frame
  }
  isTurnFrame(frame: number): boolean {
    return frame % FRAMES_PER_TURN === 0
  }
}

function copy<T>(from: readonly T[], to: T[]): T[] {
  to.length = from.length
  for (let i = 0; i < from.length; i++) to[i] = from[i]!
  return to
}
