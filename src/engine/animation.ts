import { Component, register } from './component.ts'
import { failed } from './host.ts'
import { addMover, dropMover, type Mover } from './moves.ts'
import type { Node } from './node.ts'

export interface Clip {
  length: number
  loop?: boolean
  /** 'ArmL.rotX': [[0, -40], [0.4, 40]] (seconds, value) moves the node at that path, '.rotX' the animated node itself. */
  tracks: Record<string, number[][]>
  events?: [seconds: number, method: string][]
}

export interface ClipState {
  readonly name: string
  readonly length: number // at speed 1
  speed: number
  time: number
}

interface Track {
  path: string
  key: string
  points: number[][]
}

/** Plays clips: figures walk and strike, coins spin. Tracks of parts that are no nodes are the renderer's. */
export class Animation extends Component implements Mover {
  clips: Record<string, Clip> = {}
  defaultClip = ''
  auto = false // plays the default clip whenever switched on

  since = 0
  _shown: ClipState | null = null // whose pose the figure holds, also after its end
  private _state: 'rests' | 'plays' | 'paused' = 'rests'
  private _turn = 0 // counts up when a clip begins or is stopped
  private _begunAsleep = false // somebody chose a clip before it was switched on
  private _states = new Map<string, ClipState>()
  // the tracks that move nodes, and these nodes: the same lists for all clips, for a fight plays hundreds a minute
  private _tracks: Track[] = []
  private _nodes: any[] = []

  /** The clip that plays or is paused, else ''. */
  get playing(): string {
    return this._state === 'rests' ? '' : this._shown!.name
  }

  /** From its start, also out of a pause. Unknown: false, and no change. */
  play(name = this.defaultClip): boolean {
    const state = this.state(name)
    if (!state) return false
    state.time = 0
    this._turn++
    this._shown = state
    this._state = 'plays'
    this._seek(this.clips[name]!)
    this._pose(0)
    dropMover(this)
    if (this._on) addMover(this)
    else this._begunAsleep = true
    return true
  }
  pause(): void {
    if (this._state === 'plays') this._state = 'paused'
  }
  resume(): void {
    if (this._state === 'paused') this._state = 'plays'
  }
  stop(): void {
    this._turn++
    this._state = 'rests'
    dropMover(this)
  }

  /** Of the default clip when no name is given. */
  state(name = this.defaultClip): ClipState | null {
    const clip = Object.hasOwn(this.clips, name) ? this.clips[name]! : null
    if (!clip) return null
    let state = this._states.get(name)
    if (!state) {
      state = { name, length: clip.length, speed: 1, time: 0 }
      this._states.set(name, state)
    }
    return state
  }

  override _wake(): void {
    if (this.auto && !this._begunAsleep) this.play()
    else if (this._state !== 'rests') addMover(this)
    this._begunAsleep = false
  }
  override _sleep(): void {
    dropMover(this)
  }

  move(dt: number): boolean {
    if (this._state !== 'plays') return this._state === 'paused'
    const state = this._shown!
    const { length, loop, events } = this.clips[state.name]!
    const turn = this._turn
    let from = state.time
    let to = from + dt * state.speed
    while (to >= length) {
      if (events) this.tell(events, from, length, true)
      if (turn !== this._turn) return false
      if (!loop || length <= 0) {
        this.stop()
        state.time = length
        this._pose(length)
        return false
      }
      to -= length
      from = 0
    }
    if (events) this.tell(events, from, to, false)
    if (turn !== this._turn) return false
    state.time = to
    this._pose(to)
    return true
  }

  private _seek(clip: Clip): void {
    let count = 0
    for (const track of tracksOf(clip)) {
      const node = this.node.find(track.path)
      if (!node) continue
      this._nodes[count] = node
      this._tracks[count++] = track
    }
    this._nodes.length = this._tracks.length = count
  }

  private _pose(time: number): void {
    for (let i = 0; i < this._tracks.length; i++) {
      const { key, points } = this._tracks[i]!
      this._nodes[i][key] = valueAt(points, time)
    }
  }

  /** Each of them may end this clip or begin another. */
  private tell(events: [number, string][], from: number, to: number, whole: boolean): void {
    const turn = this._turn
    for (const [seconds, method] of events)
      if (seconds >= from && (seconds < to || (whole && seconds === to)) && turn === this._turn)
        callAll(this.node, method)
  }
}
register({ Animation })

function callAll(node: Node, method: string): void {
  for (const part of [...node._parts]) {
    try {
      ;(part as any)[method]?.()
    } catch (e) {
      failed(e)
    }
  }
}

const known = new WeakMap<Clip, Track[]>()

function tracksOf(clip: Clip): Track[] {
  let tracks = known.get(clip)
  if (!tracks) {
    tracks = Object.entries(clip.tracks).map(([name, points]) => {
      const dot = name.lastIndexOf('.')
      return { path: name.slice(0, dot), key: name.slice(dot + 1), points }
    })
    known.set(clip, tracks)
  }
  return tracks
}

/** Evenly between two points, level before the first and after the last. */
export function valueAt(points: number[][], time: number): number {
  let after = points[0]!
  if (time < after[0]!) return after[1]!
  for (let i = 1; i < points.length; i++) {
    const before = after
    after = points[i]!
    if (time < after[0]!)
      return before[1]! + ((after[1]! - before[1]!) * (time - before[0]!)) / (after[0]! - before[0]!)
  }
  return after[1]!
}
