// What the scene and whoever shows it agree on. `src/render/` and the tests use it; the game never does.
import type { Kinds, Node, Socket } from '#engine'

/** What changed on a node since it was last drawn. */
export const Changed = {
  Place: 1, // position, rotation or scale
  Size: 2, // w, h or anchor
  Look: 4, // a setting of a component that shows
  Children: 8, // which ones, or their order
  Shown: 16, // active, opacity or fade
  Parts: 32, // a component came, went, or was switched
  Gone: 64, // left the scene: let go of what was drawn for it
  Moved: 128, // hangs on another node than before, without having been out of sight
} as const

/** All that a node has to show: how it begins. */
export const ALL = Changed.Place | Changed.Size | Changed.Look | Changed.Children | Changed.Shown | Changed.Parts
const LISTED = 1 << 20

/**
 * Each changed node once, new trees from the top down. The renderer works through it, sets each `changed` to 0 and
 * empties it; without a renderer nothing is collected. What changes on a hidden node is told when it is shown again.
 * Of a tree that is hidden or leaves the scene only the top is listed. Who lets go of a tree that is `Gone` sets
 * `changed` to `ALL` on each of its nodes, so that it comes back whole.
 */
export const changes: { on: boolean; list: Changing[] } = { on: false, list: [] }

/** What each node keeps for its renderer. */
export abstract class Changing {
  changed: number = ALL
  view: unknown = null
  moves = 0 // counts how often its world matrix became another; ask `worldMatrix` first
  _live = false // active, with all above it
}

export function mark(node: Changing, what: number): void {
  node.changed |= what
  if (node._live) enlist(node)
}

export function enlist(node: Changing): void {
  if (!changes.on || !node.changed || node.changed & LISTED) return
  node.changed |= LISTED
  changes.list.push(node)
}

/** One sound that plays. */
export interface Playing {
  volume: number
  pause(): void
  resume(): void
  stop(): void
}

/** What the surroundings lend to the scene: a browser page, or a test. */
export interface Outside {
  now(): number // steady milliseconds
  wall(): number // milliseconds since 1970
  page: { w: number; h: number; safe: { left: number; right: number; top: number; bottom: number } } // in page pixels
  kind: 'web' | 'mini' | 'native'
  preview: boolean
  os: string
  browser: string
  language: string
  mini: unknown
  native?(cls: string, method: string, signature: string, ...args: unknown[]): unknown
  store: { get(key: string): string | null; set(key: string, value: string): boolean; remove(key: string): void }
  post(url: string, body: string, seconds: number): Promise<{ status: number; text: string } | null>
  socket(url: string): Socket
  /** Tests let assets come late, or never. */
  gate?(path: string): Promise<void>
  /** Fetches a file. The object that it gives for a frame is the asset, whatever else it carries. */
  fetch<K extends Exclude<keyof Kinds, 'prefab'>>(kind: K, url: string): Promise<Kinds[K]>
  forget(url: string): void // frees what `fetch` kept
  sound(url: string, loop: boolean, volume: number, ended: () => void): Playing
  /** Opens a text field over an edit box; `change` hears every letter, `done` the end. */
  edit(box: Node, text: string, max: number, secret: boolean, change: (text: string) => void, done: () => void): void
  log(level: 'debug' | 'info' | 'warn' | 'error', ...values: unknown[]): void
  secret(digits: number): string
  open(url: string): void
  restart(): void
  quit(): void
  copy(text: string): void
}

// Functions that the engine offers to its surroundings, each in the module that it belongs to:
//   clock.ts   frame(dt)                      one frame, steps 1 to 7
//   host.ts    install(outside)               before anything else; emits of host: hidden(), shown(), failed(error, promise), touchEnded()
//   screen.ts  resized()                      the page has another size
//   input.ts   touch(kind, id, x, y)          'start' | 'move' | 'end' | 'cancel', in screen space
//   node.ts    worldMatrix(node)              4 × 4 numbers, column by column, kept until something above it changes
