import { type Node, register } from '#engine'
import type { RelicButton } from '#fight/ui/relics/RelicButton'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { PopupBase } from '#game/ui/PopupBase'
import { MazeLogic } from './MazeLogic'

declare module '#game/ui/openPopup' {
  interface Popups {
    MazeRelicBackpack: []
  }
}

/** The relics that were taken on this way through the maze. */
export class MazeRelicBackpack extends PopupBase {
  protected override popsOut = false

  override async init(): Promise<void> {
    onTap(this.part('Content/Back'), () => this.hide())
  }

  protected override draw(): void {
    const relics = MazeLogic.instance.getRelics()
    const list = this.getChildComponent('Content/List', VirtualList)
    list.init({ onRender: (node, i) => this.drawRelic(node, i, relics[i]!) })
    list.refresh(relics.length)
    this.part('Content/Empty').active = !relics.length
  }
  private drawRelic(node: Node, index: number, relic: { id: string; owner?: string }): void {
    const show = () => {
      gb.AudioHelper.playTap()
      void openPopup('MazeRelicInfo', relic.id)
    }
    node.get<RelicButton>('RelicButton')!.apply({ owner: '', ...relic }, index, show)
  }
}
register({ MazeRelicBackpack })
