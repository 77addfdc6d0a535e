import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import type { FightSetup, PreloadEntry, SetupHero } from '#fight/runtime/types'
import { openPayload } from '#fight/setup/chapter/savedFight'
import { interpreHeroSimple, interpretHeroDetail, LORD } from '#fight/setup/plan/heroes'
import { interpreJunshi, interpreJunshiSkill, joinModels } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { RuneAttr } from '#game/constants'
import { gb } from '#game/gb'
import type { FightBegun } from '#shared/commands/chapters'
import { COIN_FACTOR, EXP_FACTOR, type SavedFight } from '#shared/fight'
import type { RewardEntry } from '#shared/reward'
import { planLevels } from './levels'
import { late, loadsFast } from './loaders'

const idsInFight = () => [LORD, ...gb.memory.getFightHeroes().map(({ id }) => id)]

/** The record of a new fight, as the service saves it. Null when the formation is empty. */
export function startRecord({ chapter, treasure_remain, six_ears, fight_id }: FightBegun): SavedFight | null {
  const ids = idsInFight()
  if (ids.length === 1) return null
  gb.NewbieHelper.resetNewbieFight()
  return {
    fight_id,
    heroes: interpreHeroSimple(ids) as SavedFight['heroes'],
    coin: 0,
    exp: 0,
    water: gb.NewbieHelper.newbieFight()
      ? gb.Database.common.getNewbieWater()
      : (gb.memory.getAllRuneAttrs()[RuneAttr.InitWater] ?? 0),
    chapter: { chapter, level: 0 },
    relics: [],
    levelUpTimes: 0,
    speedUp: chosenSpeed(),
    treasure: { remain: treasure_remain, keys: 0, closed: false },
    items: [],
    decision: 0,
    revive: 0,
    task_data: { max_stars: {}, kill_monster: 0, use_hero_skill: 0, use_junshi_skill: 0 },
    six_ears: { times: six_ears?.times ?? 0, heroId: '' },
    player: { pets: gb.petLogic.getFightPets() },
  }
}

/** The speed of the player's last fight, if his VIP level unlocks other speeds. */
function chosenSpeed(): FightSetup['speedUp'] {
  const stored = gb.memory.getSpeedUp()
  const unlocked = gb.Database.vip.getRow(gb.memory.vipLevel)?.unlock_accelerate === 1
  if (unlocked && stored?.speed) return { ...stored }
  return { active: false, speed: gb.Database.fight_config.getSpeedOrigin() }
}

/** The set-up of a chapter fight that begins or goes on. Null for a chapter that doesn't exist. */
export function planChapter(saved: SavedFight): FightSetup | null {
  const { heroes, payload, chapter, fight_id: fightId, ...rest } = kv.util.deepCopy(saved)
  const known = gb.memory.getAvailableHeroes() // the formation may have changed since the fight began
  const needs = { models: [] as PreloadEntry[], audios: [] as string[] }
  const fast = loadsFast() && chapter.level === 0
  for (const row of [heroes.front, heroes.back, heroes.lord])
    interpretHeroDetail(row as SetupHero[], known, needs, { later: fast ? late : [] })
  const { fight_config } = gb.Database
  joinModels(needs.models, gb.NewbieHelper.newbieFight() ? fight_config.getPreloadNewbie() : fight_config.getPreload())
  if (!fast) joinModels(needs.models, interpreJunshiSkill())
  joinModels(needs.models, interpreJunshi())

  const levels = planLevels(chapter.chapter, saved.treasure.remain)
  if (!levels.length) return null
  fight.usingHero = idsInFight()
  takeTotals(saved)
  return {
    ...rest,
    type: FightType.barrier,
    fightId,
    heroes: { ...(heroes as Record<keyof typeof heroes, SetupHero[]>), ...needs },
    chapter: { ...chapter, level: Math.min(chapter.level, levels.length - 1), levels },
    items: rest.items as RewardEntry[],
    relics: rest.relics ?? [],
    levelUpTimes: rest.levelUpTimes ?? 0,
    player: rest.player ?? { pets: [] },
    ...(payload && { payload }),
  }
}

/** The sealed totals go on from the saved ones. A record of another log-in can't be opened: then the open ones count. */
export function takeTotals({ coin, exp, payload }: SavedFight): void {
  const sealed = openPayload(payload)
  fight.dynamic1 = sealed?.coin ?? coin * COIN_FACTOR
  fight.dynamic2 = sealed?.exp ?? exp * EXP_FACTOR
}
