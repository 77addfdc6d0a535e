/*
 * Carries a fighter through its life on the field: creation, the late arrival of its visual, the
 * frames of the fight and the clean-up after a level. In a turn it first finds a target, then
 * attacks, closes in or walks on, and then moves; the late turn lets buffs, shields and energy
 * tick. The frame functions do nothing while the fight's logic holds the fighter. Rules and visual
 * are kept apart, so a fighter can act, be hit or die before it can be seen.
 */
import { Animation } from '#engine'
import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import * as birth from '#fight/runtime/entity/birth'
import * as motion from '#fight/runtime/entity/motion'
import * as visual from '#fight/runtime/entity/visual'
import { EntityType, FightEvents, TargetType } from '#fight/runtime/enums'
import { NetSync } from '#fight/runtime/NetSync'
import type { EntityArgs } from '#fight/runtime/types'
import { SoulHelper } from '#fight/souls/SoulHelper'
import { kv } from '#framework/kv'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { enterAsSixEar } from './sixEar'

/** The rules hold it; also while a level comes to its end. */
const isHeld = (fighter: _FighterBase) => fight.logic.isLogicPause(true, fighter)

// ── birth ──

export function onEntityCreate(fighter: _FighterBase, args: EntityArgs): void {
  birth.onEntityCreate(fighter, args)
  fight.insertTreeNode(fighter)
  fight.addFighter(fighter)
  const { type } = fighter
  if (args.boss) fight.logic.setBoss()
  // The owner hears of its clone only after the clone has joined the fight's list of fighters.
  if (type === EntityType.PlayerClone || type === EntityType.EnemyClone) args.owner?.onCloneCreated(fighter)
  if (args.isSixEar) {
    fighter.setupSixEar()
    fight.logic.setSixEar()
  }
  // cards are the player's
  if (type === EntityType.Player) kv.event.on(FightEvents.ON_ULTIMATE, fighter.onUltimate, fighter)
}

/** Heroes who are not on the field yet wait as dead ones. In the tutorial these are all, until the lord has come. */
export function interpretArgs(fighter: _FighterBase): void {
  birth.interpretArgs(fighter)
  SoulHelper.equip(fighter)
  if (fighter.type !== EntityType.Player || !gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.MEET_LORD)) return
  // Kept in the arguments because the visual may come later: onVisualCreated reads it and applies
  // the death again.
  fighter.arguments.alive = false
  fighter.killLogic(true)
}

/** Comes with its creation, later or never. */
export function onVisualCreated(fighter: _FighterBase): void {
  const { type, arguments: args } = fighter
  if (type === EntityType.Player && args.alive === false) fighter.killLogic(true)
  bindNodes(fighter)
  fighter.createHud()
  fighter.visual!.scale = fighter.bodyScale // as large as a god, if he is one
  if (type === EntityType.Player && !args.notIntro) fighter.intro()
  else fighter.idle()
  // The fighter may have been hit before its visual came, so leftovers of a hit or a fall are
  // cleared for the fresh nodes.
  fighter.underHitTween?.stop()
  fighter.deadTween?.stop()
  fighter.underHitting = false
  if (args.info?.['gray']) fighter.turnGray()
  else fighter.turnNormal()
  // A copy stays unseen until it has made its entrance; onLateTurnFrame leaves its visibility
  // alone as well.
  if (args.isSixEar && !fighter.sixEarMoved) fighter.visual!.active = false
}

