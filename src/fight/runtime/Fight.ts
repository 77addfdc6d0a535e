import type { Node } from '#engine'
import type { FightCamera } from '#fight/effects/FightCamera'
import { type FightMode, modeOf } from '#fight/modes/FightMode'
import type { FightLogic } from '#fight/setup/FightLogic'
import { kv } from '#framework/kv'
import { single } from '#game/singles'
import type { RewardEntry } from '#shared/reward'
import { setFight } from './current'
import { Entity } from './Entity'
import type { NetSyncEntity } from './entity/NetSyncEntity'
import type { EntityKey } from './entityKeys'
import { Command, Events, FightType } from './enums'
import { FightPresent } from './field/FightPresent'
import * as beginning from './flow/begin'
import * as ending from './flow/end'
import * as hints from './flow/hints'
import { NetSync, type TurnHandler, type TurnInfo } from './NetSync'
import { Rosters } from './Rosters'
import * as rewards from './rewards'
import { Scope } from './scope'
import type { EntityArgs, FightSetup, FightTimeEvent, FightView } from './types'

declare module '#framework/kv' {
  interface Custom {
    fight: Fight
  }
}

const TAP_REACH = Math.SQRT2 // m
const FOR_EVER = Number.MAX_SAFE_INTEGER
const heartbeat: TurnInfo = { cmds: [{ type: Command.Heartbeat }] }

/**
 * The driver of all fights, one after another. It moves rules, field, view and entities once a frame, and offers what
 * all of them ask for: pause, speed, spawning, rewards, targets.
 */
export class Fight extends Rosters implements TurnHandler {
  static get inst(): Fight {
    return single(Fight)
  }

  config!: FightSetup
  logic!: FightLogic
  presentation = new FightPresent()
  view: FightView | null = null // the idle fight has none
  camera!: FightCamera
  loadedBg = '' // path of the background picture
  scope = new Scope()

  fighting = false
  pausing = false
  pausingTime = 0 // s left
  speed = 1
  elapseTime = 0 // s of this level
  timeEvents: FightTimeEvent[] = []
  isBoss = false
  _recentlyTurnFrame = -1
  private _type = FightType.barrier
  private _mode: FightMode | null = null

  // seconds that a walk takes
  introTime = 2
  outroTime = 5
  eventTime = 2

  // coins and experience times a factor: the service checks them against the plain totals
  dynamic1 = 0
  dynamic2 = 0

  usingHero: string[] = []
  loadedTime = 0 // ms
  disableHeroes: string[] = []

  debugGrid = false
  debugZone = false
  debugHero = false
  debugStopEnemy = false
  debugNoDamage = false
  disableAtkAudio = false
  disableRelicAudio = false
  disableUltimateAudio = false

  constructor() {
    super()
    setFight(this)
    kv.event.on(kv.event.PERFORMANCE_CHANGED, this.onPerformanceChanged, this)
  }

  get type(): FightType {
    return this._type
  }
  set type(type: FightType) {
    this._type = type
    this._mode = null
  }
  get mode(): FightMode {
    return (this._mode ??= modeOf(this._type))
  }

  /** One frame of the screen, in seconds. */
  update(dt: number): void {
    if (!this.fighting) return
    if (this.pausing) {
      this.pausingTime -= dt
      if (this.pausingTime <= 0) this.goOn()
      return
    }
    const { scope } = this
    const sync = NetSync.inst
    const frame = sync.getCurrentFrame()
    if (sync.isTurnFrame(frame) && frame !== this._recentlyTurnFrame) {
      this._recentlyTurnFrame = frame
      this.logic.update()
      if (scope.over) return
      this.presentation.update()
      this.view?.onUpdate()
      sync.onTurnInfo(heartbeat)
    }
    sync.onUpdate(dt)
    if (scope.over) return
    this.elapseTime += dt
    this.runTimeEvents()
  }

  /** From the last one back: an action may add others, whose time comes in a later frame. */
  private runTimeEvents(): void {
    const events = this.timeEvents
    for (let i = events.length - 1; i >= 0 && events === this.timeEvents; i--) {
      const event = events[i]!
      if (event.executed || event.time >= this.elapseTime) continue
      event.executed = true
      event.action()
    }
  }
  addTimeEvent(seconds: number, action: () => void): void {
    this.timeEvents.push({ time: this.elapseTime + seconds, action, executed: false })
  }

  // ── from the first level to the result ──

