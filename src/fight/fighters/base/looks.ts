/*
 * Shows what happens to a fighter: clips, health bar, numbers over the head, hit flashes, material
 * colours and an outline for debugging. State lives on the fighter itself (currentAnim, animSpeed,
 * hud, underHitting, area), and many steps go back through the fighter's own methods instead of
 * calling a neighbour here. Bars, areas and delayed hits arrive by callback or timer, so their
 * callbacks check the state again before they touch anything. Colours for body and weapons all
 * pass through paint.
 */
import type { Vec3 } from '#engine'
import type { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { BuffType, DamageTextType, DamageType, EntityType, FightType, RelicPropertyType } from '#fight/runtime/enums'
import type { Area } from '#fight/runtime/field/Area'
import { NetSync } from '#fight/runtime/NetSync'
import type { Hud } from '#fight/ui/marks/Hud'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from './around'

const FLASH = 0.15 // s

// ── clips ──

type Animated = Pick<_FighterBase, 'animation' | 'animSpeed' | 'currentAnim' | 'onSpeedChanged' | 'isFreeze'>

/** The one that plays goes on, unless forced. */
export function switchAnim(fighter: Animated, clip: string, speed = 1, force = false): void {
  const { animation } = fighter
  // Asking for the running clip without force leaves its speed alone as well, because the return
  // comes before animSpeed is set.
  if (!animation?.isValid || (clip === fighter.currentAnim && !force)) return
  fighter.animSpeed = speed
  animation.play(clip)
  // Has to be set before onSpeedChanged, which finds the clip's state by this name; the other way
  // round the new speed would go to the previous clip.
  fighter.currentAnim = clip
  fighter.onSpeedChanged()
}

/** A boss's last clip lasts as long as its show, at any speed of the fight. */
export function onSpeedChanged(fighter: Animated): void {
  const clip = fighter.animation?.state(fighter.currentAnim)
  // At fight speed 2 and animSpeed 1.5 a walk plays at 3, but 'Die' at 1.5. A clip without a state
  // is passed over.
  if (clip) clip.speed = (fighter.currentAnim === 'Die' ? 1 : fight.speed) * fighter.animSpeed
}

export function onPause(fighter: Animated): void {
  fighter.animation?.pause()
}

export function onResume(fighter: Animated): void {
  // Whoever is frozen at this moment stays paused, so the end of a pause does not set a frozen
  // body moving.
  if (!fighter.isFreeze()) fighter.animation?.resume()
}

// ── the bar ──

export function createHud(fighter: _FighterBase, done?: () => void): void {
  const { view } = fight
  // On this way out done is never called, so callers can't count on it.
  if (!view || fight.mode.idle || !fighter.hpAnchor) return
  kv.pool.get('Fight/UI/Parts/EntityHud', node => {
    if (!node) return
    // The node may come late: the fighter can have died, lost its anchor or got a bar from an
    // earlier request. Two updates before the first node arrives ask for two nodes, and the second
    // goes back to the pool here.
    if (!fighter.isAlive() || fighter.hud || !fighter.hpAnchor?.isValid) {
      kv.pool.put(node)
      return
    }
    view.addHud(node)
    // Set before done runs, since the callback from updateHp reads fighter.hud without a check.
    fighter.hud = node.need<Hud>('Hud')
    fighter.hud.show(fighter, fighter.hpAnchor)
    done?.()
  })
}

export function updateHp(fighter: _FighterBase, show = true): void {
  const isDemonKing = fight.type === FightType.mowang && fighter.type === EntityType.Enemy
  // The dead and those waiting to revive get no update, so a bar is not created for them either.
  // Enemies in a mowang fight are left out altogether.
  if (!show || isDemonKing || !fighter.isAlive() || fighter.isWaitingAutoRevive()) return
  // The bar is made by the first update that needs it; that update is then repeated from the
  // callback, once the bar exists.
  if (fighter.hud) fighter.hud.updateHp()
  else fighter.createHud(() => fighter.hud!.updateHp())
}

export function showExclamation(fighter: _FighterBase): void {
  if (!fighter.isAlive() || !fighter.hpAnchor) return
  const { uiEffect } = fight.presentation
  // The result is in the 2D space of uiEffect, which is why the same node is also the parent
  // below; under another parent the mark would be misplaced.
  const position = kv.util.objectTo2D(fighter.hpAnchor, fight.camera.camera, uiEffect)
  position.y -= 25
  fight.presentation.showCommonUIEffect('Fight/UI/Effect/Exclamation', 'Exclamation', { parent: uiEffect, position })
}

// ── words above the head ──

const plus = (value: number) => `+${kv.util.abbreviateNumber(Math.round(value))}`

export function showDamage(fighter: _FighterBase, amount: string | number, type: DamageTextType, delay = 0): void {
  // The sign is dropped, so -1500 and '1500' show the same number; the type has to tell what kind
  // of change it was.
  fighter.showDamageText(kv.util.abbreviateNumber(Math.abs(Number(amount))), type, delay)
}

export function showHeal(fighter: _FighterBase, value: number, delay = 0, show = true, text = true): void {
  // show turns off number and effect together, while text = false drops just the number and keeps
  // the effect.
  if (!show) return
  if (text) fighter.showDamageText(plus(value), DamageTextType.Heal, delay)
  const offset = { x: 0, y: fighter.airHeight, z: 0 }
  showAround(fighter, 'Fight/Effects/Common/CommonHeal', { offset, playOnEnd: true })
}

export function showHealEnergy(fighter: _FighterBase, value: number, delay = 0, show = true): void {
  if (show) fighter.showDamageText(plus(value), DamageTextType.Energy, delay)
}

export function showBuff(fighter: _FighterBase, text: string, delay = 0, type = BuffType.None): void {
  fighter.showDamageText(text, DamageTextType.Buff, delay, type)
}

export function showRelic(fighter: _FighterBase, text: string, delay = 0, type = RelicPropertyType.None): void {
  // BuffType.None only fills the fourth place, so that the relic type arrives as the fifth
  // argument.
  fighter.showDamageText(text, DamageTextType.Relic, delay, BuffType.None, type)
}

export function showLevelUpStar(fighter: _FighterBase, levels: number): void {
  fighter.showDamageText(`+${levels}`, DamageTextType.Star)
}

export function showLevelDownStar(fighter: _FighterBase): void {
  fighter.showDamageText('-1', DamageTextType.DownStar)
}

// ── hits ──

/** Flash and splash of a hit; whoever died of it shows neither. */
export function showCommonHit(fighter: _FighterBase, param: HitParam, delay = 0, type = DamageType.Melee): void {
  if (type === DamageType.SoulExtra) return
  // The check sits inside, not before the delay: the fighter may die or lose its visual while the
  // hit waits.
  const show = () => {
    if (!isThere(fighter)) return
    const { boss } = fighter.arguments
    if (type === DamageType.LightingExtra) splash(fighter, 'Fight/Effects/Hero/LeiShen/LeiShenHit', boss ? 2 : 1)
    else splash(fighter, 'Fight/Effects/Common/CommonHit', boss ? 1.5 : 1)
    // While one flash runs, further hits add a splash but no second flash, so two timers never
    // compete to reset the material.
    if (param.force && !fighter.underHitting) flash(fighter)
  }
  // Without a delay the hit shows within this very call. A delayed one hangs on the scope of the
  // fight.
  if (delay > 0) fight.scope.after(delay, show)
  else show()
}

const isThere = (fighter: _FighterBase) =>
  !!fighter.visual && fighter.isAlive() && NetSync.inst.isValid(fighter.entityId)

export function showOtherHit(fighter: _FighterBase, prefab: string): void {
  if (prefab && isThere(fighter)) splash(fighter, prefab, fighter.arguments.boss ? 1.5 : 1)
}

function splash(fighter: _FighterBase, prefab: string, size: number): void {
  // Low performance saves the splash only; the flash in showCommonHit does not pass through here
  // and still plays.
  if (!fighter.hitAnchor || kv.config.performance === Performance.Low) return
  const custom = { eid: fighter.entityId }
  showAround(fighter, prefab, { pos: fighter.getCenter(), size, target: fighter.hitAnchor, custom })
}

function flash(fighter: _FighterBase): void {
  fighter.underHitting = true
  fighter.hitEffect()
  const stop = fight.scope.after(FLASH, () => {
    // Cleared even when the visual is gone by now, or this fighter would never flash again. Only
    // the material reset needs the visual.
    fighter.underHitting = false
    if (fighter.visual) fighter.resetHitEffect()
  })
  fighter.underHitTween = { stop }
}

// ── colours, of body and weapons ──

export function paint(fighter: _FighterBase, name: string, value: number | string): void {
  if (!fighter.visual) return // others have it now
  // Weapons are set apart from the body, so a value that went to one of them alone would leave the
  // two looking different.
  for (const weapon of fighter.weapons) weapon.set(name, value)
  fighter.setUniform(name, value)
}

export function setDissolve(fighter: _FighterBase, amount: number): void {
  // Switched on whatever the amount is, also for 0; the amount alone decides how much is gone.
  paint(fighter, 'dissolve', 1)
  paint(fighter, 'dissolveAmount', amount)
}

/** The dust of a monster has its colour, heroes leave light. */
export function setDissolveColor(fighter: _FighterBase): void {
  const { heroType, id = '' } = fighter.arguments
  // Whatever has no heroType is looked up as a monster by its id.
  paint(fighter, 'dissolveColor', heroType ? '#ffffff' : gb.Database.monster.getDissolveColor(id))
}

export function turnGray(fighter: _FighterBase): void {
  // Clones of players are left out here and in turnNormal alike, so their tint passes through both
  // unchanged.
  if (fighter.type !== EntityType.PlayerClone) fighter.setTintColorAndPower('#000000', 0.75)
}

export function turnNormal(fighter: _FighterBase): void {
  if (fighter.type !== EntityType.PlayerClone) fighter.setTintColorAndPower('#ffffff', 0)
}

export function setTintColorAndPower(fighter: _FighterBase, color: string, power: number): void {
  paint(fighter, 'tintPower', power)
  paint(fighter, 'tintColor', color)
}

// ── places ──

export function getWorldFirePoint(fighter: _FighterBase, index: number): Vec3 {
  // An index without a fire point gives the origin of the world, not the fighter's own place.
  return fighter.firePoint[index]?.worldPos ?? { x: 0, y: 0, z: 0 }
}

/** Outlines for whoever builds fighters, and all that there is to know about this one. */
export function toggleArea(fighter: _FighterBase): void {
  const { visual, radius, attackRange, detectRange, bodyScale, type, arguments: args } = fighter
  if (!visual?.isValid) return
  // With an area already there the call only takes it away, and nothing is logged.
  if (fighter.area) {
    fighter.area.recycle()
    fighter.area = null
    return
  }
  const options = {
    target: visual,
    radius,
    attackRange,
    detectRange,
    colliders: args.colliders ?? [],
    scale: bodyScale,
    type,
  }
  fight.presentation.showArea(options, (area: Area) => {
    // The area comes by callback, so a second call before that asks for another one. The first to
    // arrive is kept and the later one recycled, so no outline is left without an owner.
    if (fighter.area) area.recycle()
    else fighter.area = area
    kv.log('调试器:', area)
  })
  kv.log('逻辑坐标:', fighter.x, fighter.y, fighter.z)
  kv.log('表现坐标:', visual.pos)
  kv.log('原始大小:', args.radius, args.scale)
  kv.log('实时大小:', radius)
  kv.log('表现大小:', visual.scale)
  kv.log('高度和离地高度:', fighter.height, fighter.airHeight, fighter.airY)
  kv.log('碰撞体:', fighter.collider)
  kv.log('数值属性', fighter.attribute)
  kv.log(
    '减速比例',
    fighter.buffs.get(BuffType.Slow)?.map(slow => slow.value),
  )
  kv.log('详细配置', args)
}
