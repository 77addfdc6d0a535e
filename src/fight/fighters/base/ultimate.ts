/*
 * Decides when a hero's ultimate may fire and what it costs. A tapped card reaches onUltimate,
 * which checks hero, mode, level, life and energy, then empties the energy, fires and holds the
 * fight for a moment; autoUltimate does the same without a tap and with hardly any checks. The
 * energy that tutorial heroes gain by standing is added here too.
 */
import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { EntityType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { hideGuide } from './talk'

export const HOLD = 0.35 // s that the fight holds its breath

/** A hero's card was tapped. */
export function onUltimate(fighter: _FighterBase, heroId: string): void {
  // Each hero of the player listens to the same event, so the id picks the one whose card it was.
  if (fighter.type !== EntityType.Player || fighter.arguments.id !== heroId || !isAllowed(fighter)) return
  if (!fighter.isAlive() || fighter.isWaitingAutoRevive()) return
  // Outside production a card fires without full energy.
  if (!fighter.attribute.fullEnergy() && kv.main.isProduction()) return
  fight.logic.onUltimate()
  if (gb.NewbieHelper.newbieFight()) passGuide()
  void gb.AudioHelper.playEffect('maze_get_jingli')
  fighter.attribute.updateEnergy(0)
  fighter.doUltimate()
  fight.pauseForTime(HOLD)
}

function isAllowed(fighter: _FighterBase): boolean {
  const { logic, mode } = fight
  // Where a mode fires for this hero by itself, taps are ignored.
  if (mode.firesByItself?.(fighter) || (mode.walked && logic.isLogicPause(false, fighter))) return false
  return logic.levelStarted && !logic.levelFinished && !logic.levelFinishing
}

function passGuide(): void {
  if (gb.memory.showNewbieTag === 'energy_full') void statFunnel(FunnelStep.ULTIMATE_DRAGGED)
  void statFunnel(FunnelStep.DO_ULTIMATE)
  gb.NewbieHelper.setNewbieFightFlag(NewbieFightFlag.ENERGY_FULL)
  hideGuide()
}

/** Where nobody taps. */
export function autoUltimate(fighter: _FighterBase): void {
  if (fight.logic.isHeroDisable(fighter.arguments.id ?? '')) return
  // Neither energy nor life is checked here; that is left to the caller.
  fighter.attribute.updateEnergy(0)
  fighter.doUltimate()
}

export function doUltimate(fighter: _FighterBase): void {
  if (fighter.arguments.isSixEar) return
  fight.presentation.showCommonEffect('Fight/Effects/Common/UltimateSummon', 'UltimateSummon', {
    grade: fighter.arguments.grade,
    size: 2 * fighter.radius,
    follow: true,
    target: fighter.visual,
    targetEntity: fighter,
    offset: { x: 0, y: fighter.height / 2 + 1, z: 1.5 },
  })
}

/** Until the lord comes, the tutorial's first heroes gather energy just by standing there. */
export function updateEnergy(fighter: _FighterBase): void {
  if (fighter.type !== EntityType.Player || !gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.MEET_LORD)) return
  const { fight_config } = gb.Database
  const { id } = fighter.arguments
  const perSecond =
    id === '02' ? fight_config.getHuangGaiEnergyInSecond() : id === '03' ? fight_config.getXuShuEnergyInSecond() : 0
  // The rate is per second and a turn is shorter: at 5 per second, a turn of 200 ms adds 1.
  if (perSecond) fighter.attribute.updateEnergy((perSecond * turnMs()) / 1000, true)
}
