import { register } from '#engine'
import { AccountView } from './AccountView'

/** A document to read within the game. The account flow shows both as web pages instead. */
class DocumentView extends AccountView {
  override async init(): Promise<void> {
    this.onTap('Content/Close', () => this.hide())
    this.onTap('Cover', () => this.hide(), 0)
  }
}
export class UserAgreement extends DocumentView {}
export class PrivacyAgreement extends DocumentView {}
register({ UserAgreement, PrivacyAgreement })
