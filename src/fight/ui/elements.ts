import type { Sprite } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'

/** A picture of the fight's atlas, as soon as it is there. The newest wish wins; the old picture stays until then. */
export function drawElement(sprite: Sprite | null, name: string): void {
  if (!sprite) return
  const mine = latest(sprite)
  kv.res.getSpriteFrame('FightElements', name, frame => {
    if (frame && mine()) sprite.frame = frame
  })
}
