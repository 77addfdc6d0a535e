import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import type { Vec3 } from '#engine'
import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { EntityType, FightEvents, FightType } from '#fight/runtime/enums'
import { chance } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { NewbieFlag } from '#game/constants'
import { gb } from '#game/gb'
import type { FightLogic } from '../FightLogic'
import type { PhantasmArgs } from '../Phantasm'

// Water, and what it buys: stars for the heroes, and the lord's skill.

const HIGHEST = 5 // stars
const FASTER = 1.5

// ── water ──

/** Once a turn. */
export function increaseWater(rules: FightLogic): void {
  if (rules.levelFinished) return
  const amount = (turnMs() * gb.Database.fight_config.getWaterInSecond()) / 1000
  fight.config.water += rules.addWaterAfterRelic(amount)
}

export function addWater(rules: FightLogic, amount: number): void {
  fight.config.water += rules.addWaterAfterRelic(amount)
  fight.view?.onWaterChanged()
}

/** A relic adds some for every so much that comes in; what it adds doesn't count itself. */
export function addWaterAfterRelic(rules: FightLogic, amount: number): number {
  const { relic } = gb.Database
  const copies = rules.getRelicCount(relic.extraWater)
  if (!copies) return amount
  const [step, bonus] = relic.getAttr(relic.extraWater) as [number, number]
  rules.waterCounter += amount
  const times = Math.floor(rules.waterCounter / step)
  rules.waterCounter %= step
  return amount + times * bonus * copies
}

// ── stars ──

/** Sends a phantom from there to the hero. The card has seen to it that the water suffices. */
export function createHeroPhantasm(rules: FightLogic, heroId: string, pos: Vec3): void {
  const hero = fight.getPlayerByID(heroId)
  if (!hero) {
    kv.error('no hero ? ', heroId)
    return
  }
  const isUp = hero.isAlive() || hero.isWaitingAutoRevive()
  const onTheWay = rules.getPhantasmDeltaLevel(heroId)
  const costs = hero.arguments.cost!
  const stars = kv.util.clampNumber(hero.attribute.level + onTheWay - (isUp ? 0 : 1), 0, costs.length - 1)
  const water = costs[stars]!
  fight.config.water -= water
  const args: PhantasmArgs = {
    ...hero.arguments,
    type: EntityType.Phantasm,
    x: pos.x,
    y: pos.y,
    z: pos.z,
    target: hero,
    speedScale: FASTER,
    waitDuration: gb.Database.fight_config.getPhantasmCreateTime(),
    water,
    levelDelta: stars + 1 < HIGHEST ? drawLevels(rules, isUp || onTheWay > 0) : 1,
  }
  fight.spawnEntity('phantasm', args)
  kv.event.emit(FightEvents.ON_CREATE_PHANTASM, { owner: hero, level: rules.getPhantasmDeltaLevel(heroId) })
}

/** With a relic it may be two at once, the likelier the longer it wasn't. */
function drawLevels(rules: FightLogic, mayBeTwo: boolean): number {
  const { relic } = gb.Database
  if (!rules.getRelicCount(relic.extraLevelUp)) return 1
  const chances = relic.getAttr(relic.extraLevelUp) as number[]
  const { config } = fight
  if (chance(mayBeTwo ? chances[config.levelUpTimes]! : 0)) {
    config.levelUpTimes = 0
    return 2
  }
  config.levelUpTimes = Math.min(config.levelUpTimes + 1, chances.length - 1)
  return 1
}

// ── the lord's skill ──

export function getSkillCost(rules: FightLogic, skillId: string): number {
  const cost = gb.Database.junshi_skill.getCost(skillId)
  return fight.type === FightType.barrier ? cost - discount(rules) : cost
}

function discount(rules: FightLogic): number {
  const { relic } = gb.Database
  return rules.getRelicCount(relic.reduceWaterForLordSkill) ? relic.getAttr(relic.reduceWaterForLordSkill) : 0
}

const paid = new Set([FightType.barrier, FightType.mowang])

export function spawnLordSkill(rules: FightLogic, skillId: string, { x, z }: Vec3): void {
  const { junshi_skill } = gb.Database
  fight.resume() // a guide may have stopped it
  const skill = fight.mode.dealt ? gb.memory.findSjslJunshiSkillInfo(skillId) : gb.memory.findJunshiSkillInfo(skillId)
  if (!skill) return
  if (!gb.NewbieHelper.withNewbieFlag(NewbieFlag.USE_SKILL)) gb.NewbieHelper.setNewbieFlag(NewbieFlag.USE_SKILL)
  void statFunnel(FunnelStep.DO_SKILL)
  fight.spawnEntity(junshi_skill.getEntity(skillId), {
    prefab: junshi_skill.getPrefab(skillId),
    type: EntityType.PlayerBullet,
    x,
    y: 0,
    z,
    speed: 0,
    attr: junshi_skill.getAttrs(skillId, skill.level) ?? [],
    interval: junshi_skill.getInterval(skillId, skill.level),
    attackTypes: junshi_skill.getTargetType(skillId),
  })
  if (!paid.has(fight.type)) return
  fight.config.water -= junshi_skill.getCost(skillId) - discount(rules)
  const { task_data } = fight.config
  if (task_data) task_data.use_junshi_skill++
}
