import { fight } from './current'

// What time is it in a fight? There are seven answers. Speed is the factor that the player chooses.
//
//   name           counts                       speed   stands still while
//   frame time     `dt` of timers, tweens and   no      the page is hidden
//                  coins; `Scope` for the
//                  fight's own waits
//   show time      `showTime(dt)`: Six-Ears     yes     the fight is paused; each show minds that by itself
//   pause time     `pauseForTime`               no      the page is hidden; at its end the fight goes on
//   level time     `fight.elapseTime`           no      the fight is paused
//   sync time      `NetSync`, `FRAME` a step    no      the fight is paused
//   turn time      `turnMs()` a turn: waves,    yes     the fight is paused, or the rules hold the entity
//                  water, buffs, cool-downs             (`isLogicPause`)
//   body time      `turnMs()` of one fighter    yes     it is frozen or stunned, too (`canBehavior`)

/** Milliseconds of a logic frame, logic frames of a turn, milliseconds of a turn. */
export const FRAME = 22
export const FRAMES_PER_TURN = 3
export const TURN = FRAME * FRAMES_PER_TURN

/** What a turn adds to every clock of fighters and rules. */
export const turnMs = (): number => TURN * fight.speed

export const showTime = (dt: number): number => dt * fight.speed
