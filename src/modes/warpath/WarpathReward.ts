import { register } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { gb } from '#game/gb'
import { PopupBase } from '#game/ui/PopupBase'
import { showPrizes } from '#game/ui/prizes'

interface WarpathRewardArgs {
  level: number
  isFirst: boolean // what only the first victory brings
}
declare module '#game/ui/openPopup' {
  interface Popups {
    WarpathReward: [args: WarpathRewardArgs]
  }
}

/** What a level of the warpath brings. */
export class WarpathReward extends PopupBase<WarpathRewardArgs> {
  protected override draw(): void {
    const { level, isFirst } = this.args
    const { warpath } = gb.Database
    const which = isFirst ? '' : '_2'
    this.getChildComponent('Content/Title/Label', LocalizeLabel).configId = `warpath_reward_title${which}`
    this.getChildComponent('Content/Desc', LocalizeRichText).configId = `warpath_reward_desc${which}`
    const rewards = isFirst ? warpath.getFirstRewards(level) : warpath.getReward(level)
    showPrizes(this.part('Content/Rewards'), rewards ?? [])
  }
}
register({ WarpathReward })
