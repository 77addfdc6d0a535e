import type { Treasure } from '#shared/commands/offers'
import type { SavedFight } from '#shared/fight'
import type { PassState, PlayerInfo, Sec } from '#shared/player'
import type { RewardEntry } from '#shared/reward'
import type { Answered } from './answered'
import type { ArenaState } from './player/arena'
import type { Attempt, Reign } from './player/demonKing'
import type { Due } from './player/dues'
import type { Ended } from './player/ended'
import type { Choice } from './player/items'
import type { MazeState } from './player/maze'
import type { WarpathState } from './player/warpath'

/** One player's file: what the client sees, and what it must not. */
export interface Player {
  format: 1
  info: PlayerInfo
  srv: Private
}

export interface Private {
  account: string // hash of the device id that opens it
  token: string // hash of the last log-in's token
  answers: Answered[] // since the last log-in, the newest last
  pw: string // password of the fight payloads, one for a player's whole life
  frames: string[] // around the head; those that the player may wear
  looked: string[] // heads and frames that aren't new any more
  audio: { effect_on: boolean; music_on: boolean }
  delta: number // s by which a tester moved this player's clock
  day: number // the last day that was seen
  today: Record<string, number> // what was used of the day's counts
  once: Record<string, true> // shares and presents that were taken
  uids: number // the last one given to a pet or an order
  levelPaid: number // highest advisor level whose level-up present was taken
  levelRewards: number[] // advisor levels whose reward was taken
  fight?: OpenFight
  done: Record<string, number> // how often since the beginning, for tasks and achievements
  sixEars: number // draws without a show since the last one
  ended: Ended
  orders: Order[] // not paid yet, the newest last
  boxes?: Record<string, number> // how many until cards of a grade are sure
  newcomer: number // tasks of newcomers that were rewarded
  achieved: string[] // achievements that were
  /** What a video brings again, once: of each achievement, of the last chapter, sweep and bounty. */
  doubles: Record<string, RewardEntry[]>
  passSince: Sec // when its season was first seen
  passBase: Record<string, number> // what was counted when each running pass task began
  passes: PassState[] // of other seasons, kept for a clock that was wrong
  letters: Letter[] // the newest last
  offers: { end: Sec; seen: boolean; taken: string[] } // limited ones, until they change
  inviter?: string // player who brought this one
  dues?: Due[] // what arena and demon king owe the player
  taken?: string[] // of these, the last ones
  arena?: ArenaState
  reign?: Reign // of the demon king whom the player fights
  reigns?: Reign[] // others, kept for a clock that was wrong
  attempt?: Attempt // that isn't settled yet
  bounty?: Bounty
  warpath?: WarpathState
  maze?: MazeState
}

export interface Order {
  id: string
  goods: string
  choice?: Choice // of a limited offer
}

/** The last bounty trial. */
export interface Bounty {
  id: string
  begun: Sec
  isOpen: boolean
}

/** With rewards it stays unread until they are taken. */
export interface Letter {
  uid: string
  desc: string
  rewards: RewardEntry[]
  read?: boolean
}

/** A chapter fight between its begin and its settlement. */
export interface OpenFight {
  id: string
  left?: string[] // ids that it had until somebody went on with it
  chapter: number
  begun: Sec
  paid?: number // stamina, which comes back when nothing was played
  owed?: number // stamina that came back at a log-in: taken again when the fight was played after all
  saved?: SavedFight
  revives: number // paid with diamonds
  videoRevives?: number
  wheels: Record<string, Wheel> // by level
  heroCards?: number // won at the wheel, waiting for the choice of a hero
  treasure?: TreasureBoxes
}

export interface Wheel {
  spun: boolean // the free turn
  videos: number // turns still to be had for a video
  offer?: RewardEntry[]
}

/** Opened by the third key of a fight. */
export interface TreasureBoxes {
  final: RewardEntry // the grand prize, which lies in one of the boxes
  keys: number
  content: RewardEntry[]
  open: Treasure['open']
}
