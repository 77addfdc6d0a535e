import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import { below } from '#fight/runtime/random'
import type { EntityArgs, FightSetup, LevelPlan, PreloadEntry } from '#fight/runtime/types'
import { blankSetup } from '#fight/setup/plan/blankSetup'
import { LORD, planSide } from '#fight/setup/plan/heroes'
import { monsterArgs } from '#fight/setup/plan/monsters'
import { interpreJunshi, joinModels } from '#fight/setup/plan/preloads'
import { plainWave, planWaves } from '#fight/setup/plan/waves'
import { gb } from '#game/gb'
import type { FightHero } from '#game/state/Memory'
import type { BountyWave } from '../../../../data/columns'

/** A card of the bounty trial. */
export type BountyOption =
  { type: 'hero'; data: Pick<FightHero, 'id' | 'skin'> } | { type: 'skill'; data: { id: string } }

const LEVEL = 1 // there is but one
const OF_EACH = 5 // heroes and skills come again and again
/** The effects that a lord's skill needs besides its own prefab, by the skill's id. */
const skillModels: Record<string, PreloadEntry> = {
  2: { name: 'Fight/Effects/Buff/Freeze', count: 10, nonExpand: true },
  4: { name: 'Fight/Effects/Area/LordLighting', count: 15 },
}

/** The set-up of a bounty trial: the chosen heroes, as strong as the player's level makes them, and known monsters. */
export function planBounty(cards: readonly BountyOption[]): FightSetup {
  const { memory, Database } = gb
  const known = memory.getShangjinHeroes()
  const idsOf = (type: BountyOption['type']) => cards.flatMap(card => (card.type === type ? card.data.id : []))
  const ids = [LORD, ...idsOf('hero')]
  const skills = idsOf('skill')
  const skinOf = (id: string) => known.find(hero => hero.id === id)?.skin ?? 0
  const heroes = planSide(ids, known, { preload: 'preload_shangjin', multiplier: OF_EACH }, skinOf)
  joinModels(heroes.models, Database.fight_config.getPreloadShangJin())
  for (const id of skills) {
    joinModels(heroes.models, [{ name: Database.junshi_skill.getPrefab(id), count: OF_EACH }])
    if (skillModels[id]) joinModels(heroes.models, [skillModels[id]])
  }
  joinModels(heroes.models, interpreJunshi())
  fight.usingHero = ids
  const calculatedLevel = planLevel(difficultyOf(ids.slice(1)))
  return {
    ...blankSetup(),
    type: FightType.shangjin,
    heroes,
    skills,
    chapter: { chapter: 'shangjin', level: LEVEL, levels: [], calculatedLevel },
  }
}

/** How strong the monsters are: they grow with the grades of the chosen heroes. */
export function difficultyOf(heroes: readonly string[]): number {
  const ratios = gb.Database.fight_config.getShangjinGradeRatio()
  return heroes.reduce((sum, id) => sum + (ratios[gb.Database.hero.getGrade(id)] ?? 0), 1)
}

function planLevel(difficulty: number): LevelPlan {
  const { shangjin } = gb.Database
  const rows = (shangjin.getWaves(`shangjin_${LEVEL}`) ?? []).toSorted((a, b) => a.time - b.time)
  const drawn = new Map<number, string>() // by team
  const waves = rows.flatMap(row => {
    const met = row.monster.filter(id => gb.memory.isTujianBright(id))
    if (!met.length) return []
    const id = drawn.get(row.team) ?? met[below(met.length)]!
    drawn.set(row.team, id)
    const { time, amount, x_coordinate: xCoordinate, y_coordinate: zCoordinate, level } = row
    return { ...plainWave, time, amount, xCoordinate, zCoordinate, level, monster: bountyMonster(id, row, difficulty) }
  })
  return planWaves(LEVEL, waves)
}

function bountyMonster(id: string, row: BountyWave, difficulty: number): EntityArgs {
  const { monster, shangjin, hero_level } = gb.Database
  const { migong_hp, migong_atk, migong_def, migong_critical, attack_speed } = monster.need(id)
  const level = shangjin.getLevel(LEVEL)!
  const harder = hero_level.getRow(gb.memory.level + row.level)!.acc_grow * difficulty
  const maxHp = migong_hp * harder * level.hp_coefficient
  return {
    ...monsterArgs(id, row.is_boss === 1),
    targetLord: monster.getTargetLord(id),
    water: row.water ?? 0,
    energy: row.energy ?? 0,
    coin: row.gold ?? 0,
    exp: row.exp ?? 0,
    attribute: {
      hp: maxHp,
      maxHp,
      atk: migong_atk * harder * level.atk_coefficient,
      def: migong_def * harder * level.def_coefficient,
      critical: migong_critical * harder * level.cri_coefficient,
      criticalDmg: monster.getCriticalDmg(id),
      attackSpeed: attack_speed * level.atk_speed_coefficient,
    },
  }
}
