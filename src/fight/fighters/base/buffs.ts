/*
 * Puts buffs on a fighter, lets them run and takes them off. The adders for the single kinds check
 * immunity and choose texts, then hand over to addBuff, which files the buff under its type and
 * renews attributes and effects. updateBuffs ticks the lists and drops what is over, while
 * removeBuffs and removeDebuffs clear them at once. Grounds are kept apart in buffAreas, with
 * their own ways in and out.
 */
import type { Attribute } from '#fight/runtime/combat/Attribute'
import type { Buff } from '#fight/runtime/combat/Buff'
import type { BuffArea } from '#fight/runtime/combat/BuffArea'
import { BuffHelper } from '#fight/runtime/combat/BuffHelper'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import type { FightCalcParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { type AttackType, BuffType, EntityType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from './around'

const BETWEEN_TEXTS = 0.3 // s

/**
 * 0.125 becomes 12.5%. The sign is dropped here, and the callers put + or - in front.
 */
const percent = (share: number) => `${gb.MiscHelper.formatFloat(100 * Math.abs(share))}%`
const bleedChanged = (fighter: _FighterBase) => kv.event.emit(EventId.ON_BLEED_BUFF_CHANGED, fighter)

// ── what strengthens ──

function grow(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  fighter.addBuff(buff, showText ? [`+${percent(buff.value)}`] : [], delay)
}

export { grow as attackSpeedUp, grow as attackUp }
export function attackAndSpeedUp(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  addDouble(fighter, buff, delay, showText, BuffType.AttackSpeedUp)
}
export function attackAndCriticalUp(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  addDouble(fighter, buff, delay, showText, BuffType.AttackUp)
}
/**
 * One buff with two strengths stays a single entry under its own type. Only the texts are split:
 * value is shown as AttackUp, secValue as the second type.
 */
function addDouble(fighter: _FighterBase, buff: Buff, delay: number, showText: boolean, second: BuffType): void {
  const texts = showText ? [buff.value, buff.secValue].map(share => `+${percent(share)}`) : []
  fighter.addBuff(buff, texts, delay, [BuffType.AttackUp, second])
}

// ── what harms, and what heals bit by bit ──

/** It shows by itself. */
function addSilently(fighter: _FighterBase, buff: Buff, delay = 0): void {
  fighter.addBuff(buff, [], delay)
}

export {
  addSilently as autoHeal,
  addSilently as burn,
  addSilently as curse,
  addSilently as lightning,
  addSilently as poison,
}
export function attackSpeedDown(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  fighter.addBuff(buff, showText ? [`-${percent(buff.value)}`] : [], delay)
}
export function bleed(fighter: _FighterBase, buff: Buff, delay = 0): void {
  fighter.addBuff(buff, [], delay)
  bleedChanged(fighter)
}
export function slow(fighter: _FighterBase, buff: Buff, delay = 0): void {
  if (!fighter.isImmuneControl() && !fighter.immuneSlow) addWeakening(fighter, buff, delay)
}
export function shieldBreak(fighter: _FighterBase, buff: Buff, delay = 0): void {
  addWeakening(fighter, buff, delay)
}
/** Only the first says so. */
function addWeakening(fighter: _FighterBase, buff: Buff, delay: number): void {
  // hasBuffType is asked before addBuff runs; afterwards the new buff itself would make the answer
  // true and silence the first text too.
  fighter.addBuff(buff, fighter.hasBuffType(buff.type) ? [] : [`-${percent(buff.value)}`], delay)
}

// ── what holds: it breaks off the running attack, also when it only lasts longer ──

export function freeze(fighter: _FighterBase, buff: Buff, delay = 0): void {
  if (!fighter.isAlive() || fighter.isImmuneControl() || fighter.immuneFreeze) return
  // Stands before addBuff, and so takes effect even if addBuff finds the buff already covered by
  // the list and returns early.
  fighter.doFreeze()
  fighter.addBuff(buff, [], delay)
}
export function doFreeze(fighter: _FighterBase): void {
  fighter.attacking = false
  fighter.currentAnim = '' // the next clip must start, even if it is the same
  fighter.onPause()
  fighter.onControl()
}
export function unFreeze(fighter: _FighterBase): void {
  fighter.onResume()
  // A dead fighter is resumed as well, but nobody is told that he is free.
  if (fighter.isAlive()) kv.event.emit(EventId.ON_ENTITY_UNFREEZE, fighter)
}
export function stun(fighter: _FighterBase, buff: Buff, delay = 0): void {
  if (!fighter.isAlive() || fighter.isImmuneControl() || fighter.immuneStun) return
  fighter.attacking = false
  fighter.idle()
  fighter.addBuff(buff, [], delay)
  fighter.onControl()
}

// ── how they come and go ──

export function addBuff(
  fighter: _FighterBase,
  buff: Buff,
  texts: string[],
  delay = 0,
  textTypes: BuffType[] = [],
): void {
  if (!fighter.isAlive()) return
  const list = fighter.buffs.get(buff.type)
  // Each usable type needs its list in the map beforehand, even an empty one. For a type without a
  // list the buff is reported and dropped.
  if (!list) {
    kv.error('不存在的Buff', buff.type)
    return
  }
  // If the list already covers this buff, no entry, text or postAddBuff follows. The attributes
  // are still worked out again, since the check may have changed an entry.
  if (BuffHelper.checkSameBuff(list, buff)) {
    fighter.attribute.calculate()
    return
  }
  buff.target = fighter
  list.push(buff)
  // updateBuffEffects goes through buffList and asks hasBuffType, so the type must be in both
  // places before it runs.
  fighter.addBuffList(buff)
  fighter.updateBuffEffects()
  fighter.attribute.calculate()
  // An enemy shows what weakens him, but not what makes him stronger.
  const isSilent = BuffHelper.isBuff(buff.type) && isEnemy(fighter)
  if (!isSilent) texts.forEach((text, i) => say(fighter, text, i * BETWEEN_TEXTS, delay, textTypes[i] ?? buff.type))
  fighter.postAddBuff(buff)
}

const isEnemy = ({ type }: _FighterBase) => type === EntityType.Enemy || type === EntityType.EnemyClone

function say(fighter: _FighterBase, text: string, after: number, delay: number, type: BuffType): void {
  // The first text appears within this call, the next 0.3 s later. The fighter may have died by
  // then, so he is asked again when it is due.
  if (!after) fighter.showBuff(text, delay, type)
  else fight.scope.after(after, () => fighter.isAlive() && fighter.showBuff(text, delay, type))
}

/** The newest type stands last. */
export function addBuffList({ buffList }: _FighterBase, { type }: Buff): void {
  // Taking the type out first keeps it in the list once and moves it to the end: Slow added to
  // [Slow, Burn] gives [Burn, Slow].
  kv.util.arrayRemove(buffList, type)
  buffList.push(type)
}

export function updateBuffs(fighter: _FighterBase): void {
  if (!fighter.buffList.length) return
  // Read before the lists shrink, as afterwards a freeze that has just ended looks the same as
  // none at all.
  const wasFrozen = fighter.isFreeze()
  let isAnyOver = false
  // Every list with entries is updated, also after one has reported an end. Attributes and effects
  // are then renewed once, however many buffs are over.
  for (const list of fighter.buffs.values()) if (list.length && fighter.updateOneBuffs(list)) isAnyOver = true
  if (!isAnyOver) return
  fighter.attribute.calculate()
  fighter.updateBuffEffects()
  if (wasFrozen && !fighter.isFreeze()) fighter.unFreeze()
}

/** A tick may kill the fighter, which takes the lists away; the others of this one tick all the same. */
export function updateOneBuffs(fighter: _FighterBase, list: Buff[]): boolean {
  // Needs at least one entry, which updateBuffs makes sure of. The type is read now because the
  // list may be empty at the end.
  const { type } = list[0]!
  // The count is fixed beforehand, so a buff that a tick adds to this list has its first update
  // next turn.
  for (let i = 0, count = list.length; i < count; i++) list[i]!.update()
  // Moves the remaining buffs forward within the same array and keeps their order. If b is over in
  // [a, b, c], c moves to index 1 and the length becomes 2.
  let kept = 0
  for (const buff of list) if (!buff.isExpired()) list[kept++] = buff
  if (kept === list.length) return false
  list.length = kept
  if (type === BuffType.Bleed) bleedChanged(fighter)
  return true
}

export function removeBuffs(fighter: _FighterBase): void {
  const wasBleeding = fighter.hasBuffType(BuffType.Bleed)
  // Puts new arrays in place of the old ones instead of emptying them. A deadly tick leads here
  // while updateOneBuffs is still going through the old list, which must keep its length.
  for (const [type, list] of fighter.buffs) if (list.length) fighter.buffs.set(type, [])
  fighter.attribute.calculate()
  fighter.updateBuffEffects()
  if (wasBleeding) bleedChanged(fighter)
}

export function hasBuffType(fighter: _FighterBase, type: BuffType): boolean {
  return !!fighter.buffs.get(type)?.length
}

export function hasDebuffs(fighter: _FighterBase): boolean {
  for (const [type, list] of fighter.buffs) if (list.length && BuffHelper.isDebuff(type)) return true
  return false
}

export function removeDebuffs(fighter: _FighterBase): void {
  if (!fighter.isAlive()) return
  // Both answers are needed after the loop, when the lists can no longer give them.
  const wasBleeding = fighter.hasBuffType(BuffType.Bleed)
  const wasFrozen = fighter.isFreeze()
  for (const [type, list] of fighter.buffs) if (list.length && BuffHelper.isDebuff(type)) fighter.buffs.set(type, [])
  if (wasBleeding) bleedChanged(fighter)
  if (wasFrozen) fighter.unFreeze()
  fighter.attribute.calculate()
  fighter.updateBuffEffects()
  showAround(fighter, 'Fight/Effects/Pet/BingJingLing/Dispel')
}

// ── ticks; their releaser may be gone ──

export function doDebuffAttackByTarget(
  fighter: _FighterBase,
  releaser: NetSyncEntity | null,
  attribute: Attribute | null,
  buff: BuffType,
  kind: AttackType,
  param: FightCalcParam,
): void {
  // The attribute handed in comes before the releaser's present one, so a snapshot keeps its
  // strength whatever becomes of him. With neither, the tick does nothing.
  const strength = attribute ?? releaser?.attribute
  if (strength) fighter.buffHit(FightCalc.attackByAttr(strength, fighter.attribute, kind, param), releaser, buff)
}

export function doBuffHealByTarget(
  fighter: _FighterBase,
  releaser: NetSyncEntity | null,
  value: number,
  delay = 0,
): void {
  fighter.heal(FightCalc.healByValue(value, fighter), true, releaser, delay)
}

// ── burning and poisonous grounds ──

export function enterArea(fighter: _FighterBase, buff: Buff, delay = 0): void {
  if (!fighter.isAlive()) return
  buff.target = fighter
  // The first ground of a type creates its list, and later ones join it.
  const areas = fighter.buffAreas.get(buff.type) ?? []
  fighter.buffAreas.set(buff.type, areas)
  BuffHelper.addBuffToBuffArea(areas, buff)
}

export function exitArea(fighter: _FighterBase, buff: Buff): void {
  if (fighter.isAlive()) BuffHelper.removeBuffFromArea(fighter.buffAreas.get(buff.type) ?? [], buff)
}

export function updateBuffAreas(fighter: _FighterBase): void {
  for (const areas of fighter.buffAreas.values()) if (areas.length) fighter.updatetOneBuffArea(areas)
}

/** Ends with the fighter: death takes it off all grounds. */
export function updatetOneBuffArea(_fighter: _FighterBase, areas: BuffArea[]): void {
  // The length is read again at each step. If an update kills the fighter, removeBuffAreas empties
  // this very array and the loop ends.
  for (let i = 0; i < areas.length; i++) areas[i]!.update()
}

export function removeBuffAreas({ buffAreas }: _FighterBase): void {
  // Empties the arrays themselves, unlike removeBuffs: a loop that is running over one has to see
  // that its length is 0.
  for (const areas of buffAreas.values()) areas.length = 0
}
