import type { Animation } from '#engine'
import { kv } from '#framework/kv'

const PATIENCE = 2 // seconds

/** The default clip from its beginning. Settles at its end, also when the animation is gone by then. */
export async function playClip(animation: Animation): Promise<void> {
  animation.play()
  const { length, speed } = animation.state()!
  await kv.util.delay(length / speed)
}

/** What presents a figure or picture doesn't wait for ever: then it comes in later. */
export const patiently = (loading: Promise<unknown>): Promise<unknown> =>
  Promise.race([loading, kv.util.delay(PATIENCE)])
