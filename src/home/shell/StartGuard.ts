import { Block } from '#engine'
import { kv } from '#framework/kv'
import { isBoxOpen } from '#game/ui/rewards'

/**
 * Takes every touch while a fight is being started, or a page loads: what opened now would lie over it. What is being
 * unwrapped comes first.
 */
export class StartGuard extends Block {
  override _takes(): boolean {
    const { home } = kv.custom
    return !!home && (home.isStarting || home.isTurning) && !isBoxOpen()
  }
}
