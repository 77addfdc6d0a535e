import type { Clay } from '../clay/clay'
import { landmarks } from '../scenery/landmarks'
import { stops } from '../scenery/stops'
import { type Paint, things } from '../scenery/things'

const all = { ...things, ...landmarks, ...stops }

/** Trees, stones and buildings: whatever stands around and never moves. */
export default function scenery(clay: Clay, { kind, ...paint }: Paint & { kind: keyof typeof all }): void {
  all[kind](clay, paint)
}
