import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { isHeld } from '#fight/runtime/entity/motion'
import type { _FighterBase } from '../_FighterBase'

/** What this turn adds to the time since a skill, in ms. Nothing counts before the first blow of a level. */
export const countedMs = (fighter: _FighterBase): number =>
  isHeld(fighter) || !fight.logic.isAttackTriggered() ? 0 : turnMs()

/** Each level begins the count anew. The maze is one long level. */
export const countAfterLevel = (count: number): number => (fight.mode.walked ? count : 0)
