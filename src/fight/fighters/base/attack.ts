/*
 * Carries an attack from its beginning to its hits. tryAttack waits for the interval and calls
 * makeAttack, which stores the timeline as a list of steps on the fighter; doAttack then moves the
 * clock on by one turn at a time, runs the steps that are due and closes the attack. The steps
 * call back into the fighter's own methods, so a subclass can replace a strike without touching
 * the timing. The state in between is on the fighter: attacking, attackTime and attackCallbacks
 * belong together and are set together.
 */
import { turnMs } from '#fight/runtime/clocks'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { type Damage, type FightCalcParam, HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, DamageType, EntityType, SearchEntityType } from '#fight/runtime/enums'
import type { AttackStep, AttackTimeline } from '#fight/runtime/types'
import { gb } from '#game/gb'
import type { _FighterBase, AttackKind } from '../_FighterBase'
import { showAround } from './around'
import { isOutOfLayer } from './targeting'

const { Normal, Skill1, Skill2 } = AttackType

// ── begins ──

/** The target is in reach: strikes as soon as the interval is over. */
export function tryAttack(fighter: _FighterBase): void {
  const { target, arguments: args } = fighter
  fighter.lookAtTarget()
  fighter.speed = 0
  if (!target || isOutOfLayer(fighter, target) || fighter.lastAttackTime < fighter.nextAttackTime) {
    fighter.idle()
    return
  }
  // The interval counts from the beginning of the blow, not from its end. It is read once here, so
  // a change of attack speed applies from the next blow on.
  fighter.lastAttackTime = 0
  fighter.nextAttackTime = fighter.attribute.attackSpeed
  fighter.makeAttack(fighter.clampTimeByAttackSpeed(args.normalExecTime ?? [], args.normalDoneTime ?? 0), Normal)
}

/** Whoever attacks faster than the blow takes strikes the blow faster, too. */
export function clampTimeByAttackSpeed(fighter: _FighterBase, execTimes: number[], doneTime: number): AttackTimeline {
  // attackSpeed is the interval in ms, so smaller is faster. A blow of 1500 every 500 gives ratio
  // 3, and its step at 900 comes at 300. The ratio stays at 1 or above: a long interval does not
  // slow the blow down.
  const ratio = Math.max(1, doneTime / fighter.attribute.attackSpeed)
  return { execTimes: execTimes.map(time => time / ratio), doneTime: doneTime / ratio, ratio }
}

export function makeAttack(fighter: _FighterBase, timeline: AttackTimeline, kind: AttackKind): void {
  fight.logic.triggerAttack()
  // Skill2 is left out because doUltimate comes back here with that kind; it must neither be
  // replaced again nor wait for the count.
  if (kind !== Skill2 && isUltimateOfSixEar(fighter)) {
    fighter.sixEarAttack = 0
    fighter.doUltimate()
    return
  }
  if (kind !== Normal && fight.mode.idle) {
    attackInstead(fighter)
    return
  }
  fighter.attacking = true
  // Zero also marks the first turn, in which doAttack announces an ultimate.
  fighter.attackTime = 0
  fighter.attackDoneTime = timeline.doneTime
  fighter.attackClampedTime = timeline
  if (fighter.target) fighter.targetPos = fighter.target.getCenter()
  const callback = stepsOf(fighter, kind)
  // A new array for each attack: runSteps tells by its identity whether another attack has begun,
  // so it must not be refilled in place.
  fighter.attackCallbacks = timeline.execTimes.map(time => ({ time, executed: false, callback, type: kind }))
  show(fighter, timeline.ratio, kind)
  // Comes last, because the energy may set off an ultimate at once, which then replaces the steps
  // just stored.
  fighter.attribute.actEnergy(fighter.actEnergy)
}

const isUltimateOfSixEar = (fighter: _FighterBase) =>
  !!fighter.arguments.isSixEar &&
  fighter.canBehavior() &&
  fighter.sixEarAttack >= gb.Database.fight_config.getSixEarsAttackTimes()

function stepsOf(fighter: _FighterBase, kind: AttackKind): (index: number) => void {
  if (kind === Skill1) return index => fighter.doSkillAttack1(index)
  if (kind === Skill2) return index => fighter.doSkillAttack2(index)
  return index => fighter.doNormalAttack(index)
}

function show(fighter: _FighterBase, ratio: number, kind: AttackKind): void {
  if (kind === Skill1) fighter.skill1(ratio)
  else if (kind === Skill2) fighter.skill2(ratio)
  else {
    // Plain blows alone count towards the ultimate of a Six-Ears; skills do not.
    fighter.attack(ratio)
    if (fighter.arguments.isSixEar && fighter.canBehavior()) fighter.sixEarAttack++
  }
}

const ROUND = 10 // attacks in the longest round of a boss
/**
 * How deep attackInstead is nested right now, shared by all fighters. That works because the calls
 * return before another fighter has its turn.
 */
let choices = 0

/**
 * The idle fight knows no skills. The fighter chooses again, so that its round goes on; one that always chooses skills
 * just strikes in the end.
 */
