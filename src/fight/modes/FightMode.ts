import type { FightType } from '#fight/runtime/enums'
import type { Fight } from '#fight/runtime/Fight'
import type { PreloadEntry } from '#fight/runtime/types'
import type { FightLogic } from '#fight/setup/FightLogic'
import type { Loader } from '#fight/setup/loading/Loader'
import type { Info } from '#shared/commands/Command'

/** A kind of fight: everything in which it differs from the others, from its first load to the way home. */
export interface FightMode {
  rules: new () => FightLogic
  loader: Loader
  /** Prefabs that stay when the pools are cleared, besides fighters and pets. */
  keeps?(): PreloadEntry[]
  music?: string // id in the table "audio"
  /** Whether the speed that the player chose counts in this fight. */
  speedsUp?: boolean
  /** Tells the service which speed was chosen. */
  reportSpeed?(fast: boolean): void
  /** When the hero cards are dealt: by default after the screen got ready. */
  cards?: 'first' | 'never'
  /** Begins the fight. By default the heroes walk in, and the first level follows. */
  onBegin?(fight: Fight): void
  firstLevel?: number // by default the set-up's
  /** How the service settles the fight. Without it, the rules just end. */
  settlement?: Settlement<any, any>
  /** True when the next fight follows at once, and nobody goes home. */
  goesOn?(): boolean
  /** Brings the player home. It gets the arguments that the result view gave to `returnHome`. */
  goHome?(...told: any[]): Promise<unknown>
}

export interface Settlement<Record extends object, Reply extends Info> {
  failure: string // for the log, when the service refuses
  /** All that service and result view need to know, as plain data: it may have to outlive the page. */
  record(fight: Fight, win: boolean, killedByDragon: boolean): Record
  send(record: Record): Promise<Reply | null>
  /** Opens the result view, which leads home by `returnHome`. Null when it can't be shown. */
  show(reply: Reply, record: Record): Promise<unknown>
}

const modes = new Map<FightType, FightMode>()

/** Registers a kind of fight, in the `mode.ts` beside its rules: `fightMode(FightType.arena, { … })`. */
export function fightMode(type: FightType, mode: FightMode): void {
  modes.set(type, mode)
}

export function modeOf(type: FightType): FightMode {
  const mode = modes.get(type)
  if (!mode) throw new Error(`no fights of type ${type}`)
  return mode
}
