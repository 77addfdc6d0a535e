/*
 * Keeps the effects a fighter wears in step with the buffs he holds. For each type in buffList,
 * updateBuffEffects decides whether it may be seen and passes it to hide or show. An effect comes
 * later, through the callback in createBuffEffect, and enters buffEffects only if it is still
 * wanted then.
 */
import type { Node, Vec3 } from '#engine'
import { BuffHelper } from '#fight/runtime/combat/BuffHelper'
import { fight } from '#fight/runtime/current'
import type { RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import { BuffType } from '#fight/runtime/enums'
import { NetSync } from '#fight/runtime/NetSync'
import type { _FighterBase } from '../_FighterBase'

// How buffs show: icons above the head, and what wraps the body.

const ICON_SIZE = 0.5
const LARGEST = 3
const AWAY = -10000

const isIcon = (type: BuffType) => BuffHelper.getHeadBuffTypes().includes(type)

/** After every change. The newest types have their icons first. */
export function updateBuffEffects(fighter: _FighterBase): void {
  fighter.refreshMaterial()
  let icons = 0
  for (const type of fighter.buffList.toReversed()) {
    if (!BuffHelper.getBuffEffect(type)) continue
    const isActive = fighter.hasBuffType(type)
    // The count goes up only for active icon types, so wraps take no icon's place. With
    // maxHeadBuff 2 and three active icons, 0 and 1 pass, and the third, the oldest, is hidden.
    const isShown = isActive && !(isIcon(type) && icons++ >= fighter.maxHeadBuff)
    if (!isShown) hide(fighter, type)
    else if (!fighter.buffEffects.has(type)) show(fighter, type)
  }
  // Ended types leave the list only after the loop, which needed them to hide their effects.
  fighter.buffList = fighter.buffList.filter(type => fighter.hasBuffType(type))
}

function hide(fighter: _FighterBase, type: BuffType): void {
  const effect = fighter.buffEffects.get(type)
  if (!effect) return
  effect.stopAndRecycle()
  fighter.buffEffects.delete(type)
  if (isIcon(type)) fighter.hud?.updateBuffs()
}

function show(fighter: _FighterBase, type: BuffType): void {
  const { visual, hitAnchor, height, radius } = fighter
  if (!visual) return
  // A radius of 1 gives size 2; from a radius of 1.5 on, the size stays at 3.
  const size = Math.min(2 * radius, LARGEST)
  const inFront = { x: 0, y: 0, z: 0.1 }
  if (isIcon(type)) fighter.createBuffEffect(visual, type, ICON_SIZE, inFront, true)
  else if (type === BuffType.Freeze) fighter.createBuffEffect(visual, type, size, { x: 0, y: 0, z: 0 }, false)
  else if (hitAnchor && (type === BuffType.Burn || type === BuffType.Lightning))
    fighter.createBuffEffect(hitAnchor, type, size, inFront, false)
  else fighter.createBuffEffect(visual, type, size, { ...inFront, y: height / 2 }, false)
}

export function createBuffEffect(
  fighter: _FighterBase,
  anchor: Node,
  type: BuffType,
  size: number,
  offset: Vec3,
  head: boolean,
): void {
  const [prefab, component] = BuffHelper.getBuffEffect(type) ?? []
  if (!prefab || !component || (head && !fighter.hud)) return
  const place = head
    ? { parent: fighter.hud!.buff, pos: { x: 0, y: 0, z: 0 } }
    : { follow: true, target: anchor, targetEntity: fighter, offset }
  fight.presentation.showCommonEffect(prefab, component, { ...place, size }, (effect: RunningEffect) => {
    // The fighter may have died or lost the buff since the request. A type may also have been
    // asked for twice before the first effect came: the first is kept, the next goes back.
    const isWanted = fighter.isAlive() && NetSync.inst.isValid(fighter.entityId) && fighter.hasBuffType(type)
    if (isWanted && !fighter.buffEffects.has(type)) {
      fighter.buffEffects.set(type, effect)
      if (head) fighter.hud?.updateBuffs()
      return
    }
    effect.node.setPos(AWAY, AWAY, AWAY)
    effect.stopAndRecycle()
  })
}

export function hideChargeEffect(fighter: _FighterBase): void {
  fighter.chargeEffect?.stopAndRecycle()
  fighter.chargeEffect = null
}