function attackInstead(fighter: _FighterBase): void {
  const { normalExecTime = [], normalDoneTime = 0 } = fighter.arguments
  const timeline = fighter.clampTimeByAttackSpeed(normalExecTime, normalDoneTime)
  if (choices >= ROUND) {
    // Calls the function above and not the fighter's method, so an override can't choose a skill
    // again.
    makeAttack(fighter, timeline, Normal)
    return
  }
  choices++
  try {
    fighter.makeAttack(timeline, Normal)
  } finally {
    // Also after an error; a count left behind would cut short the choices of later attacks.
    choices--
  }
}

// ── runs ──

/** One turn. A step may end the level, or begin another attack: this one is over then. */
export function doAttack(fighter: _FighterBase): void {
  if (!fighter.canBehavior()) return
  fighter.speed = 0
  const steps = fighter.attackCallbacks
  // The kind is read from the first step, so an attack without steps is not announced as an
  // ultimate.
  const isUltimate = steps[0]?.type === Skill2 && (fighter.type === EntityType.Player || !!fighter.arguments.heroType)
  if (isUltimate && fighter.attackTime === 0) announceUltimate(fighter)
  if (!runSteps(fighter)) return
  fighter.attacking = false
  fighter.attackDone()
  fighter.idle()
  // Reached only when the attack runs to its end; one that is replaced or broken off brings no
  // such call.
  if (isUltimate) for (const skill of fighter.soulSkills) skill.onUltimateEnd?.()
}

/**
 * Just what runSteps needs, so that something other than a fighter can run a timeline, too.
 */
interface Attacking {
  attacking: boolean
  attackTime: number
  attackDoneTime: number
  attackCallbacks: Omit<AttackStep, 'type'>[]
}

/** One turn. True when the attack has come to its end, unless a step has ended it, or begun another. */
export function runSteps(attacker: Attacking): boolean {
  const steps = attacker.attackCallbacks
  // The clock moves first, so a step at 0 ms runs in the first turn. Several steps that are due
  // run in the same turn, in the order of the list.
  attacker.attackTime += turnMs()
  for (let i = 0; i < steps.length; i++) {
    const step = steps[i]!
    if (step.executed || step.time > attacker.attackTime) continue
    // Marked before the call, so that a step which leads back here does not run twice.
    step.executed = true
    step.callback(i)
    if (!attacker.attacking || attacker.attackCallbacks !== steps) return false
  }
  // Only the done time counts: a step set later than that is lost, unless the last turn happens to
  // reach it.
  return attacker.attackTime >= attacker.attackDoneTime
}

function announceUltimate(fighter: _FighterBase): void {
  for (const skill of fighter.soulSkills) skill.onUltimate?.()
  for (const enemy of fight.getAllTargets(fighter.type, SearchEntityType.Entity))
    for (const skill of enemy.soulSkills) skill.onEnemyUltimate?.()
}

export function attackDone(fighter: _FighterBase): void {
  if (fighter.type === EntityType.Enemy && fight.mode.idle) fighter.shortenAttackRange()
}

/** In the idle fight the monsters close in. */
export function shortenAttackRange(fighter: _FighterBase): void {
  // A range of 3 becomes 1.5, then 0.75, and stays there. With the target cleared, the fighter has
  // to find one again under the shorter range.
  if (fighter.attackRange < 1) return
  fighter.attackRange /= 2
  fighter.target = null
}

// ── strikes ──

export function doNormalAttack(fighter: _FighterBase): void {
  const { target } = fighter
  // Asked again at every step, since the target may have died or moved away after the blow began.
  if (!target || !fighter.isNormalAttackValid(target)) return
  const damage = FightCalc.attack(fighter, target, Normal)
  target.hit(damage, DamageType.Melee, fighter, HitParam.getParam(target, fighter, HitParam.lowForce))
  fighter.checkNormalSuck(damage)
}

export function isNormalAttackValid(fighter: _FighterBase, target: NetSyncEntity | null): boolean {
  return !!target?.isAlive() && fighter.isTargetInAttackRange(target)
}

/** False when there is nobody to hit. */
export function doAttackByTarget(
  fighter: NetSyncEntity,
  attribute: Attribute | null,
  target: NetSyncEntity | null,
  type: DamageType,
  kind: AttackType,
  param?: FightCalcParam,
): boolean {
  // Reach is not checked here, only life: the caller has chosen the target. A given attribute
  // replaces the fighter's own in the damage, while the hit still counts as the fighter's.
  if (!target?.isAlive()) return false
  const damage = FightCalc.attackByAttr(attribute ?? fighter.attribute, target.attribute, kind, param)
  target.hit(damage, type, fighter, HitParam.getParam(target, fighter, HitParam.lowForce))
  if (kind === Normal) fighter.checkNormalSuck(damage)
  return true
}

/** Life from what came through the shields. */
export function checkNormalSuck(fighter: _FighterBase, damage: Damage): void {
  if (fight.mode.idle || fighter.attribute.normalSuck <= 0) return
  // Called after the hit, when dmg holds what was left to take: 100 with a suck of 0.5 heals 50.
  fighter.heal(FightCalc.suck(fighter, Math.abs(damage.dmg), Normal), false)
  showAround(fighter, 'Fight/Effects/Common/SuckHeal', { playOnEnd: true })
}
