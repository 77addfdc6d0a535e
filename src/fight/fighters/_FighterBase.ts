import type { Animation, Node, Tween, Vec3 } from '#engine'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import type { Buff } from '#fight/runtime/combat/Buff'
import type { BuffArea } from '#fight/runtime/combat/BuffArea'
import type { CylinderArea, SphereArea } from '#fight/runtime/combat/collision'
import type { Damage, FightCalcParam, HitParam } from '#fight/runtime/combat/hits'
import type { ShieldUpdate } from '#fight/runtime/combat/Shield'
import { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import {
  type AttackType,
  BuffType,
  type DamageTextType,
  DamageType,
  RelicPropertyType,
  SearchType,
  type TargetType,
} from '#fight/runtime/enums'
import type { Area } from '#fight/runtime/field/Area'
import type { AttackStep, AttackTimeline, EntityArgs } from '#fight/runtime/types'
import { gb } from '#game/gb'
import * as areaSearch from './base/areaSearch'
import * as attack from './base/attack'
import * as buffLooks from './base/buffLooks'
import * as buffs from './base/buffs'
import * as death from './base/death'
import * as deathShow from './base/deathShow'
import * as harm from './base/harm'
import * as looks from './base/looks'
import * as loot from './base/loot'
import * as movement from './base/movement'
import * as ranged from './base/ranged'
import * as revival from './base/revival'
import * as shields from './base/shields'
import * as sixEar from './base/sixEar'
import * as targeting from './base/targeting'
import * as turn from './base/turn'
import * as ultimate from './base/ultimate'

export type AttackKind = AttackStep['type']

/**
 * Every hero, monster and boss: finds a target, walks in formation or towards it, attacks by a timeline,
 * takes harm, dies, rises again. Subclasses override the hooks; each group of bodies is a module in `base/`.
 */
export class _FighterBase extends NetSyncEntity {
  targets: NetSyncEntity[] = [] // found by the last area search
  targetPos: Vec3 = { x: 0, y: 0, z: 0 } // centre of the target when the attack began

  // nodes of the visual
  animation: Animation | null = null
  animSpeed = 1
  currentAnim = ''
  hitRoot: Node | null = null
  animationRoot: Node | null = null
  hitAnchor: Node | null = null
  shadow: Node | null = null
  deadShadow: Node | null = null
  deadEffectAnchor: Node | null = null
  firePoint: Node[] = []
  deadEffectSize = -1 // −1: each effect takes its own

  // the running attack, fight milliseconds
  lastAttackTime = 0
  nextAttackTime = 0
  attacking = false
  attackTime = 0
  attackDoneTime = 0
  attackCallbacks: AttackStep[] = []
  attackClampedTime: Partial<AttackTimeline> = {}
  bulletGroupTargets: string[] = []
  autoMoving = false
  walk: Tween | null = null // of the visual, by script
  cachedAttribute: Attribute | null = null

  // a copy made by the Six-Ears
  sixEarSpawnTime = 0
  sixEarPushed = false
  sixEarMoved = false
  sixEarAttack = 0
  area: Area | null = null
  boosExploded = false // spelt so everywhere

  // birth, the turn, the end of a level
  override onEntityCreate(args: EntityArgs): void {
    turn.onEntityCreate(this, args)
  }
  override interpretArgs(): void {
    turn.interpretArgs(this)
  }
  override onVisualCreated(): void {
    turn.onVisualCreated(this)
  }
  /** Whether its visual shows while it lives. */
  isSeen(): boolean {
    return true
  }
  override onTurnFrame(): void {
    turn.onTurnFrame(this)
  }
  override onLateTurnFrame(): void {
    turn.onLateTurnFrame(this)
  }
  override onLogicFrame(): void {
    turn.onLogicFrame(this)
  }
  override onRenderFrame(dt: number): void {
    turn.onRenderFrame(this, dt)
  }
  override onLevelFinished(): void {
    turn.onLevelFinished(this)
  }

  // whom to fight
  findTarget(): void {
    targeting.findTarget(this)
  }
  allTargetsIsAir(): boolean {
    return targeting.allTargetsIsAir(this)
  }
  checkAttack(): void {
    targeting.checkAttack(this)
  }
  isTargetInAttackRange(target: NetSyncEntity): boolean {
    return targeting.isTargetInAttackRange(this, target)
  }

  // walking
  moveForward(): void {
    movement.moveForward(this)
  }
  moveToTarget(): void {
    movement.moveToTarget(this)
  }
  lookAtTarget(): void {
    movement.lookAtTarget(this)
  }
  lookAtPos(pos: Vec3): void {
    movement.lookAtPos(this, pos)
  }
  lookForward(): void {
    movement.lookForward(this)
  }
  intro(): void {
    movement.intro(this)
  }
  outro(): void {
    movement.outro(this)
  }
  gotoEvent(): void {
    movement.gotoEvent(this)
  }
  autoMove(seconds: number, pos: Vec3): void {
    movement.autoMove(this, seconds, pos)
  }
  mazeMoveTo(pos: Vec3): void {
    movement.mazeMoveTo(this, pos)
  }
  override backToPreferPos(): void {
    movement.backToPreferPos(this)
  }

  // attacks: a timeline calls the steps
  tryAttack(): void {
    attack.tryAttack(this)
  }
  clampTimeByAttackSpeed(execTimes: number[], doneTime: number): AttackTimeline {
    return attack.clampTimeByAttackSpeed(this, execTimes, doneTime)
  }
  /** Skills take their time, however fast the hero attacks. */
  clampSkillTime(execTimes: number[], doneTime: number, ratio = 1): AttackTimeline {
    return { execTimes, doneTime, ratio }
  }
  makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    attack.makeAttack(this, timeline, kind)
  }
  doAttack(): void {
    attack.doAttack(this)
  }
  attackDone(): void {
    attack.attackDone(this)
  }
  shortenAttackRange(): void {
    attack.shortenAttackRange(this)
  }
  doNormalAttack(index: number): void {
    attack.doNormalAttack(this)
  }
  /** Numbers of its own skill (0) or ultimate (1), and the layers that this reaches. */
  skillAttr(slot: 0 | 1): number[] {
    return gb.Database.entity_skill.getAttr(this.arguments.skills?.[slot] ?? '') ?? []
  }
  skillLayers(slot: 0 | 1): TargetType[] {
    return gb.Database.entity_skill.getTargetType(this.arguments.skills?.[slot] ?? '') ?? []
  }
  doSkillAttack1(index: number): void {}
  doSkillAttack2(index: number): void {}
  onUltimate(heroId: string): void {
    ultimate.onUltimate(this, heroId)
  }
  override autoUltimate(): void {
    ultimate.autoUltimate(this)
  }
  doUltimate(): void {
    ultimate.doUltimate(this)
  }
  updateEnergy(): void {
    ultimate.updateEnergy(this)
  }

  // hits that it deals
  isNormalAttackValid(target: NetSyncEntity | null): boolean {
    return attack.isNormalAttackValid(this, target)
  }
  doAttackByTarget(
    attribute: Attribute | null,
    target: NetSyncEntity | null,
    type: DamageType,
    kind: AttackType,
    param?: FightCalcParam,
  ): boolean {
    return attack.doAttackByTarget(this, attribute, target, type, kind, param)
  }
  override checkNormalSuck(damage: Damage): void {
    attack.checkNormalSuck(this, damage)
  }
  doRangeAttack(
    attribute: Attribute | null,
    kind: AttackType,
    type: DamageType,
    origin: Vec3,
    force: number,
    param?: FightCalcParam,
    flag = true,
    targets = this.targets,
  ): void {
    ranged.doRangeAttack(this, attribute, kind, type, origin, force, param, targets)
  }
  addRangeForce(force: number, origin: [x: number, z: number]): void {
    ranged.addRangeForce(this, force, origin)
  }
  rangeSlowDown(value: number, duration: number, targets = this.targets): void {
    ranged.rangeSlowDown(this, value, duration, targets)
  }
  audioAttack(): void {
    this.audioByKey('atk')
  }
  audioRelic(): void {
    this.audioByKey('relic')
  }
  audioUltimate(): void {
    this.audioByKey('ult')
  }
  /** Many are hit at once. */
  audioHit(): void {
    this.audioByKey('hit', 2)
  }

  // where an area skill reaches most
  sphereDetectTargets(sphere: SphereArea, layers = this.attackType): void {
    areaSearch.sphereDetectTargets(this, sphere, layers)
  }
  cylinderDetectTargets(cylinder: CylinderArea, layers = this.attackType): void {
    areaSearch.cylinderDetectTargets(this, cylinder, layers)
  }
  getZCoorWhichIncludeMostTarget(range: number, radius: number): number {
    return areaSearch.getZCoorWhichIncludeMostTarget(this, range, radius)
  }
  getXZCoorWhichIncludeMostTarget(
    range: number,
    radius: number,
    xMode = SearchType.Center,
    zMode = SearchType.Center,
  ): [x: number, z: number] {
    return areaSearch.getXZCoorWhichIncludeMostTarget(this, range, radius, xMode, zMode)
  }
  getXZCoorWhichIncludeMostTargetAtHome(): [x: number, z: number] {
    return areaSearch.getXZCoorWhichIncludeMostTargetAtHome(this)
  }
  getXZCoorWhichIncludeMostTargetAtMigong(radius: number): [x: number, z: number] {
    return areaSearch.getXZCoorWhichIncludeMostTargetAtMigong(this, radius)
  }
  getXZCenterCoorWhichIncludeMostTargetAtMigong(): [x: number, z: number] {
    return areaSearch.getXZCenterCoorWhichIncludeMostTargetAtMigong(this)
  }
  getRandomXZCoorWhichIncludeTarget(n: number, radius: number, wantTargetPos = false): [x: number, z: number] | null {
    return areaSearch.getRandomXZCoorWhichIncludeTarget(this, n, radius, wantTargetPos)
  }
  getCenterXInTargets(targets: NetSyncEntity[]): number {
    return areaSearch.getCenterXInTargets(targets)
  }
  getLeftInTargets(targets: NetSyncEntity[]): number {
    return areaSearch.getLeftInTargets(targets)
  }
  getRightInTargets(targets: NetSyncEntity[]): number {
    return areaSearch.getRightInTargets(targets)
  }
  getCenterZInTargets(targets: NetSyncEntity[]): number {
    return areaSearch.getCenterZInTargets(targets)
  }
  getTopInTargets(targets: NetSyncEntity[]): number {
    return areaSearch.getTopInTargets(targets)
  }
  getBottomInTargets(targets: NetSyncEntity[]): number {
    return areaSearch.getBottomInTargets(targets)
  }

  // harm that it takes
  shouldShowDamage(): boolean {
    return true
  }
  override hit(
    damage: Damage,
    type: DamageType,
    attacker: NetSyncEntity | null,
    param: HitParam,
    delay = 0,
    text?: DamageTextType,
  ): void {
    harm.hit(this, damage, type, attacker, param, delay, text)
  }
  override instantKill(attacker: NetSyncEntity | null, param: HitParam, delay = 0): void {
    harm.instantKill(this, attacker, param, delay)
  }
  handleSoulExtraAttack(attacker: NetSyncEntity): void {
    harm.handleSoulExtraAttack(this, attacker)
  }
  handleLightningExtraAttack(attacker: NetSyncEntity): void {
    harm.handleLightningExtraAttack(this, attacker)
  }
  override reflectMelee(dealt: number, type: DamageType, attacker: NetSyncEntity | null): void {
    harm.reflectMelee(this, dealt, type, attacker)
  }
  override buffHit(damage: Damage, attacker: NetSyncEntity | null, buff = BuffType.None, delay = 0): void {
    harm.buffHit(this, damage, attacker, buff, delay)
  }
  handleDamage(damage: Damage, attacker: NetSyncEntity | null, param: HitParam): number {
    return harm.handleDamage(this, damage, attacker, param)
  }
  triggerHolyShield(shield: [pet: NetSyncEntity, duration: number]): void {
    harm.triggerHolyShield(this, shield)
  }
  override heal(value: number, show = true, source: NetSyncEntity | null = null, delay = 0): void {
    harm.heal(this, value, show, source, delay)
  }
  override healEnergy(value: number, show = true, effect = false): void {
    harm.healEnergy(this, value, show, effect)
  }

  // death, revival, stars, what it leaves
  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    death.onDead(this, killer, param)
  }
  waitForAutoRevive(): void {
    revival.waitForAutoRevive(this)
  }
  showPlayerDeadAnim(): void {
    revival.showPlayerDeadAnim(this)
  }
  doAutoRevive(): void {
    revival.doAutoRevive(this)
  }
  doAutoReviveEnd(): void {
    revival.doAutoReviveEnd(this)
  }
  override doAngleRevive(hpRatio: number): void {
    revival.doAngleRevive(this, hpRatio)
  }
  doLevelUp(pos: Vec3, levels: number, flag = false): void {
    revival.doLevelUp(this, pos, levels, flag)
  }
  doLevelDown(): void {
    revival.doLevelDown(this)
  }
  doRevive(pos: Vec3, level = 0, pushBack = false): void {
    revival.doRevive(this, pos, level, pushBack)
  }
  getReadyForWarpath(pos: Vec3): void {
    revival.getReadyForWarpath(this, pos)
  }
  recoverFromDead(): void {
    revival.recoverFromDead(this)
  }
  revivePushBack(fixedDirection = false): void {
    revival.revivePushBack(this, fixedDirection)
  }
  showCoin(): void {
    loot.showCoin(this)
  }
  checkItem(): void {
    loot.checkItem(this)
  }
  checkKey(): void {
    loot.checkKey(this)
  }
  addExp(): void {
    loot.addExp(this)
  }
  override kill(): Promise<void> {
    return death.kill(this)
  }

  // buffs
  override attackUp(buff: Buff, delay = 0, showText = true): void {
    buffs.attackUp(this, buff, delay, showText)
  }
  override attackSpeedUp(buff: Buff, delay = 0, showText = true): void {
    buffs.attackSpeedUp(this, buff, delay, showText)
  }
  override attackSpeedDown(buff: Buff, delay = 0, showText = true): void {
    buffs.attackSpeedDown(this, buff, delay, showText)
  }
  override attackAndSpeedUp(buff: Buff, delay = 0, showText = true): void {
    buffs.attackAndSpeedUp(this, buff, delay, showText)
  }
  attackAndCriticalUp(buff: Buff, delay = 0, showText = true): void {
    buffs.attackAndCriticalUp(this, buff, delay, showText)
  }
  override poison(buff: Buff, delay = 0): void {
    buffs.poison(this, buff, delay)
  }
  override bleed(buff: Buff, delay = 0): void {
    buffs.bleed(this, buff, delay)
  }
  override burn(buff: Buff, delay = 0): void {
    buffs.burn(this, buff, delay)
  }
  override slow(buff: Buff, delay = 0): void {
    buffs.slow(this, buff, delay)
  }
  override shieldBreak(buff: Buff, delay = 0): void {
    buffs.shieldBreak(this, buff, delay)
  }
  override freeze(buff: Buff, delay = 0): void {
    buffs.freeze(this, buff, delay)
  }
  doFreeze(): void {
    buffs.doFreeze(this)
  }
  unFreeze(): void {
    buffs.unFreeze(this)
  }
  override stun(buff: Buff, delay = 0): void {
    buffs.stun(this, buff, delay)
  }
  override lightning(buff: Buff, delay = 0): void {
    buffs.lightning(this, buff, delay)
  }
  override autoHeal(buff: Buff, delay = 0): void {
    buffs.autoHeal(this, buff, delay)
  }
  override curse(buff: Buff, delay = 0): void {
    buffs.curse(this, buff, delay)
  }
  addBuff(buff: Buff, texts: string[], delay = 0, textTypes: BuffType[] = []): void {
    buffs.addBuff(this, buff, texts, delay, textTypes)
  }
  postAddBuff(buff: Buff): void {}
  addBuffList(buff: Buff): void {
    buffs.addBuffList(this, buff)
  }
  updateBuffs(): void {
    buffs.updateBuffs(this)
  }
  updateOneBuffs(list: Buff[]): boolean {
    return buffs.updateOneBuffs(this, list)
  }
  removeBuffs(): void {
    buffs.removeBuffs(this)
  }
  override hasDebuffs(): boolean {
    return buffs.hasDebuffs(this)
  }
  override hasBuffType(type: BuffType): boolean {
    return buffs.hasBuffType(this, type)
  }
  override removeDebuffs(): void {
    buffs.removeDebuffs(this)
  }
  doDebuffAttackByTarget(
    releaser: NetSyncEntity | null,
    attribute: Attribute | null,
    buff: BuffType,
    kind: AttackType,
    param: FightCalcParam,
  ): void {
    buffs.doDebuffAttackByTarget(this, releaser, attribute, buff, kind, param)
  }
  doBuffHealByTarget(releaser: NetSyncEntity | null, value: number, delay = 0): void {
    buffs.doBuffHealByTarget(this, releaser, value, delay)
  }
  updateBuffEffects(): void {
    buffLooks.updateBuffEffects(this)
  }
  createBuffEffect(anchor: Node, type: BuffType, size: number, offset: Vec3, head: boolean): void {
    buffLooks.createBuffEffect(this, anchor, type, size, offset, head)
  }
  override enterArea(buff: Buff, delay = 0): void {
    buffs.enterArea(this, buff, delay)
  }
  override exitArea(buff: Buff): void {
    buffs.exitArea(this, buff)
  }
  updateBuffAreas(): void {
    buffs.updateBuffAreas(this)
  }
  updatetOneBuffArea(areas: BuffArea[]): void {
    buffs.updatetOneBuffArea(this, areas)
  }
  removeBuffAreas(): void {
    buffs.removeBuffAreas(this)
  }
  showChargeEffect(): void {}
  hideChargeEffect(): void {
    buffLooks.hideChargeEffect(this)
  }

  // shields
  override addShield(
    source: string,
    value: number,
    duration: number,
    effect: string,
    comp: string,
    update: ShieldUpdate | null = null,
  ): void {
    shields.addShield(this, source, value, duration, effect, comp, update)
  }
  hitShields(amount: number): number {
    return shields.hitShields(this, amount)
  }
  updateShields(): void {
    shields.updateShields(this)
  }
  removeAllShields(): void {
    shields.removeAllShields(this)
  }
  removeShieldEffect(): void {
    shields.removeShieldEffect(this)
  }

  // animation
  switchAnim(clip: string, speed = 1, force = false): void {
    looks.switchAnim(this, clip, speed, force)
  }
  idle(speed = 1): void {
    this.switchAnim('Idle', speed)
  }
  moving(speed = 1): void {
    this.switchAnim('Walk', speed)
  }
  attack(speed = 1): void {
    this.switchAnim('Attack', speed)
  }
  skill1(speed = 1): void {
    this.switchAnim('Skill01', speed)
  }
  skill2(speed = 1): void {
    this.switchAnim('Skill02', speed)
  }
  die(speed = 1): void {
    this.switchAnim('Die', speed)
  }
  dead(speed = 1): void {
    this.switchAnim('Dead', speed)
  }
  stand(speed = 1): void {
    this.switchAnim('Stand', speed)
  }
  override onSpeedChanged(old = 1, now = 1): void {
    looks.onSpeedChanged(this)
  }
  override onPause(): void {
    looks.onPause(this)
  }
  override onResume(): void {
    looks.onResume(this)
  }

  // bar, texts, hit flashes
  createHud(done?: () => void): void {
    looks.createHud(this, done)
  }
  override updateHp(show = true): void {
    looks.updateHp(this, show)
  }
  override showExclamation(): void {
    looks.showExclamation(this)
  }
  override showDamage(amount: string | number, type: DamageTextType, delay = 0): void {
    looks.showDamage(this, amount, type, delay)
  }
  showHeal(value: number, delay = 0, show = true, text = true): void {
    looks.showHeal(this, value, delay, show, text)
  }
  showHealEnergy(value: number, delay = 0, show = true): void {
    looks.showHealEnergy(this, value, delay, show)
  }
  showBuff(text: string, delay = 0, type = BuffType.None): void {
    looks.showBuff(this, text, delay, type)
  }
  showRelic(text: string, delay = 0, type = RelicPropertyType.None): void {
    looks.showRelic(this, text, delay, type)
  }
  showLevelUpStar(levels: number): void {
    looks.showLevelUpStar(this, levels)
  }
  showLevelDownStar(): void {
    looks.showLevelDownStar(this)
  }
  showCommonHit(param: HitParam, attacker: NetSyncEntity | null, delay = 0, type = DamageType.Melee): void {
    looks.showCommonHit(this, param, delay, type)
  }
  showOtherHit(prefab: string): void {
    looks.showOtherHit(this, prefab)
  }
  setDissolve(amount: number): void {
    looks.setDissolve(this, amount)
  }
  setDissolveColor(): void {
    looks.setDissolveColor(this)
  }
  /** Monsters of the maze that can't be reached yet stay grey. */
  override refreshMaterial(): void {
    super.refreshMaterial()
    if (this.arguments.info?.['gray']) this.turnGray()
  }
  turnGray(): void {
    looks.turnGray(this)
  }
  turnNormal(): void {
    looks.turnNormal(this)
  }
  setTintColorAndPower(color: string, power: number): void {
    looks.setTintColorAndPower(this, color, power)
  }
  getWorldFirePoint(index: number): Vec3 {
    return looks.getWorldFirePoint(this, index)
  }
  toggleArea(): void {
    looks.toggleArea(this)
  }

  // how it leaves the field
  override killVisual(): Promise<void> {
    return deathShow.killVisual(this)
  }
  override visualCleanup(): Promise<void> {
    return deathShow.visualCleanup(this)
  }
  showDeadEffect(): void {
    deathShow.showDeadEffect(this)
  }
  visualCleanupBoss(clipLength: number): Promise<void> {
    return deathShow.visualCleanupBoss(this, clipLength)
  }
  onBossDown(): void {
    deathShow.onBossDown(this)
  }
  onBossDeadTintUpdate(power: number): void {
    deathShow.onBossDeadTintUpdate(this, power)
  }
  showBossExp(): void {
    deathShow.showBossExp(this)
  }

  // the copy that the Six-Ears takes
  setupSixEar(): void {
    sixEar.setupSixEar(this)
  }
  onSixEarEnd(): void {
    sixEar.onSixEarEnd(this)
  }
  onSixEarEndUpdate(target: { glow: number }): void {
    sixEar.onSixEarEndUpdate(this, target)
  }
  setSixEarEffectDone(): void {
    void sixEar.setSixEarEffectDone(this)
  }
  showSixEarInGuide(): void {
    sixEar.showSixEarInGuide(this)
  }
  showSixEarOutGuide(): void {
    sixEar.showSixEarOutGuide(this)
  }
  getGuideHeroes(): string[] {
    return sixEar.getGuideHeroes(this)
  }
}
