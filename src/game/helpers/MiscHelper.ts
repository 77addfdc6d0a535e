// Small operations without a home of their own, one module for each kind.
import { kv } from '#framework/kv'

export { ensureGetUUID } from '#app/telemetry/device'
export * from './misc/days'
export * from './misc/entityAssets'
export * from './misc/hostSettings'
export * from './misc/modelLooks'
export * from './misc/openData'
export * from './misc/player'
export * from './misc/rewardOrder'
export * from './misc/screens'

/** At most two decimals, and none that say nothing. */
export function formatFloat(value: number): string {
  const hundredths = Number((100 * Math.abs(value)).toPrecision(13)) // 1.005 is a little less than it reads
  return String((Math.sign(value) * Math.round(hundredths)) / 100 || 0)
}

export const formatNumberSize = (value: number): string => kv.util.abbreviateNumber(value)

/** Whether a ray to the right crosses the polygon's edges an odd number of times. */
export function pointInPolygon({ x, y }: Point, polygon: Point[]): boolean {
  let inside = false
  polygon.forEach((a, i) => {
    const b = polygon.at(i - 1)!
    if (a.y > y !== b.y > y && x < ((b.x - a.x) * (y - a.y)) / (b.y - a.y) + a.x) inside = !inside
  })
  return inside
}
interface Point {
  x: number
  y: number
}
