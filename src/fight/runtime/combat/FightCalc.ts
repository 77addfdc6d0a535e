import { gb } from '#game/gb'
import { fight } from '../current'
import type { NetSyncEntity } from '../entity/NetSyncEntity'
import { AttackType, EntityType, PosType, TargetType } from '../enums'
import { chance } from '../random'
import type { Attribute } from './Attribute'
import { Damage, type FightCalcParam } from './hits'

type CriticalRate = [chance: number, multiple: number]
const rate: CriticalRate = [0, 0] // one for all hits: each reads it at once
const NEVER: Readonly<CriticalRate> = [0, 0]

/** Rounds harm up; ignores floating-point error. Whole numbers stay as they are, however large. */
export function roundUp(amount: number): number {
  const whole = Math.round(amount)
  return Math.abs(amount - whole) <= 1e-12 * amount ? whole : Math.ceil(amount)
}

const part = (of: number, rest: number) => (of + rest ? of / (of + rest) : 0)

/** All harm and healing of a fight is worked out here. Harm is negative and rounded up. */
export const FightCalc = {
  attack(attacker: NetSyncEntity, defender: NetSyncEntity, type: AttackType, param?: FightCalcParam): Damage {
    return FightCalc.calculateDamage(attacker.attribute, defender.attribute, type, param)
  },
  /** For what hits later than it was sent. */
  attackByAttr(attacker: Attribute, defender: Attribute, type: AttackType, param?: FightCalcParam): Damage {
    return FightCalc.calculateDamage(attacker, defender, type, param)
  },
  /** Of a given strength, whoever deals it. It hits for twice the value. */
  attackByValue(value: number, defender: Attribute, attacker: Attribute | null, type = AttackType.None): Damage {
    const left = value * (1 - FightCalc.getReduction(value, defender))
    const damage = FightCalc.getDamage(left, NEVER, defender.damageReduction, 1)
    return finish(damage, attacker, defender, type)
  },
  /** Exactly this much. */
  attackByCertainValue(value: number, defender: Attribute, attacker: Attribute | null, type = AttackType.None): Damage {
    return sign(new Damage(value), attacker, defender, type)
  },

  calculateDamage(attacker: Attribute, defender: Attribute, type: AttackType, param?: FightCalcParam): Damage {
    const multiple = param?.multiple || 1
    const postMultiple = param?.postMultiple || 1
    const wanted = param?.criticalOverrider ?? -1
    const strength = attacker.atk * multiple
    const reduction = FightCalc.getReduction(strength, defender)
    const left = strength * (1 - reduction)
    const critical = FightCalc.getCriticalRate(attacker, defender)
    if (wanted >= 0) critical[0] = wanted
    if (isEnemy(attacker.owner)) critical[0] = Math.min(critical[0], gb.Database.fight_config.getEnemyMaxCritical())

    const damage = FightCalc.getDamage(left, critical, defender.damageReduction, bonus(attacker, type))
    damage.multiple = multiple
    damage.postMultiple = postMultiple
    damage.reduction = reduction
    damage.reductionDamage = left
    damage.criticalRate = critical[0]
    damage.criticalDamage = critical[1]
    return finish(damage, attacker, defender, type)
  },

  /** The same pair each time. */
  getCriticalRate(attacker: Attribute, defender: Attribute): CriticalRate {
    rate[0] = part(attacker.critical, 3 * defender.def) + attacker.criticalRateExtra
    rate[1] = 2 + attacker.criticalDmg
    return rate
  },
  /** The share that defence takes off. */
  getReduction(amount: number, defender: Attribute): number {
    const reduction = Math.min(0.99, part(defender.def, amount / 5))
    if (defender.owner?.posType !== PosType.Lord) return reduction
    return Math.max(reduction, gb.Database.fight_config.getJunShiMinReduction())
  },
  /** Rolls for a critical hit. The amount is still positive. */
  getDamage(amount: number, [rate, multiple]: Readonly<CriticalRate>, reduction: number, bonus: number): Damage {
    const critical = chance(rate)
    const clamped = Math.max(0, Math.min(amount, Number.MAX_SAFE_INTEGER))
    return new Damage(clamped * (critical ? multiple : 1) * (1 + bonus) * (1 - reduction), critical)
  },
  /** What the attacker has against flyers and demon kings. */
  handleRune({ owner }: Attribute, damage: Damage, attacker: Attribute | null): void {
    if (!attacker) return
    if (owner?.targetType === TargetType.Air) damage.dmg *= 1 + attacker.airDamageExtra
    if (owner?.arguments.mowang) damage.dmg *= 1 + attacker.bossDamageExtra
  },

  heal(healer: NetSyncEntity, target: NetSyncEntity, type: AttackType, param?: FightCalcParam): number {
    const { attribute } = healer
    return FightCalc.healByValue(attribute.atk * (param?.multiple || 1) * (1 + bonus(attribute, type)), target)
  },
  healByValue(amount: number, target: NetSyncEntity): number {
    return amount * (1 + target.attribute.healBonus)
  },
  /** Life that comes back from harm dealt. */
  suck({ attribute }: NetSyncEntity, dealt: number, type: AttackType): number {
    if (type === AttackType.Normal) return dealt * attribute.normalSuck
    if (type === AttackType.Skill1) return dealt * attribute.skill1Suck
    return type === AttackType.Skill2 ? dealt * attribute.skill2Suck : 0
  },
}

const isEnemy = (owner: NetSyncEntity | null) =>
  owner?.type === EntityType.Enemy || owner?.type === EntityType.EnemyClone

function bonus(attribute: Attribute, type: AttackType): number {
  if (type === AttackType.Normal) return attribute.normalMultiple
  if (type === AttackType.Skill1) return attribute.skill1Multiple
  return type === AttackType.Skill2 ? attribute.skill2Multiple : 0
}

function finish(damage: Damage, attacker: Attribute | null, defender: Attribute, type: AttackType): Damage {
  FightCalc.handleRune(defender, damage, attacker)
  damage.dmg *= (1 + defender.damageExtra) * damage.postMultiple
  return sign(damage, attacker, defender, type)
}

/** Turns the amount into harm and says between whom. */
function sign(damage: Damage, attacker: Attribute | null, defender: Attribute, type: AttackType): Damage {
  damage.dmg = fight.debugNoDamage ? -1 : 0 - roundUp(damage.dmg)
  damage.attackType = type
  damage.attacker = attacker
  damage.defender = defender
  return damage
}
