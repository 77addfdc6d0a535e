import { Mesh, type Node, tween } from '#engine'
import type { Weapon } from '#fight/effects/Weapon'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { TURN } from '../clocks'
import { fight } from '../current'
import { EntityType, PosType } from '../enums'
import { NetSync } from '../NetSync'
import { isHeld } from './motion'
import type { NetSyncEntity, RunningEffect } from './NetSyncEntity'

/** A mesh of the visual whose material takes the fight's values. */
export interface Renderer {
  has(name: string): boolean
  set(name: string, value: number | string | number[]): boolean
}

const CLOSE = 0.0001 // m
const AWAY = -10000
const BACK_IN_POOL = 0.02 // s
const HIT_TINT = 0.75

const normal = {
  tintPower: 0,
  tintColor: '#ffffff',
  god: 0,
  slow: 0,
  glow: 0,
  glowPower: 1,
  glowColor: '#ffffff',
  dissolve: 0,
  dissolveAmount: 0,
  dissolveColor: '#ffffff',
}

// ── it comes, often later than its entity ──

export function createVisual(entity: NetSyncEntity, show = false, callback?: () => void): void {
  const { prefab } = entity.arguments
  if (entity.visual || !prefab) return
  gb.MiscHelper.get(prefab, (node: Node | null) => {
    if (node) arrive(entity, node, show, callback)
  })
}

function arrive(entity: NetSyncEntity, node: Node, show: boolean, callback?: () => void): void {
  const late = tooLate(entity)
  if (late || entity.visual) {
    if (late) kv.log(late)
    kv.pool.put(node)
    return
  }
  node.parent = fight.presentation.fightArea
  entity.visual = node
  showRing(node, ringOf(entity))
  entity.cacheUniforms()
  entity.weapons = entity.getWeapons().map(weapon => {
    const look = weapon.need<Weapon>('Weapon')
    look.init(entity)
    return look
  })
  entity.refreshMaterial()
  entity.resetHitEffect()
  if (show) entity.arguments.notIntro = true
  entity.alignPosition()
  entity.onVisualCreated()
  callback?.()
  if (show) entity.showVisual()
}

/** A fallen hero lies on the field, so it needs its visual. */
function tooLate(entity: NetSyncEntity): string {
  if (!NetSync.inst.isValid(entity.entityId)) return '表现还未创建出来，已经结束'
  return entity.isAlive() || entity.type === EntityType.Player ? '' : '表现还未创建出来，已经销毁'
}

const GOLD = '#FFD23F'
const JADE = '#3FE0C0'

/** The player's own stand on a ring, the lord on a golden one. */
function ringOf({ type, posType }: NetSyncEntity): string {
  if (type !== EntityType.Player && type !== EntityType.PlayerClone) return ''
  return posType === PosType.Lord ? GOLD : JADE
}
function showRing(visual: Node, color: string): void {
  const ring = visual.find('HitRoot/Shadow/Ring')
  if (!ring) return
  ring.active = !!color
  if (color) ring.get(Mesh)?.set('mainColor', color)
}

/** Only bodies take the fight's colours; weapons mind theirs, shadows have none. */
export function cacheUniforms(entity: NetSyncEntity): void {
  const meshes = entity.visual?.all(Mesh) ?? []
  entity.renderers = meshes.filter(mesh => mesh.has('tintPower') && mesh.material !== 'weapon')
}

export function getWeapons(entity: NetSyncEntity): Node[] {
  return entity.visual ? kv.util.getChildrenByName(entity.visual, 'Weapon') : []
}

// ── it follows ──

export function onRenderFrame(entity: NetSyncEntity, dt: number): void {
  if (!isHeld(entity)) entity.doRenderFrame(dt)
}

