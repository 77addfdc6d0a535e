/*
 * Takes a name and an identity number, has AccountLogic check them and reports each outcome as a
 * REAL_NAME_AUTH event. On FAIL the form stays open and AccountUI.askForName waits for the next
 * event; OK and BACK close the form and end that wait.
 */
import { EditBox, register } from '#engine'
import { kv } from '#framework/kv'
import { AccountLogic, EventID, ShimingCode } from './AccountLogic'
import { AccountUI } from './AccountUI'
import { AccountView } from './AccountView'

const SUCCESS = 0.75 // seconds

/** Asks for name and identity number, and lets the service check them. */
export class RealNameAuth extends AccountView {
  private isSending = false

  override async init(): Promise<void> {
    this.onTap('Content/Commit', () => this.commit())
    this.onTap('Content/Back', () => this.close(ShimingCode.BACK))
  }

  private async commit(): Promise<void> {
    if (this.isSending) return
    const [name, idNumber] = ['Name', 'IDCard'].map(
      field => this.getChildComponent(`Content/${field}/EditBox`, EditBox).text,
    ) as [string, string]
    // The name is checked first, so with both fields empty the tip is about the name.
    if (!name) return this.refuse('姓名不能为空')
    if (!idNumber) return this.refuse('身份证号不能为空')
    this.isSending = true
    const { ok, msg } = await AccountLogic.instance.getShimingResult(idNumber, name)
    this.isSending = false
    // Without this stop, a late OK from the closed form would end the wait of the form opened
    // after it.
    if (!this.isValid) return // the player has gone back
    if (!ok) return this.refuse(msg || '请提供有效身份信息')
    void AccountUI.instance.showTips('实名认证成功', SUCCESS)
    await this.close(ShimingCode.OK)
  }
  private refuse(message: string): void {
    void AccountUI.instance.showTips(message)
    kv.event.emit(EventID.REAL_NAME_AUTH, ShimingCode.FAIL)
  }
  private async close(code: ShimingCode): Promise<void> {
    await this.hide()
    kv.event.emit(EventID.REAL_NAME_AUTH, code)
  }
}
register({ RealNameAuth })
