import type { Animation } from '#engine'
import { kv } from '#framework/kv'

const PATIENCE = 2 // seconds

/** Plays the default clip from its beginning. Settles at its end, also when the animation is gone by then. */
export async function playClip(animation: Animation): Promise<void> {
  animation.play()
  const { length, speed } = animation.state()!
  await kv.util.delay(length / speed)
}

/** Waits for a figure or picture, but not for ever: an animation that presents it then begins without it. */
export const patiently = (loading: Promise<unknown>): Promise<unknown> =>
  Promise.race([loading, kv.util.delay(PATIENCE)])