  init(setup: FightSetup, view: FightView | null = null, background = ''): void {
    beginning.init(this, setup, view, background)
  }
  begin(): void {
    beginning.begin(this)
  }
  initHomeFight(setup: FightSetup): void {
    this.init(setup)
  }
  beginHomeFight(): void {
    this.begin()
  }
  isLastLevel(): boolean {
    const { level, levels } = this.config.chapter
    return level === levels.length - 1
  }
  nextLevel(): Promise<void> {
    return beginning.nextLevel(this)
  }
  /** Ends when the level runs, or when it can't. */
  loadNextWarpath(): Promise<void> {
    return beginning.loadNextWarpath(this)
  }
  /** Resolves when the fight is settled. Nothing happens when none runs. */
  end(win = false, clear = true, settle = true, killedByDragon = false): Promise<void> {
    return ending.end(this, win, clear, settle, killedByDragon)
  }
  endLocaly(): Promise<void> {
    return this.end()
  }
  /** `result` is the view that the player leaves; `told` goes to the home screen. */
  returnHome(result?: { hide(): unknown }, ...told: unknown[]): Promise<void> {
    return ending.returnHome(this, result, ...told)
  }
  endForDingHao(): void {
    ending.endForDingHao(this)
  }
  clear(): void {
    ending.clear(this)
  }
  startSecondHeroCounter(): void {
    hints.startSecondHeroCounter(this)
  }
  startUpgradeHeroCounter(): void {
    hints.startUpgradeHeroCounter(this)
  }

  // ── pause and speed ──

  pause(): void {
    this.view?.clearDrag() // a card dropped under a popup would let the fight go on
    this.pauseForTime(FOR_EVER)
    kv.log('暂停')
  }
  /** By a popup or a guide, which lets it go on. No shorter pause ends this one. */
  get isStopped(): boolean {
    return this.pausing && this.pausingTime > FOR_EVER / 2
  }
  pauseForTime(seconds: number): void {
    if (!this.isStopped) this.pausingTime = seconds
    this.pausing = true
    NetSync.inst.tell(entity => entity.onPause())
    kv.event.emit(Events.onPause)
  }
  resume(): void {
    this.goOn()
    kv.log('恢复')
  }
  private goOn(): void {
    this.pausing = false
    this.pausingTime = 0
    NetSync.inst.tell(entity => entity.onResume())
    kv.event.emit(Events.onResume)
  }

  changeSpeed(factor: number): void {
    const old = this.speed
    this.speed = factor
    NetSync.inst.tell(entity => entity.onSpeedChanged(old, factor))
    this.view?.onSpeedChanged()
    kv.event.emit(Events.onSpeedChanged, { origin: old, target: factor })
    this.config.speedUp.speed = factor
    this.mode.reportSpeed?.(factor > 1)
  }
  activeSpeedUp(factor: number): void {
    this.config.speedUp.active = true
    this.changeSpeed(factor)
  }

  // ── who fights ──

  spawnEntity<T extends NetSyncEntity>(key: EntityKey, args: EntityArgs): T {
    const entity = Entity.get(key)
    args.entityName = key
    NetSync.inst.addEntity(entity, args)
    return entity as T
  }
  insertTreeNode(_entity: NetSyncEntity): void {}

  onLevelBegun(): void {
    NetSync.inst.onLevelBegun()
  }
  onLevelFinished(): void {
    this.timeEvents = []
    NetSync.inst.onLevelFinished()
  }

  // ── what it yields ──

  addCoin(amount: number): void {
    rewards.addCoin(this, amount)
  }
  addExp(amount: number): void {
    rewards.addExp(this, amount)
  }
  addItem(reward: RewardEntry): void {
    this.config.items.push(reward)
  }
  /** A coin has reached the lord. */
  collectCoin(): void {
    this.view?.onCoinChanged()
  }

  // ── camera and field ──

  /** A tap on the ground outlines the fighter that stands there, for whoever builds them. */
  clickEntity(touch: { x: number; y: number }): void {
    if (!this.fighting || kv.main.isProduction()) return
    const { x, z } = kv.util.screenToWorld(touch, this.camera.camera)
    const fighters = [...this.players, ...this.enemies].filter(fighter => fighter.isAlive())
    this.getClosestTarget({ x, y: 0, z }, TAP_REACH, [], fighters)?.toggleArea()
  }

  setCameraTarget(node: Node): void {
    this.camera.setTarget(node)
  }
  cameraMoved(): void {
    this.view?.moveBg()
    this.presentation.cameraMove()
  }
  onPerformanceChanged(): void {
    if (!this.fighting) return
    this.presentation.onPerformanceChanged()
    NetSync.inst.tell(entity => entity.onPerformanceChanged())
  }

  // projectiles and areas test their hits themselves
  onPreTurnFrame(): void {}
  onTurnFrame(): void {}
  onLateTurnFrame(): void {}
  onLogicFrame(): void {}
}
