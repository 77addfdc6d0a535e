import { FightCalc, roundUp } from '#fight/runtime/combat/FightCalc'
import { Damage, HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, BuffType, DamageTextType, DamageType, EntityType } from '#fight/runtime/enums'
import { chance } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from './around'

/** The harm is done at once; the delay (s) is for number and flash. The number tells the harm before shields. */
export function hit(
  fighter: _FighterBase,
  damage: Damage,
  type: DamageType,
  attacker: NetSyncEntity | null,
  param: HitParam,
  delay = 0,
  text?: DamageTextType,
): void {
  const isNormal = damage.attackType === AttackType.Normal
  if (isNormal && isKilledAtOnce(fighter)) {
    fighter.instantKill(attacker, param, delay)
    return
  }
  if (attacker && fighter.shouldShowDamage())
    fighter.showDamage(damage.dmg, text ?? (damage.critical ? DamageTextType.Critical : DamageTextType.Normal), delay)

  const dealt = fighter.handleDamage(damage, attacker, param)
  fighter.reflectMelee(dealt, type, attacker)
  if (attacker && isNormal) {
    fighter.handleSoulExtraAttack(attacker)
    fighter.handleLightningExtraAttack(attacker)
    kv.event.emit(EventId.ON_ENTITY_UNDER_NORMAL_ATTACK, { attacker, target: fighter })
  }
  if (!dealt) return
  fighter.showCommonHit(param, attacker, delay, type)
  tellSouls(fighter, dealt)
}

/** The dagger relic does for any common enemy, with luck. */
function isKilledAtOnce({ type, arguments: { boss, isSixEar } }: _FighterBase): boolean {
  if ((type !== EntityType.Enemy && type !== EntityType.EnemyClone) || boss || isSixEar) return false
  const { relic } = gb.Database
  return fight.logic.getRelicCount(relic.instantKill) > 0 && chance(relic.getAttr(relic.instantKill))
}

export function instantKill(fighter: _FighterBase, attacker: NetSyncEntity | null, param: HitParam, delay = 0): void {
  fighter.showDamageText('', DamageTextType.Kill, delay)
  fighter.onDead(attacker, param)
  fighter.showCommonHit(param, attacker, delay)
}

function tellSouls(fighter: _FighterBase, dealt: number): void {
  if (fighter.isAlive()) for (const skill of fighter.soulSkills) skill.onDamage?.(dealt)
}

export function handleSoulExtraAttack(fighter: _FighterBase, attacker: NetSyncEntity): void {
  for (const skill of attacker.soulSkills) skill.onAttack?.(fighter)
}

/** Whoever is under current is struck once more. */
export function handleLightningExtraAttack(fighter: _FighterBase, attacker: NetSyncEntity): void {
  const { relic } = gb.Database
  if (!fighter.isAlive() || !fighter.hasBuffType(BuffType.Lightning)) return
  if (!fight.logic.getRelicCount(relic.lightingExtra)) return
  const [multiple] = relic.getAttr(relic.lightingExtra)
  const damage = FightCalc.attack(attacker, fighter, AttackType.Relic, { multiple })
  const param = HitParam.getParam(fighter, attacker, HitParam.lowForce)
  fighter.hit(damage, DamageType.LightingExtra, attacker, param, 0.1, DamageTextType.Extra)
}

export function reflectMelee(
  fighter: _FighterBase,
  dealt: number,
  type: DamageType,
  attacker: NetSyncEntity | null,
): void {
  const share = fighter.attribute.reflectMelee
  if (!dealt || type !== DamageType.Melee || !attacker?.isAlive() || share <= 0) return
  attacker.hit(new Damage(-roundUp(Math.abs(dealt) * share)), DamageType.Reflect, fighter, new HitParam())
}

const deadlyTicks: { [T in BuffType]?: EventId } = {
  [BuffType.Burn]: EventId.ON_ENTITY_BURN_TO_DEAD,
  [BuffType.Poison]: EventId.ON_ENTITY_POISON_TO_DEAD,
}

/** A tick. Its number tells what came through the shields. */
export function buffHit(
  fighter: _FighterBase,
  damage: Damage,
  attacker: NetSyncEntity | null,
  buff = BuffType.None,
  delay = 0,
): void {
  const wasAlive = fighter.isAlive() // two ticks of a turn may both be deadly
  const dealt = fighter.handleDamage(damage, attacker, new HitParam())
  if (!dealt) return
  tellSouls(fighter, dealt)
  const event = deadlyTicks[buff]
  if (event && wasAlive && !fighter.isAlive()) kv.event.emit(event, fighter)
  if (fighter.shouldShowDamage())
    fighter.showDamageText(kv.util.abbreviateNumber(Math.abs(dealt)), DamageTextType.Buff, delay, buff)
}

/** Answers the harm after shields, and leaves it in the record: stolen life goes by it. */
export function handleDamage(
  fighter: _FighterBase,
  damage: Damage,
  attacker: NetSyncEntity | null,
  param: HitParam,
): number {
  if (damage.dmg < 0) damage.dmg = 0 - roundUp(fighter.hitShields(-damage.dmg))
  if (fight.mode.idle) {
    if (fighter.type === EntityType.Enemy && --fighter.hitsToDie <= 0) fighter.onDead(attacker, param)
    return damage.dmg
  }
  // demon kings only count the harm; a hero who lost a star will stand up with all his life; what the service of the maze
  // has settled stays so, though a last shot may be on its way
  const isSettled = fight.mode.walked && !fight.logic.gridFighting
  const isSafe = fighter.arguments.mowang || fighter.waitingAutoRevive || isSettled
  fighter.attribute.updateHp(isSafe ? 0 : damage.dmg)
  if (fighter.attribute.hp > 0) fighter.updateHp()
  else {
    const shield = fight.logic.hasHolyShield(fighter.type)
    if (shield) fighter.triggerHolyShield(shield)
    else fighter.onDead(attacker, param)
  }
  if (fighter.type === EntityType.Enemy) fight.logic.onEnemyDamage(damage.dmg)
  return damage.dmg
}

/** A pet saves it with the last point of life, and nothing hurts for a while. */
export function triggerHolyShield(fighter: _FighterBase, [pet, duration]: [NetSyncEntity, number]): void {
  fighter.attribute.updateHp(1, false)
  fighter.updateHp()
  fighter.addShield(pet.entityId, -1, duration, '', '')
  kv.event.emit(EventId.ON_DEADLY_DAMAGE, { target: fighter })
}

export function heal(
  fighter: _FighterBase,
  value: number,
  show = true,
  source: NetSyncEntity | null = null,
  delay = 0,
): void {
  if (!fighter.isAlive()) return
  const { attribute } = fighter
  fighter.showHeal(value, delay, show)
  if (value > attribute.maxHp - attribute.hp) kv.event.emit(EventId.ON_ENTITY_OVER_HEAL, fighter)
  attribute.updateHp(value)
  fighter.updateHp()
  for (const skill of fighter.soulSkills) skill.onHeal?.(source)
}

export function healEnergy(fighter: _FighterBase, value: number, show = true, effect = false): void {
  if (!fighter.isAlive()) return
  fighter.showHealEnergy(value, 0, show)
  fighter.attribute.healEnergy(value)
  if (effect) showAround(fighter, 'Fight/Effects/Common/CommonHealEnergy')
}
