import { host, outside } from './host.ts'

/** One frame, in this order. Each module fills in its own step; a step keeps its errors to itself. */
export const steps = {
  touches: idle, // input.ts
  timers: idle, // timers.ts
  start: idle, // hooks.ts
  update: idle,
  moves: idle, // moves.ts: tweens and clips
  lateUpdate: idle,
  layout: idle, // ui/: Widget, then Layout, outer nodes first
}
function idle(_dt: number): void {}

const LONGEST = 0.25 // seconds; a slower frame slows the game down instead of making it jump
const USUAL = 1 / 60
let wasHidden = false
host.onShow(() => {
  wasHidden = true
})

const state = {
  time: 0, // seconds played
  dt: 0, // seconds of this frame
  frame: 0,
  /** Steady milliseconds; they run on while the page is hidden. */
  now: (): number => outside.now(),
  /** Milliseconds since 1970. */
  wall: (): number => outside.wall(),
}
export const clock: Readonly<typeof state> = state

/** As if the page had just been opened. */
export function restartClock(): void {
  state.time = state.dt = state.frame = 0
}

/** Plays one frame. A hidden page has none, so the first one after it is as long as any other. */
export function frame(seconds: number): void {
  const dt = wasHidden ? USUAL : Math.min(Math.max(seconds, 0), LONGEST)
  wasHidden = false
  state.frame++
  state.dt = dt
  state.time += dt
  steps.touches(dt)
  steps.timers(dt)
  steps.start(dt)
  steps.update(dt)
  steps.moves(dt)
  steps.lateUpdate(dt)
  steps.layout(dt)
}
