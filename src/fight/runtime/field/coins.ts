import { kv } from '#framework/kv'
import { fight } from '../current'
import type { Coin, CoinOptions } from './Coin'
import type { FightPresent } from './FightPresent'

// What lies on the ground until it flies to the lord. The amounts are credited already.

export function showCoin(
  field: FightPresent,
  options: CoinOptions,
  prefab: string,
  component: string,
  callback?: ((coin: Coin) => void) | null,
): void {
  const { scope } = fight
  const mayLie = () => fight.fighting && !scope.over && !fight.logic.levelFinished
  if (!mayLie()) return
  kv.pool.get(prefab, node => {
    if (!node) return
    if (!mayLie()) return kv.pool.put(node)
    node.parent = options.parent ?? field.fightArea
    const coin = node.need<Coin>(component)
    coin.execute(options, null)
    field.movingCoins.push(coin)
    callback?.(coin)
  })
}

/** A coin has landed. Too many of them are collected at once, unless the rules stand still. */
export function markCoinForRecycle(field: FightPresent, coin: Coin): void {
  kv.util.arrayRemove(field.movingCoins, coin)
  field.staticCoins.push(coin)
  if (field.staticCoins.length <= field.maxCoin || fight.logic.isLogicPause(true)) return
  const landed = field.staticCoins
  field.staticCoins = []
  for (const one of landed) one.recycle()
}

export function collectAllCoins(field: FightPresent): void {
  const coins = [...field.movingCoins, ...field.staticCoins]
  field.movingCoins = []
  field.staticCoins = []
  for (const coin of coins) coin.recycle()
}

/** Nothing stays behind the lord. */
export function checkCoinBehindLord(field: FightPresent): void {
  if (!field.staticCoins.length) return
  const { z } = fight.getLordPos()
  if (!field.staticCoins.some(coin => coin.node.z < z)) collectAllCoins(field)
}
