import type { Animation, Node, Vec3 } from '#engine'
import type { EffectSettings } from '#fight/effects/_EffectParam'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import type { FightCalcParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import {
  type AttackType,
  type DamageType,
  EntityType,
  SearchEntityType,
  SearchTargetType,
  type TargetType,
} from '#fight/runtime/enums'
import { isPlayerSide } from '#fight/runtime/targets'
import type { AttackStep, EntityArgs, PetInFight } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'
import { doAttackByTarget, runSteps } from '../base/attack'
import * as looks from '../base/looks'
import { doRangeAttack } from '../base/ranged'
import { Channel } from '../shared/Channel'
import { createPetVisual, killVisual } from './appearance'
import * as status from './status'

/** Who struck whom. */
export interface Blow {
  attacker: NetSyncEntity
  target: _FighterBase
}
/** A moment of its skill: ms since the beginning, and what happens then. */
export type Step = readonly [time: number, act: () => void]

const hooks = {
  [EventId.ON_ENTITY_BURN_TO_DEAD]: 'onEntityBurnToDead',
  [EventId.ON_ENTITY_POISON_TO_DEAD]: 'onEntityPoisonToDead',
  [EventId.ON_ENTITY_UNDER_NORMAL_ATTACK]: 'onEntityUnderNormalAttack',
  [EventId.ON_BLEED_BUFF_CHANGED]: 'onBleedBuffChanged',
  [EventId.ON_ENTITY_DIE_WITH_BLEED]: 'onEntityDieWithBleed',
  [EventId.ON_DEADLY_DAMAGE]: 'onDeadlyDamage',
  [EventId.ON_KILL_ENEMY]: 'onKillEnemy',
  [EventId.ON_ENTITY_UNFREEZE]: 'onEntityUnfreeze',
  [EventId.ON_ENTITY_OVER_HEAL]: 'onEntityOverHeal',
  [EventId.ON_ENTITY_DEAD_CAN_REVIVE]: 'onEntityDeadCanRevive',
} as const

/**
 * A battle pet. Nobody sees or strikes it: it waits in its icon until its moment has come, flies to the field, helps,
 * and is gone. It lives for the whole fight; what it must remember stands in `petStatus`.
 */
export abstract class _PetBase extends NetSyncEntity {
  // numbers of its first, third and fifth skill: null until its grade opens them; the layers that these reach
  skill1Attr: number[] | null = null
  skill3Attr: number[] | null = null
  skill5Attr: number[] | null = null
  skill1TargetType: TargetType[] = []
  skill5TargetType: TargetType[] = []

  override target: _FighterBase | null = null // for whom it came
  override petStatus: status.PetStatus = {}
  /** The field by which a saved record is known as its own. */
  protected readonly kind: keyof status.PetStatus = 'cding'

  // the running skill, fight milliseconds
  attacking = false
  attackTime = 0
  attackDoneTime = 0
  attackCallbacks: Omit<AttackStep, 'type'>[] = []

  // its model, which is there only for a skill
  visits = 0 // how often it has left
  animation: Animation | null = null
  animSpeed = 1
  currentAnim = ''
  glowAnchors: Node[] = []
  showPos: Vec3 = { x: 0, y: 0, z: 0 }
  showZOffset = 6 // m from whom it helps, or fights, towards its own side
  showScale = 3
  flyTime = 0.3 // s
  protected readonly channel = new Channel(this)

  // ── birth and end ──

  override onEntityCreate(args: EntityArgs): void {
    super.onEntityCreate(args)
    fight.addFighter(this)
    this.readTables()
    if (this.petStatus.dynamicAttrs) this.setDynamicAttrs(this.petStatus.dynamicAttrs)
    for (const [event, hook] of Object.entries(hooks)) kv.event.on(event, this[hook], this)
    if (this.skill1Attr && !(this.kind in this.petStatus)) this.setDefaultPetStatus()
    status.publish(this)
  }
  private readTables(): void {
    const pet = this.arguments as unknown as PetInFight
    const { id } = pet
    const table = gb.Database.pet
    const numbers = (slot: number) => (gb.petLogic.isSkillEnable(pet, slot) ? table.getSkillAttr(id, slot) : null)
    this.skill1Attr = numbers(0)
    this.skill3Attr = numbers(2)
    this.skill5Attr = numbers(4)
    this.skill1TargetType = table.getSkillTargetType(id, 0)
    this.skill5TargetType = table.getSkillTargetType(id, 4)
    this.showZOffset = table.getShowZOffset(id)
  }

  // ── what it keeps in mind ──

  /** As at the beginning of a fight. */
  abstract setDefaultPetStatus(): void
  /** On the warpath each level is a fight of its own. */
  getReadyForWarpath(): void {
    if (this.skill1Attr) this.setDefaultPetStatus()
    this.refreshUI()
  }
  refreshUI(): void {
    status.tell(this, EventId.PET_ATTR_RESET)
  }
  getEventArgs(): status.PetEvent {
    return { type: this.type, uid: this.arguments.uid ?? '', petStatus: this.petStatus }
  }

  // ── turns ──

  /** Before the first blow of a level, time stands still for it. */
  private isWaiting(): boolean {
    return fight.logic.isLogicPause(false, this) || !fight.logic.isAttackTriggered()
  }
  override onTurnFrame(): void {
    if (this.isWaiting()) return
    status.coolDown(this)
    if (this.attacking) this.doAttack()
    status.publish(this)
  }
  override onLateTurnFrame(): void {
    if (!this.isWaiting()) this.checkStatus()
  }
  override onLogicFrame(): void {}
  override onRenderFrame(): void {}
  override onLevelFinished(): void {
    this.attackDone()
    void this.killVisual()
    this.polygon?.destroy()
    this.polygon = null
  }

  // ── its moment: each kind of pet waits for some of these ──

  checkStatus(): void {}
  onEntityBurnToDead(_fighter: _FighterBase): void {}
  onEntityPoisonToDead(_fighter: _FighterBase): void {}
  onEntityUnderNormalAttack(_blow: Blow): void {}
  onBleedBuffChanged(_fighter: _FighterBase): void {}
  onEntityDieWithBleed(_blow: Blow): void {}
  onDeadlyDamage(_saved: Pick<Blow, 'target'>): void {}
  onKillEnemy(_blow: Blow): void {}
  onEntityUnfreeze(_fighter: _FighterBase): void {}
  onEntityOverHeal(_fighter: _FighterBase): void {}
  onEntityDeadCanRevive(_fighter: _FighterBase): void {}
  /** How long it would keep a dying friend from all harm, in ms; 0: it can't. */
  holyShield(): number {
    return 0
  }

  // ── its skill ──

  /** Helps, unless it can't, another pet of its side is at work, or nobody is there for it: then it stays ready. */
  protected help(target: _FighterBase | null = null): void {
    if (!this.isReady() || !this.canAttack()) return
    this.target = target
    if (!this.appear()) return
    this.doSkill()
    this.spend()
  }
  protected isReady(): boolean {
    return !!this.skill1Attr && !this.petStatus.cding && !this.petStatus.disabled
  }
  canAttack(): boolean {
    if (fight.logic.isLogicPause(true, this)) return false
    const pets = this.type === EntityType.PlayerPet ? fight.getAllPlayerPets() : fight.getAllEnemyPets()
    return !pets.some(pet => (pet as _PetBase).attacking)
  }
  /** Finds out for whom it comes, and flies there. */
  protected appear(): boolean {
    return true
  }
  protected doSkill(): void {}
  protected spend(): void {}

  makeAttack(steps: Step[], doneTime: number): void {
    this.attacking = true
    this.attackTime = 0
    this.attackDoneTime = doneTime
    this.attackCallbacks = steps.map(([time, callback]) => ({ time, executed: false, callback }))
    kv.event.emit(EventId.PET_SKILL, this.getEventArgs())
    void gb.AudioHelper.playEffect('maze_get_jingli')
  }
  doAttack(): void {
    if (!runSteps(this)) return
    this.attackDone()
    void this.killVisual()
  }
  attackDone(): void {
    this.attacking = false
    this.attackCallbacks = []
    this.channel.end()
    this.switchAnim('Idle')
    kv.event.emit(EventId.PET_SKILL_END, this.getEventArgs())
  }

  // ── where it appears: on its own side of whom it comes for ──

  createBehideOfPlayer(): boolean {
    return this.createInFrontOfEntities(this.friends())
  }
  createInFrontOfEnemy(): boolean {
    return this.createInFrontOfEntities(this.foes())
  }
  createInFrontOfEntities(fighters: _FighterBase[]): boolean {
    const first = this.getFrontMostTarget(fighters)
    if (first) this.createBehideTarget({ x: 0, z: first.z })
    return !!first
  }
  createBehideTarget({ x, z }: Pick<Vec3, 'x' | 'z'>): void {
    const { uid = '', id = '' } = this.arguments
    const { pet, model } = gb.Database
    this.showPos = { x, y: 0, z: z + this.homewards * this.showZOffset }
    const from = fight.presentation.getPetAnchorPos(uid, this.type)
    createPetVisual(this, model.getPrefab(pet.getModel(id)), from, this.showPos, this.heading)
  }
  /** The way to its own side: the player's is where z is larger. */
  private get homewards(): 1 | -1 {
    return this.type === EntityType.PlayerPet ? 1 : -1
  }
  /** It looks at the other side. */
  get heading(): number {
    return this.type === EntityType.PlayerPet ? 180 : 0
  }
  /** A point of its model, as drawn. Its tricks begin in its middle. */
  getWorldFirePoint({ y, z }: Pick<Vec3, 'y' | 'z'>): Vec3 {
    const { showPos, showScale } = this
    return { x: showPos.x, y: y * showScale, z: showPos.z - this.homewards * z * showScale }
  }

  // ── friend and foe ──

  isSameSide({ type }: NetSyncEntity): boolean {
    return isPlayerSide(type) === isPlayerSide(this.type)
  }
  protected foes(): _FighterBase[] {
    return fight.getAllTargets(this.type)
  }
  protected friends(): _FighterBase[] {
    return fight.getAllTargets(this.type, SearchEntityType.All, SearchTargetType.Ally)
  }
  /** Who stands nearest to its own side. */
  getFrontMostTarget(fighters = this.foes()): _FighterBase | null {
    let first: _FighterBase | null = null
    for (const fighter of fighters) if (!first || (fighter.z - first.z) * this.homewards > 0) first = fighter
    return first
  }

  // ── its strength, and how it strikes; what it sends off strikes through it, too ──

  /** As strong as the best of its side are now. */
  calculateAttr(): void {
    const side = this.type === EntityType.PlayerPet ? fight.getAllPlayers() : fight.getAllEnemies()
    this.setDynamicAttrs(fight.logic.getDynamicAttr(side))
  }
  private setDynamicAttrs(least: number[]): void {
    this.attribute.setDynamicAttrs(least)
    const { maxHp, atk, def, critical, criticalDmg } = this.attribute
    this.petStatus.dynamicAttrs = [maxHp, atk, def, critical, criticalDmg]
    status.publish(this)
  }
  doRangeAttack(
    targets: _FighterBase[],
    attribute: Attribute | null,
    kind: AttackType,
    type: DamageType,
    origin: Vec3,
    force: number,
    param?: FightCalcParam,
  ): void {
    doRangeAttack(this, attribute, kind, type, origin, force, param, targets)
  }
  doAttackByTarget(
    attribute: Attribute | null,
    target: NetSyncEntity | null,
    type: DamageType,
    kind: AttackType,
    param?: FightCalcParam,
  ): boolean {
    return doAttackByTarget(this, attribute, target, type, kind, param)
  }
  audioHit(): void {
    this.audioByKey('hit', 2)
  }

  // ── looks ──

  /** Its magic gathers above it, until it has done its work. Sizes are those of its model. */
  protected gather(prefab: string, { clip = 'Attack', size = 1, speed = 1, others = '' } = {}): void {
    this.switchAnim(clip, speed)
    this.glow(prefab, size, 0)
    if (others) for (let i = 1; i < this.glowAnchors.length; i++) this.glow(others, 0.5, i)
  }
  private glow(prefab: string, size: number, anchor: number): void {
    const { x, y, z } = this.showPos
    const target = this.glowAnchors[anchor] ?? null
    const place = { pos: { x, y: y + 4, z }, size: size * this.showScale, target, targetEntity: null }
    this.channel.glow(`Fight/Effects/Pet/${prefab}`, place, `Glow_${anchor}`)
  }
  /** Plays something around a fighter that it helps or harms, so many times as wide as he is. */
  protected showOn(fighter: _FighterBase, prefab: string, width: number, more: Partial<EffectSettings> = {}): void {
    showAround(fighter, `Fight/Effects/Pet/${prefab}`, { size: width * fighter.radius, ...more })
  }
  switchAnim(clip: string, speed = 1, force = false): void {
    looks.switchAnim(this, clip, speed, force)
  }
  override onSpeedChanged(): void {
    looks.onSpeedChanged(this)
  }
  override onPause(): void {
    looks.onPause(this)
    this.channel.pause()
  }
  override onResume(): void {
    looks.onResume(this)
    this.channel.resume()
  }
  override killVisual(): Promise<void> {
    return killVisual(this)
  }
}
