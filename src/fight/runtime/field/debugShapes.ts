/*
 * Draws debug outlines under the fight area. Spheres, sectors and polygons are made new from a
 * loaded prefab, while areas are taken from the pool. A call returns at once when its switch on
 * `fight` is off: debugHero for areas, debugZone for the rest. Nodes arrive through a callback, so
 * nothing is returned; a callback passed by the caller runs after the node has its parent.
 */
import { make, type Node, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { fight } from '../current'
import type { Area, AreaOptions } from './Area'
import type { FightPresent } from './FightPresent'

// Outlines for whoever builds fighters, shown when the switches of the debug area are on.

function load(path: string, named: string, done: (node: Node) => void): void {
  kv.res.load(path, 'prefab', prefab => {
    if (prefab) done(make(prefab))
    else kv.error('load asset failed', named)
  })
}

function destroyLater(node: Node, seconds: number): void {
  // Zero or less schedules nothing, so the outline stays until something else removes it.
  if (seconds > 0) kv.main.scheduleOnce(() => node.destroy(), seconds)
}

/** Kind 0 is the half above the ground. */
export function showSphere(
  field: FightPresent,
  centre: Vec3,
  radius: number,
  kind: number,
  seconds: number,
  callback?: ((node: Node) => void) | null,
): void {
  if (!fight.debugZone) return
  load(kind ? 'Fight/Detect/Sphere' : 'Fight/Detect/HemiSphere', 'Fight/Detect/Sphere', node => {
    node.parent = field.fightArea
    node.pos = centre
    // Scaled by the diameter: radius 3 gives scale 6. A sector takes the radius itself.
    node.scale = 2 * radius
    destroyLater(node, seconds)
    callback?.(node)
  })
}

export function showSector(
  field: FightPresent,
  centre: Vec3,
  heading: number,
  radius: number,
  spread: number,
  seconds: number,
): void {
  if (!fight.debugZone) return
  load('Fight/Detect/Sector', 'Fight/Detect/Sector', node => {
    node.parent = field.fightArea
    node.pos = centre
    node.scale = radius
    node.rotY = heading
    const [left, right] = node.children
    // The prefab must hold its two edges as the first children, in this order. A spread of 90
    // turns them to -45 and 45.
    left!.rotY = -spread / 2
    right!.rotY = spread / 2
    destroyLater(node, seconds)
  })
}

export function showArea(field: FightPresent, options: AreaOptions, callback?: ((area: Area) => void) | null): void {
  if (!fight.debugHero) return
  kv.pool.get('Fight/Debug/Area', node => {
    if (!node) return
    node.parent = field.fightArea
    const area = node.need<Area>('Area')
    area.show(options)
    callback?.(area)
  })
}

export function showPolygon(field: FightPresent, callback: (polygon: any) => void): void {
  if (!fight.debugZone) return
  load('Fight/Detect/Polygon', 'Fight/Detect/Polygon', node => {
    node.parent = field.fightArea
    callback(node.add('DebugPolygon'))
  })
}
