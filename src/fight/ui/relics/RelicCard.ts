import { Label, RichText, register, Sprite, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { drawRelic, edgeOf, withNumbers } from './relicLooks'

/** A relic on its scroll. The silk tells its kind. */
export class RelicCard extends UIBase {
  relicId = ''
  index = 0
  select: ((index: number) => void) | null = null

  /** Without `onSelect` it only shows. */
  apply(relicId: string, index = 0, onSelect: ((index: number) => void) | null = null): void {
    Object.assign(this, { relicId, index, select: onSelect })
    const { relic } = gb.Database
    const name = this.getChildComponent('Name', Label)
    name.text = relic.getName(relicId)
    name.outlineColor = name.shadowColor = edgeOf(relicId)
    this.getChildComponent('Desc', RichText).text = withNumbers(relic.getDesc(relicId))
    this.node.get(Sprite)!.frame = `Textures/Fight/UI/Scroll/${relic.getType(relicId)}`
    drawRelic(this.getChildComponent('Icon', Sprite), relicId)
    if (onSelect) kv.ui.setButtonHandlerByNode(this.node, () => this.select?.(this.index))
    else kv.ui.removeButtonHandlerByNode(this.node)
  }

  getIconWorld(): Vec3 {
    return this.findChild('Icon')!.worldPos
  }
}
register({ RelicCard })
