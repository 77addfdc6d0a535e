// Every command of the game channel, by family. Client and service both read these types.
import type { ActivityCommands } from './activities'
import type { ChapterCommands, IdleCommands } from './chapters'
import type { ConnectionCommands } from './connection'
import type { AdvisorCommands, HeroCommands } from './heroes'
import type { MazeCommands } from './maze'
import type { ArenaCommands, ChallengeCommands } from './modes'
import type { PetCommands } from './pets'
import type { ShopCommands } from './shop'

export interface Commands
  extends ConnectionCommands,
    HeroCommands,
    AdvisorCommands,
    PetCommands,
    ChapterCommands,
    IdleCommands,
    ShopCommands,
    ActivityCommands,
    ArenaCommands,
    ChallengeCommands,
    MazeCommands {}

export type CommandName = keyof Commands
export type Ask<C extends CommandName> = Commands[C]['ask']
export type Answer<C extends CommandName> = Commands[C]['answer']

/** The body of every reply. Success: `msg` "" and `data`; a refusal has a text for the player and no data. */
export interface ServerReply<T = unknown> {
  code: number
  msg: string
  data?: T
}

/** One message of the channel: a call carries `i`, its reply the same `i`; a push has none. */
export interface WsMessage {
  n?: string
  d: unknown
  i?: string
}
