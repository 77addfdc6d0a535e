import { host, Label, RichText, register } from '#engine'
import { UIBase } from '#framework/ui/UIBase'
import type { ServerPopup } from '#shared/commands/connection'

export type PopupInfo = ServerPopup

/** What the service wants the player to read or do before he plays. It has one button, and never closes itself. */
export class PopupWindow extends UIBase {
  private popup!: PopupInfo

  override async show(popup: PopupInfo): Promise<this> {
    this.popup = popup
    await this.checkInit()
    this.drawAll()
    return this
  }

  private drawAll(): void {
    const { title, desc, btn_text } = this.popup
    this.getChildComponent('Content/Title', Label).text = title
    this.getChildComponent('Content/ScrollView/view/content/RichText', RichText).text = desc
    this.getChildComponent('Content/Button/Label', Label).text = btn_text
    this.setButtonHandlerByPath('Content/Button', () => this.onClickButton())
  }

  private onClickButton(): void {
    const { btn_action, url } = this.popup
    if (btn_action === 1) host.quit()
    // whatever else an address may be, it would run in the page
    if (btn_action === 2 && /^https?:\/\//i.test(url)) host.open(url)
    if (btn_action === 3) host.restart()
  }
}
register({ PopupWindow })
