import type { NodeData as Prefab } from './jsx-runtime'

export { at, element } from './jsx-runtime'
export type { Prefab }
// called by src/files.ts alone: what there is to load
export declare function provide(files: {
  prefabs: Record<string, () => Promise<unknown>>
  code: Record<string, () => Promise<unknown>>
}): void
export interface Vec3 {
  x: number
  y: number
  z: number
}
export interface Rect {
  x: number
  y: number
  w: number
  h: number
}
export type Class<T = Component> = abstract new () => T

export declare class Node {
  constructor(name?: string)
  name: string
  parent: Node | null // setting it makes this the last child there; local values stay
  readonly children: readonly Node[] // in drawing order, later ones on top; a change makes a new list
  index: number // place among the siblings; set −1 for the last
  active: boolean // its own switch
  readonly activeInTree: boolean // it and all above are active, up to the scene
  readonly isValid: boolean
  readonly path: string // '/Canvas/View/Home'; scene.find takes it
  find(path: string): Node | null // 'Bottom/Hero', child by child; '' is the node itself
  remove(): void // leaves its parent and lives on
  destroy(): void
  clone(): Node // without parent

  x: number
  y: number
  z: number
  rotX: number
  rotY: number
  rotZ: number
  angle: number
  scaleX: number
  scaleY: number
  scaleZ: number
  scale: number // scale: reads x, sets all three
  pos: Vec3
  rot: Vec3
  worldPos: Vec3
  worldRot: Vec3 // reading gives a copy
  setPos(x: number, y: number, z?: number): void // z stays when left out
  toWorld(p: Vec3, out?: Vec3): Vec3 // out takes the result in place of a new object; may be p
  toLocal(p: Vec3, out?: Vec3): Vec3 // seen from the node's origin, which is its anchor point

  w: number
  h: number
  anchorX: number
  anchorY: number // anchor 0 to 1, default 0.5
  opacity: number // 0 to 255, times that of the nodes above
  fade: number // 0 to 1, a second such factor, for greying while opacity is tweened
  worldRect(): Rect // box around its own w × h

  add<T extends Component>(c: (new () => T) | string): T
  get<T extends Component>(c: Class<T> | string): T | null // on this node
  need<T extends Component>(c: (new () => T) | string): T // get, else add
  first<T extends Component>(c: Class<T> | string): T | null // this node, then below, depth first
  all<T extends Component>(c: Class<T> | string): T[]

  on(type: string, fn: (...args: any[]) => void, capture?: boolean): void
  off(type: string, fn?: (...args: any[]) => void): void // without fn: all of that type
  emit(type: string, ...args: unknown[]): void
}
export declare const scene: Node // scene.find('Canvas/View')

export declare abstract class Component {
  static order: number // default 0; smaller ones run first
  static single: boolean // at most one on a node: add gives the present one
  static needs: Class[] // added first when missing
  readonly node: Node
  readonly isValid: boolean
  enabled: boolean
  onLoad?(): void // once, when first active in the tree
  onEnable?(): void
  start?(): void // once, before the first update
  update?(dt: number): void
  lateUpdate?(dt: number): void
  onDisable?(): void
  onDestroy?(): void // only if onLoad ran
  destroy(): void
  schedule(fn: () => void, every: number, times?: number, delay?: number): void // delay: before the first, default every
  scheduleOnce(fn: () => void, seconds: number): void
  unschedule(fn?: () => void): void // without fn: all timers of this component
  listen(node: Node, type: string, fn: (...args: any[]) => void, capture?: boolean): void
}
export declare function register(classes: Record<string, Class>): void // a name in use is an error
export declare function nameOf(c: Class | Component): string

export declare const clock: {
  readonly time: number
  readonly dt: number
  readonly frame: number // seconds, seconds, count
  now(): number // steady milliseconds; run on while the page is hidden
  wall(): number // milliseconds since 1970
}
export declare function random(): number // in place of Math.random; tests may fix it

export type Curve = 'quad' | 'cubic' | 'quart' | 'quint' | 'sine' | 'expo' | 'circ' | 'back' | 'bounce' | 'elastic'
export type Ease = 'linear' | `${Curve}${'In' | 'Out' | 'InOut'}` | ((k: number) => number)
export type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number }
export interface Tween<T = any> {
  to(seconds: number, values: Numbers<T>, ease?: Ease, step?: (k: number) => void): Tween<T> // k: eased share
  set(values: Partial<T>): Tween<T>
  wait(seconds: number): Tween<T>
  call(fn: () => void): Tween<T>
  join(...others: Tween[]): Tween<T> // side by side; goes on when the last has ended
  loop(times?: number): Tween<T> // the whole chain, for ever by default
  start(): Tween<T>
  stop(): void
  readonly done: Promise<boolean> // true at its end, false when stopped; always settles
}
export declare function tween<T extends object>(target: T, tag?: number): Tween<T> // a node, a component or any object
export declare function stopTweens(which: object | number): void // all of a target, or all with a tag

