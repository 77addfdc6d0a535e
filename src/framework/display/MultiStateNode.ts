import { Component, type Node, register } from '#engine'
import { notYet } from '../notYet'

/** Shows one of several things: a child node, or a picture on its own sprite. */
export class MultiStateNode extends Component {
  static override single = true

  isNode = false
  stateFrames: string[] = []
  stateNodes: Node[] = []
  state = -1

  /** −1 shows none. */
  setState(_state: number): void {
    notYet()
  }
}
register({ MultiStateNode })
