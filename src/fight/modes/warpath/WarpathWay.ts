import { Component, Label, type Node, register, stopTweens, tween } from '#engine'
import { gb } from '#game/gb'

/** The level that comes next, and those beyond it; on some lies a gift for the first victory. */
export class WarpathWay extends Component {
  private plates: { node: Node; x: number; y: number; scale: number }[] = []

  override onLoad(): void {
    // those in front are drawn last
    const levels = this.node.find('Levels')!.children.toReversed()
    this.plates = levels.map(node => ({ node, x: node.x, y: node.y, scale: node.scale }))
  }

  show(from: number): void {
    for (const [i, { node }] of this.plates.entries()) {
      const row = gb.Database.warpath.getRow(from + i)
      node.active = !!row
      node.find('Label')!.get(Label)!.text = `${from + i}`
      node.find('Gift')!.active = !!row?.first_rewards.length
      if (i) this.node.find('Steps')!.children[i - 1]!.active = !!row
    }
  }

  /** All come one place nearer, and a new one appears in the distance. */
  moveOn(seconds: number): void {
    for (const [i, { node, x, y, scale }] of this.plates.entries()) {
      const before = this.plates[i + 1]
      stopTweens(node)
      if (before) Object.assign(node, { x: before.x, y: before.y, scale: before.scale })
      else node.opacity = 0
      tween(node).to(seconds, { x, y, scale, opacity: 255 }, 'quadOut').start()
    }
  }
}
register({ WarpathWay })
