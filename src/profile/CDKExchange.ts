import { EditBox, register } from '#engine'
import { gb } from '#game/gb'
import { chooseFor } from '#game/ui/chooseFor'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { receive } from '#game/ui/rewards'

/** A gift code. It stays open for the next one. */
export class CDKExchange extends PopupBase {
  protected override popsIn = false
  protected override popsOut = false

  override async init(): Promise<void> {
    onTap(this.part('Content/Buttons/Cancel'), () => this.hide())
    onTap(this.part('Content/Buttons/Confirm'), () => this.exchange())
  }
  protected override draw(): void {}

  private async exchange(): Promise<void> {
    const box = this.getChildComponent('Content/EditBox', EditBox)
    const code = box.text
    let answer = await gb.Protocol.cdkExchange(code)
    if (answer?.need_select) {
      if (!this.isValid) return // cancelled, and the code is still good
      const choice = await chooseFor([answer.need_select], true)
      answer = choice && (await gb.Protocol.cdkExchange(code, choice.heroId, choice.petId))
    }
    if (!answer) return
    if (box.isValid) box.text = ''
    await receive(answer, { origin: 'cdk' })
  }
}
register({ CDKExchange })
