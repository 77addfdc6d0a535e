import type { Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import type { FightLogic } from '../FightLogic'

// Some monsters carry keys, and three of them open a treasure. The fight stands still while it is open.

const OPENS = 3
const PATIENCE = 15 // s

export function gotKey(rules: FightLogic, pos: Vec3): void {
  const { treasure } = fight.config
  if (rules.waitingForTreasureOpen) {
    rules.keyToCome = true // a fourth would keep the treasure from opening
    return
  }
  treasure.keys++
  if (treasure.keys === OPENS) {
    rules.waitingForTreasureOpen = true
    watch(rules)
  }
  fight.view?.gotKey(pos)
}

/** The level's end and the lord's revival wait for the treasure, but not for one that never opens. */
function watch(rules: FightLogic): void {
  let waited = 0
  const stop = fight.scope.every(1, () => {
    if (!fight.pausing) waited++
    if (rules.waitingForTreasureOpen && waited < PATIENCE) return
    stop()
    if (rules.waitingForTreasureOpen) rules.onTreasureClose()
  })
}

export function useKey(): void {
  const { treasure } = fight.config
  treasure.keys = Math.max(0, treasure.keys - 1)
}

export function addKeys(count: number): void {
  fight.config.treasure.keys = count
}

/** For want of a line, perhaps: its last key comes once more with the next level. */
export function putOffTreasure(rules: FightLogic): void {
  fight.config.treasure.keys = OPENS - 1
  rules.keyToCome = true
}
export function bringKey(rules: FightLogic): void {
  const { treasure } = fight.config
  if (!rules.keyToCome && treasure.keys < OPENS) return
  rules.keyToCome = false
  treasure.keys = Math.min(treasure.keys, OPENS - 1) // a saved fight counts the one that is to come
  rules.gotKey(fight.lord!.getHeadPos())
}

export function onTreasureClose(rules: FightLogic): void {
  rules.waitingForTreasureOpen = false
  fight.config.treasure.closed = true
  fight.resume()
  const goOn = rules.treasureCloseCallback
  rules.treasureCloseCallback = null
  goOn?.()
}
