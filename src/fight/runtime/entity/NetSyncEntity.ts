/*
 * Holds the state of one participant in a fight and gives it one set of methods, whatever kind it
 * is. The scheduler calls the frame hooks, and most longer bodies are functions in sibling modules
 * that take the entity as their first argument and work on its public fields. Logic and looks are
 * kept apart: an entity can be dead while its node still shows, and it can exist with no node at
 * all. What only some kinds need is an empty method here, so callers can address any entity
 * without asking for its kind.
 */
import type { Node, Vec3 } from '#engine'
import type { Weapon } from '#fight/effects/Weapon'
import type { Hud } from '#fight/ui/marks/Hud'
import type { Attribute } from '../combat/Attribute'
import type { Buff } from '../combat/Buff'
import type { Collider } from '../combat/collision'
import type { Damage, Drag, HitParam } from '../combat/hits'
import type { Shield, ShieldUpdate } from '../combat/Shield'
import type { SoulSkill } from '../combat/souls'
import {
  BuffType,
  type DamageTextType,
  type DamageType,
  EntityType,
  PosType,
  RelicPropertyType,
  TargetType,
} from '../enums'
import type { EntityArgs } from '../types'
import * as birth from './birth'
import * as motion from './motion'
import * as visual from './visual'
import * as words from './words'

/** An effect that plays on an entity, whatever component plays it. */
export interface RunningEffect {
  /**
   * Any object with these members will do; nobody has to inherit from a common class.
   */
  readonly node: Node
  recycle(delay?: number): void
  /** Lets it fade first. */
  stopAndRecycle(): void
}

/**
 * The types for which `isEntity` is true. What flies or lies on the ground is not among them,
 * though it is a NetSyncEntity as well.
 */
const FIGHTERS = new Set([
  EntityType.Enemy,
  EntityType.EnemyClone,
  EntityType.Player,
  EntityType.PlayerClone,
  EntityType.PlayerPet,
  EntityType.EnemyPet,
])

/**
 * Everything that takes part in a fight: heroes, monsters, pets, what flies, what lies on the ground.
 * A plain object that the scheduler moves turn by turn; its visual follows. Subclasses override what they need,
 * the long bodies stand in the modules beside this file.
 */
export class NetSyncEntity {
  name = '' // registry key
  entityId = ''
  /**
   * What the entity was made from. It is not read-only: `revive` writes `alive` into it, and
   * `getOriginRadius` reads the unscaled size from it.
   */
  arguments: EntityArgs = {}
  type = EntityType.None
  posType = PosType.None
  targetType = TargetType.Ground
  attackType: TargetType[] = []

  // place, metres and degrees
  x = 0
  /**
   * Height of the place itself; `airHeight` comes on top of it in `getCenter` and `getHeadPos`,
   * while `getFoot` ignores both.
   */
  y = 0
  z = 0
  angle = 0
  /**
   * The initialiser runs for each new entity, so no two of them share one of these place objects.
   */
  preferPos: Vec3 = { x: 0, y: 0, z: 0 }
  lastFramePos: Vec3 = { x: 0, y: 0, z: 0 }

  // body
  radius = 0.5
  bodyScale = 1
  height = 0
  airHeight = 0
  preferAirY = 1
  airY = 0
  /**
   * May be null, so whoever tests for hits has to allow for an entity without shapes.
   */
  collider: Collider | null = null

  // reach, metres
  attackRange = 0
  detectRange = 0
  attackAoe = 0
  bulletSpeed = 0

  // motion, metres per millisecond; a push in metres per turn
  originSpeed = 0
  speed = 0
  force = 0
  attenuation = 0
  forceAngle = 0
  attenuationSpeed = 2
  drags: Drag[] = []
  delta: Vec3 = { x: 0, y: 0, z: 0 }
  turnFrame = 0
  logicFrame = 0
  renderFrame = 0
  lastContacts: NetSyncEntity[] = []
  newContacts: NetSyncEntity[] = []

  // status; revive times on the fight's clock
  invincible = false
  /**
   * A switch apart from the buffs: when false the entity cannot act, even if it is neither frozen
   * nor stunned.
   */
  behavior = true
  immuneControl = false
  /**
   * The one flag behind `isAlive`. `killLogic` sets it and `revive` clears it; hit points are not
   * looked at.
   */
  destroyed = false
  waitingAutoRevive = false
  autoReviveTime = 0
  autoReviveEndTime = 0
  immuneForce = false
  immuneDrag = false
  immuneSlow = false
  immuneFreeze = false
  immuneStun = false

  // combat
  target: NetSyncEntity | null = null
  /**
   * Declared without a value: until something assigns it, it is undefined despite its type, and
   * reading through it throws.
   */
  attribute!: Attribute
  actEnergy = 0
  hitsToDie = 0
  clones: NetSyncEntity[] = []

