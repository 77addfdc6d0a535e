import { make, type Node, NodeStore, type Prefab, stopTweensWithin } from '#engine'
import { kv } from '#framework/kv'
import { getRealAssetName } from './entityBundle'

export type Taken = (node: Node | null) => void
type Load = (done: (prefab: Prefab | null) => void) => void

const MAX_SIZE = 128

/** Keeps used nodes for the next time. A pool's name is the prefab's path, or "bundle/path". */
export class Pool {
  readonly MAX_SIZE = MAX_SIZE
  readonly nonExpandPools: string[] = [] // they make nodes only when warmed
  readonly instantiatedObjects: string[] = [] // the fight loader's notes

  private readonly _pools = new Map<string, NodeStore>()
  private readonly names = new WeakMap<Node, string>()

  /** Hands out an active node without parent: inside the call when one is kept. */
  get(path: string, done: Taken, force = false): void {
    this.take(path, fromPath(path), done, force)
  }

  getFromBundle(path: string, bundle: string, done: Taken, force = false): void {
    this.take(`${bundle}/${path}`, fromBundle(path, bundle), done, force)
  }

  aGet(path: string): Promise<Node | null> {
    return new Promise(resolve => this.get(path, resolve))
  }

  aGetFromBundle(path: string, bundle: string): Promise<Node | null> {
    return new Promise(resolve => this.getFromBundle(path, bundle, resolve))
  }

  private take(name: string, load: Load, done: Taken, force: boolean): void {
    const kept = this.store(name).take()
    if (kept) {
      kept.active = true
      done(kept)
      return
    }
    if (this.nonExpandPools.includes(name) && !force) {
      done(null)
      return
    }
    load(prefab => {
      if (prefab) kv.log('get new ', name)
      done(prefab && this.make(name, prefab))
    })
  }

  /**
   * Nothing moves the node any more: it may soon be somebody else's. A full pool, or none, has no use for it: it is
   * destroyed then.
   */
  put(node: Node | null | undefined, cap = 0): void {
    if (!node?.isValid) return
    stopTweensWithin(node)
    const name = this.names.get(node)
    const store = name === undefined ? null : this.store(name)
    if (store && store.size < Math.max(cap, MAX_SIZE)) store.put(node)
    else node.destroy()
  }

  /** Sees to it that so many are there. */
  warm(path: string, count = 1, done?: (ok: boolean) => void, nonExpand = false): void {
    this.fill(path, fromPath(path), count, done, nonExpand)
  }

  warmFromBundle(path: string, bundle: string, count = 1, done?: (ok: boolean) => void, nonExpand = false): void {
    this.fill(`${bundle}/${path}`, fromBundle(path, bundle), count, done, nonExpand)
  }

  private fill(name: string, load: Load, count: number, done?: (ok: boolean) => void, nonExpand?: boolean): void {
    if (nonExpand) this.nonExpandPools.push(name)
    const need = (count || 1) - this.size(name)
    if (need <= 0) {
      done?.(true)
      return
    }
    load(prefab => {
      if (prefab) for (let i = 0; i < need; i++) this.put(this.make(name, prefab), need)
      done?.(!!prefab)
    })
  }

  size(name: string): number {
    return this._pools.get(name)?.size ?? 0
  }

  removePool(path: string): void {
    this._pools.get(path)?.clear()
    this._pools.delete(path)
  }

  /** Forgets them; the nodes live on. */
  removeAllPools(): void {
    this._pools.clear()
  }

  clear(): void {
    for (const name of [...this._pools.keys()]) this.removePool(name)
  }

  /** Keeps so many nodes of each listed pool, and none of the others. */
  clearPartcially(keep: { name: string; count: number }[]): void {
    const counts = new Map(keep.map(({ name, count }) => [getRealAssetName(name), count]))
    for (const [name, store] of [...this._pools]) {
      const count = counts.get(name)
      if (count === undefined) this.removePool(name)
      else while (store.size > count) store.take()!.destroy()
    }
  }

  private store(name: string): NodeStore {
    let store = this._pools.get(name)
    if (!store) {
      store = new NodeStore()
      this._pools.set(name, store)
    }
    return store
  }

  private make(name: string, prefab: Prefab): Node {
    const node = make(prefab)
    this.names.set(node, name)
    return node
  }
}

const fromPath =
  (path: string): Load =>
  done =>
    kv.res.load(path, 'prefab', done)
const fromBundle =
  (path: string, bundle: string): Load =>
  done =>
    kv.res.loadFromBundle(path, bundle, 'prefab', done)
