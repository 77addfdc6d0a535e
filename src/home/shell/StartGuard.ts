import { Block } from '#engine'
import { kv } from '#framework/kv'

/** Takes every touch while a fight is being started: what opened now would lie over it. */
export class StartGuard extends Block {
  override _takes(): boolean {
    return !!kv.custom.home?.isStarting
  }
}
