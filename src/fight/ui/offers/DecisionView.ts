import { register } from '#engine'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { withNumbers } from '../relics/relicLooks'
import { type Choice, SingleOffer } from './SingleOffer'

/** The fox trades a relic for a share of everybody's life. */
export class DecisionView extends SingleOffer {
  override async init(): Promise<void> {
    await super.init()
    this.onChoice(this.findChild('Right/Container/Confirm'), () => this.accept())
    this.onChoice(this.findChild('Right/Container/GiveUp'), () => this.decline())
  }

  override async show(relicId: string, callback: (...choice: Choice) => void): Promise<this> {
    await super.show(relicId, callback)
    const price = gb.MiscHelper.formatFloat(100 * gb.Database.fight_config.getDecisionHpReduce())
    const text = kv.localization.getText('fight_decision_text', null, `${price}%`)
    this.getChildComponent('Right/Container/RichText', LocalizeRichText).setString(withNumbers(text, '#FF9A7E'))
    return this
  }
}
register({ DecisionView })
