import { FightType } from '#fight/runtime/enums'
import { interpreJunshi } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { fightMode } from '../FightMode'
import { FightWarpathLogic } from './FightWarpathLogic'
import { warpathCamp, warpathSouls } from './loaders'

fightMode(FightType.warpath, {
  rules: FightWarpathLogic,
  loader: warpathCamp,
  keeps: () => [...interpreJunshi(), ...gb.Database.fight_config.getPreload(), ...warpathSouls()],
  speedsUp: true,
  reportSpeed: fast => void gb.Protocol.setWarpathSpeedUp(fast),
  /** The first level waits until the player challenges it. */
  onBegin({ view, logic }) {
    view?.begin()
    view?.intro()
    logic.begin()
    gb.AudioHelper.playEffect('battle_begin')
  },
  goesOn: () => true, // each level is settled by itself: whoever ends it has another fight in mind
  goHome: async () => kv.custom.home?.backFromWarpath(),
})
