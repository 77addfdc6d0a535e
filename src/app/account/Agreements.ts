/*
 * Waits for a tap on yes or no, closes itself and emits the answer as the AGREE event that
 * AccountUI.askAgree waits for.
 */
import { RichText, register } from '#engine'
import { kv } from '#framework/kv'
import { EventID } from './AccountLogic'
import { AccountUI } from './AccountUI'
import { AccountView } from './AccountView'

/** Asks for consent to the user agreement and the privacy policy. */
export class Agreements extends AccountView {
  override async init(): Promise<void> {
    this.onTap('Content/Yes', () => this.answer(true))
    this.onTap('Content/No', () => this.answer(false))
    this.getChildComponent('Content/RichText', RichText).onTag = (_, link) => AccountUI.instance.onLink(link)
  }

  private async answer(agreed: boolean): Promise<void> {
    // Closed before the event, so whoever resumes on it finds this screen gone.
    await this.hide()
    kv.event.emit(EventID.AGREE, agreed)
  }
}
register({ Agreements })
