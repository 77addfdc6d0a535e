import { fight } from '#fight/runtime/current'
import { PosType } from '#fight/runtime/enums'
import { latest } from '#framework/core/Latest'
import { gb } from '#game/gb'
import type { FightLogic } from '../FightLogic'
import { openView } from '../views'
import { halt } from './levelFlow'

// A chapter is lost with its lord, unless the player pays for another life.

const DRAGON = '38'

export function onLordDead(rules: FightLogic): void {
  latest(rules) // the last enemy may have fallen by the same blow: that end is off
  rules.waitForReviving = true
  fight.view?.onLordDead()
  fight.onLevelFinished()
  const isDragonThere = rules.plan.hasDragon && fight.enemies.some(enemy => enemy.arguments.id === DRAGON)
  if (isDragonThere) rules.onKillByDragon()
  else if (rules.waitingForTreasureOpen) rules.treasureCloseCallback = () => rules.checkRevive()
  else rules.checkRevive()
}

export function checkRevive(rules: FightLogic): void {
  halt(rules)
  const { fight_config } = gb.Database
  const { scope } = fight
  scope.after(fight_config.getDeadWaitTime(), async () => {
    const mayRevive = fight.config.revive < fight_config.getMaxReviveTimes()
    const isAsked = mayRevive && (await openView(rules, 'ReviveView'))
    if (!isAsked && !scope.over) rules.onFail()
  })
}

/** The fallen rise in their places, all with a star more than ever, the lord without. */
export function revive(rules: FightLogic): void {
  if (!rules.waitForReviving) return
  fight.config.revive++
  rules.levelFinished = false
  rules.levelFinishing = false
  rules.levelStarted = true
  rules.waitForReviving = false
  const { z } = fight.getLordPos()
  for (const player of [...fight.players]) {
    const { posType, preferPos, attribute } = player
    const isLord = posType === PosType.Lord
    const gap = isLord ? 0 : fight.presentation.getZGapToLord(posType, rules.isOneLine)
    const place = player.isAlive() ? { x: player.x, y: player.y, z: player.z } : { x: preferPos.x, y: 0, z: z - gap }
    player.doRevive(place, isLord ? 0 : attribute.maxLevelHistory + 1, true)
  }
}