export interface Touch {
  id: number
  x: number
  y: number
  startX: number
  startY: number
  dx: number
  dy: number
  target: Node
} // screen space

export declare class Canvas extends Component {
  order: number
} // below 0: under the 3D picture. Fills the screen, origin in its middle
export declare class Sprite extends Component {
  frame: string // path or address; '' is none. The old picture stays until the new one is there or has failed
  color: string
  alpha: number
  grey: boolean // of this picture alone
  fit: boolean // the node takes the picture's size
  slice: number // border that does not stretch
  fill: number
  fillBy: 'x' | 'y' | 'turn'
  fillStart: number // −1 to 1; below 0 from the other end
  shader: string
  set(name: string, value: number | string | number[]): boolean
}
export declare class Button extends Component {
  interactable: boolean
  zoom: number
} // zoom: drawn size while pressed, scale stays; 0 for none
export declare class Toggle extends Component {
  on: boolean
  setQuietly(on: boolean): void
}
export declare class EditBox extends Component {
  text: string
  hint: string
  max: number
  secret: boolean
}
export declare class ProgressBar extends Component {
  bar: Sprite | null
  value: number
}
export declare class Mask extends Component {
  round: boolean
} // cuts off what lies outside its w × h
export declare class Block extends Component {}
export declare class Trail extends Component {
  seconds: number
  width: number
  color: string
  alpha: number
} // a fading line behind the node
export declare class ScrollView extends Component {
  content: Node | null // its parent is the window and has a Mask
  vertical: boolean
  horizontal: boolean
  inertia: boolean
  readonly dragging: boolean
  readonly moving: boolean // moving: by itself
  readonly offset: { x: number; y: number } // scrolled away from the top left corner; a copy
  readonly maxOffset: { x: number; y: number } // never negative
  scrollTo(x: number, y: number, seconds?: number): void // 0: at once, events included
  stop(): void // where it is, without an event
}
export declare class Layout extends Component {
  type: 'none' | 'row' | 'column' | 'grid' // a row sets only x, a column only y
  padLeft: number
  padRight: number
  padTop: number
  padBottom: number
  gapX: number
  gapY: number
  rightToLeft: boolean
  bottomToTop: boolean
  byColumn: boolean
  limit: 'none' | 'rows' | 'columns'
  count: number // grids
  resize: 'none' | 'node' | 'children'
  apply(): void // now, also when disabled
  protected arrange(): void // for subclasses
}
export declare class Widget extends Component {
  // null: that edge is free
  left: number | null
  right: number | null
  top: number | null
  bottom: number | null
  centerX: number | null
  centerY: number | null
  target: Node | null // null: the parent
  align(): void // runs on enabling and when the target's size changes
}

export declare class Label extends Component {
  text: string
  size: number
  lineHeight: number
  spacing: number
  color: string
  alpha: number
  bold: boolean
  font: string // a look from fonts.ts: 'body' (the default), 'title'; for fight numbers 'white', 'red', 'green', 'blue', 'gold'
  alignX: 'left' | 'center' | 'right'
  alignY: 'top' | 'center' | 'bottom'
  overflow: 'none' | 'shrink' | 'clamp'
  wrap: boolean
  outline: number
  outlineColor: string
  shadowX: number
  shadowY: number
  shadowColor: string
}
export declare class RichText extends Label {
  colorTags: boolean
  images: Record<string, string>
  onTag: ((name: string, arg: string) => void) | null
}
export declare function plain(text: string): string // marks taken out of a player's words

export interface Shape {
  make: string
  [option: string]: unknown
} // a recipe in render/shapes.ts and what it is given
export interface Clip {
  length: number
  loop?: boolean
  tracks: Record<string, number[][]>
  events?: [seconds: number, method: string][]
}
export declare class Mesh extends Component {
  shape: Shape | null
  material: string
  part: string // the figure's part that it is drawn with, and all below it, as a weapon in the hand
  has(name: string): boolean
  set(name: string, value: number | string | number[]): boolean // false: this material has no such value
}
export interface ClipState {
  readonly name: string
  readonly length: number
  speed: number
  time: number
}
export declare class Animation extends Component {
  clips: Record<string, Clip>
  defaultClip: string
  auto: boolean // auto: plays it whenever switched on
  readonly playing: string
  play(name?: string): boolean // from its start, also out of a pause; unknown: false, no change
  pause(): void
  resume(): void
  stop(): void
  state(name?: string): ClipState | null // else of the default clip; length at speed 1; a set speed stays
}
export declare class Camera extends Component {
  height: number // half of the height that it sees
  toScreen(p: Vec3, out?: Vec3): Vec3
  ray(x: number, y: number): { from: Vec3; dir: Vec3 }
}

