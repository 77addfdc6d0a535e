import type { FightType } from '#fight/runtime/enums'
import type { Fight } from '#fight/runtime/Fight'
import type { PreloadEntry } from '#fight/runtime/types'
import type { FightLogic } from '#fight/setup/FightLogic'
import type { Loader } from '#fight/setup/loading/Loader'

/** A kind of fight: everything in which it differs from the others, from its first load to the way home. */
export interface FightMode {
  rules: new () => FightLogic
  loader: Loader
  /** What its pools keep besides fighters and pets. */
  keeps?(): PreloadEntry[]
  music?: string // id in the table "audio"
  /** The player's chosen speed counts. */
  speedsUp?: boolean
  /** Tells the service which speed was chosen. */
  reportSpeed?(fast: boolean): void
  /** When the cards are dealt; else after the screen got ready. */
  cards?: 'first' | 'never'
  /** What begins it; else the heroes walk in, and the first level follows. */
  onBegin?(fight: Fight): void
  firstLevel?: number // else the one that the set-up says
  /** How the service settles it; without, the rules just end. */
  settlement?: Settlement<any, any>
  /** True when the next fight follows at once, and nobody goes home. */
  goesOn?(): boolean
  /** What home does when the player comes back. It gets what the result view has to tell. */
  goHome?(...told: any[]): Promise<unknown>
}

export interface Settlement<Record, Reply extends { info: object }> {
  failure: string // for the log, when there is no answer
  /** Taken while the rules still know everything. */
  record(rules: FightLogic): Record
  send(record: Record, win: boolean, fight: Fight): Promise<Reply | null>
  /** The service didn't take it. */
  lost?(record: Record): void
  /** Opens the result view, which leads home by `returnHome`. Null when it can't be shown. */
  show(reply: Reply, end: { win: boolean; killedByDragon: boolean; fight: Fight }): Promise<unknown>
}

const modes = new Map<FightType, FightMode>()

/** Each kind says beside its rules what it is: `fightMode(FightType.arena, { … })`. */
export function fightMode(type: FightType, mode: FightMode): void {
  modes.set(type, mode)
}

export function modeOf(type: FightType): FightMode {
  const mode = modes.get(type)
  if (!mode) throw new Error(`no fights of type ${type}`)
  return mode
}
