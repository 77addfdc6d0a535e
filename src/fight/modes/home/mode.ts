import { FightType } from '#fight/runtime/enums'
import { joinModels } from '#fight/setup/plan/preloads'
import { gb } from '#game/gb'
import { fightMode } from '../FightMode'
import { FightHomeLogic } from './FightHomeLogic'

fightMode(FightType.home, {
  rules: FightHomeLogic,
  loader: {
    name: '主页战斗',
    weights: { model: 1 },
    models: ({ heroes, monsterModels }) => joinModels(joinModels([], heroes.models), monsterModels),
  },
  keeps: () => gb.Database.fight_config.getPreloadHome(),
  idle: true,
  runes: 'none',
  unaided: true,
  soulSkills: false,
  heroDies: 'leaves',
  onBegin: fight => fight.logic.begin(),
})