export interface Range {
  mode: 'one' | 'two' | 'curve'
  constant: number
  constantMin: number
  constantMax: number
  multiplier: number
  curve: number[][]
} // curve: [share of the time, factor]
export declare function range(a: number, b?: number): Range // one value, or evenly between two
export declare class Particles extends Component {
  duration: number
  loop: boolean
  auto: boolean
  simulationSpeed: number
  picture: string
  blend: 'normal' | 'add'
  color: string
  startDelay: Range
  startLifetime: Range
  rate: Range
  startSpeed: Range
  gravityModifier: Range
  startSize3D: boolean
  startSizeX: Range
  startSizeY: Range
  startSizeZ: Range
  startRotationX: Range
  startRotationZ: Range // radians
  sizeOvertime: Range | null
  alphaOvertime: Range | null // factors over the life of each particle
  shapeModule: { type: 0 | 1 | 2 | 3; radius: number; scale: Vec3; angle: number; arc: number } | null // box, circle, cone, ball
  trailModule: { widthRatio: Range; lifeTime: Range } | null
  velocityOvertimeModule: { x: Range; y: Range; z: Range } | null
  renderer: { lengthScale: number }
  play(): void
  stop(): void // no new ones
  clear(): void // removes the living ones
}

export interface Kinds {
  prefab: Prefab
  frame: { w: number; h: number }
  sound: { length: number; url: string }
  json: unknown
  text: string
  bytes: Uint8Array
}
export declare const assets: {
  get<K extends keyof Kinds>(kind: K, path: string): Kinds[K] | null // only what is loaded
  load<K extends keyof Kinds>(
    kind: K,
    path: string,
    done: (asset: Kinds[K] | null, error?: Error) => void,
    progress?: (done: number, total: number) => void,
  ): void
  list(kind: keyof Kinds, folder: string): string[]
  free(kind: keyof Kinds, path: string): void // the next load fetches it anew, also from an address
  open(bundle: string, done: (ok: boolean, error?: Error) => void): void
  close(bundle: string): void // frees all that came from it
  isOpen(bundle: string): boolean
}
export declare function make(prefab: Prefab): Node // a new tree, not yet in the scene
export declare class NodeStore {
  // what pools are made of
  readonly size: number
  take(): Node | null // the last one put, inactive
  put(node: Node): boolean // removes and deactivates it; false when invalid or held already
  clear(): void // destroys them
}

export declare class AudioSource extends Component {
  clip: string
  loop: boolean
  volume: number
  readonly playing: boolean
  play(): void
  pause(): void
  resume(): void
  stop(): void
}
export declare const audio: { readonly channels: number } // sounds at the same time
export declare const screen: {
  design: { w: number; h: number }
  fit: 'width' | 'height' | 'all' | 'cover' // 'cover' may cut the design's edges
  readonly w: number
  readonly h: number // visible, in units
  readonly hostW: number
  readonly hostH: number // the same in the page's pixels
  readonly safe: { left: number; right: number; top: number; bottom: number } // in units
  onResize(fn: () => void): void
}
export declare const storage: {
  get(key: string): string | null
  set(key: string, value: string): boolean
  remove(key: string): void
}
export interface Socket {
  send(data: Uint8Array): void
  close(): void
  onOpen(fn: () => void): void
  onData(fn: (data: Uint8Array) => void): void
  onClose(fn: () => void): void
}
export declare const host: {
  kind: 'web' | 'mini' | 'native'
  preview: boolean
  os: string
  browser: string
  language: string
  mini: any // a mini-game host's object, else null; test each operation first
  native(cls: string, method: string, signature: string, ...args: unknown[]): unknown // null elsewhere
  post(url: string, body: string, seconds: number): Promise<{ status: number; text: string } | null>
  socket(url: string): Socket
  onTouchEnd(fn: () => void): () => void // inside the browser's event, where hosts demand it
  onHide(fn: () => void): void
  onShow(fn: () => void): void
  onError(fn: (e: unknown, promise: boolean) => void): void // promise: a rejection that nobody caught
  log(level: 'debug' | 'info' | 'warn' | 'error', ...values: unknown[]): void
  secret(digits: number): string // unguessable hexadecimal digits, for ids
  open(url: string): void
  restart(): void
  quit(): void
  copy(text: string): void
}
