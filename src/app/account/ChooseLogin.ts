/*
 * Shows the ways to log in with the consent toggle, and hands a tapped way to AccountUI.doLogin.
 * That method reads the toggle first, then hides this screen while it asks, and shows it again on
 * a refusal or closes it on success.
 */
import { RichText, register, Toggle } from '#engine'
import { Account } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { AccountLogic } from './AccountLogic'
import { AccountUI } from './AccountUI'
import { AccountView } from './AccountView'

/** The ways to log in, below the two agreements. */
export class ChooseLogin extends AccountView {
  toggle!: Toggle
  private isBusy = false

  override async init(): Promise<void> {
    this.toggle = this.getChildComponent('Content/Agree/Toggle', Toggle)
    this.toggle.setQuietly(AccountLogic.instance.getAgree())
    this.toggle.node.on('change', (on: boolean) => this.onToggle(on))
    this.getChildComponent('Content/Agree/RichText', RichText).onTag = (_, link) => AccountUI.instance.onLink(link)
    this.onTap('Content/Ways/qq', () => this.choose(Account.QQ))
    this.onTap('Content/Ways/fast', () => this.choose(Account.Uuid))
  }

  private onToggle(on: boolean): void {
    AccountLogic.instance.playTap()
    if (on) this.agree()
    else AccountLogic.instance.setAgree(false)
  }
  /** Only now may the phone be asked who it is. */
  agree(): void {
    // Also called by doLogin after a yes in the agreements screen, when the toggle is still off.
    this.toggle.setQuietly(true)
    AccountLogic.instance.setAgree(true)
    kv.sdk.initNative()
  }

  private async choose(way: string): Promise<void> {
    // doLogin lasts until the real-name step is over; further taps are dropped meanwhile.
    if (this.isBusy) return
    this.isBusy = true
    try {
      await AccountUI.instance.doLogin(this, way)
    } finally {
      this.isBusy = false
    }
  }

  runtimeHide(): void {
    // Kept alive, since doLogin shows it again after a refusal.
    this.node.active = false
  }
  runtimeShow(): void {
    this.node.active = true
  }
}
register({ ChooseLogin })
