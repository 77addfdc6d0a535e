/*
 * Counts how many attachments each asset has and releases it through `kv.res` when the count falls
 * to zero. The setters tie an asset to their component, and `instantiate` ties a prefab to its
 * copy. Each entry in `_objs` stands for one in `counts`, so the two must change together. A
 * node's `destroyed` event gives back whatever it still held.
 */
import {
  type AudioSource,
  assets,
  type Component,
  type Label,
  make,
  type Node,
  type Prefab,
  type Sprite,
} from '#engine'
import { kv } from '#framework/kv'
import type { AssetRef } from './Resources'

interface Entry {
  key: unknown // the component or object that it was attached to
  asset: AssetRef
}

/** Ties assets to the life of nodes: the last node that used one frees it. */
export class AutoReferer {
  private readonly _objs = new Map<Node, Entry[]>()
  private readonly counts = new Map<string, number>()

  /** An asset already attached under that key is replaced. */
  addAsset(node: Node, key: unknown, asset: AssetRef): void {
    const entry = this._objs.get(node)?.find(e => e.key === key)
    if (!entry) {
      this.addEntry(node, key, asset)
      return
    }
    // Setting the same asset again must not count twice, as the one entry gives back only one.
    if (name(entry.asset) === name(asset)) return
    this.count(asset, 1)
    this.count(entry.asset, -1)
    entry.asset = asset
  }

  incAssetsRef(node: Node, all: AssetRef[]): void {
    // The referer itself is the shared key, and nothing is replaced: an asset listed twice is
    // counted twice.
    for (const asset of all) this.addEntry(node, this, asset)
  }

  /** A copy of a prefab keeps it loaded; one of a node does nothing of the kind. */
  instantiate(source: Prefab | Node): Node {
    if ('clone' in source) return source.clone()
    const node = make(source)
    const asset: AssetRef = { kind: 'prefab', path: source.path }
    // The fresh object is its own key, so no later `addAsset` can replace the prefab while the
    // copy lives.
    this.addEntry(node, asset, asset)
    return node
  }

  setSpriteFrame(sprite: Sprite | null, frame: string): void {
    if (!this.attach(sprite, { kind: 'frame', path: frame })) return
    sprite!.frame = frame
  }

  setAudioClip(source: AudioSource | null, clip: string): void {
    if (!this.attach(source, { kind: 'sound', path: clip })) return
    source!.clip = clip
  }

  /** Letters belong to the game: they are never freed. */
  setFont(label: Label | null, font: string): void {
    if (label?.isValid) label.font = font
  }

  setStaticFrame(sprite: Sprite | null, frame: string): void {
    if (sprite?.isValid) sprite.frame = frame
  }

  getAllInfos(): ReadonlyMap<Node, readonly Entry[]> {
    return this._objs
  }

  dumpInfos(): number {
    return [...this._objs.values()].reduce((sum, entries) => sum + entries.length, 0)
  }

  /**
   * True says that the component is valid, not that the asset was counted.
   */
  private attach(component: Component | null, asset: AssetRef): boolean {
    if (!component?.isValid) return false
    this.addAsset(component.node, component, asset)
    return true
  }

  private addEntry(node: Node, key: unknown, asset: AssetRef): void {
    if (!assets.get(asset.kind, asset.path)) {
      kv.error('ADD BAD ASSET', node.path, key, asset)
      return
    }
    let entries = this._objs.get(node)
    if (!entries) {
      entries = []
      this._objs.set(node, entries)
      // Registered only along with a new list, so one destruction gives the entries back once.
      node.on('destroyed', () => this.letGo(node))
    }
    entries.push({ key, asset })
    this.count(asset, 1)
  }

  private letGo(node: Node): void {
    const entries = this._objs.get(node) ?? []
    this._objs.delete(node)
    for (const { asset } of entries.reverse()) this.count(asset, -1)
  }

  /**
   * Two nodes with one sound make 2; the first to go leaves 1, the second 0, which frees it.
   */
  private count(asset: AssetRef, by: number): void {
    const count = (this.counts.get(name(asset)) ?? 0) + by
    if (count > 0) {
      this.counts.set(name(asset), count)
      return
    }
    this.counts.delete(name(asset))
    kv.res.releaseAsset(asset)
  }
}

const name = ({ kind, path }: AssetRef) => `${kind} ${path}`
