import { Component, type Node, register, Sprite } from '#engine'
import { kv } from '#framework/kv'

/** Shows one of several things: a child node, or a picture on its own sprite. */
export class MultiStateNode extends Component {
  static override single = true

  isNode = false // one of the nodes, else one of the frames
  stateFrames: string[] = []
  stateNodes: Node[] = []
  state = -1

  /** −1 shows none. */
  setState(state: number): void {
    this.state = state
    if (this.isNode) {
      this.stateNodes.forEach((node, i) => {
        if (i !== state) node.active = false
      })
      if (state >= 0) this.stateNodes[state]!.active = true
      return
    }
    const sprite = this.node.get(Sprite)
    if (sprite) sprite.frame = this.stateFrames[state] ?? ''
    else kv.error('no sprite in MultiStateNode:', kv.util.getFullPath(this.node))
  }
}
register({ MultiStateNode })
