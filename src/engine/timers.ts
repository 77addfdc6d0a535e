import { clock, steps } from './clock.ts'
import type { Component } from './component.ts'
import { failed } from './host.ts'

interface Timer {
  owner: Component
  fn: () => void
  left: number // seconds until it fires; below 0: overdue by that much
  every: number
  times: number
  frame: number // the one in which it was set; it counts from the next one on
}

const CLOSE = 1e-9 // sixty sixtieths are not quite a second
export const timers: Timer[] = []
const due: Timer[] = []

export function addTimer(owner: Component, fn: () => void, left: number, every: number, times: number): void {
  timers.push({ owner, fn, left, every, times, frame: clock.frame })
}

export function dropTimers(owner: Component, fn?: () => void): void {
  for (const t of timers) if (t.owner === owner && (!fn || t.fn === fn)) t.times = 0
}

steps.timers = dt => {
  let kept = 0
  for (const t of timers) {
    if (t.times <= 0 || !t.owner.isValid) continue
    timers[kept++] = t
    if (t.frame === clock.frame || !t.owner._on) continue
    t.left -= dt
    if (t.left <= CLOSE) due.push(t)
  }
  timers.length = kept
  if (!due.length) return
  if (due.length > 1) due.sort((a, b) => a.left - b.left)
  for (const t of due) {
    // an earlier one may have stopped this one or switched off its owner
    if (t.times <= 0 || !t.owner._on) continue
    t.times--
    t.left = Math.max(0, t.left + t.every)
    try {
      t.fn()
    } catch (e) {
      failed(e)
    }
  }
  due.length = 0
}
