import { Canvas, Component, type Node, register, Widget } from '#engine'
import { kv } from '#framework/kv'

/** Stretches the node over its canvas, inside the safe area at the chosen edges. */
export class FitResolutionNode extends Component {
  static override order = 1001
  static override single = true

  leftSafe = false
  topSafe = false
  rightSafe = false
  bottomSafe = false

  override onEnable(): void {
    this.refresh()
    const { target } = this.node.get(Widget)!
    if (target) this.listen(target, 'resize', () => this.refresh())
  }

  /** With `force` it is in place when the call returns, else within the frame. */
  refresh(force = false): void {
    const widget = this.node.need(Widget)
    const safe = kv.util.getSafeBorder()
    widget.target = canvasAbove(this.node)
    widget.left = this.leftSafe ? safe.left : 0
    widget.top = this.topSafe ? safe.top : 0
    widget.right = this.rightSafe ? safe.right : 0
    widget.bottom = this.bottomSafe ? safe.bottom : 0
    if (force) widget.align()
  }
}
register({ FitResolutionNode })

function canvasAbove(node: Node | null): Node | null {
  while (node && !node.get(Canvas)) node = node.parent
  return node
}
