import { fight } from '#fight/runtime/current'
import { Entity } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType } from '#fight/runtime/enums'
import { random } from '#fight/runtime/random'
import type { EntityArgs, FightSetup } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from '#shared/reward'
import type { FightLogic } from '../FightLogic'
import { getBaseAttackSpeed, modelArgs } from '../plan/heroes'
import { monsterArgs } from '../plan/monsters'

// Guests of a chapter: the Six-Ears, who takes the shape of one of the player's heroes, and a newcomer's dragon.

// ── whether the Six-Ears comes ──

/** Drawn after each level, for the next one. */
export function calculateSixEars(): FightSetup['six_ears'] {
  const { config } = fight
  config.six_ears = draw(config.chapter.level + 2, config.six_ears.times)
  return config.six_ears
}

/** `level` counts from 1, `times` the draws that failed since it came last. */
function draw(level: number, times: number): FightSetup['six_ears'] {
  const { fight_config } = gb.Database
  const never = { times, heroId: '' }
  if (!gb.memory.isSysUnlockPoped(UnlockSystemType.LIUER)) return { times, heroId: firstVisit(level) }
  if (!fight_config.getSixEarsLevels().includes(level)) return never
  const rates = fight_config.getSixEarsRate()
  if (random() <= rates[times]!) return { times: 0, heroId: oneOf(gb.memory.getAvailableHeroes()) }
  return { times: (times + 1) % rates.length, heroId: '' }
}

/** Until the player has met it, it comes for sure. */
function firstVisit(level: number): string {
  const { fight_config } = gb.Database
  const isFirstFight = gb.memory.getChallengedCnt() === 0
  const early = fight_config.getSixEarsTutorialLevel1()
  if (level !== (isFirstFight || gb.memory.dragon ? early : fight_config.getSixEarsTutorialLevel2())) return ''
  return oneOf(isFirstFight ? gb.memory.getFightHeroes() : gb.memory.getAvailableHeroes())
}

const oneOf = (heroes: { id: string }[]) => kv.util.arrayChoice(heroes)?.id ?? ''

// ── it comes ──

export function doSpawnSixEars(rules: FightLogic, heroId: string): void {
  const { hero, fight_config } = gb.Database
  const { entity, speed, cost } = hero.need(heroId)
  if (!Entity.has(entity)) return // nor could the hero himself fight
  const body = modelArgs(hero.getModel(heroId))
  const ratio = fight_config.getSixEarsRatio()
  const [maxHp, atk, def, critical, criticalDmg] = rules.getDynamicAttr(fight.players).map(value => value * ratio)
  const hp = maxHp! * fight_config.getSixEarsHpRatio()
  const args: EntityArgs = {
    ...body,
    type: EntityType.Enemy,
    id: heroId,
    isSixEar: true,
    boss: false,
    skin: 0,
    grade: hero.getGradeName(heroId),
    cost,
    speed,
    angle: 0,
    scale: body.scale * hero.getScale(heroId)! * fight_config.getSixEarsScale(),
    x: 0,
    y: 0,
    z: fight.presentation.getSixEarZ(),
    ...nothing,
    items: drawItems(rules),
    attribute: { hp, maxHp: hp, atk, def, critical, criticalDmg, attackSpeed: getBaseAttackSpeed(heroId) },
  }
  fight.spawnEntity(entity, args)
}

const nothing = { coin: 0, exp: 0, water: 0, energy: 0 }

function drawItems({ plan }: FightLogic): RewardEntry[] {
  const met = gb.memory.getUnlockedHeroGrades()
  const { item, fight_config } = gb.Database
  const open = plan.barrier_item.filter(([type, id]) => type === 'item' && met.includes(item.getGrade(id)!))
  if (!open.length) return []
  return Array.from({ length: fight_config.getSixEarsItemTimes() }, () => ({
    type: 'item' as const,
    id: kv.util.arrayChoice(open)![1],
    cnt: 1,
  }))
}

const stats = ['maxHp', 'atk', 'def', 'critical', 'criticalDmg'] as const

/** The strength of a side: for each value a mean of its best, in which a single great one counts less. */
export function getDynamicAttr(fighters: readonly NetSyncEntity[], n: number): number[] {
  const standing = fighters.filter(fighter => fighter.isAlive() || fighter.isWaitingAutoRevive())
  return stats.map(stat => {
    const best = standing.map(({ attribute }) => attribute[stat]).sort((a, b) => b - a)
    best.length = Math.min(best.length, n)
    const sum = best.reduce((roots, value) => roots + Math.sqrt(value), 0)
    return best.length ? (sum / best.length) ** 2 : 0
  })
}

// ── the dragon: nobody can beat it, and it spares whom it has beaten ──

const DRAGON = '38'
const ENDLESS = Number.MAX_SAFE_INTEGER

export function spawnDragon(): void {
  const { monster } = gb.Database
  const { atk, def, critical, attack_speed: attackSpeed } = monster.need(DRAGON)
  const args: EntityArgs = {
    ...monsterArgs(DRAGON, true),
    ...nothing,
    type: EntityType.Enemy,
    targetLord: monster.getTargetLord(DRAGON),
    x: 0,
    y: 0,
    z: fight.presentation.getLongWangZ(),
    attribute: {
      hp: ENDLESS,
      maxHp: ENDLESS,
      atk,
      def,
      critical,
      criticalDmg: monster.getCriticalDmg(DRAGON),
      attackSpeed,
    },
  }
  fight.spawnEntity(args.entity!, args)
}

/** The heroes stand in awe until it has spoken. */
export function meetDragon(rules: FightLogic): void {
  rules.waitForDragon = true
  for (const player of fight.players) {
    player.showExclamation()
    player.idle()
  }
}

/** It hears of the level's end, says its last words and ends the fight. */
export function onKillByDragon(): void {
  for (const enemy of [...fight.enemies]) enemy.onLevelFinished()
}
