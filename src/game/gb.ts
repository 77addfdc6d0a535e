// The game as everyone sees it: a bare object, filled once by `Globals`.

import type * as ConfigHelper from '#app/startup/ConfigHelper'
import type { Entity } from '#fight/runtime/Entity'
import type { Fight } from '#fight/runtime/Fight'
import type * as Results from '#fight/runtime/flow/results'
import type { NetSync } from '#fight/runtime/NetSync'
import type { FightLoading } from '#fight/setup/FightLoading'
import type { SoulHelper } from '#fight/souls/SoulHelper'
import type * as Database from '#game/tables/Database'
import type * as DBHelper from '#game/tables/DBHelper'
import type { EventHub } from '#home/events/EventHub'
import type { HomeNewbie } from '#home/tutorial/HomeNewbie'
import type { ArenaLogic } from '#modes/arena/ArenaLogic'
import type { MazeApi } from '#modes/maze/MazeApi'
import type { MazeLogic } from '#modes/maze/MazeLogic'
import type { WarpathLogic } from '#modes/warpath/WarpathLogic'
import type { Crons } from './connection/Crons'
import type * as Login from './connection/Login'
import type * as Push from './connection/Push'
import type { StartGame } from './connection/StartGame'
import type * as Constants from './constants'
import type * as AudioHelper from './helpers/AudioHelper'
import type * as LaunchHelper from './helpers/LaunchHelper'
import type * as MiscHelper from './helpers/MiscHelper'
import type * as NewbieHelper from './helpers/NewbieHelper'
import type * as SDKHelper from './helpers/SDKHelper'
import type * as TimeHelper from './helpers/TimeHelper'
import type * as UIHelper from './helpers/UIHelper'
import type { PetLogic } from './pets/PetLogic'
import type * as Protocol from './protocol/Protocol'
import type { Memory } from './state/Memory'

/**
 * A field that holds a module or a class gives its operations; one in lower case is a singleton that exists
 * from the start.
 */
export interface Gb {
  /**
   * `typeof` on a module imported as a type gives the shape of its exports, so a new export of a
   * helper can be reached here without touching this list.
   */
  ConfigHelper: typeof ConfigHelper
  TimeHelper: typeof TimeHelper
  UIHelper: typeof UIHelper
  AudioHelper: typeof AudioHelper
  SDKHelper: typeof SDKHelper
  Database: typeof Database
  Constants: typeof Constants
  Login: typeof Login
  Memory: typeof Memory
  /**
   * The instance beside its class. Helpers share state through it: `playerId` goes into share
   * queries, `channelData` keeps the launch options and `mgg` counts the passes that skip videos.
   */
  memory: Memory
  /**
   * SDKHelper reads this field anew at each call, so replacing it also takes effect in modules
   * that were loaded before.
   */
  Protocol: typeof Protocol
  Push: typeof Push
  StartGame: typeof StartGame
  Crons: typeof Crons
  Fight: typeof Fight
  FightLoading: typeof FightLoading
  Results: typeof Results
  NetSync: typeof NetSync
  DBHelper: typeof DBHelper
  MiscHelper: typeof MiscHelper
  EventHub: typeof EventHub
  HomeNewbie: typeof HomeNewbie
  Entity: typeof Entity
  NewbieHelper: typeof NewbieHelper
  LaunchHelper: typeof LaunchHelper
  petLogic: PetLogic
  arenaLogic: ArenaLogic
  warpathLogic: WarpathLogic
  mazeApi: MazeApi
  mazeLogic: MazeLogic
  MazeLogic: typeof MazeLogic
  SoulHelper: typeof SoulHelper
}

/**
 * The cast hides that the object starts empty: a field read too early is undefined, and the
 * compiler doesn't warn. Read `gb` inside functions, as `pathOf` of the audio helper does, not
 * while a module loads. The imports above are types only, so importing `gb` loads none of the
 * modules it describes.
 */
export const gb = {} as Gb
