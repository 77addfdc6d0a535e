import { FightType } from '#fight/runtime/enums'
import type { Fight } from '#fight/runtime/Fight'
import { type Loader, soundsWithPets, whole, withPets } from '#fight/setup/loading/Loader'
import { clearPool } from '#fight/setup/loading/pools'
import { interpreSoulModels } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { ActivityID } from '#game/constants'
import { gb } from '#game/gb'
import type { Answer, Ask } from '#shared/commands'
import type { ArenaSettled } from '#shared/commands/arena'
import { fightMode, type Settlement } from '../FightMode'
import type { ArenaSettleArgs } from './ArenaSettleView'
import { FightArenaLogic } from './FightArenaLogic'

const FACE_TO_FACE = 1 // s before the first blow

const souls = () => interpreSoulModels(gb.memory.getJunshiSouls())

const loader: Loader = {
  name: '竞技场',
  weights: whole,
  cover: 'panel',
  free: setup => clearPool(FightType.arena, setup, loader.models(setup)),
  view: 'FightArenaView',
  background: () => gb.Database.fight_config.getArenaBg(),
  models({ player, opponent, heroes, opponentHeroes }) {
    const strangers = interpreSoulModels(opponent!.souls ?? [])
    return withPets([...player.pets, ...opponent!.pets], heroes.models, opponentHeroes!.models, souls(), strangers)
  },
  audios: ({ player, opponent, heroes, opponentHeroes }) =>
    soundsWithPets([...player.pets, ...opponent!.pets], heroes.audios, opponentHeroes!.audios),
}

/** Begins the fight with both sides in their places. They look at each other for a moment. */
function faceEachOther(fight: Fight): void {
  fight.view?.begin()
  fight.view?.intro()
  fight.logic.begin()
  fight.scope.after(FACE_TO_FACE, () => {
    fight.logic.levelBegin(0)
    gb.AudioHelper.playEffect('battle_begin')
  })
}

interface Duel extends Ask<'arena_end_fight'> {
  player: Face
  opponent: Face
}
const settlement: Settlement<Duel, Answer<'arena_end_fight'>> = {
  failure: '竞技场结算失败',
  record({ config: { fightId, player, opponent }, logic }, win) {
    return { fight_id: fightId!, win, payload: logic.getPayload(), player: faceOf(player), opponent: faceOf(opponent!) }
  },
  send: ({ fight_id, win, payload }) => gb.Protocol.arenaEndFight(fight_id, win, payload),
  show({ rewards, settle }, { fight_id, win, player, opponent }) {
    const [mine, theirs]: (keyof typeof sides)[] = win ? ['winner', 'loser'] : ['loser', 'winner']
    const result: ArenaSettleArgs = {
      rewards,
      vitory: win,
      fightId: fight_id,
      player: { ...player, ...sides[mine](settle), ...placeOf(settle, win) },
      opponent: { ...opponent, ...sides[theirs](settle) },
    }
    return kv.ui.show(kv.ui.view, 'Fight/UI/Views/ArenaSettleView', 'ArenaSettleView', result)
  },
}

type Face = ReturnType<typeof faceOf>
const faceOf = ({ name = '', avatar = '', avatarFrame = '' }) => ({ name, avatar, avatarFrame })
const sides = {
  winner: ({ winner_score_from: from, winner_score_to: to }: ArenaSettled) => ({ score: to, scoreChanged: to - from }),
  loser: ({ loser_score_from: from, loser_score_to: to }: ArenaSettled) => ({ score: to, scoreChanged: to - from }),
}
/** Places count from 1 here. The change is above 0 for those gained after a victory, and for those lost after a defeat. */
const placeOf = (settle: ArenaSettled, win: boolean) =>
  win
    ? { rank: settle.winner_rank_to + 1, rankChanged: settle.winner_rank_from - settle.winner_rank_to }
    : { rank: settle.loser_rank_to + 1, rankChanged: settle.loser_rank_to - settle.loser_rank_from }

fightMode(FightType.arena, {
  rules: FightArenaLogic,
  loader,
  keeps: () => [...gb.Database.fight_config.getPreload(), ...souls()],
  music: 'maze_bgm',
  activity: ActivityID.ARENA,
  speedsUp: true,
  runes: 'own',
  petShares: () => {
    const { fight_config } = gb.Database
    return {
      life: fight_config.getArenaLifeRatio(),
      attack: fight_config.getArenaAttackRatio(),
      defense: fight_config.getArenaDefenseRatio(),
      crit: fight_config.getArenaCritRatio(),
    }
  },
  actEnergy: hero => gb.Database.hero.getArenaActEnergy(hero),
  firesByItself: () => true,
  heroDies: 'falls',
  corpses: true,
  reportSpeed: fast => void gb.Protocol.setArenaSpeedUp(fast),
  onBegin: faceEachOther,
  settlement,
  goHome: async () => kv.custom.home?.backFromArena(),
})
