import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import type { ArenaOpponentConfig, FightSetup } from '#fight/runtime/types'
import { blankSetup } from '#fight/setup/plan/blankSetup'
import { planSide } from '#fight/setup/plan/heroes'
import { joinModels } from '#fight/setup/plan/preloads'
import { rememberedSpeed } from '#fight/setup/plan/speed'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

/** The set-up of an arena fight: both sides without their lords. Null when the player's formation is empty. */
export function planArena(fightId: string, opponent: ArenaOpponentConfig): FightSetup | null {
  const { memory, petLogic, Database } = gb
  const known = memory.getFightHeroes()
  if (!known.length) return null
  const ids = known.map(({ id }) => id)
  const heroes = planSide(ids, known, { preload: 'preload_warpath' })
  joinModels(heroes.models, Database.fight_config.getPreloadArena())
  const opponentHeroes = planSide(
    opponent.heroes.map(({ id }) => id),
    opponent.heroes,
    { preload: 'preload_warpath', angle: 0 },
    id => opponent.heroes.find(hero => hero.id === id)?.skin ?? 0,
  )
  fight.usingHero = ids
  return {
    ...blankSetup(),
    type: FightType.arena,
    fightId,
    heroes,
    opponentHeroes,
    speedUp: rememberedSpeed(memory.isArenaSpeedUp()),
    player: {
      name: memory.name,
      avatar: memory.getHeadOrAvatar(),
      avatarFrame: memory.getHeadFrame(),
      score: gb.arenaLogic.myRankInfo?.score ?? 0,
      rune: memory.getAllRuneAttrs(),
      heroes: known,
      pets: kv.util.deepCopy(petLogic.getFightPets()),
    },
    opponent,
  }
}
