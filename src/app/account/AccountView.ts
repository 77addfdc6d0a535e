/*
 * Shared behaviour of the account screens: showing waits for initialisation, hiding kills the
 * screen, and a button wired here calls playTap before its action.
 */
import { UIBase } from '#framework/ui/UIBase'
import { AccountLogic } from './AccountLogic'

/** A screen of the account flow. Closing it destroys it. */
export abstract class AccountView extends UIBase {
  override async show(..._args: any[]): Promise<this> {
    await this.checkInit()
    return this
  }
  override async hide(): Promise<void> {
    this.kill()
  }

  protected onTap(path: string, action: () => unknown, zoom?: number): void {
    const tapped = () => {
      AccountLogic.instance.playTap()
      // Not awaited, so the button handler returns before an asynchronous action ends.
      void action()
    }
    this.setButtonHandlerByPath(path, tapped, this, zoom)
  }
}
