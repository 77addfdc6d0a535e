/*
 * Limits, compares and wraps numbers, draws one around zero, and steps a damped motion; a min
 * above max makes clampNumber return min.
 */
import { random } from '#engine'

export function clampNumber(value: number, min: number, max: number): number {
  return Math.max(min, Math.min(max, value))
}

export function fuzzyEquals(a: number, b: number, epsilon = 0.0001): boolean {
  return Math.abs(a - b) < epsilon
}

export function minus1To1(): number {
  return 2 * (random() - 0.5)
}

export function clampAngle0To360(degrees: number): number {
  // The remainder keeps the sign of its left side, so a turn is added: −30 gives −30, 330, 330.
  return ((degrees % 360) + 360) % 360
}

/** One step of a spring that comes to rest at the target without swinging. */
export function smoothDamp(
  current: number,
  target: number,
  velocity: number,
  smoothTime: number,
  maxSpeed: number,
  dt: number,
): [value: number, velocity: number] {
  const time = Math.max(0.0001, smoothTime)
  const omega = 2 / time
  const x = omega * dt
  const fade = 1 / (1 + x + 0.48 * x * x + 0.235 * x * x * x)
  const change = clampNumber(current - target, -maxSpeed * time, maxSpeed * time)
  const pull = (velocity + omega * change) * dt
  const value = current - change + (change + pull) * fade
  // Passing the target within one step ends the motion there, with no speed left.
  if (target > current === value > target) return [target, 0]
  return [value, (velocity - omega * pull) * fade]
}
