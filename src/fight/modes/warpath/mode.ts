/*
 * Registers what sets the warpath apart from other fights: its rules, loader, settlement and
 * hooks, filed under `FightType.warpath`.
 */
import { EntityType, FightType } from '#fight/runtime/enums'
import { interpreJunshi } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { fightMode } from '../FightMode'
import { FightWarpathLogic } from './FightWarpathLogic'
import { warpathCamp, warpathSouls } from './loaders'
import { settlement } from './settlement'

fightMode(FightType.warpath, {
  rules: FightWarpathLogic,
  loader: warpathCamp,
  keeps: () => [...interpreJunshi(), ...gb.Database.fight_config.getPreload(), ...warpathSouls()],
  speedsUp: true,
  actEnergy: hero => gb.Database.hero.getWarpathActEnergy(hero),
  // True only for enemies whose `heroType` is set; 0 or a missing one gives false.
  firesByItself: ({ type, arguments: { heroType } }) => type === EntityType.Enemy && !!heroType,
  heroDies: 'falls',
  // `Fight.changeSpeed` passes `factor > 1`, so a factor of 1 reports false and 2 reports true.
  reportSpeed: fast => void gb.Protocol.setWarpathSpeedUp(fast),
  /** The first level waits until the player challenges it. */
  onBegin({ view, logic }) {
    view?.begin()
    view?.intro()
    logic.begin()
    gb.AudioHelper.playEffect('battle_begin')
  },
  settlement,
  goesOn: () => true, // whoever ends it has another fight in mind
  goHome: async () => kv.custom.home?.backFromWarpath(),
})
