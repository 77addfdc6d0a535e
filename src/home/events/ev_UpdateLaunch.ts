import { kv } from '#framework/kv'
import { EventId, EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { showRewards } from '#game/ui/rewards'
import { EventBase } from './EventBase'

/** The service hears how the host has opened the game, and may thank for it. */
export class ev_UpdateLaunch extends EventBase {
  dirty = false

  override getType(): EventManagerType {
    return EventManagerType.UPDATE_LAUNCH
  }
  override onEvent(id: string): void {
    if (id === EventId.UPDATE_LAUNCH) this.dirty = true
  }
  override canExecute(): boolean {
    return this.dirty && this.isAtHome() && kv.network.isWsConnected()
  }

  override async execute(): Promise<void> {
    this.dirty = false
    const answer = await gb.Protocol.updateChannelData(gb.memory.channelData)
    if (!answer?.rewards?.length) return gb.memory.refresh(answer?.info)
    const showGain = gb.memory.refreshLater(answer.info)
    await this.readyToOpen('RewardResult')
    await showRewards({ rewards: answer.rewards, origin: 'up_launch' })
    showGain()
  }
}
