// The game behind the loading screen: home, fights and what all screens share. The classes of shop, pets, advisor,
// activities, profile and challenge modes come with their prefabs, when a screen is opened.
import { Entity } from '#fight/runtime/Entity'
import { Fight } from '#fight/runtime/Fight'
import * as Results from '#fight/runtime/flow/results'
import { NetSync } from '#fight/runtime/NetSync'
import { FightLoading } from '#fight/setup/FightLoading'
import { SoulHelper } from '#fight/souls/SoulHelper'
import { fillGb } from '#game/Globals'
import { EventHub } from '#home/events/EventHub'
import { HomeNewbie } from '#home/tutorial/HomeNewbie'
import { ArenaLogic } from '#modes/arena/ArenaLogic'
import { MazeApi } from '#modes/maze/MazeApi'
import { MazeLogic } from '#modes/maze/MazeLogic'
import { WarpathLogic } from '#modes/warpath/WarpathLogic'

import.meta.glob(['./game/**/*.ts', './fight/**/*.ts', './home/**/*.ts', '!**/*.test.ts', '!**/testView.ts'], {
  eager: true,
})

/** Singletons are read, and so made, once `fillGb` has forgotten the old ones. */
export const begin = () =>
  fillGb({
    Entity,
    EventHub,
    Fight,
    FightLoading,
    HomeNewbie,
    MazeLogic,
    NetSync,
    Results,
    SoulHelper,
    get arenaLogic() {
      return ArenaLogic.instance
    },
    get mazeApi() {
      return MazeApi.instance
    },
    get mazeLogic() {
      return MazeLogic.instance
    },
    get warpathLogic() {
      return WarpathLogic.instance
    },
  })
