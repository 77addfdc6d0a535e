// Builds the game. The bundle behind the loading screen calls it when it opens.
import * as ConfigHelper from '#app/startup/ConfigHelper'
import * as Constants from '#game/constants'
import { type Gb, gb } from '#game/gb'
import * as Database from '#game/tables/Database'
import * as DBHelper from '#game/tables/DBHelper'
import { answerFramework } from './answers'
import { Crons } from './connection/Crons'
import * as Login from './connection/Login'
import * as Push from './connection/Push'
import { StartGame } from './connection/StartGame'
import * as AudioHelper from './helpers/AudioHelper'
import * as LaunchHelper from './helpers/LaunchHelper'
import * as MiscHelper from './helpers/MiscHelper'
import * as NewbieHelper from './helpers/NewbieHelper'
import * as SDKHelper from './helpers/SDKHelper'
import * as TimeHelper from './helpers/TimeHelper'
import * as UIHelper from './helpers/UIHelper'
import { PetLogic } from './pets/PetLogic'
import * as Protocol from './protocol/Protocol'
import { forgetSingles } from './singles'
import { Memory } from './state/Memory'

/** What fights and screens bring; the game may not import them. */
type Brought = Pick<
  Gb,
  | 'arenaLogic'
  | 'Entity'
  | 'EventHub'
  | 'Fight'
  | 'FightLoading'
  | 'HomeNewbie'
  | 'mazeApi'
  | 'MazeLogic'
  | 'mazeLogic'
  | 'NetSync'
  | 'Results'
  | 'SoulHelper'
  | 'warpathLogic'
>

/** Everything as new, as if the page had just been opened. */
export function fillGb(brought: Brought): void {
  Object.assign(globalThis, { gb }) // as `kv` is
  forgetSingles()
  Object.assign(gb, {
    ConfigHelper,
    TimeHelper,
    UIHelper,
    AudioHelper,
    SDKHelper,
    Database,
    Constants,
    Login,
    Memory,
    memory: Memory.Instance,
    Protocol,
    Push,
    StartGame,
    Crons,
    DBHelper,
    MiscHelper,
    NewbieHelper,
    LaunchHelper,
    petLogic: PetLogic.instance,
    ...brought,
  } satisfies Gb)
  answerFramework()
}
