import { AdReason } from '#app/telemetry/AdReason'
import { register } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { AskingPopup } from '#game/ui/AskingPopup'
import { achievements, goTo } from '#game/ui/taskPlaces'
import type { Achievement as Entry } from '#shared/commands/activities'
import { AchievementRow } from './AchievementRow'

declare module '#game/ui/openPopup' {
  interface Popups {
    Achievement: []
  }
}

/** Everything that the player may achieve, and its rewards. */
export class Achievement extends AskingPopup<{ list: Entry[] }> {
  private list: Entry[] = []

  override async init(): Promise<void> {
    this.getChildComponent('Content/List', VirtualList).init({
      onRender: (node, i) => node.get(AchievementRow)!.draw(this.list[i]!, this),
    })
  }
  protected override ask() {
    return gb.Protocol.getAchieveData()
  }
  protected override fill({ list }: { list: Entry[] }): void {
    this.list = list
    this.getChildComponent('Content/List', VirtualList).refresh(list.length)
  }

  async goThere(type: string): Promise<void> {
    const place = achievements.get(Number(type))
    if (!place) return
    void this.hide()
    await goTo(place)
  }

  async claim(id: string): Promise<void> {
    const answer = await gb.Protocol.getAchieveReward(id)
    if (!answer) return
    const { rewards, info, achievements } = answer
    gb.memory.refresh(info)
    const reason = AdReason.ACHIEVE_MULTI
    await gb.UIHelper.showRewardResult({ rewards, multi: true, multiTimes: 2, reason, param: { id } })
    if (this.isOpen) this.fill(achievements) // below the rewards: a second tap finds no other row under the finger
  }
}
register({ Achievement })
