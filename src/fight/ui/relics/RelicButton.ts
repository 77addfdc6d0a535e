import { register, Sprite, type Tween, tween } from '#engine'
import type { RelicEntry } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { drawRelic } from './relicLooks'

const PER_ROW = 4

/** A relic that the player holds, as a medal. */
export class RelicButton extends UIBase {
  relicId = ''
  index = 0
  showDetail: ((index: number) => void) | null = null
  private tween: Tween | null = null

  apply(relic: RelicEntry | null, index: number, showDetail: (index: number) => void): void {
    if (!relic) return
    this.tween?.stop()
    Object.assign(this, { relicId: relic.id, index, showDetail })
    const container = this.findChild('Container')!
    container.get(Sprite)!.frame = `Textures/Fight/UI/Medal/${gb.Database.relic.getType(relic.id)}`
    drawRelic(this.getChildComponent('Container/Icon', Sprite), relic.id)
    kv.ui.setButtonHandlerByNode(this.node, () => this.showDetail?.(this.index))
    container.scale = 0
    this.tween = tween(container)
      .wait(0.02 * (index % PER_ROW))
      .to(0.3, { scale: 1 }, 'quadOut')
      .start()
  }
}
register({ RelicButton })
