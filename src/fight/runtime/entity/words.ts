/*
 * Turns events of an entity into floating texts, sounds and a debug outline. Texts come from a
 * node pool and are handed to the fight's view, and sounds are looked up by the entity's model.
 * The short forms call back through the entity (showWater uses entity.showDamageText, audioByKey
 * uses entity.audioPath) rather than the functions here. An idle fight shows no text and gets no
 * sound path.
 */
import type { Node, Vec3 } from '#engine'
import type { DebugPolygon } from '#fight/effects/parts'
import type { DamageText } from '#fight/ui/marks/DamageText'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { fight } from '../current'
import { BuffType, DamageTextType, EntityType, RelicPropertyType } from '../enums'
import type { NetSyncEntity } from './NetSyncEntity'

// What an entity says: numbers and words above its head, sounds.

/** The text starts where the head is now, also when it comes later. Forced, it never fails for want of nodes. */
export function showDamageText(
  entity: NetSyncEntity,
  text: string,
  type: DamageTextType,
  delay = 0,
  buff = BuffType.None,
  relic = RelicPropertyType.None,
  forceCreate = false,
): void {
  const { view, scope } = fight
  if (fight.mode.idle || !view || !entity.hpAnchor) return
  const pos = kv.util.objectTo2D(entity.hpAnchor, fight.camera.camera, view.hud)
  const show = () => {
    // Worked out when the text appears, not when it was asked for, so after a delay it follows the
    // target of that moment. An entity at z -10 with its target at -4 gets 1, as does one without
    // a target.
    const direction = !entity.target || entity.z < entity.target.z ? 1 : -1
    kv.pool.get(
      'Fight/UI/Parts/DamageText',
      node => {
        if (!node) return
        // The fight can be over by the time the pool delivers, so the node goes straight back
        // instead of into a finished view.
        if (scope.over) return kv.pool.put(node)
        view.addDamageText(node, pos)
        const floating = node.need<DamageText>('DamageText')
        floating.speaker = entity
        floating.show(type, direction, text, buff, relic)
      },
      forceCreate,
    )
  }
  if (delay > 0) scope.after(delay, show)
  else show()
}

export function showWater(entity: NetSyncEntity, value: string | number): void {
  entity.showDamageText(String(value), DamageTextType.Water)
}

/** Empty when that sound is not to be heard. */
export function audioPath(entity: NetSyncEntity, key: string): string {
  if (!key || fight.mode.idle || isMuted(key)) return ''
  const model = modelOf(entity)
  const file = model && gb.Database.model.getAudio(model)?.[key]
  return file ? `Audio/Fight/${file}` : ''
}

function isMuted(key: string): boolean {
  if (key === 'atk' || key === 'hit') return fight.disableAtkAudio
  if (key === 'relic') return fight.disableRelicAudio
  // Keys outside the groups above stay audible unless they begin with ult or utl; a key such as
  // "dead" gets false here whatever the switch says.
  return fight.disableUltimateAudio && /^(ult|utl)/.test(key)
}

function modelOf({ type, arguments: { id = '', skin, isSixEar, heroType } }: NetSyncEntity): string | undefined {
  const { hero, monster, pet } = gb.Database
  switch (type) {
    case EntityType.Player:
    case EntityType.PlayerClone:
      return hero.getModel(id, skin)
    case EntityType.Enemy:
    case EntityType.EnemyClone:
      // Enemies can wear a hero's look: either mark sends the id to the hero table, otherwise it
      // is looked up among the monsters.
      return isSixEar || heroType ? hero.getModel(id, skin) : monster.getModel(id)
    case EntityType.PlayerPet:
    case EntityType.EnemyPet:
      return pet.getModel(id)
    default:
      return undefined
  }
}

/** `limit`: copies of the same sound that may play at once. */
export function audioByKey(entity: NetSyncEntity, key: string, limit = 5): void {
  const path = entity.audioPath(key)
  if (path) void kv.audio.playEffect(path, false, limit)
}

const polygonOf = (node: Node) => node.get<DebugPolygon>('DebugPolygon')

export function showDebugPolygon(entity: NetSyncEntity, points: Vec3[]): void {
  if (!fight.debugZone) return
  if (entity.polygon) {
    polygonOf(entity.polygon)?.show(points)
    return
  }
  fight.presentation.showPolygon((polygon: DebugPolygon) => {
    // Two requests can be under way before the first polygon arrives. The later arrival is
    // destroyed and its points are drawn on the one already kept, so an entity never holds two.
    if (entity.polygon) polygon.node.destroy()
    else entity.polygon = polygon.node
    polygonOf(entity.polygon!)?.show(points)
  })
}