  // buffs and shields
  buffs = birth.NO_BUFFS // fighters get lists of their own
  /**
   * One effect for each type, however many buffs of that type are in the list.
   */
  buffEffects = new Map<BuffType, RunningEffect>()
  buffList: BuffType[] = []
  maxHeadBuff = 10
  /**
   * The same value stands in every new entity. Assign a new one before changing it, or the change
   * shows up everywhere.
   */
  buffAreas = birth.NO_AREAS
  shields: Shield[] = []
  shieldName = ''
  shieldEffect: RunningEffect | null = null

  soul = ''
  soulSkills: SoulSkill[] = [] // those that it has opened
  soulStatus: Record<string, any> = {}
  petStatus: Record<string, any> = {}

  // looks
  visual: Node | null = null
  renderers: visual.Renderer[] = []
  weapons: Weapon[] = []
  hud: Hud | null = null
  hpAnchor: Node | null = null
  effects = new Map<string, RunningEffect>()
  polygon: Node | null = null
  visualOriginPos: Vec3 = { x: 0, y: 0, z: 0 }
  visualOriginAngle = 0
  visualEndAngle = 0
  deltaAngle = 0
  underHitting = false
  /**
   * Whatever can be stopped fits here, so the field is not tied to one tween class.
   */
  underHitTween: { stop(): void } | null = null
  underHitForce = 0.1
  hitForce = 1
  deadParam: HitParam | null = null
  deadTween: { stop(): void } | null = null
  deadShadowShowTime = 0.667 // s
  chargeEffect: RunningEffect | null = null
  airShadownSize = 0.75 // spelt so everywhere

  // birth and death
  onEntityCreate(args: EntityArgs): void {
    // The pattern for most methods below: the body is a plain function, and the method stays so
    // that subclasses can override it and call `super`.
    birth.onEntityCreate(this, args)
  }
  onPostEntityCreate(): void {}
  /** Runs first. A new entity is as it should begin; subclasses put their own counters back. */
  reset(): void {}
  /**
   * Puts back just these three flags. The other `immune…` flags, `destroyed` and the waiting for a
   * revival keep their values.
   */
  resetStatus(): void {
    this.invincible = false
    this.immuneControl = false
    this.behavior = true
  }
  interpretArgs(): void {
    birth.interpretArgs(this)
  }
  initCollider(): void {
    birth.initCollider(this)
  }
  updateCollider(): void {
    birth.updateCollider(this)
  }
  /**
   * The promise lets a caller wait for the end; `onDead` starts it and does not wait.
   */
  kill(force = false): Promise<void> {
    return birth.kill(this, force)
  }
  killLogic(hideVisual = false): void {
    // Takes effect at once: from here on `isAlive` is false. The node stays, hidden only on
    // request, so that `revive` can show it again. A second call changes nothing more.
    this.destroyed = true
    if (hideVisual && this.visual) this.visual.active = false
  }
  revive(): void {
    // Undoes `killLogic` and no more: hit points, buffs and place are left for the caller to set.
    this.destroyed = false
    this.arguments.alive = true
    this.showVisual()
  }
  onEntityRemove(): void {}

  // state
  isEntity(): boolean {
    return FIGHTERS.has(this.type)
  }
  isAlive(): boolean {
    return !this.destroyed
  }
  canBehavior(): boolean {
    // `behavior` comes first, so the buff lists are not read when it is already false.
    return this.behavior && !this.isFreeze() && !this.isStun()
  }
  isFreeze(): boolean {
    // Relies on a list for this type being in the map, even an empty one. If the entry were
    // missing, the call would throw instead of answering no. The same goes for stun and slow.
    return this.buffs.get(BuffType.Freeze)!.length > 0
  }
  isStun(): boolean {
    return this.buffs.get(BuffType.Stun)!.length > 0
  }
  isSlow(): boolean {
    return this.buffs.get(BuffType.Slow)!.length > 0
  }
  isInvincible(): boolean {
    return this.invincible
  }
  isImmuneControl(): boolean {
    return this.immuneControl
  }
  isWaitingAutoRevive(): boolean {
    return this.waitingAutoRevive
  }
  /**
   * On the ground straight below, whatever `y` and `airHeight` say. Each call makes a new object,
   * so changing it does not move the entity.
   */
  getFoot(): Vec3 {
    return { x: this.x, y: 0, z: this.z }
  }
  /**
   * With `y` 0, `airHeight` 1 and `height` 2 the centre is at 2 and the head at 3.
   */
  getCenter(): Vec3 {
    return { x: this.x, y: this.y + this.airHeight + this.height / 2, z: this.z }
  }
  getHeadPos(): Vec3 {
    return { x: this.x, y: this.y + this.airHeight + this.height, z: this.z }
  }
  /**
   * From the arguments, not from `radius` and `bodyScale`, so growing during the fight does not
   * change it: 0.4 at scale 1.5 gives 0.6. Only missing values are replaced; a radius of 0 stays
   * 0.
   */
  getOriginRadius(): number {
    return (this.arguments.radius ?? 0.5) * (this.arguments.scale ?? 1)
  }
  calculateHeight(): number {
    return birth.calculateHeight(this)
  }
  calculateAirHeight(): number {
    return birth.calculateAirHeight(this)
  }
  updateLastFramePos(): void {
    birth.updateLastFramePos(this)
  }

