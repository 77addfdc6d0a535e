// Every command of the game channel, by family. Client and service both read these types.
import type { ActivityCommands } from './activities'
import type { AdvisorCommands } from './advisor'
import type { ArenaCommands } from './arena'
import type { BookCommands } from './book'
import type { BountyCommands } from './bounty'
import type { ChapterCommands } from './chapters'
import type { ConnectionCommands } from './connection'
import type { DemonKingCommands } from './demonKing'
import type { HeroCommands } from './heroes'
import type { IdleCommands } from './idle'
import type { MazeCommands } from './maze'
import type { ModeCommands } from './modes'
import type { OfferCommands } from './offers'
import type { PassCommands } from './pass'
import type { PetCommands } from './pets'
import type { ProfileCommands } from './profile'
import type { ShopCommands } from './shop'
import type { VideoCommands } from './videos'
import type { WarpathCommands } from './warpath'

export interface Commands
  extends ConnectionCommands,
    ProfileCommands,
    HeroCommands,
    AdvisorCommands,
    PetCommands,
    ChapterCommands,
    OfferCommands,
    IdleCommands,
    BookCommands,
    VideoCommands,
    ShopCommands,
    ActivityCommands,
    ArenaCommands,
    DemonKingCommands,
    BountyCommands,
    WarpathCommands,
    MazeCommands,
    PassCommands,
    ModeCommands {}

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