function bindNodes(fighter: _FighterBase): void {
  const node = fighter.visual!
  fighter.hitRoot = node.find('HitRoot')
  fighter.animationRoot = node.find('HitRoot/AnimationRoot')
  fighter.hitAnchor = kv.util.getChildByName(node, 'HitAnchor')
  fighter.hpAnchor = node.find('Hp')
  fighter.shadow = node.find('HitRoot/Shadow')
  fighter.deadShadow = kv.util.getChildByName(node, 'DeadShadow')
  fighter.deadEffectAnchor = node.find('DeadEffectAnchor')
  fighter.animation = node.first(Animation)
  fighter.firePoint = node.children.filter(child => child.name.startsWith('FirePoint'))
  if (fighter.deadShadow) fighter.deadShadow.active = false
  // A model may lack a shadow; the rest of this function is only about that node.
  if (!fighter.shadow) return
  const flies = fighter.targetType === TargetType.Air
  fighter.shadow.active = true
  // A flyer's shadow is moved down by airY, so that it lies below him and not at his own height.
  fighter.shadow.setPos(0, flies ? -fighter.airY : 0, 0)
  fighter.shadow.scale = flies ? fighter.airShadownSize : 1
}

// ── the turn ──

export function onTurnFrame(fighter: _FighterBase): void {
  if (isHeld(fighter)) return
  if (fighter.arguments.isSixEar && enterAsSixEar(fighter)) return
  // Must come before the check for life, or a fallen fighter would never reach his revival.
  if (fighter.waitingAutoRevive) {
    checkRevival(fighter)
    return
  }
  if (!fighter.isAlive()) return
  // The target must be settled first, as the choice between attacking, closing in and walking on
  // depends on it.
  fighter.findTarget()
  // Adds up elapsed milliseconds, also during an attack; it is not a point in time.
  fighter.lastAttackTime += turnMs()
  if (fighter.attacking) fighter.doAttack()
  else if (fighter.target) fighter.checkAttack()
  else fighter.moveForward()
  motion.onTurnFrame(fighter)
}

function checkRevival(fighter: _FighterBase): void {
  const now = NetSync.inst.getCurrentTimeInMS()
  // Both checks are independent, so a turn that comes after both moments does both steps, in this
  // order.
  if (now >= fighter.autoReviveTime) fighter.doAutoRevive()
  if (now >= fighter.autoReviveEndTime) fighter.doAutoReviveEnd()
}

/** Ticks may kill it here. */
export function onLateTurnFrame(fighter: _FighterBase): void {
  if (isHeld(fighter) || !fighter.isAlive()) return
  motion.onLateTurnFrame(fighter)
  fighter.updateBuffs()
  fighter.updateBuffAreas()
  fighter.updateShields()
  fighter.updateEnergy()
  if (!fighter.isAlive()) return // a tick has killed it: its fall is to be seen
  if (fighter.visual && !fighter.arguments.isSixEar) fighter.visual.active = fighter.isSeen()
  // Soul skills get their turn last, and only with a fighter who has survived his ticks.
  for (const skill of fighter.soulSkills) skill.onTurnFrame?.()
}

export function onLogicFrame(fighter: _FighterBase): void {
  // Nobody asks here whether he is alive, so the dead get these frames too.
  if (!isHeld(fighter)) motion.onLogicFrame(fighter)
}

export function onRenderFrame(fighter: _FighterBase, dt: number): void {
  if (!isHeld(fighter)) visual.onRenderFrame(fighter, dt)
}

// ── the end of a level ──

export function onLevelFinished(fighter: _FighterBase): void {
  fighter.attacking = false
  fighter.attackTime = 0
  fighter.attackDoneTime = 0
  fighter.attackCallbacks = []
  fighter.attackClampedTime = {}
  fighter.target = null
  if (fighter.isAlive()) fighter.idle()
  fighter.removeBuffs()
  fighter.removeBuffAreas()
  fighter.removeAllShields()
  fighter.hideChargeEffect()
  fighter.recycleEffects(true)
  fighter.polygon?.destroy()
  fighter.polygon = null
  // Whoever still waits for revival gets both steps at once, whatever his times say, so that he
  // doesn't stay fallen after the level.
  if (!fighter.waitingAutoRevive) return
  fighter.doAutoRevive()
  fighter.doAutoReviveEnd()
}
