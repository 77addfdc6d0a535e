// Effects are found by name: whatever their classes bind must be there.
import { expect, test } from 'vitest'
import { assets, make, type Node } from '#engine'
import { Entity } from '#fight/runtime/Entity'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { kv } from '#framework/kv'
import { playFight } from '../../../tests/whole/fight'
import type { _Projectile } from './bullets/_Projectile'

// Loading these modules runs their entities calls, through which Entity.get can find the classes.
// eager has this done before the test starts.
import.meta.glob(['./bullets/*.ts', './areas/*.ts', './objects/*.ts', './status/*.ts', '!**/*.test.ts'], {
  eager: true,
})

const nameOf = (path: string) => path.split('/').at(-1)!

/** Those that are shot with another name than their own. */
const others: Record<string, EntityKey> = {
  GuanYinpingBulletBlue: 'guanYinpingBullet',
  SiMaYiBullet: 'daqiaoBullet',
  XiahouYuanPoisonBullet: 'xiahouYuanBullet',
  ZhouYuBullet: 'daqiaoBullet',
}
/**
 * Lowers the first letter, then mends one spelling: DaQiaoBullet becomes daQiaoBullet and at last
 * daqiaoBullet.
 */
const keyOf = (name: string) =>
  others[name] ?? (name.charAt(0).toLowerCase() + name.slice(1)).replace(/^daQiao/, 'daqiao')

function lookOf(name: string): string[] {
  // A prefab whose name leads to no entity gives an empty list, and the test passes over it.
  try {
    const { look = {} } = Entity.get(keyOf(name) as EntityKey) as _Projectile
    return [...(look.body ?? []), ...(look.quick ?? []), ...(look.place ?? [])]
  } catch {
    return [] // no entity
  }
}

test('every shot has the nodes that its class shows, hides and moves', async () => {
  await playFight()
  const missing: string[] = []
  let shots = 0
  for (const path of assets.list('prefab', 'Fight/Effects')) {
    const names = lookOf(nameOf(path))
    if (!names.length) continue
    shots++
    const node: Node = make((await kv.res.aLoad(path, 'prefab'))!)
    // Gaps are gathered and judged after the loop, so one run names each prefab and node that do
    // not match.
    for (const name of names) if (!kv.util.getChildByName(node, name)) missing.push(`${nameOf(path)}: ${name}`)
  }
  expect(missing).toEqual([])
  // A failed lookup looks like a class without nodes, so without this floor the test could pass
  // having checked nothing.
  expect(shots).toBeGreaterThan(30)
})
