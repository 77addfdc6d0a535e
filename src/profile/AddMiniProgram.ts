import { register } from '#engine'
import { Platform } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { PopupBase } from '#game/ui/PopupBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    AddMiniToMini: []
    AddMiniToDesktop: []
  }
}

/** Rewards for those who put the game among their favourites. They come with the first start from there. */
export class AddMiniProgram extends PopupBase {
  override async init(): Promise<void> {
    onTap(this.part('Content/Mini/Button'), () => openPopup('AddMiniToMini'))
    onTap(this.part('Content/Desktop/Button'), () => openPopup('AddMiniToDesktop'))
  }
  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.drawRows, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override draw(): void {
    this.drawRows()
    void gb.Protocol.setAddMiniOpen()
  }
  private drawRows(): void {
    const { common } = gb.Database
    const { add_mini, add_zm } = gb.memory.misc!
    this.part('Content/Desktop').active = kv.config.platform !== Platform.IOS
    this.write('Content/Mini/Reward', common.getValue('add_my_mini_diamond'))
    this.write('Content/Desktop/Reward', common.getValue('add_to_desktop_diamond'))
    this.part('Content/Mini/Got').active = !!add_mini
    this.part('Content/Desktop/Got').active = !!add_zm
  }
}

/** How to do it in the host's own menus. */
export class AddMiniToMini extends PopupBase {
  protected override popsIn = false
  protected override popsOut = false
  protected override draw(): void {}
}
export class AddMiniToDesktop extends AddMiniToMini {}
register({ AddMiniProgram, AddMiniToMini, AddMiniToDesktop })
