/*
 * Pays out what a killed enemy is worth. leaveLoot is the entry and goes through the enemy's own
 * methods for coins, experience, key and items; for a boss it leaves after the experience. Those
 * four check for EntityType.Enemy themselves, so they give nothing for other fighters, whoever
 * calls them. Amounts are booked in the fight at once, and what is shown comes after.
 */
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, FightType } from '#fight/runtime/enums'
import { random } from '#fight/runtime/random'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'

const BOSS_COINS = 5

/** What an enemy leaves at once. A boss keeps coins, key and items for its explosion. */
export function leaveLoot(enemy: _FighterBase, killer: NetSyncEntity | null): void {
  const { water = 0, energy = 0, boss } = enemy.arguments
  fight.logic.addWater(water)
  // A clone's kill earns energy for its owner. Both must be alive, and the owner a real Player;
  // for any other killer the two names mean the same fighter.
  const winner = killer?.type === EntityType.PlayerClone ? killer.arguments.owner : killer
  if (killer?.isAlive() && winner?.isAlive() && winner.type === EntityType.Player) winner.attribute.killEnergy(energy)
  if (!boss) enemy.showCoin()
  enemy.addExp()
  if (boss) return
  enemy.checkKey()
  enemy.checkItem()
}

export function showCoin(fighter: _FighterBase): void {
  const { coin = 0, boss } = fighter.arguments
  if (fighter.type !== EntityType.Enemy || fight.type !== FightType.barrier) return
  // Booked in full before the performance check, so low settings lose only the show. A boss with
  // 100 coins shows five props of 20 each.
  fight.addCoin(coin)
  if (kv.config.performance === Performance.Low) return
  const count = boss ? BOSS_COINS : 1
  // Taken now, because the timers below fire later and the coins should appear where the enemy was
  // at this moment.
  const pos = { x: fighter.x, y: fighter.y, z: fighter.z }
  for (let i = 0; i < count; i++)
    fight.scope.after(0.5 * random(), () => fight.presentation.showCoin({ pos, value: coin / count }))
}

/** Without a prop to show, an item counts all the same. */
export function checkItem(fighter: _FighterBase): void {
  if (fighter.type !== EntityType.Enemy) return
  const pos = { x: fighter.x, y: fighter.y, z: fighter.z }
  for (const item of fighter.arguments.items ?? []) {
    fight.addItem(item)
    const { props } = gb.Database
    const path = props.getPath(item.type, item.id)
    if (path) fight.presentation.showCoin({ pos }, path, props.getComponent(item.type, item.id) ?? undefined)
  }
}

export function checkKey(fighter: _FighterBase): void {
  if (fighter.type === EntityType.Enemy && fighter.arguments.key) fight.logic.gotKey(fighter.getHeadPos())
}

export function addExp(fighter: _FighterBase): void {
  if (fighter.type === EntityType.Enemy) fight.addExp(fighter.arguments.exp ?? 0)
}
