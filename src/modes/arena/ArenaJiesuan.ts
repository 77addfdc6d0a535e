import { register } from '#engine'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { showPrizes } from '#game/ui/prizes'
import { receive } from '#game/ui/rewards'
import type { RewardEntry } from '#shared/reward'

declare module '#game/ui/openPopup' {
  interface Popups {
    ArenaJiesuan: []
  }
}

/** What the place at the end of a day or a season in the arena has brought. */
export class ArenaJiesuan extends PopupBase {
  protected override popsOut = false

  protected override async draw(): Promise<void> {
    for (const path of ['Desc', 'Rewards', 'Get']) this.part(`Content/${path}`).active = false
    const answer = await gb.Protocol.arenaGetRewardInfo()
    if (!this.isValid || this.dying) return
    if (!answer) {
      this.kill()
      return
    }
    const { settle_info, is_season } = answer
    const { rank, rewards } = settle_info
    for (const path of ['Desc', 'Rewards', 'Get']) this.part(`Content/${path}`).active = true
    const desc = this.getChildComponent('Content/Desc', LocalizeRichText)
    desc.configId = is_season ? 'arena_jiesuan_desc_season' : 'arena_jiesuan_desc_day'
    desc.setFormatString(rank + 1)
    showPrizes(this.part('Content/Rewards'), rewards, reward => nameOf(reward, rank))
    onTap(this.part('Content/Get'), () => this.take(is_season))
  }

  private async take(isSeason: boolean): Promise<void> {
    const answer = await gb.Protocol.arenaGetRewards(isSeason)
    if (!answer) return
    void receive(answer)
    void this.hide()
  }
}
register({ ArenaJiesuan })

function nameOf({ type, id }: RewardEntry, rank: number): string {
  if (type === 'item') return gb.Database.item.getName(id)
  return kv.localization.getText(type === 'frame' ? `arena_jiesuan_frame_${rank + 1}` : 'arena_jiesuan_diamond')
}
