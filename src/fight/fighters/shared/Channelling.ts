import type { HitParam } from '#fight/runtime/combat/hits'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { _FighterBase } from '../_FighterBase'
import { Channel } from './Channel'

/** Has skills that go on for a while, with light and sound. Both end with whatever breaks them off. */
export abstract class Channelling extends _FighterBase {
  protected readonly channel = new Channel(this)

  protected breakOff(): void {
    this.channel.end()
  }
  override onControl(): void {
    this.breakOff()
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    this.breakOff()
  }
  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    super.onDead(killer, param)
    this.breakOff()
  }
  override onPause(): void {
    super.onPause()
    this.channel.pause()
  }
  override onResume(): void {
    super.onResume()
    this.channel.resume()
  }
}
