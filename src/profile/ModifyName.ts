import { EditBox, register } from '#engine'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'

/** Another name, for diamonds. The service knows which names are allowed. */
export class ModifyName extends PopupBase {
  override async init(): Promise<void> {
    onTap(this.part('Content/Buttons/Cancel'), () => this.hide())
    onTap(this.part('Content/Buttons/Confirm'), () => this.rename())
  }
  protected override draw(): void {
    const price = gb.Database.common.getValue('modify_name_diamond')
    this.getChildComponent('Content/Buttons/Confirm/Cost', Price).show('diamond', price)
    this.getChildComponent('Content/EditBox', EditBox).text = gb.memory.name
  }

  private async rename(): Promise<void> {
    const answer = await gb.Protocol.setNickname(this.getChildComponent('Content/EditBox', EditBox).text)
    if (!answer) return
    gb.memory.refresh(answer.info)
    await this.hide()
  }
}
register({ ModifyName })