  // the scheduler's hooks
  onPreTurnFrame(): void {
    // An override that leaves out `super` also drops what the motion module does at this step. The
    // same holds for the next three hooks and for `onRenderFrame`.
    motion.onPreTurnFrame(this)
  }
  onTurnFrame(): void {
    motion.onTurnFrame(this)
  }
  onLateTurnFrame(): void {
    motion.onLateTurnFrame(this)
  }
  onLogicFrame(): void {
    motion.onLogicFrame(this)
  }
  onRenderFrame(dt: number): void {
    visual.onRenderFrame(this, dt)
  }
  /**
   * From here to `onResume` the base has nothing to do, so an override need not call `super`.
   */
  onLevelBegun(): void {}
  onLevelFinished(): void {}
  onPerformanceChanged(): void {}
  onSpeedChanged(old = 1, now = 1): void {}
  onPause(): void {}
  onResume(): void {}

  // motion
  movement(): void {
    motion.movement(this)
  }
  calculateMoveDelta(): void {
    motion.calculateMoveDelta(this)
  }
  calculateForce(): void {
    motion.calculateForce(this)
  }
  calculateDrags(): void {
    motion.calculateDrags(this)
  }
  calculateRotateDelta(): void {
    motion.calculateRotateDelta(this)
  }
  attenuationForce(): void {
    motion.attenuationForce(this)
  }
  /**
   * Callers that give just an amount and an angle push for two turns and do not override.
   */
  addForce(amount: number, angle: number, turns = 2, override = false): void {
    motion.addForce(this, amount, angle, turns, override)
  }
  getForce(amount: number): void {
    motion.getForce(this, amount)
  }
  addDrag(drag: Drag): void {
    motion.addDrag(this, drag)
  }
  removeDrag(drag: Drag): void {
    motion.removeDrag(this, drag)
  }
  alignPosition(): void {
    motion.alignPosition(this)
  }
  /**
   * Does nothing in the base, unlike `alignPosition`, which always passes on to the motion module.
   */
  tryAlignPosition(): void {}
  checkVisualInCamera(): void {}
  updateMazeEntityPosition(pos: Vec3): void {
    motion.updateMazeEntityPosition(this, pos)
  }
  backToPreferPos(): void {
    motion.backToPreferPos(this)
  }
  doLogicFrame(): void {
    motion.doLogicFrame(this)
  }
  updateVisualAngle(angle: number): void {
    motion.updateVisualAngle(this, angle)
  }
  onContact(other: NetSyncEntity): void {
    motion.onContact(this, other)
  }
  /**
   * These three are empty hooks for subclasses, while `onContact` has a body in the motion module.
   */
  onCollisionEnter(other: NetSyncEntity): void {}
  onCollisionStay(other: NetSyncEntity): void {}
  onCollisionExit(other: NetSyncEntity): void {}

