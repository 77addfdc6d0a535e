import { FightType } from '#fight/runtime/enums'
import { type Loader, soundsWithPets, withPets } from '#fight/setup/loading/Loader'
import { clearPool } from '#fight/setup/loading/pools'
import { interpreSoulModels } from '#fight/setup/plan/preloads'
import { gb } from '#game/gb'
import { fightMode } from '../FightMode'
import { FightMazeLogic } from './FightMazeLogic'

const loader: Loader = {
  name: '迷宫挑战',
  weights: { fightView: 0.1, model: 0.7, instantiate: 0.1, audio: 0.1 },
  free: setup => clearPool(FightType.migong, setup, loader.models(setup)),
  view: 'FightMazeView',
  layer: 'popup', // over the map
  models: ({ heroes, monsterModels, player }) =>
    withPets(player.pets, heroes.models, monsterModels, interpreSoulModels(gb.memory.getJunshiSouls())),
  audios: ({ heroes, monsterAudios, player }) => soundsWithPets(player.pets, heroes.audios, monsterAudios),
}

fightMode(FightType.migong, {
  rules: FightMazeLogic,
  loader,
  keeps: () => gb.Database.fight_config.getPreloadHome(),
  music: 'maze_bgm',
  walked: true,
  unaided: true,
  heroDies: 'falls',
  cards: 'first',
  onBegin() {}, // the player walks to the first monsters
  goesOn: () => gb.memory.isMazeNextLevel,
  goHome: () => gb.mazeApi.goHome(),
})
