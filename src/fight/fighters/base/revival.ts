/*
 * Brings fallen fighters back and shows changes of stars. When a fighter revives by himself,
 * waitForAutoRevive sets two times, doAutoRevive gets him up and doAutoReviveEnd lets him fight
 * again, in that order. doRevive and doAngleRevive do it in one go. All three ways share
 * recoverFromDead for effect, shadows and sound, and weapons get their material refreshed after
 * most changes.
 */
import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import type { Vec3 } from '#engine'
import { Buff } from '#fight/runtime/combat/Buff'
import { fight } from '#fight/runtime/current'
import { BuffType, EntityType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { NetSync } from '#fight/runtime/NetSync'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from './around'

const LIES = 1000 // ms of the sync clock, as the next
const STANDS = 1250
const PUSH_RADIUS = 8 // grid units, as the next
const PUSH = 6
const STUNNED = 1000 // ms

// ── up again by himself, for a star ──

export function waitForAutoRevive(fighter: _FighterBase): void {
  // Read once for both times, so they are exactly 250 ms apart: from 5000 he gets up at 6000 and
  // is done at 6250.
  const now = NetSync.inst.getCurrentTimeInMS()
  fighter.killLogic()
  fighter.waitingAutoRevive = true
  fighter.autoReviveTime = now + LIES
  fighter.autoReviveEndTime = now + STANDS
  fighter.showPlayerDeadAnim()
}

export function showPlayerDeadAnim(fighter: _FighterBase): void {
  fighter.dead(3)
  // Divided by the speed of the fight, so at double speed the lying shadow comes after half the
  // time.
  fight.scope.after(fighter.deadShadowShowTime / fight.speed, () => {
    // He may be up again before the timer fires; without this check he would stand there with the
    // shadow of a dead man.
    if (!fighter.isAlive() && fighter.deadShadow) showShadows(fighter, false)
  })
}

function showShadows({ shadow, deadShadow }: _FighterBase, stands: boolean): void {
  // Where both shadows exist exactly one is on, and a missing one is no obstacle.
  if (shadow) shadow.active = stands
  if (deadShadow) deadShadow.active = !stands
}

/** He stands up, but is not yet back in the fight. */
export function doAutoRevive(fighter: _FighterBase): void {
  // A repeated call, or one after somebody else has raised him, would otherwise play effect and
  // push again.
  if (fighter.isAlive()) return
  fighter.revive()
  fighter.stand(4)
  fighter.recoverFromDead()
  fighter.revivePushBack()
}

export function doAutoReviveEnd(fighter: _FighterBase): void {
  // Comes first, because updateHp ignores whoever is still waiting to revive.
  fighter.waitingAutoRevive = false
  fighter.lastAttackTime = fighter.nextAttackTime // he may strike at once
  fighter.updateHp()
  fighter.attribute.updateEnergy(fighter.attribute.energy)
}

export function recoverFromDead(fighter: _FighterBase): void {
  showAround(fighter, 'Fight/Effects/Common/LevelUp', { playOnEnd: true })
  showShadows(fighter, true)
  void gb.AudioHelper.playEffect('fight_revive', false, 1)
}

/** Makes room for himself. */
export function revivePushBack(fighter: _FighterBase, fixedDirection = false): void {
  if (fight.mode.walked) return
  // Fills fighter.targets, which the loop reads; what an earlier search left there is gone.
  fighter.sphereDetectTargets({ x: fighter.x, y: 0, z: fighter.z, radius: hGridToMeter(PUSH_RADIUS) })
  for (const target of fighter.targets) {
    // Without a fixed direction each is pushed against the way it faces: an angle of 270 gives 90,
    // and 0 gives 180.
    target.addForce(hGridToMeter(PUSH), fixedDirection ? 180 : (target.angle + 180) % 360, 4)
    target.stun(new Buff({ type: BuffType.Stun, duration: STUNNED, releaserEntityId: fighter.entityId }))
  }
}

// ── raised by others ──

function place(fighter: _FighterBase, { x, y, z }: Vec3): void {
  fighter.x = x
  fighter.y = y
  fighter.z = z
  // After the three coordinates, so that the visual goes to the new place and not to the old one.
  fighter.alignPosition()
}

export function doRevive(fighter: _FighterBase, pos: Vec3, level = 0, pushBack = false): void {
  fighter.recoverFromDead()
  if (pushBack) {
    // Searches around the x and z that he has now, since place only runs afterwards.
    fighter.revivePushBack(true)
    fighter.idle()
  }
  place(fighter, pos)
  fighter.lookForward()
  // He may be raised in the middle of his own wait, which ends with this.
  fighter.waitingAutoRevive = false
  fighter.revive()
  fighter.attribute.revive(level)
  fighter.updateRelicEffect()
  refreshWeapons(fighter)
}

export function doAngleRevive(fighter: _FighterBase, hpRatio: number): void {
  if (fighter.isAlive()) return
  fighter.revive()
  fighter.stand(4)
  fighter.recoverFromDead()
  // Players face 180 and the others 0, so the effect is turned to match.
  const turn = fighter.type === EntityType.Player ? 180 : 0
  showAround(fighter, 'Fight/Effects/Pet/TianShi/TianShiEffect2', {
    followRot: true,
    rot: { x: 0, y: turn, z: 0 },
    detailAnimations: ['Left', 'Right'].map(node => ({ delay: 0, node, name: 'In' })),
    custom: { detailAnimationSpeed: 2 },
  })
  refreshWeapons(fighter)
  void gb.AudioHelper.playEffect('fight_hero_up', false, 3)
  // Before maxHp is read below, so the share is taken of the fresh value: a ratio of 0.5 with 2000
  // heals 1000.
  fighter.attribute.calculate()
  fighter.heal(fighter.attribute.maxHp * hpRatio)
}

const refreshWeapons = ({ weapons }: _FighterBase) => {
  for (const weapon of weapons) weapon.refreshMaterial()
}

// ── stars ──

export function doLevelUp(fighter: _FighterBase, pos: Vec3, levels: number, flag = false): void {
  place(fighter, pos)
  fighter.attribute.levelUp(flag, levels)
  showAround(fighter, 'Fight/Effects/Common/LevelUp', { playOnEnd: true })
  refreshWeapons(fighter)
  void gb.AudioHelper.playEffect('fight_hero_up', false, 3)
  if (gb.NewbieHelper.newbieFight()) void statFunnel(FunnelStep.DO_LEVEL_UP)
}

export function doLevelDown(fighter: _FighterBase): void {
  // Shows the loss only; the attribute is not changed here.
  fighter.showLevelDownStar()
  refreshWeapons(fighter)
}

export function getReadyForWarpath(fighter: _FighterBase, pos: Vec3): void {
  fighter.revive()
  fighter.attribute.getReadyForWarpath()
  // A copy, so that later changes to the caller's object don't move his place in the formation.
  fighter.preferPos = { ...pos }
  place(fighter, pos)
  // Life, attribute and place are already settled by now; the rest is only for the eye.
  if (!fighter.visual) return
  fighter.idle()
  showShadows(fighter, true)
  fighter.lookForward()
}
