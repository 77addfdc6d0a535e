import type { NetSyncEntity } from './entity/NetSyncEntity'
import type { EntityKey } from './entityKeys'

type EntityClass = new () => NetSyncEntity

const types = new Map<string, EntityClass>()

/** Classes register where they are written: `entities({ kuangShu: KuangShu })`. */
export function entities(classes: { [K in EntityKey]?: EntityClass }): void {
  for (const [key, type] of Object.entries(classes)) {
    if (types.has(key)) throw new Error(`two entities are named ${key}`)
    types.set(key, type)
  }
}

/** Makes what a fight holds, by key. */
export class Entity {
  /** Always a new one: entities are never used twice. */
  static get(key: EntityKey): NetSyncEntity {
    const type = types.get(key)
    if (!type) throw new Error(`no entity is named ${key}`)
    return new type()
  }
  static has(key: string): boolean {
    return types.has(key)
  }
  static put(_key: string, _entity: NetSyncEntity): void {}
  static warm(_entities: unknown[]): void {}
}
