import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { receive } from '#game/ui/rewards'
import type { Answer } from '#shared/commands'

type Taken = Awaited<ReturnType<typeof gb.Protocol.upLevelGet>>
const [DONE, NOTHING_LEFT] = [0, 1]

/** The lord has risen, and a present waits: once, or twice for a video. Only its buttons close it. */
export class JunshiUpgradeNotice extends PopupBase<Answer<'junshi_up_level_query'>> {
  protected override popsOut = false
  protected override coverCloses = false
  private offer!: Offer

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Content/Buttons/Get'), () => this.onGetRewards(), { busy })
    onTap(this.part('Content/Buttons/GetDouble'), () => this.onGetDouble(), { busy })
  }

  protected override draw(): void {
    const { level, rewards } = this.args
    this.write('Content/Level/Label', level)
    const list = this.getChildComponent('Content/List', VirtualList)
    list.init({ onRender: (cell, i) => void cell.get(RewardCell)!.show(rewards[i]!) })
    list.refresh(rewards.length)
    this.offer = new Offer(Behavior.JUNSHI_UP_DOUBLE, Behavior.JUNSHI_UP_DOUBLE_NORMAL)
  }
  protected override closed(): void {
    kv.event.emit(EventId.CLOSE_JUNSHI_UP_LEVEL)
  }

  private async onGetRewards(): Promise<void> {
    this.offer.take(Behavior.JUNSHI_UP_DOUBLE_NORMAL)
    await this.take(await gb.Protocol.upLevelGet(false))
  }
  private async onGetDouble(): Promise<void> {
    this.offer.take(Behavior.JUNSHI_UP_DOUBLE)
    await claimByVideo(AdReason.JUNSHI_UP_DOUBLE, Behavior.JUNSHI_UP_DOUBLE, async () => {
      const answer = await gb.Protocol.upLevelGet(true)
      await this.take(answer)
      return answer?.code === DONE || null
    })
  }

  /** Refused for another reason, it waits for the next try. */
  private async take(answer: Taken): Promise<void> {
    if (answer?.code !== DONE && answer?.code !== NOTHING_LEFT) return
    if (answer.code === DONE) void receive(answer.data!)
    if (this.isValid) await this.hide()
  }
}
register({ JunshiUpgradeNotice })
