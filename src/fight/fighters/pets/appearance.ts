import { Animation, type Node, type Tween, tween, type Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { NetSync } from '#fight/runtime/NetSync'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { _PetBase } from './_PetBase'

const SMALL = 1 // as it leaves its icon
const FADES = 1 // s
const AWAY = -10000
const BACK_IN_POOL = 0.02 // s

const flights = new WeakMap<Node, Tween>()

/** It flies out of its icon to where it helps, and grows. Its skill runs meanwhile, also when the model comes late. */
export function createPetVisual(pet: _PetBase, prefab: string, from: Vec3, to: Vec3, heading: number): void {
  if (pet.visual) return
  const { visits, showScale: scale } = pet
  gb.MiscHelper.get(prefab, (node: Node | null) => {
    if (!node) return
    const isLate = visits !== pet.visits || !NetSync.inst.isValid(pet.entityId) || !fight.logic.levelStarted
    if (isLate || pet.visual) {
      kv.pool.put(node)
      return
    }
    node.parent = fight.presentation.fightArea
    node.pos = from
    node.rot = { x: 0, y: heading, z: 0 }
    node.scale = SMALL
    node.opacity = 0
    pet.visual = node
    pet.animation = node.first(Animation)
    pet.glowAnchors = kv.util.getChildrenByName(node, 'GlowAnchor')
    pet.switchAnim('Idle', 1, true)
    const place = { ...to, scaleX: scale, scaleY: scale, scaleZ: scale, opacity: 255 }
    flights.set(
      node,
      tween(node)
        .to(pet.flyTime / fight.speed, place, 'quadOut')
        .start(),
    )
  })
}

/** It fades where it stands, and may be called again meanwhile: then another model comes. */
export async function killVisual(pet: _PetBase): Promise<void> {
  const { visual } = pet
  pet.visits++
  pet.recycleEffects()
  if (!visual) return
  pet.visual = pet.animation = null
  pet.glowAnchors = []
  flights.get(visual)?.stop()
  await tween(visual).to(FADES, { opacity: 0 }).start().done
  if (!visual.isValid) return
  visual.setPos(AWAY, AWAY, AWAY)
  await kv.util.delay(BACK_IN_POOL)
  // the interface shows figures of the same pool
  if (visual.isValid) Object.assign(visual, { opacity: 255, scale: 1 })
  kv.pool.put(visual)
}
