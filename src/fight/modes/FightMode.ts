import type { Four } from '#fight/runtime/combat/layers'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { FightType } from '#fight/runtime/enums'
import type { Fight } from '#fight/runtime/Fight'
import type { PreloadEntry } from '#fight/runtime/types'
import type { FightLogic } from '#fight/setup/FightLogic'
import type { Loader } from '#fight/setup/loading/Loader'
import type { ActivityID } from '#game/constants'
import type { Info } from '#shared/commands/Command'

/** A kind of fight: everything in which it differs from the others, from its first load to the way home. */
export interface FightMode {
  rules: new () => FightLogic
  loader: Loader
  /** Prefabs that stay when the pools are cleared, besides fighters and pets. */
  keeps?(): PreloadEntry[]
  music?: string // id in the table "audio"
  /** Each fight takes one of its entries. */
  activity?: ActivityID
  /** Whether the speed that the player chose counts in this fight. */
  speedsUp?: boolean
  /** Tells the service which speed was chosen. */
  reportSpeed?(fast: boolean): void
  /** When the hero cards are dealt: by default after the screen got ready. */
  cards?: 'first' | 'never'
  /** Begins the fight. By default the heroes walk in, and the first level follows. */
  onBegin?(fight: Fight): void
  firstLevel?: number // by default the set-up's

  // ── how its fighters fare; what isn't said is as in a chapter ──

  /** Only to be looked at: nobody has skills, words, a bar or a voice. */
  idle?: true
  /** One long level, walked from cell to cell: life and counts last, and whoever isn't met yet stands still. */
  walked?: true
  /** Heroes and the lord's skills come as cards that are dealt while it runs. */
  dealt?: true
  /** Whose runes count: by default the player's, for his own side. */
  runes?: 'none' | 'own'
  /** Souls and pets make nobody stronger. */
  unaided?: true
  soulSkills?: false
  /** Shares of what pets add. */
  petShares?(): Four
  /** Energy that each attack brings a hero. */
  actEnergy?(heroId: string): number
  /** Nobody taps the card: once his energy is full, he fires. */
  firesByItself?(fighter: NetSyncEntity): boolean
  /** What a hero's death costs him: by default a star. */
  heroDies?: 'falls' | 'vanishes' | 'leaves'
  /** Enemies stay where they fell, and may rise again. */
  corpses?: true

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
