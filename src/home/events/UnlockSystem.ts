import { type Node, register, tween } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { UnlockSystemType as System } from '#game/constants'
import { gb } from '#game/gb'
import { PopupBase } from '#game/ui/PopupBase'

interface UnlockSystemArgs {
  type: System
  /** Where the icon flies when the popup closes, and how small it is then. */
  flyTo?: { node: Node; scale: number }
}
declare module '#game/ui/openPopup' {
  interface Popups {
    UnlockSystem: [args: UnlockSystemArgs]
  }
}

/** In the order of the icon's states. */
const looks: [name: string, ...types: System[]][] = [
  ['tzjq', System.TZJQ],
  ['talent', System.TALENT_1, System.TALENT_2],
  ['newbie_achieve', System.NEWBIE_ACHIEVE],
  ['shangjin', System.SHANGJIN],
  ['maze', System.MAZE],
  ['mowang', System.MOWANG],
  ['arena', System.ARENA],
  ['warpath', System.WARPATH],
  ['pet', System.PET],
]

const UNFOLDED = 0.2 // seconds
const FLIGHT = 0.5

/** Names a system that has just opened. */
export class UnlockSystem extends PopupBase<UnlockSystemArgs> {
  protected override popsIn = false
  protected override popsOut = false
  /** Settles when the icon has arrived. */
  flight = Promise.resolve()

  protected override draw(): void {
    const look = looks.findIndex(([, ...types]) => types.includes(this.args.type))
    const icon = this.part('Content/Icon')
    const name = this.part('Content/Name')
    if (look >= 0) {
      icon.get(MultiStateNode)!.setState(look)
      name.get(LocalizeLabel)!.configId = `xtjs_name_${looks[look]![0]}`
    }
    icon.scale = 0
    tween(icon).wait(UNFOLDED).to(0.3, { scale: 1 }, 'backOut').start()
    const { y } = name
    name.y = y + 60
    name.opacity = 0
    tween(name).wait(UNFOLDED).to(0.2, { y, opacity: 255 }, 'quadOut').start()
  }

  override async hide(): Promise<void> {
    const { flyTo } = this.args
    if (flyTo?.node.isValid && !this.dying) this.flight = this.animFlyIcon(flyTo.node, flyTo.scale)
    await super.hide()
  }

  private async animFlyIcon(to: Node, scale: number): Promise<void> {
    const icon = this.part('Content/Icon')
    const copy = icon.clone()
    const sky = kv.ui.alert
    const [start, end] = [icon, to].map(({ worldPos }) => sky.toLocal(worldPos))
    copy.parent = sky
    copy.setPos(start!.x, start!.y)
    await tween(copy).to(FLIGHT, { x: end!.x, y: end!.y, scale }).start().done
    kv.util.safeDestroy(copy)
    if (!to.isValid) return
    const { presentation } = gb.Fight.inst
    presentation.showCommonUIEffect('Fight/UI/Effect/StarBurst', 'StarBurst', { parent: to, scale: 2 })
  }
}
register({ UnlockSystem })
