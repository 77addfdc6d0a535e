/** Where players of the mobile app choose how to log in. In a browser the device is the account: nothing is asked. */
export class AccountUI {
  static readonly instance = new AccountUI()
  private onFinish = () => {}

  setOnFinish(onFinish: () => void): void {
    this.onFinish = onFinish
  }

  doChooseLogin(): void {
    this.onFinish()
  }
}
