/*
 * Keeps a fighter's shields in a queue, oldest first, and one effect that stands for all of them.
 * hitShields eats the queue from the front, and updateShields drops what has expired and brings
 * the effect in line. shieldName is the effect that is wanted and shieldEffect the one that has
 * arrived, so for a while the first can be set without the second.
 */
import { Shield, type ShieldUpdate } from '#fight/runtime/combat/Shield'
import { fight } from '#fight/runtime/current'
import type { RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, PosType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'

/** Every grant is a shield of its own, whoever gives it. */
export function addShield(
  fighter: _FighterBase,
  _source: string,
  value: number,
  duration: number,
  effect: string,
  comp: string,
  update: ShieldUpdate | null = null,
): void {
  if (!fighter.isAlive()) return
  fighter.shields.push(new Shield(value, fighter, duration, effect, comp, update))
  // At once, so that the effect doesn't have to wait for the next turn.
  fighter.updateShields()
}

/** The oldest takes it first. The answer is what gets through all of them. */
export function hitShields({ shields }: _FighterBase, amount: number): number {
  let left = amount
  while (shields.length) {
    // If the first of two shields lets 30 of 60 through, it is dropped and the second gets the 30.
    // A shield that lets nothing through stays in the queue. The effect isn't touched here;
    // updateShields sees to it.
    left = shields[0]!.damage(left)
    if (left <= 0) return 0
    shields.shift()
  }
  return left
}

/** Once a turn, and with every new one. */
export function updateShields(fighter: _FighterBase): void {
  // A name without shields still has to go on, or the effect would outlive shields that a hit used
  // up.
  if (!fighter.shields.length && !fighter.shieldName) return
  const expired = fighter.shields.filter(shield => {
    // Asked before the callback, which therefore runs for an expired shield too, one last time.
    const isOver = shield.isExpired()
    shield.updateCallBack()
    return isOver
  })
  if (expired.length) fighter.shields = fighter.shields.filter(shield => !expired.includes(shield))

  const seen = fighter.shields.find(shield => shield.effectName)
  // Removing also clears the name, which lets the next line show another effect. While the name
  // stays the same the running effect is left alone.
  if (fighter.shieldName !== (seen?.effectName ?? '')) fighter.removeShieldEffect()
  if (seen && !fighter.shieldName) showShield(fighter, seen)
}

/** All shields together show one. */
function showShield(fighter: _FighterBase, { effectName, effectComp }: Shield): void {
  // Set before the effect is there, so that updates in the meantime don't ask for it again.
  fighter.shieldName = effectName
  const { type, posType, arguments: args } = fighter
  const isGod = type === EntityType.Player && fight.logic.getGodRelicByHero(args.id ?? '', fighter)
  // A lord, or a player's hero with a god relic, gets 2.5 instead of 2; with isSixEar that becomes
  // 3.75.
  const size = (posType === PosType.Lord || isGod ? 2.5 : 2) * (args.isSixEar ? 1.5 : 1)
  const place = {
    pos: { x: fighter.x, y: fighter.y, z: fighter.z },
    follow: true,
    target: fighter.visual,
    targetEntity: fighter,
    offset: { x: 0, y: size / 2, z: 0 },
  }
  fight.presentation.showCommonEffect(effectName, effectComp, { ...place, size }, (effect: RunningEffect) => {
    // By the time it arrives the shield may be gone, another effect wanted or one already in
    // place; then it goes straight back.
    if (fighter.shieldName !== effectName || fighter.shieldEffect) effect.stopAndRecycle()
    else fighter.shieldEffect = effect
  })
}

export function removeAllShields(fighter: _FighterBase): void {
  fighter.shields = []
  fighter.removeShieldEffect()
}

export function removeShieldEffect(fighter: _FighterBase): void {
  fighter.shieldEffect?.stopAndRecycle()
  fighter.shieldEffect = null
  // Also turns away an effect still on its way, since its name no longer matches on arrival.
  fighter.shieldName = ''
}