  // looks
  createVisual(show = false, callback?: () => void): void {
    // Hidden unless `show` is given.
    visual.createVisual(this, show, callback)
  }
  cacheUniforms(): void {
    visual.cacheUniforms(this)
  }
  getWeapons(): Node[] {
    return visual.getWeapons(this)
  }
  onVisualCreated(): void {}
  doRenderFrame(dt: number): void {
    visual.doRenderFrame(this, dt)
  }
  showVisual(): void {
    // Without a node the wish is not noted anywhere here; a node made later does not learn of it.
    if (this.visual) this.visual.active = true
  }
  killVisual(): Promise<void> {
    return visual.killVisual(this)
  }
  /**
   * An override may finish at once or return a promise, so a caller that needs it done has to
   * await the result.
   */
  visualCleanup(): void | Promise<void> {}
  setUniform(name: string, value: number | string | number[]): void {
    visual.setUniform(this, name, value)
  }
  refreshMaterial(): void {
    visual.refreshMaterial(this)
  }
  normalMaterial(): void {
    visual.normalMaterial(this)
  }
  hitEffect(): void {
    visual.hitEffect(this)
  }
  resetHitEffect(): void {
    visual.resetHitEffect(this)
  }
  becomeGod(): void {
    visual.becomeGod(this)
  }
  /**
   * Empty in the base, though `becomeGod` has a body: what needs undoing is up to the subclass.
   */
  removeGod(): void {}
  updateRelicEffect(): void {}
  updateRelicEffectSize(): void {}
  addEffect(key: string, effect: RunningEffect): void {
    visual.addEffect(this, key, effect)
  }
  recycleEffects(keepRelic = false): void {
    visual.recycleEffects(this, keepRelic)
  }
  recycleOneEffect(key: string, delay = 0): void {
    visual.recycleOneEffect(this, key, delay)
  }
  recycleHud(): void {
    visual.recycleHud(this)
  }
  showDamageText(
    text: string,
    type: DamageTextType,
    delay = 0,
    buff = BuffType.None,
    relic = RelicPropertyType.None,
    forceCreate = false,
  ): void {
    // The arguments go on by position, so a new parameter has to be put in the same place here and
    // in the words module.
    words.showDamageText(this, text, type, delay, buff, relic, forceCreate)
  }
  showWater(value: string | number): void {
    words.showWater(this, value)
  }
  audioPath(key: string): string {
    return words.audioPath(this, key)
  }
  audioByKey(key: string, limit = 5): void {
    words.audioByKey(this, key, limit)
  }
  showDebugPolygon(points: Vec3[]): void {
    words.showDebugPolygon(this, points)
  }

  // what only fighters fill
  hit(
    damage: Damage,
    type: DamageType,
    attacker: NetSyncEntity | null,
    param: HitParam,
    delay = 0,
    text?: DamageTextType,
  ): void {}
  /**
   * A call to one of these empty methods on something that is no fighter simply has no effect, so
   * areas and bullets may call them on whatever they meet.
   */
  instantKill(attacker: NetSyncEntity | null, param: HitParam, delay = 0): void {}
  reflectMelee(dealt: number, type: DamageType, attacker: NetSyncEntity | null): void {}
  buffHit(damage: Damage, attacker: NetSyncEntity | null, buff = BuffType.None, delay = 0): void {}
  heal(value: number, show = true, source: NetSyncEntity | null = null, delay = 0): void {}
  healEnergy(value: number, show = true, effect = false): void {}
  autoUltimate(): void {}
  doAngleRevive(hpRatio: number): void {}
  onHit(): void {}
  showDamage(amount: string | number, type: DamageTextType, delay = 0): void {}
  updateHp(show = true): void {}
  showExclamation(): void {}
  /**
   * The base makes no shield and leaves `shields` as it is.
   */
  addShield(
    source: string,
    value: number,
    duration: number,
    effect: string,
    comp: string,
    update: ShieldUpdate | null = null,
  ): void {}
  checkNormalSuck(damage: Damage): void {}
  attackUp(buff: Buff, delay = 0, showText = true): void {}
  attackSpeedUp(buff: Buff, delay = 0, showText = true): void {}
  attackSpeedDown(buff: Buff, delay = 0, showText = true): void {}
  attackAndSpeedUp(buff: Buff, delay = 0, showText = true): void {}
  slow(buff: Buff, delay = 0): void {}
  freeze(buff: Buff, delay = 0): void {}
  stun(buff: Buff, delay = 0): void {}
  poison(buff: Buff, delay = 0): void {}
  bleed(buff: Buff, delay = 0): void {}
  burn(buff: Buff, delay = 0): void {}
  curse(buff: Buff, delay = 0): void {}
  shieldBreak(buff: Buff, delay = 0): void {}
  lightning(buff: Buff, delay = 0): void {}
  autoHeal(buff: Buff, delay = 0): void {}
  onControl(): void {}
  testStun(): void {}
  enterArea(area: Buff, delay = 0): void {}
  exitArea(area: Buff): void {}
  removeDebuffs(): void {}
  /**
   * Always no in the base, without a look at `buffs`; a subclass with buffs has to override this
   * and `hasDebuffs`.
   */
  hasBuffType(_type: BuffType): boolean {
    return false
  }
  hasDebuffs(): boolean {
    return false
  }
  onDead(_killer: NetSyncEntity | null, _param: HitParam): void {
    // Killer and push play no part in the base. `void` marks that the promise is left to run by
    // itself, so the entity may not be fully gone when this returns.
    void this.kill()
  }

  // clones
  killClones(killer: NetSyncEntity | null, param: HitParam): void {
    // Killer and push are handed on, so that the clones' deaths can be put down to the same hit.
    birth.killClones(this, killer, param)
  }
  onCloneCreated(clone: NetSyncEntity): void {
    birth.onCloneCreated(this, clone)
  }
  onCloneDead(clone: NetSyncEntity): void {
    birth.onCloneDead(this, clone)
  }
}