/** Moves as fast as the turn did, never past the entity: it trails by up to a turn. */
export function doRenderFrame(entity: NetSyncEntity, dt: number): void {
  entity.renderFrame++
  const { visual, delta } = entity
  if (!visual) return
  const x = entity.x - visual.x
  const y = entity.y - visual.y
  const z = entity.z - visual.z
  if (Math.abs(x) < CLOSE && Math.abs(y) < CLOSE && Math.abs(z) < CLOSE) return
  const moved = Math.sqrt(delta.x * delta.x + delta.y * delta.y + delta.z * delta.z)
  // set down elsewhere without a move, it hurries after at its own speed
  const speed = (moved ? moved / TURN : entity.speed || Number.POSITIVE_INFINITY) * 1000
  const share = Math.min(1, (speed * dt) / Math.sqrt(x * x + y * y + z * z))
  visual.setPos(visual.x + x * share, visual.y + y * share, visual.z + z * share)
}

// ── it goes ──

export async function killVisual(entity: NetSyncEntity): Promise<void> {
  entity.recycleHud()
  entity.recycleEffects()
  if (!entity.visual) return
  await entity.visualCleanup()
  const { visual } = entity
  entity.visual = null
  if (!visual?.isValid) return
  if (entity.isEntity()) undress(entity, visual)
  visual.setPos(AWAY, AWAY, AWAY)
  await kv.util.delay(BACK_IN_POOL)
  kv.pool.put(visual)
}

/** The interface takes figures from the same pools: nobody may stand there gilded, or white from his last blow. */
function undress(entity: NetSyncEntity, visual: Node): void {
  showRing(visual, '')
  entity.normalMaterial()
  for (const weapon of entity.weapons) weapon.putAway()
}

// ── colours ──

export function setUniform(entity: NetSyncEntity, name: string, value: number | string | number[]): void {
  for (const renderer of entity.renderers) renderer.set(name, value)
}

export function refreshMaterial(entity: NetSyncEntity): void {
  for (const weapon of entity.weapons) weapon.refreshMaterial()
  const { type, arguments: args } = entity
  if (type === EntityType.Player && fight.logic.getGodRelicByHero(args.id ?? '', entity)) entity.setUniform('god', 1)
  else if (entity.isSlow() || entity.isFreeze()) entity.setUniform('slow', 1)
  else entity.normalMaterial()
}

export function normalMaterial(entity: NetSyncEntity): void {
  for (const [name, value] of Object.entries(normal)) entity.setUniform(name, value)
}

export function hitEffect(entity: NetSyncEntity): void {
  for (const weapon of entity.weapons) weapon.hitEffect()
  entity.setUniform('tintPower', HIT_TINT)
}

export function resetHitEffect(entity: NetSyncEntity): void {
  for (const weapon of entity.weapons) weapon.resetHitEffect()
  entity.setUniform('tintPower', 0)
}

/** The relic makes a hero larger than the others. */
export function becomeGod(entity: NetSyncEntity): void {
  const { relic } = gb.Database
  const { radius } = relic.getAttr(relic.god) as { radius: number }
  entity.bodyScale *= 1 + radius
  entity.radius *= 1 + radius
  entity.height = entity.calculateHeight()
  if (entity.visual) {
    const size = entity.bodyScale
    tween(entity.visual).to(0.35, { scaleX: size, scaleY: size, scaleZ: size }).start()
    entity.refreshMaterial()
  }
  entity.updateRelicEffectSize()
}

// ── what it carries ──

/** Whatever already plays under that key stays. */
export function addEffect(entity: NetSyncEntity, key: string, effect: RunningEffect): void {
  if (entity.effects.has(key)) effect.recycle()
  else entity.effects.set(key, effect)
}

export function recycleEffects(entity: NetSyncEntity, keepRelic = false): void {
  for (const key of [...entity.effects.keys()]) if (!keepRelic || key !== 'Relic') entity.recycleOneEffect(key)
}

export function recycleOneEffect(entity: NetSyncEntity, key: string, delay = 0): void {
  const effect = entity.effects.get(key)
  entity.effects.delete(key)
  effect?.recycle(delay)
}

export function recycleHud(entity: NetSyncEntity): void {
  const { hud } = entity
  if (!hud) return
  entity.hud = null
  hud.recycleHpBar()
  kv.pool.put(hud.node)
}
